/*
 * Three cards have to be tapped to 6, 5 and 4. Flap turns a card and compares all of shown with
 * the answer, and a match wins through Celebrate. Count and Celebrate both read the cards aloud
 * with Cards, so the old man says whatever they show at that moment.
 */
#include "game/levels/framework/Level.h"

#include <fmt/format.h>

// It isn't seven o'clock: seven is how far he has counted. Six, five and four are missing.
class Level621 : public LevelBase {
    PIECES(Label, cards, 3);
    PIECES(Person, crowd, 5);
    PIECES(Node, glasses, 5);
    PIECES(Node, bursts, 5);
    PIECE(Node, snow, scarf, rocket);
    PIECE(Person, oldMan);
    const std::vector<int> missing = {6, 5, 4}, tooFar = {3, 2, 1};
    std::vector<int> shown = {1, 1, 1};

    void Start() override {
        WhenTapped(cards, [this](int i) { Flap(i); });
        WhenTapped(snow, [this] { Wipe(); });
        WhenBrought(scarf, snow, [this] { Wipe(); });
        WhenTapped(oldMan, [this] { Count(); });
    }

    void Flap(int i) {
        Play("paper");
        int& number = shown[i];
        // Runs from 1 to 9 and round again: 6 gives 7, and 9 gives 9 % 9 + 1 = 1. A card tapped
        // too far comes back after nine taps.
        number = number % 9 + 1;
        cards[i].SetText(std::to_string(number));
        cards[i].Punch(0.15f);
        // Vectors compare place by place, so 4, 5, 6 doesn't win.
        if (shown == missing) Win(Celebrate());
        if (shown == tooFar) Say(oldMan, "You've left some out!");
    }

    void Wipe() {
        Play("brush");
        snow->FadeOut(0.5f);
    }

    std::string Cards() const {
        std::string read;
        // Each number brings its own trailing space, so 1, 1, 1 gives "1! 1! 1! " and Count can
        // put its dots straight after it.
        for (int number : shown) read += std::to_string(number) + "! ";
        return read;
    }

    Routine Count() {
        Lock lock(oldMan);
        Say(oldMan, fmt::format("10! 9! 8! SEVEN! {}... Er.", Cards()));
        co_await Wait(3);
        for (Person& guest : crowd) guest.SetFace("tired-face", 2);
        Play("no");
    }

    Routine Celebrate() {
        Say(oldMan, Cards());
        co_await Wait(1.8f);
        Say(crowd[2], "THREE! TWO! ONE!");
        co_await Wait(1.5f);
        Play("rocket");
        co_await rocket->MoveYTo(500, 0.7f, Ease::InQuad);
        rocket->Hide();
        // Person, glass and burst share a number, so these three lists must stay the same length.
        for (int i = 0; i < crowd.size(); i++) {
            crowd[i].SetPose("stand");
            crowd[i].SetFace("relieved-face");
            glasses[i].MoveBy({10, -170}, 0.4f);
            Play("explosion");
            bursts[i].PopIn(0.4f);
            co_await Wait(0.3f);
        }
    }
};
LEVEL(Level621);
