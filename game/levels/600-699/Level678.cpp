/*
 * Bringing one moth to the other runs MakeFace once, which fixes both as eyes beside the beak and
 * sets isOwl. That flag changes the answers to taps: a moth that would have played dead now hoots
 * and wins, and the bird voices its doubt instead of still choosing.
 */
#include "game/levels/framework/Level.h"

// Wing to wing, the spots of two moths are the eyes of an owl.
class Level678 : public LevelBase {
    PIECES(Node, moths, 2);
    PIECE(Node, beak, bird, napkin);
    const std::string doubt = "If you're an owl, say something!";
    bool isOwl = false;

    void Start() override {
        WhenBrought(moths[0], moths[1], [this] { MakeFace(); });
        WhenTapped(bird, [this] { Say(bird, isOwl ? doubt : "I'm still choosing."); });
        WhenTapped(moths, [this](Node& moth) { isOwl ? Win(Hoot()) : PlayDead(moth); });
    }

    void PlayDead(Node& moth) {
        Wrong(moth);
        moth.TurnBy(360, 1);
        Say(bird, "Done to a turn!");
    }

    void MakeFace() {
        // A second meeting must not place the moths and pop the beak again.
        if (isOwl) return;
        isOwl = true;
        Play("pop");
        bool isFirstLeft = moths[0].position.x < moths[1].position.x;
        for (int i : {0, 1}) {
            moths[i].LetGo();
            SetDraggable(moths[i], false);
            // Each moth keeps to its own side, so they don't cross. If moth 1 is on the left,
            // isFirstLeft is false: moth 0 goes to +83 and moth 1 to -83.
            moths[i].MoveTo(beak->position + Vec2{(i == 0) == isFirstLeft ? -83.f : 83.f, 30}, 0.3f);
            moths[i].Punch(0.2f, 0.5f);
        }
        beak->ToFront();
        beak->PopIn(0.5f);
        bird->TurnTo(-14, 0.4f);
        Say(bird, doubt);
    }

    Routine Hoot() {
        Play("ghost");
        for (Node& moth : moths) Say(moth, "Hoo?");
        co_await Wait(1);
        Play("bird");
        napkin->SetParent(GetNode());
        bird->MoveBy({300, 500}, 0.5f, Ease::InQuad);
        napkin->TurnBy(50, 0.6f).Loop();
        napkin->MoveAlong({{300, 60}, {200, -60}, {310, -180}, {220, -300}}, 2.4f, Ease::Linear);
        // As long as the napkin's path takes, since neither the path nor the looping turn is
        // awaited.
        co_await Wait(2.4f);
    }
};
LEVEL(Level678);
