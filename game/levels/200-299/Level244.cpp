#include "game/levels/framework/Level.h"

#include <algorithm>

// The sleepwalker's arms are stretched out. Led past his washing, he clears it away.
class Level244 : public LevelBase {
    PIECES(Node, washing, 6);
    PIECES(Node, heap, 6);               // the same, on his arms
    PIECE(Node, basket, full);
    PIECE(Person, boy, mother);

    void Start() override {
        for (int i = 0; i < washing.size(); i++) {
            WhenPasses(boy, washing[i], [this, i] { Take(i); });
            WhenBrought(washing[i], boy, [this, i] { Take(i); });
        }
        WhenPasses(boy, basket, [this] { if (HasAll()) Win(PutAway()); });
        WhenBrought(basket, boy, [this] {
            if (HasAll()) Win(PutAway());
            else if (!boy->IsHeld()) Refuse(basket, mother, "Leave it there. He'll come.");
        });
        WhenDropped(boy, [this] { if (boy->position != boy->Home()) LetGo(); });
    }

    void Take(int piece) {
        if (heap[piece].IsShown()) return;
        Play("swish");
        washing[piece].Vanish(0.5f);
        heap[piece].Show();
        if (HasAll()) mother->SetPose("point");
    }

    bool HasAll() {
        for (Node& piece : heap)
            if (!piece.IsShown()) return false;
        return true;
    }

    // He keeps what he has.
    void LetGo() {
        bool any = std::ranges::any_of(heap, [](const Node& piece) { return piece.IsShown(); });
        if (HasAll()) Say(mother, "Now lead him to the basket!");
        else Say(boy, any ? "Zzz ... and the rest ... zzz" : "Who let go of my hand?");
    }

    Routine PutAway() {
        Play("plop");
        for (Node& piece : heap) piece.Hide();
        full->PopIn();
        mother->SetPose("cheer");
        mother->SetFace("star-struck");
        co_await Wait(1.2f);
        boy->SetPose("stand");
        boy->SetFace("face-screaming-in-fear");
        Say(boy, "Mum! We've been burgled!");
    }
};
LEVEL(Level244);
