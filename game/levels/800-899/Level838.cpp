/*
 * At first Hear is a rehearsal: each sound lights its lamp, and the fourth lamp starts Begin. From
 * then on ShowNext and Judge take turns along `film`, one showing a picture and the other checking
 * the sound. A wrong, early or missing sound goes to Fail, and the last right one wins.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// They are the sound of the film: whoever sounds like the picture must be heard while it's there.
class Level838 : public LevelBase {
    PIECES(Node, family, 4);
    PIECES(Node, microphones, 4);
    PIECES(Node, pictures, 4);           // in the order of those who sound like them
    PIECES(Node, lamps, 4);              // who has been heard
    PIECE(Node, screen, sandwich, ending);
    VALUE(std::vector<std::string>, noises);
    const std::vector<std::string> sounds = {"snore", "babyCry", "thunder", "boil"};
    const std::vector<int> film = {2, 0, 3, 2, 2, 1, 0};
    static constexpr float pictureSeconds = 2, gap = 0.2f;
    size_t at = 0;
    bool runs = false, waits = false;

    void Start() override {
        WhenTapped(family, [this](int i) { Hear(i); });
        WhenTapped(microphones, [this](int i) { Hear(i); });
        WhenTapped(screen, [this] { Say(screen, runs ? "I'm only the picture!" : "Let me hear you all first!"); });
    }

    void Hear(int who) {
        Play(sounds[who]);
        family[who].Punch(0.06f);
        if (runs) return Judge(who);
        Say(family[who], noises[who]);
        lamps[who].Show();
        // Set before Begin waits, so a sound made during the announcement is already judged, and
        // fails because no picture is waiting.
        runs = std::ranges::all_of(lamps, [](Node& lamp) { return lamp.IsShown(); });
        if (runs) Begin();
    }

    Routine Begin() {
        {
            Lock lock(GetNode());
            co_await Wait(1.5f);
        }
        Say(screen, "Quiet, please! And ... action!");
        co_await Wait(2);
        ShowNext();
    }

    Node& Shown() const { return pictures[film[at]]; }

    void ShowNext() {
        if (IsOver()) return;
        waits = true;
        Shown().PopIn(0.25f);
        // The timer keeps the number of its picture. If picture 0 is answered after one second,
        // `at` is 1 when its timer runs out, and nothing happens. Comparing the pictures
        // themselves wouldn't do, since 2 comes twice in a row.
        After(pictureSeconds, [this, now = at] { if (waits && at == now && !IsOver()) Fail("And where's the sound?"); });
    }

    void Judge(int who) {
        if (!waits || who != film[at]) return Fail("I've never been so embarrassed.");
        waits = false;
        // Hidden before `at` moves on, because Shown looks the picture up by it.
        Shown().Hide();
        if (++at == film.size()) Win(End());
        else After(gap, [this] { ShowNext(); });
    }

    void Fail(const std::string& text) {
        Say(screen, text);
        Res();
    }

    Routine End() {
        ending->PopIn();
        co_await Wait(0.6f);
        sandwich->PopIn();
        Say(family[2], "Mmm! The storm's passed.");
    }
};
LEVEL(Level838);
