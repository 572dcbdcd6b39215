/*
 * Combs the girl's hair to find what is in it. Dropping the comb on the hair or on the girl wins
 * alike, and Comb() plays the whole ending: first the hair goes, then the five found ones appear,
 * then the others react.
 */
#include "game/levels/framework/Level.h"

// The missing children sit in her hair.
class Level1040 : public LevelBase {
    PIECE(Node, comb, doll, hair, shoe, puff, hand);
    PIECE(Person, girl, teacher, bearded);
    PIECES(Node, strokes, 4);
    PIECES(Node, found, 5);

    void Start() override {
        WhenTaken(comb, [this] {
            Play("snap");
            doll->Nudge({4, 0});
        });
        WhenBrought(comb, hair, [this] { Win(Comb()); });
        WhenBrought(comb, girl, [this] { Win(Comb()); });
    }

    Routine Comb() {
        Play("brush");
        hand->Hide();
        // Shake, tilt and the comb's path last 0.95 seconds each, so they end together.
        hair->Shake(5, 0.95f);
        comb->TurnTo(-7, 0.95f);
        std::vector<Vec2> way;
        for (Node& stroke : strokes) way.push_back(stroke.position);
        co_await comb->MoveAlong(way, 0.95f);
        Play("swish");
        comb->FadeOut(0.18f);
        puff->Appear(0.45f);
        shoe->Hide();
        co_await hair->Vanish();
        girl->SetFace("smiling-face-with-smiling-eyes");
        for (Node& one : found) {
            Play("plop");
            // Awaited one by one, so they pop up in a row, 0.2 seconds apart.
            co_await one.PopIn(0.2f);
        }
        Say(girl, "That didn't hurt at all!");
        co_await Wait(1.5f);
        bearded->PopIn();
        teacher->SetFace("astonished-face");
    }
};
LEVEL(Level1040);
