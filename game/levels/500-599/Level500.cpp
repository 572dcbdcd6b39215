/*
 * Hides the dog under the hat and wins when he's found, by moving the hat far enough from home or
 * by bringing the bone to the feather. The feather is the clue: Begin wags it now and then once
 * the domes are still, and Yap and Call wag it longer. The domes are the false trail, and pressing
 * one goes to Res with Lift.
 */
#include "game/levels/framework/Level.h"

// Feathers don't wag. The dog sits under her hat.
class Level500 : public LevelBase {
    PIECE(Node, hat, feather, voice, bone, dog, eyesClosed);
    PIECES(Node, bardaks, 3);            // the silver domes
    PIECES(Node, chickens, 3);
    PIECE(Person, lady);
    static constexpr float lifted = 70;

    void Start() override {
        When([this] { return hat->FromHome() > lifted; }, [this] { Win(Find()); });
        WhenTapped(hat, [this] { Yap(); });
        WhenBrought(bone, feather, [this] { Win(Find()); });
        WhenPressed(bardaks, [this](Node& dome) { Res(Lift(dome)); });
        WhenTapped(lady, [this] { Call(); });
        WhenShaken([this] { Rattle(); });
        Begin();
    }

    // The domes hop and change places. Then all is still, but for the feather.
    Routine Begin() {
        {
            // The block ends the Lock with the shuffle. The wagging after it goes on until the
            // level is over and mustn't keep domes and hat locked.
            Lock lock(bardaks[0], bardaks[1], bardaks[2], hat);
            // After the three swaps dome 0 is back in its place, and 1 and 2 have changed theirs.
            for (auto [one, other] : {std::pair{0, 1}, {1, 2}, {0, 2}}) {
                Play("slide");
                // Kept before the other dome jumps, as its position changes from then on.
                Vec2 there = bardaks[other].position;
                bardaks[other].JumpTo(bardaks[one].position, 60, 0.45f);
                co_await bardaks[one].JumpTo(there, 110, 0.45f);
            }
        }
        while (!IsOver()) {
            co_await Wait(4);
            // Not awaited, so the next four seconds start at once and don't wait for the feather.
            Wag(1);
        }
    }

    void Yap() {
        Play("dog");
        Say(feather, "Yap!");
        Wag(7);
    }

    Routine Wag(int times) {
        // Asked before each wag, so a win cuts the seven short and the feather comes to rest.
        for (int i = 0; i < times && !IsOver(); i++) {
            co_await feather->TurnTo(14, 0.12f);
            co_await feather->TurnTo(-10, 0.12f);
        }
        feather->TurnTo(0, 0.1f);
    }

    void Call() {
        Play("whistle");
        Say(voice, "Snowball! Where are you?");
        Wag(7);
    }

    void Rattle() {
        Play("glass");
        for (Node& dome : bardaks) dome.Shake(10);
        feather->ScaleTo(Vec2{0.8f, 1.5f}, 0.15f).Then([this] { feather->ScaleTo(1, 0.8f); });
    }

    Routine Lift(Node& dome) {
        Play("glass");
        // All are shown together, since it may be any dome that's lifted.
        for (Node& chicken : chickens) chicken.Show();
        co_await dome.MoveBy({0, 150}, 0.5f);
        Say(lady, "That's not him!");
    }

    // He shuts his eyes. Now nobody can see him.
    Routine Find() {
        Play("dog");
        // The hat may still be in the player's hand, and has to be out of it before it's moved
        // aside.
        hat->LetGo();
        hat->TurnTo(-25, 0.5f);
        hat->MoveTo(Vec2{-110, 260}, 0.5f);
        lady->SetFace("astonished-face");
        co_await Wait(1);
        dog->ReplaceWith(eyesClosed);
        co_await Wait(0.8f);
        lady->SetFace("smiling-face-with-hearts");
        Say(lady, "Snowball!");
    }
};
LEVEL(Level500);
