#include "game/levels/framework/Level.h"

#include <algorithm>

// A mirror needn't be made of glass: it has to show the boss what he wears.
class Level982 : public LevelBase {
    PIECES(Node, things, 6);                         // the last two belong into the hands, in whichever
    PIECES(Node, spots, 8);                          // where they belong, in the same order, and the boy's ears
    PIECE(Person, boss, boy);
    int worn[6] = {6, 7, 0, 3, 4, 5};

    void Start() override {
        // Eyes and lips are close together: what touches its own place is meant for it.
        WhenBrought(things, spots, [this](int thing, int spot) { Put(thing, things[thing].Meets(spots[thing]) ? thing : spot); });
        WhenShaken([this] {
            for (Node& thing : things) thing.Nudge({0, -150}, 1.2f);
            Say(boy, "I'll never remember where it all went!");
        });
    }

    bool Fits(int thing) const { return thing < 4 ? worn[thing] == thing : worn[thing] == 4 || worn[thing] == 5; }

    void Move(int thing, int spot) {
        worn[thing] = spot;
        things[thing].SetHome(spots[spot].position);
        SendHome(things[thing]);
    }

    // What belongs there pushes aside what doesn't.
    void Put(int thing, int spot) {
        if (worn[thing] == spot) return;
        if (auto* other = std::ranges::find(worn, spot); other != std::end(worn)) {
            if (spot != thing) {
                Play("swish");
                SendHome(things[thing]);
                return Say(boy, other - worn == 2 ? "There's a moustache up there!" : "There's something there already!");
            }
            Move(int(other - worn), worn[thing]);
        }
        Play("snap");
        Move(thing, spot);
        things[thing].TurnTo(0, 0.15f);
        int fitting = 0;
        for (int i = 0; i < things.size(); i++) fitting += Fits(i);
        if (fitting == things.size()) Win(Wink());
        else if (Fits(thing)) Say(boss, "That's better ...");
    }

    Routine Wink() {
        co_await Wait(0.5f);
        boss->SetFace("winking-face");
        co_await Wait(0.5f);
        boy->SetFace("winking-face");
        Play("wow");
        Say(boss, "I look forty years younger today!");
    }
};
LEVEL(Level982);
