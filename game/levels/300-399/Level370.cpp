/*
 * The dot grows and falls towards crash again and again, until bringing it to the spot or the
 * dinosaur wins through Shoot. Appear puts it back at its home and calls Fall, which calls Appear
 * when it has landed. Taking the dot halts it, and dropping it lets it fall on from there.
 */
#include "game/levels/framework/Level.h"

// The dot comes down anyway, only not where it's needed.
class Level370 : public LevelBase {
    PIECE(Node, dot, crash, boom, spot, dinosaur, goal);
    static constexpr float seconds = 9, far = 0.35f;

    void Start() override {
        Play("lion");
        WhenTaken(dot, [this] { dot->KillTweens(); });
        WhenDropped(dot, [this] { Fall(); });
        WhenBrought(dot, Pieces{spot, dinosaur}, [this] { Win(Shoot()); });
        WhenBrought(dot, goal, [this] { Say(dinosaur, "It only counts if I kick it!"); });
        Appear();
    }

    void Appear() {
        dot->position = dot->Home();
        dot->scale = {far, far};
        Fall();
    }

    // By itself it always misses the pitch.
    void Fall() {
        dot->ScaleTo(1, seconds, Ease::Linear);
        dot->MoveTo(crash, seconds, Ease::Linear).Then([this] {
            Play("boom");
            boom->Appear(1);
            Appear();
        });
    }

    Routine Shoot() {
        Play("thunder");
        // A fall still running would pull the dot towards crash while it is being shot.
        dot->KillTweens();
        dot->ScaleTo(1, 0.2f);
        dot->MoveTo(spot, 0.2f);
        co_await dinosaur->TurnBy(360, 0.8f);
        Play("punch");
        dot->MoveBy({-250, 1100}, 0.9f, Ease::Linear);
        dot->ScaleTo(far, 0.9f);
    }
};
LEVEL(Level370);
