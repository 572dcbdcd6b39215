#include "game/levels/framework/Level.h"

#include <algorithm>

// They look up to him until they tip over. Whoever lies in a deckchair can't.
class Level442 : public LevelBase {
    PIECES(Node, penguins, 3);
    PIECES(Node, lying, 3);                      // the same ones in deckchairs
    PIECES(Node, chairs, 3);                     // the last one is behind the last penguin
    PIECES(Node, cards, 3);
    PIECE(Person, jumper);
    PIECE(Node, top, landing);

    void Start() override {
        for (Node& chair : chairs)
            for (int i = 0; i < penguins.size(); i++) WhenBrought(chair, penguins[i], [this, &chair, i] { Seat(chair, i); });
        WhenTapped(jumper, [this] { Jump(); });
    }

    void Seat(Node& chair, int penguin) {
        if (lying[penguin].IsShown()) return;
        Play("plop");
        chair.Hide();
        penguins[penguin].ReplaceWith(lying[penguin]);
        if (AllLie()) Say(jumper, "Everybody comfortable? Push me!");
    }

    bool AllLie() { return std::ranges::all_of(lying, &Node::IsShown); }

    void Jump() { AllLie() ? Win(Land()) : Slip(Tumble()); }

    Tween Fly() {
        Play("slide");
        jumper->ToFront();
        jumper->SetPose("jump");
        return jumper->MoveAlong({top->position, landing->position + Vec2{-120, 330}, landing->position}, 1.8f, Ease::Linear);
    }

    Routine Land() {
        co_await Fly();
        jumper->SetPose("cheer");
        Play("clap");
        for (Node& card : cards) card.PopIn();
    }

    Routine Tumble() {
        Tween flight = Fly();
        co_await Wait(0.7f);
        for (Node& one : penguins) {
            Play("fall");
            one.TurnTo(-95, 0.3f);
            co_await Wait(0.25f);
        }
        co_await flight;
        Play("boom");
        jumper->SetFace("face-with-spiral-eyes");
    }
};
LEVEL(Level442);
