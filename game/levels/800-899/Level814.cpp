/*
 * The pointer next says who stands at the gate, and Send swaps that fighter with another. Fight,
 * started by the gong or by bringing somebody to the gate who already stands there, asks who it
 * is: the lady wins with Wash, the other two go to Res with Lose. Both routines begin with Open,
 * which lifts the bars and sends next through the door.
 */
#include "game/levels/framework/Level.h"

// Who scratches columns is a very big cat. And no cat likes a bath.
class Level814 : public LevelBase {
    PIECE(Node, gate, spot, gong, lion, brush, bars, top, door);
    PIECE(Person, gladiator, giant, lady);
    Node* next = nullptr;

    void Start() override {
        // The address of the node itself, because IsNext compares addresses.
        next = &static_cast<Node&>(gladiator);
        WhenBrought(Pieces{gladiator, giant, lady}, gate, [this](Node& fighter) { Send(fighter); });
        // Putting the one at the gate back on his spot must not start the fight, as Send would.
        WhenBrought(Pieces{gladiator, giant, lady}, spot, [this](Node& fighter) { if (!IsNext(fighter)) Send(fighter); });
        WhenBrought(brush, gate, [this] {
            Say(lion, "Rrr? ... I didn't see that.");
            // If she already stands at the gate, this starts the fight and wins.
            Send(lady);                      // nobody else uses it
        });
        auto call = [this] { if (!IsNext(lady)) Send(lady); };
        WhenBrought(gladiator, lady, call);
        WhenBrought(brush, spot, call);
        WhenTapped(gong, [this] {
            Play("bell");
            Fight();
        });
        WhenRubbed(lion, 0.7f, [this] { Purr(); });
    }

    bool IsNext(const Node& fighter) const { return next == &fighter; }

    // Whoever stood at the gate takes the other one's seat. Carried on from there, he needs no gong.
    void Send(Node& fighter) {
        if (IsNext(fighter)) return Fight();
        // Kept before it is overwritten, since the one at the gate gets this seat.
        Vec2 seat = fighter.Home();
        fighter.SetHome(next->Home());
        next->SetHome(seat);
        next->GoHome();
        fighter.GoHome();
        // Changed last, because the lines above still need the old one.
        next = &fighter;
        Play("steps");
        if (IsNext(lady)) Say(lady, "Here, puss, puss! Will somebody bang the gong?");
    }

    void Purr() {
        Play("purr");
        lion->Shake(6, 1.2f);
        Say(lion, "Purrr ... Er. ROAR!");
    }

    void Fight() {
        if (IsNext(lady)) Win(Wash());
        else Res(Lose());
    }

    Routine Open() {
        bars->MoveBy({0, 460}, 0.6f);
        // Shorter than the 0.6 seconds of the bars, so the fighter sets off just before they are
        // up.
        co_await Wait(0.5f);
        co_await next->MoveTo(door, 0.7f);
    }

    Routine Lose() {
        co_await Open();
        Play("lion");
        lion->Punch(0.25f);
        // The lady never gets here, so whoever isn't the giant is the gladiator.
        if (IsNext(giant)) {
            giant->SetFace("loudly-crying-face");
            co_await giant->JumpTo(top->Place(), 160, 0.7f);
            Say(giant, "Mummy!");
        } else {
            gladiator->SetFace("face-screaming-in-fear");
            Say(gladiator, "My pants!");
            gladiator->TurnBy(500, 1.2f);
            co_await gladiator->MoveBy({700, 300}, 1.2f);
        }
    }

    Routine Wash() {
        co_await Open();
        Play("brush");
        Say(lady, "Behind the ears first!");
        co_await lion->Shake(20, 1);
        Play("cat");
        lion->SetMood("scared");
        // Not awaited, so he shrinks while he jumps.
        lion->ScaleTo(0.62f, 0.6f);
        // The place on top is worked out in the coordinates of the lion's parent.
        co_await lion->JumpTo(top->PlaceIn(*lion->Parent()), 120, 0.6f);
        co_await Wait(1);
    }
};
LEVEL(Level814);
