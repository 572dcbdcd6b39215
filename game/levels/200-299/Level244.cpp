#include "game/levels/framework/Level.h"

// The sleepwalker's arms are stretched out. Led past his washing, he clears it away, unless he's let go and wakes up.
class Level244 : public LevelBase {
    PIECES(Node, washing, 6);
    PIECES(Node, heap, 6);               // the same, on his arms
    PIECE(Node, basket, full);
    PIECE(Person, boy, mother);
    static constexpr float resetDur = 0.5f;

    void Start() override {
        for (int i = 0; i < washing.size(); i++) WhenPasses(boy, washing[i], [this, i] { Take(i); });
        WhenPasses(boy, basket, [this] { if (HasAll()) PutAway(); });
        WhenDropped(boy, [this] { if (boy->position != boy->Home()) WakeUp(); });
    }

    void Take(int piece) {
        Play("swish");
        washing[piece].Vanish(resetDur);
        heap[piece].Show();
        if (HasAll()) mother->SetPose("point");
    }

    bool HasAll() {
        for (Node& piece : heap)
            if (!piece.IsShown()) return false;
        return true;
    }

    void WakeUp() {
        Say(boy, "Who let go of my hand?");
        boy->SetFace("face-with-open-mouth", 1);
        mother->SetPose("stand");
        for (int i = 0; i < washing.size(); i++) {
            if (heap[i].IsShown()) washing[i].PopIn(resetDur);
            heap[i].Hide();
        }
    }

    void PutAway() {
        Win(1.8f);
        Play("plop");
        for (Node& piece : heap) piece.Hide();
        full->PopIn();
        mother->SetPose("cheer");
        mother->SetFace("star-struck");
    }
};
LEVEL(Level244);
