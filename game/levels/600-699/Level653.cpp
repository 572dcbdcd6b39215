/*
 * The two lands win by being dragged apart or by one of them being pinched larger. AreApart is
 * tested as a condition, so it needs no drop, and the volcano and the shell only give small
 * answers. Drift then brings both lands to fixed places, however they were parted.
 */
#include "game/levels/framework/Level.h"

// He has only come too early: nobody has pulled America away from Africa yet.
class Level653 : public LevelBase {
    PIECES(Node, lands, 2);              // Africa and America
    PIECES(Node, dinosaurs, 2);
    PIECE(Node, sea, ship, volcano, clouds, shell, openShell, flag);
    PIECE(Person, captain);
    static constexpr float winDragDistance = 180, winPinch = 1.6f;

    void Start() override {
        WhenTapped(volcano, [this] { Cough(); });
        WhenTapped(shell, [this] {
            Play("pop");
            shell->ReplaceWith(openShell);
            Say(captain, "A sea! But not in my size.");
        });
        WhenTaken(lands, [this] { Play("crack"); });
        When([this] { return AreApart(); }, [this] { Win(Drift()); });
    }

    bool AreApart() const {
        // Only how far each land has left its own home counts. One moved 100 to the left and the
        // other 80 to the right make 180, which is enough, while moving both the same way cancels
        // out.
        Vec2 gap = lands[0].position - lands[0].Home() - lands[1].position + lands[1].Home();
        return Length(gap) >= winDragDistance || std::max(lands[0].scale.x, lands[1].scale.x) >= winPinch;
    }

    Routine Cough() {
        // Held until the clouds are back, or a second cough would push them another 60 along.
        Lock lock(volcano);
        Play("cough");
        clouds->MoveBy({0, 60}, 0.4f);
        dinosaurs[0].SetMood("scared", 2);
        co_await Wait(2);
        co_await clouds->GoHome();
    }

    Routine Drift() {
        Play("water");
        sea->ScaleTo({3.4f, 1.8f}, 1);
        for (Node& land : lands) land.ScaleTo(0.85f, 1.5f);
        // Africa goes right and America left, each counted from its home, in the same 1.5 seconds
        // as the wait below.
        lands[0].MoveTo(lands[0].Home() + Vec2{180, 0}, 1.5f);
        lands[1].MoveTo(lands[1].Home() - Vec2{180, 0}, 1.5f);
        ship->StartPlaying("bob", 10, 1.5f);
        captain->SetFace("grinning-face");
        co_await Wait(1.5f);
        Say(captain, "The Atlantic!");
        for (Node& dinosaur : dinosaurs) dinosaur.Nudge({0, 30});
        co_await Wait(1);
        Play("pop");
        flag->PopIn();
    }
};
LEVEL(Level653);
