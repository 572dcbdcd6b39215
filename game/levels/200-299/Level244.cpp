/*
 * A sleepwalker is dragged past six pieces of washing, which pile up on his arms, and then past
 * the basket to win. Take swaps a hanging piece for its twin in the heap, HasAll looks at the heap
 * alone, and LetGo undoes it all when he is dropped, so it takes a single drag.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// The sleepwalker's arms are stretched out. Led past his washing, he clears it away.
class Level244 : public LevelBase {
    PIECES(Node, washing, 6);
    PIECES(Node, heap, 6);               // the same, on his arms
    PIECE(Node, basket, full);
    PIECE(Person, boy, mother);

    void Start() override {
        WhenPasses(boy, washing, [this](int piece) { Take(piece); });
        WhenPasses(boy, basket, [this] { if (HasAll()) Win(PutAway()); });
        WhenDropped(boy, [this] { LetGo(); });
    }

    void Take(int piece) {
        // The shown twin is the record that this piece is taken, so passing the same spot again
        // does nothing.
        if (heap[piece].IsShown()) return;
        Play("swish");
        washing[piece].Vanish(0.5f);
        heap[piece].Show();
        if (!HasAll()) return;
        mother->SetPose("point");
        Say(mother, "Now lead him to the basket!");
    }

    bool HasAll() const {
        return std::ranges::all_of(heap, [](const Node& piece) { return piece.IsShown(); });
    }

    // Everything is where it was.
    void LetGo() {
        for (int i = 0; i < heap.size(); i++) {
            if (!heap[i].IsShown()) continue;
            heap[i].Hide();
            washing[i].PopIn(0.5f);
        }
        mother->SetPose("stand");
    }

    Routine PutAway() {
        Play("plop");
        // With the heap hidden, a LetGo that follows finds nothing to hang up again.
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
