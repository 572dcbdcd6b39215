#include "game/levels/framework/Level.h"

// They fall past each other, he much faster: one of them has to be held until the other comes by.
class Level174 : public LevelBase {
    PIECE(Person, he, she);
    PIECE(Node, flowers, tea, herFlowers, hisTea);
    static constexpr float hisSpeed = 560, herSpeed = 190, edge = 880, reach = 70, greeting = 0.5f;
    bool wereBeside = false;
    float together = 0;                  // seconds

    float Apart() const { return std::abs(he->position.y - she->position.y); }

    void Start() override {
        WhenDropped(Pieces{he, she}, [this] { if (Apart() < reach) Meet(); });
    }

    void Step() override {
        float seconds = FrameSeconds();
        if (IsOver()) return;
        bool areBeside = Apart() < reach, oneWaits = he->IsHeld() || she->IsHeld();
        together = areBeside && oneWaits ? together + seconds : 0;
        if (together > greeting) return Meet();
        if (areBeside && !wereBeside) Say(he, "Good mor...");
        wereBeside = areBeside;
        if (together > 0) return;
        Fall(he, she, hisSpeed * seconds);
        Fall(she, he, herSpeed * seconds);
    }

    // Out at the bottom and in again at the top. Who falls towards the one that waits hurries.
    static void Fall(Node& one, const Node& other, float way) {
        if (one.IsHeld()) return;
        bool isFar = one.position.y - other.position.y > 250;
        one.position.y -= other.IsHeld() && isFar ? way * 3 : way;
        if (one.position.y < -edge) one.position.y = edge;
    }

    void Meet() {
        Win(2.5f);
        Play("kiss");
        Say(he, "... ning!");
        for (Person& one : People{he, she}) {
            one.SetFace("smiling-face-with-hearts");
            one.MoveYTo(0, 2.5f, Ease::Linear);
        }
        flowers->ReplaceWith(herFlowers);
        tea->ReplaceWith(hisTea);
    }
};
LEVEL(Level174);
