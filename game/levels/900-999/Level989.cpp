/*
 * Makes the player wait until the mosquito is full. Drink grows her belly from 0.15 to full size
 * in ten seconds, and a tap on her or the man calls Slap, which goes by the belly alone: RollHome
 * wins, Miss lets her escape. The burp tells that it's time.
 */
#include "game/levels/framework/Level.h"

// She's only quick as long as she's thin. Let her drink.
class Level989 : public LevelBase {
    PIECE(Node, mosquito, belly, fingers, hideout);
    PIECES(Node, bounces, 4);
    PIECE(Person, man, woman);
    static constexpr float thin = 0.15f, gorge = 10;     // seconds until she's fat

    void Start() override {
        belly->scale = {thin, thin};
        WhenTapped(Pieces{man, mosquito}, [this] { Slap(); });
        After(reading, [this] { Drink(); });
    }

    // Only the final size counts, so at 0.99 she still gets away.
    bool IsFat() { return belly->scale.x == 1; }

    Routine Drink() {
        co_await belly->ScaleTo(1, gorge, Ease::Linear);
        if (IsOver()) co_return;
        Play("burp");
        Say(mosquito, "Hic!");
    }

    void Slap() {
        man->SetPose("think");
        Play("hit");
        if (IsFat()) Win(RollHome());
        else Res(Miss());
    }

    Routine Miss() {
        fingers->Show();
        Play("bee");
        Say(man, "What was that for, dear?");
        co_await mosquito->MoveTo(hideout, 0.4f);
        Say(mosquito, "Missed! I'm still light on my feet.");
    }

    Routine RollHome() {
        std::vector<Vec2> way;
        for (Node& bounce : bounces) way.push_back(bounce.position);
        // Not waited for: two full turns take the same 1.6 seconds as the way home, so both end
        // together.
        mosquito->TurnBy(720, 1.6f, Ease::Linear);
        Say(man, "Oops.");
        co_await mosquito->MoveAlong(way, 1.6f, Ease::Linear);
        Play("kiss");
        man->SetPose("stand");
        woman->SetFace("face-blowing-a-kiss");
        co_await woman->MoveXTo(man->position.x - 150, 0.6f);
        man->SetFace("smiling-face-with-hearts");
    }
};
LEVEL(Level989);
