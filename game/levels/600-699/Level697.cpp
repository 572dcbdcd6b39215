/*
 * Three bulbs are fed to three guests, and only one guest getting all of them wins. Feed counts
 * the bulbs of this round in gone and those of each guest in eaten; if the last one is gone and
 * nobody has had three, Share resets both counts and brings the garlic back.
 */
#include "game/levels/framework/Level.h"

// Nobody stays beside somebody who has eaten all that garlic, but divers bring their own air.
class Level697 : public LevelBase {
    PIECES(Node, guests, 3);
    PIECES(Node, clouds, 3);
    PIECES(Node, garlic, 3);
    PIECES(Person, divers, 2);
    std::vector<int> eaten{0, 0, 0};
    int gone = 0;

    void Start() override {
        WhenBrought(garlic, guests, [this](Node& bulb, int i) { Feed(i, bulb); });
    }

    void Feed(int guest, Node& bulb) {
        gone++;
        Play("swallow");
        bulb.Vanish();
        for (int i = 0; i < guests.size(); i++)
            if (i != guest) guests[i].Nudge({i < guest ? -24.0f : 24.0f, 0}, 1);
        clouds[guest].PopIn();
        // The cloud grows with each bulb, to 0.75, 1 and 1.25.
        clouds[guest].ScaleTo(0.5f + 0.25f * float(++eaten[guest]), 0.3f);
        // This has to be asked first, since the winning bulb is also the third one gone.
        if (eaten[guest] == garlic.size()) Win(Leave(guest));
        else if (gone == garlic.size()) Share();
        else Say(guests[guest], "Burp! Any more?");
    }

    // One smells like the other.
    Routine Share() {
        gone = 0;
        eaten = {0, 0, 0};
        Say(guests[1], "Can you smell anything? We all smell the same.");
        co_await Wait(2);
        for (Node& cloud : clouds) cloud.Hide();
        for (Node& bulb : garlic) {
            bulb.position = bulb.Home();
            bulb.PopIn();
        }
    }

    Routine Leave(int eater) {
        Say(guests[eater], "Hellooo, neighbours!");
        co_await Wait(1);
        Play("punch");
        int next = 0;
        for (int i = 0; i < guests.size(); i++) {
            if (i == eater) continue;
            // Divers are counted without the eater: if guest 1 ate, diver 0 takes the place of
            // guest 0 and diver 1 that of guest 2.
            Person& diver = divers[next++];
            guests[i].MoveBy({i < eater ? -700.0f : 700.0f, 60}, 1);
            diver.ToFront();
            diver.SetPose("sit");
            diver.SetFace("relieved-face");
            diver.MoveTo(guests[i].Home(), 1);
        }
        co_await Wait(1.2f);
        Say(divers[0], "Aaah. Lovely fresh air!");
    }
};
LEVEL(Level697);
