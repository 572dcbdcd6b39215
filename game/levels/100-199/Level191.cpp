#include "game/levels/framework/Level.h"

// The cook can't take his eyes off the fly, and the lobster walks behind his back.
class Level191 : public LevelBase {
    PIECE(Node, cook, fly, lobster, suitcase);
    static constexpr float behindHim = 100, taken = 20;

    void Start() override {
        WhenTapped(fly, [this] { Buzz(); });
        WhenTaken(lobster, [this] { Play("steps"); });
        WhenTapped(lobster, [this] { Say(lobster, "I'd rather go swimming."); });
        WhenBrought(lobster, suitcase, [this] { Leave(); });
    }

    void Buzz() {
        Play("fly");
        cook->scale.x *= -1;
        fly->MoveXTo(fly->Home().x * cook->scale.x, 0.3f);
    }

    void Step() override {
        float ahead = (lobster->position.x - cook->position.x) * cook->scale.x;
        bool moved = Distance(lobster->position, lobster->Home()) > taken;
        if (lobster->IsHeld() && moved && ahead > behindHim) Catch();
    }

    void Catch() {
        Res();
        Say(cook, "Where do you think you're going?");
        cook->MoveXTo(lobster->position.x - 60 * cook->scale.x, 0.5f);
    }

    void Leave() {
        Win(2);
        Play("splash");
        lobster->Vanish(0.5f);
        suitcase->Vanish(0.5f);
        After(0.5f, [this] { Say(cook, "Then it's salad."); });
    }
};
LEVEL(Level191);
