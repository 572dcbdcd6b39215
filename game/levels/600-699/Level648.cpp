#include "game/levels/framework/Level.h"

// All that one sees is a huge eye. Pull the hole open, and it's a baby seal with a magnifying glass.
class Level648 : public LevelBase {
    PIECE(Node, ice, hole, eye, seal, bucket);
    PIECE(Person, explorer);
    static constexpr float wide = 2.4f, step = 0.25f;

    void Start() override {
        WhenSwiped(hole, [this] { Widen(); });
        WhenTapped(hole, [this] { Say(hole, "Ow! My eye!"); });
        WhenTapped(ice, [this] { ice->scale.x > 1 ? Say(hole, "Who's there?") : Widen(); });       // only the first knock breaks some off
        When([this] { return hole->scale.x >= wide; }, [this] { Win(Meet()); });
        Knock();
    }

    Routine Knock() {
        while (!IsOver()) {
            co_await Wait(4);
            if (IsOver()) co_return;
            Play("knock");
            for (Node& one : Pieces{bucket, explorer}) one.Nudge({0, 14}, 0.3f);
        }
    }

    // One finger pulls the edge, two fingers all of it.
    void Widen() {
        Play("crack");
        Say(explorer, "Bigger hole, smaller eye?");
        ice->scale = ice->scale * (1 + step);
    }

    // The wider the hole, the smaller the eye.
    void LateStep() override {
        float spread = std::max(1.f, std::abs(ice->scale.x));
        hole->scale = {spread, spread};
        ice->scale = {std::copysign(ice->scale.x, 1.f), ice->scale.y};
        eye->scale = {1 / (spread * spread), 1 / (spread * spread)};
    }

    Routine Meet() {
        Play("pop");
        eye->Hide();
        seal->FadeIn(0.4f);
        Say(seal, "Knock, knock?");
        co_await Wait(1);
        explorer->SetFace("smiling-face-with-hearts");
        Say(explorer, "Oh! You're not huge at all.");
    }
};
LEVEL(Level648);
