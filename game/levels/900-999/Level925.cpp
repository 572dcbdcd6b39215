/*
 * The first letter wins when it is brought to the sign, while either of the others only makes the
 * gnu protest. Winning runs the closing scene: the letter settles in the gap, the sign gets its
 * new words, the visitors cheer and the fish swims off along the bends.
 */
#include "game/levels/framework/Level.h"

// The old fish lacks a G, and the gnu has one that nobody ever says.
class Level925 : public LevelBase {
    PIECES(Node, letters, 3);
    PIECES(Person, visitors, 2);
    PIECES(Node, cameras, 2);
    PIECES(Node, bends, 5);
    PIECE(Node, sign, gap, fish, gnu);
    PIECE(Label, words);

    void Start() override {
        WhenBrought(letters[0], sign, [this] { Win(Shine()); });
        WhenBrought(Pieces{letters[1], letters[2]}, sign, [this] { Say(gnu, "Hey, I need that!"); });
    }

    Routine Shine() {
        Play("snap");
        letters[0].SetParent(sign);
        // Not awaited, so it shrinks to the gap's size while it travels.
        letters[0].ScaleTo(gap->scale.x, 0.25f);
        co_await letters[0].SeatOn(gap);
        // The new text has its own G, so the loose one must go.
        letters[0].Hide();
        words->SetText("GOLD FISH");
        sign->Punch(0.1f);
        co_await Wait(0.5f);
        Say(fish, "Gold! I always said so.");
        for (Person& visitor : visitors) {
            visitor.SetFace("star-struck");
            visitor.SetPose("cheer");
        }
        for (Node& camera : cameras) camera.PopIn();
        Play("camera");
        std::vector<Vec2> lap;
        for (Node& bend : bends) lap.push_back(bend.position);
        co_await fish->MoveAlong(lap, 2, Ease::InOutSine);
        Play("camera");
    }
};
LEVEL(Level925);
