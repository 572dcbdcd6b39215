#include "game/levels/framework/Level.h"

// Two fingers make good legs: together, or one after the other as in walking.
class Level38 : public LevelBase {
    PIECES(Node, shoes, 2);
    PIECE(Node, crab);
    PIECE(Person, mermaid);
    static constexpr int walk = 4;
    static constexpr float longestStep = 2.5f, farthestStep = 120;
    int steps = 0, foot = 0;

    void Start() override {
        for (int i = 0; i < shoes.size(); i++) {
            WhenPressed(shoes[i], [this, i] { Step(i); });
            WhenDropped(shoes[i], [this, i] { if (IsCarried(shoes[i])) steps = 0; });
        }
        WhenTapped(crab, [this] {
            Play("guitar");
            Say(crab, "Two of mine? They only walk sideways.");
            for (Node& shoe : shoes) shoe.Shake(14, 0.8f);
        });
    }

    void Step(int next) {
        Play("knock");
        steps = next == foot ? 1 : steps + 1;
        foot = next;
        if (shoes[1 - foot].IsHeld() || steps == walk) return Win(Dance());
        if (steps == 1) Say(mermaid, "Oh, a leg! And where have you got the other one?");
        After(longestStep, [this, now = steps] { if (now == steps && !IsCarried(shoes[foot])) Fall(shoes[foot]); });
    }

    static bool IsCarried(const Node& shoe) { return Distance(shoe.position, shoe.Home()) > farthestStep; }

    Routine Fall(Node& shoe) {
        steps = 0;
        co_await shoe.TurnTo(-80, 0.3f);
        co_await Wait(0.6f);
        shoe.TurnTo(0, 0.3f);
    }

    Routine Dance() {
        Play("music");
        mermaid->SetFace("star-struck");
        mermaid->SetPose("cheer");
        for (int i = 0; i < 10; i++) {
            Play("knock");
            shoes[i % 2].Nudge({0, 50}, 0.25f);
            co_await Wait(0.25f);
        }
        crab->SetMood("dizzy");
    }
};
LEVEL(Level38);
