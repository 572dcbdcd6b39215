#include "game/levels/framework/Level.h"

// That isn't the sun, it's a balloon on a thread.
class Level428 : public LevelBase {
    PIECE(Node, sun, moon, thread, cloud, umbrella, boom, rag, night, moonTip);
    PIECE(Person, man, dealer);
    bool isTugged = false;     // the thread

    void Start() override {
        WhenPasses(umbrella, sun, [this] { Win(Pop()); });
        WhenPasses(sun, Pieces{umbrella, moon}, [this] { Win(Pop()); });
        WhenBrought(cloud, sun, [this] {
            Play("hiss");
            cloud->FadeOut(0.6f);
        });
        WhenDropped(sun, [this] { Say(dealer, "Always up again! Top quality."); });
        WhenBrought(umbrella, thread, [this] { Rise(); });
        WhenTapped(thread, [this] { std::exchange(isTugged, true) ? void(Rise()) : Tug(); });
        WhenDrawn(thread, [this] { if (IsCut()) Rise(); });
    }

    // Across the thread: who scribbles over the whole picture, or strokes the dealer, hasn't cut anything.
    bool IsCut() {
        float way = 0;
        for (size_t i = 1; i < Drawn().size(); i++) way += Distance(Drawn()[i - 1], Drawn()[i]);
        const Vec2 stroke = Drawn().back() - Drawn().front();
        return way < 800 && std::abs(stroke.x) > std::abs(stroke.y);
    }

    void Tug() {
        Play("mouse");
        sun->Nudge({0, -40});
        Say(sun, "Squeak.");
    }

    Routine Rise() {
        Lock lock(GetNode());
        Play("scissors");
        thread->Hide();
        co_await sun->MoveTo(moonTip, 1);
        Win(Pop());
    }

    Routine Pop() {
        Play("bomb");
        boom->SetPlace(sun->Place());
        boom->Appear(0.4f);
        rag->SetPlace(sun->Place());
        sun->ReplaceWith(rag);
        thread->Hide();
        night->FadeIn(0.8f);
        co_await Wait(0.4f);
        Play("fall");
        rag->MoveBy({0, -500}, 1, Ease::InSine);
        co_await Wait(1);
        man->SetFace("sleeping-face");
        man->SetPose("lie");
        man->position.x += 60;
        Play("snore");
    }
};
LEVEL(Level428);
