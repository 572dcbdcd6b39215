/*
 * Hands out six pieces of a map, one for each tap on the tube, and wins when the first is brought
 * to the last. RollUp then draws them all together into the globe.
 */
#include "game/levels/framework/Level.h"

// The world is round: the lighthouse at one end is the one at the other.
class Level644 : public LevelBase {
    PIECES(Node, map, 6);
    PIECES(Node, mums, 2);
    PIECE(Node, tube, paper, globe, cook);
    PIECE(Person, captain);
    int open = 0;

    void Start() override {
        WhenTapped(tube, [this] { Unroll(); });
        WhenBrought(map[0], map[5], [this] { Win(RollUp()); });
        WhenBrought(map[1], map[3], [this] { Say(captain, "Two islands! On one they're nice, on the other they throw coconuts."); });
        WhenTapped(Pieces{map[0], map[5]}, [this] { Ask(); });
    }

    void Ask() {
        for (Node& mum : mums)
            if (mum.IsShown()) Say(mum, "Have you got clean pants on?");
    }

    Routine Unroll() {
        // Takes the piece and raises the count before anything is awaited, so a quick second tap
        // gets the next piece.
        Node& piece = map[open++];
        if (open == map.size()) {
            // open is now 6, one past the last index, so the tube must not be tapped again.
            tube->SetTouchable(false);
            paper->Hide();
        }
        Lock lock(piece);
        Play("paper");
        piece.SetPlace(tube->Place());
        piece.Show();
        co_await piece.GoHome();
    }

    Routine RollUp() {
        Play("roll");
        for (Node& piece : map) {
            piece.MoveTo(globe->position, 0.6f);
            // Only the width shrinks, to a tenth, while the height stays, so the map seems to roll
            // up.
            piece.ScaleTo(Vec2{0.1f, 1}, 0.6f);
        }
        co_await Wait(0.6f);
        for (Node& piece : map) piece.Hide();
        Play("tada");
        co_await globe->PopIn(0.5f);
        captain->SetFace("astonished-face");
        captain->SetPose("cheer");
        Say(cook, "Supper's ready!");
        co_await Wait(0.5f);
    }
};
LEVEL(Level644);
