/*
 * Keeps three tallies, hats worn, slaps given and the hour struck, and wins when all three are
 * right at once, in whatever order they were reached. PutOn, Slap and Strike each change one of
 * them and then call Look, which redraws the counters and lights and checks for the win. Hats and
 * slaps can go one too far, and then just the whistle, through StartAgain, takes them back.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// It's all in the words: a hat-trick is three hats, a high five is five slaps, and midnight is twelve.
class Level95 : public LevelBase {
    PIECE(Node, penguin, glove, box, hat, tower, dial, whistle, dusk, guest);
    PIECE(Label, hatCount, slapCount, hourCount);
    PIECES(Node, hats, 4);               // the last one slips over his eyes
    PIECES(Node, lights, 3);
    VALUE(std::vector<std::string>, slaps);
    static constexpr int trick = 3, midnight = 12, guests = 40;
    // An hour of 0 means that none has been struck since the start or the last whistle, and its
    // label stays empty. high may stand one above the number of slaps, which means he is lying on
    // his back.
    int worn = 0, hour = 0, high = 0;

    void Start() override {
        WhenTapped(glove, [this] { Slap(); });
        WhenTapped(box, [this] { PutOn(); });
        WhenTapped(hat, [this] { PutOn(); });
        WhenBrought(hat, penguin, [this] {
            SendHome(hat);
            PutOn();
        });
        WhenTapped(tower, [this] { Strike(hour + 1); });
        WhenReleased(dial, [this] {
            int turned = int(std::lround(-dial->angle / 30));
            // A dial let go without reaching another hour moves on by one, so a plain tap works as
            // well. At -95 degrees it reads 3.
            Strike(turned == hour ? hour + 1 : turned);
        });
        WhenTapped(whistle, [this] { StartAgain(); });
    }

    void PutOn() {
        if (worn == hats.size()) return Say(penguin, "It's dark in here! Where's the referee?");
        Play("pop");
        hats[worn++].PopIn();
        if (worn == 1) Say(penguin, "A hat! So where's the trick?");
        if (worn > trick) Say(penguin, "Who turned out the lights? Referee!");
        Look();
    }

    void Slap() {
        // With five slaps, the fifth is right, the sixth knocks him over, and a seventh ends here.
        // This also keeps the index into slaps within range.
        if (high > int(slaps.size())) return Say(penguin, "I can't get up! Where's the referee?");
        Play("clap");
        glove->Punch(0.2f);
        if (++high > int(slaps.size())) {
            penguin->TurnTo(-90, 0.4f);
            Say(penguin, "That's too high! Referee!");
        } else Say(penguin, slaps[high - 1]);
        Look();
    }

    void Strike(int next) {
        // Brings the number into 1 to 12: 13 becomes 1, 0 becomes 12 and -1 becomes 11. The two
        // extra rounds keep the remainder from going negative.
        hour = (next + 2 * midnight - 1) % midnight + 1;          // turned back, too
        // Both are skipped to 8, so a tap at 5 goes straight there.
        if (hour == 6 || hour == 7) {
            hour = 8;
            Say(penguin, "Six and seven? I always sleep through those.");
        }
        dial->angle = -30.f * float(hour);
        Play("bell");
        if (hour == 1) Say(penguin, "One o'clock! Yaaawn ...");
        Look();
    }

    void StartAgain() {
        Play("whistle");
        worn = hour = high = 0;
        for (Node& one : hats) one.Hide();
        dial->angle = 0;
        penguin->TurnTo(0, 0.3f);
        Say(penguin, "Second half! Hats off!");
        Look();
    }

    void Look() {
        hatCount->SetText(std::to_string(worn));
        slapCount->SetText(std::to_string(high));
        hourCount->SetText(hour ? std::to_string(hour) : "");
        // The order is that of the lights: hats, hour, slaps.
        const bool right[] = {worn == trick, hour == midnight, high == int(slaps.size())};
        for (int i = 0; i < lights.size(); i++) lights[i].SetShown(right[i]);
        if (std::ranges::count(right, true) == lights.size()) Win(Party());
        else if (right[0] && right[2] && !hour) Say(penguin, "That's midday, not midnight! Look how light it is!");
    }

    Routine Party() {
        dusk->FadeIn(1);
        Play("music");
        Say(penguin, "Paaarty!");
        for (int i = 0; i < guests; i++) {
            // Forty guests set off 0.05 seconds apart, about two seconds in all, and are still
            // sliding in while the next ones start.
            Node& next = guest->Copy("slider");
            next.position = {-600, Random(-520.f, 120.f)};
            next.Show();
            next.MoveXTo(Random(-380.f, 380.f), 1.2f);
            co_await Wait(0.05f);
        }
        co_await Wait(1);
    }
};
LEVEL(Level95);
