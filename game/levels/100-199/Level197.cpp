/*
 * The snow has to be poured out of the bucket first, by dragging it away or by turning the phone
 * upside down. After that, shaking or holding the phone upright wins and lets it snow. The flag
 * poured tells the two stages apart, and before it is set a shake just rattles.
 */
#include "game/levels/framework/Level.h"

// Somebody has swept up all the snow: out of the bucket with it, and shake again.
class Level197 : public LevelBase {
    PIECE(Node, bucket, emptyBucket, heap, castle, whiteCastle, flake, air);
    PIECE(Person, man);
    bool poured = false;

    void Start() override {
        WhenDropped(bucket, [this] { if (bucket->FromHome() > 60) Pour(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { if (!poured) Pour(); });
        WhenTurned(Device::Pose::Portrait, [this] { if (poured) Win(Snow()); });
        WhenShaken([this] { poured ? Win(Snow()) : Rattle(); });
    }

    void Rattle() {
        Play("glass");
        GetNode().Shake(16);
        Say(man, "Hands off! It's all in my bucket.");
    }

    Routine Pour() {
        // Set before the first wait, so that a turn or a shake during the pouring already finds
        // it.
        poured = true;
        SendHome(bucket);
        Play("pour");
        co_await bucket->TurnTo(130, 0.4f);
        // The empty bucket has to appear wherever the full one has got to.
        emptyBucket->position = bucket->position;
        bucket->ReplaceWith(emptyBucket);
        castle->ReplaceWith(whiteCastle);
        heap->PopIn();
        man->SetFace("face-screaming-in-fear");
    }

    // The shake may come while the bucket is still tipping, so this first waits for the heap,
    // looking every 0.1 s; otherwise the heap would pop in after it should have faded.
    Routine Snow() {
        while (!heap->IsShown()) co_await Wait(0.1f);
        Play("sparkle");
        GetNode().Shake(16);
        heap->FadeOut(1);
        man->SetFace("downcast-face-with-sweat");
        Say(man, "Not on my clean roofs!");
        // 60 flakes, 0.05 s apart, make 3 s of snow. Fall isn't awaited and takes 2 s, so up to
        // about 40 are in the air at once.
        for (int i = 0; i < 60; i++) {
            Fall(RandomPoint(air));
            co_await Wait(0.05f);
        }
    }

    Routine Fall(Vec2 place) {
        Node& one = flake->Copy("flake");
        one.position = place;
        one.FadeIn(0.2f);
        co_await one.MoveBy({Random(-40, 40), -160}, 2, Ease::Linear);
        // Each flake is a copy made for one fall, so it has to go again.
        one.Destroy();
    }
};
LEVEL(Level197);
