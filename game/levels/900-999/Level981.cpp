/*
 * Stretches a dog by pulling his head to the basket, which wins through Deliver. His body is a
 * Line that has the hip and the neck as its two ends. Dropping the head leads to Snap, which only
 * talks, while tapping his bottom makes him get up and throw off the roll.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

// The dog has to sit, but he's a sausage dog: his front half can go.
class Level981 : public LevelBase {
    PIECE(Node, head, neck, body, hip, bottom, roll, basket);
    PIECE(Person, baker, lady);
    static constexpr float half = 130;

    void Start() override {
        // Taking the address of hip itself would give that of the member wrapping the piece; the
        // reference leads to the node.
        Node &from = hip, &to = neck;
        body->Need<Line>().startTarget = &from;
        body->Need<Line>().endTarget = &to;
        WhenBrought(head, basket, [this] { Win(Deliver()); });
        WhenDropped(head, [this] { Snap(); });
        WhenTapped(bottom, [this] { Res(GetUp()); });
        WhenSwiped(bottom, [this] { Say(lady, "Not that end! That end has to sit."); });
    }

    void Snap() {
        float way = head->position.x - head->Home().x;
        // Pulls to the left are negative and end here too. From 20 on he's getting longer, beyond
        // 130 he's nearly there.
        if (way < 20) return;
        Play("bounce");
        Say(lady, way > half ? "Nearly! A bit more sausage!" : "Oh! He's getting longer!");
    }

    Routine GetUp() {
        Play("dog");
        bottom->MoveBy({0, 50}, 0.3f);
        co_await roll->MoveBy({60, -190}, 0.5f, Ease::InQuad);
        baker->SetFace("weary-face");
        Say(baker, "I said SIT!");
    }

    Routine Deliver() {
        head->KillTweens();
        co_await head->MoveTo(basket->position + Vec2{-90, 60}, 0.2f);
        roll->SetParent(basket);
        roll->ToBack();
        co_await roll->MoveTo(Vec2{0, 10}, 0.3f, Ease::InQuad);
        Play("plop");
        lady->SetFace("smiling-face-with-heart-eyes");
        Say(lady, "What a good ... long ... dog!");
        co_await Wait(1.5f);
        Play("bounce");
        baker->SetFace("astonished-face");
        co_await head->MoveTo(head->Home(), 0.25f, Ease::OutBack);
    }
};
LEVEL(Level981);
