/*
 * Swiping the red piece hands Watch to Win: the curtains narrow to the sides, the chase crosses,
 * and two bangs lead up to the kiss. A tap on the same piece merely ripples the curtains.
 */
#include "game/levels/framework/Level.h"

// That isn't the film, it's the curtain.
class Level847 : public LevelBase {
    PIECES(Node, curtains, 2);
    PIECES(Node, bangs, 2);
    PIECE(Node, red, chase, kiss, pencil);
    PIECE(Person, man);
    static constexpr float gathered = 0.14f;

    void Start() override {
        WhenSwiped(red, [this] { Win(Watch()); });
        WhenTapped(red, [this] { Ripple(); });
    }

    void Ripple() {
        Play("wow");
        for (Node& curtain : curtains) curtain.Nudge({0, 24}, 0.8f);
        Say(man, "Oooh!");
    }

    Routine Watch() {
        Play("slide");
        for (Node& curtain : curtains) curtain.ScaleTo(Vec2{gathered, 1}, 0.7f);
        // This is 0.1 shorter than the scaling above, which isn't awaited, so the siren starts
        // while the curtains still move.
        co_await Wait(0.6f);
        Play("siren");
        co_await chase->MoveXTo(620, 1.6f, Ease::Linear);
        for (Node& bang : bangs) {
            Play("explosion");
            bang.Appear(0.7f);
            co_await Wait(0.4f);
        }
        man->SetPose("cheer");
        pencil->Show();
        pencil->JumpTo({-330, -520}, 120, 0.7f);
        co_await Wait(0.5f);
        Play("kiss");
        co_await kiss->PopIn();
        co_await Wait(1);
    }
};
LEVEL(Level847);
