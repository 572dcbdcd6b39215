/*
 * The level is won when sun and umbrella pass each other, whichever of them is being moved.
 * Bringing the cloud or dropping the sun merely gets an answer.
 */
#include "game/levels/framework/Level.h"

// That isn't the sun, it's a balloon on a thread.
class Level428 : public LevelBase {
    PIECE(Node, sun, thread, cloud, umbrella, boom, rag, night);
    PIECE(Person, man, dealer);

    void Start() override {
        WhenPasses(umbrella, sun, [this] { Win(Pop()); });
        WhenPasses(sun, umbrella, [this] { Win(Pop()); });
        WhenBrought(cloud, sun, [this] {
            Play("hiss");
            cloud->FadeOut(0.6f);
        });
        WhenDropped(sun, [this] { Say(dealer, "Back up every time! Top quality."); });
    }

    Routine Pop() {
        Play("bomb");
        // The bang and the rag both take their place from the sun before it is replaced, so the
        // rag falls from where the balloon was.
        boom->SetPlace(sun->Place());
        boom->Appear(0.4f);
        rag->SetPlace(sun->Place());
        sun->ReplaceWith(rag);
        thread->Hide();
        night->FadeIn(0.8f);
        co_await Wait(0.4f);
        Play("fall");
        rag->MoveBy({0, -500}, 1, Ease::InSine);
        // The fall isn't awaited itself; this wait is just as long, so the man lies down when the
        // rag has dropped.
        co_await Wait(1);
        man->SetFace("sleeping-face");
        man->SetPose("lie");
        man->position.x += 60;
        Play("snore");
    }
};
LEVEL(Level428);
