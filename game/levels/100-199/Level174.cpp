#include "game/levels/framework/Level.h"

// They fall past each other, he much faster: one of them has to be held until the other comes by.
class Level174 : public LevelBase {
    PIECE(Person, he, she);
    PIECE(Node, flowers, tea, herFlowers, hisTea);
    static constexpr float hisSpeed = 560, herSpeed = 190, edge = 880, reach = 50;
    bool wereBeside = false;

    void Start() override {
        Fall(he, hisSpeed);
        Fall(she, herSpeed);
        for (Person& one : People{he, she}) {
            WhenPressed(one, [&one] { one.PauseTweens(); });
            WhenReleased(one, [&one] { one.ResumeTweens(); });
        }
    }

    // Out at the bottom and in again at the top.
    Routine Fall(Node& one, float speed) {
        Vec2 bottom{one.position.x, -edge};
        while (true) {
            co_await one.MoveTo(bottom, Speed{speed});
            if (IsOver()) co_return;
            one.position.y = edge;
        }
    }

    void Step() override {
        bool areBeside = std::abs(he->position.y - she->position.y) < reach;
        if (areBeside && !wereBeside && !IsOver()) {
            if (he->IsHeld() || she->IsHeld()) Meet();
            else Say(he, "Good mor...");
        }
        wereBeside = areBeside;
    }

    void Meet() {
        Win(2.5f);
        Play("kiss");
        Say(he, "... ning!");
        for (Person& one : People{he, she}) {
            one.KillTweens();
            one.SetFace("smiling-face-with-hearts");
            one.MoveBy({0, -330}, 2.5f, Ease::Linear);
        }
        flowers->ReplaceWith(herFlowers);
        tea->ReplaceWith(hisTea);
    }
};
LEVEL(Level174);
