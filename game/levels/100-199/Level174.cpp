#include "game/levels/framework/Level.h"

// They fall past each other, he much faster: one of them has to be held until the other comes by.
class Level174 : public LevelBase {
    PIECE(Person, he, she);
    PIECE(Node, flowers, tea, herFlowers, hisTea);
    static constexpr float hisSpeed = 560, herSpeed = 190, edge = 880, reach = 70, throwReach = 200;
    bool wereBeside = false;

    void Start() override {
        WhenDropped(People{he, she}, [this] { if (Apart() < throwReach) Meet(); });
    }

    float Apart() const { return std::abs(he->position.y - she->position.y); }

    void Step() override {
        float seconds = FrameSeconds();
        if (IsOver()) return;
        Fall(he, she, hisSpeed * seconds);
        Fall(she, he, herSpeed * seconds);
        bool areBeside = Apart() < reach;
        if (areBeside && (he->IsHeld() || she->IsHeld())) Meet();
        else if (areBeside && !wereBeside) Say(he, "Good mor...");
        wereBeside = areBeside;
    }

    // Out at the bottom and in again at the top. Who is waited for hurries.
    static void Fall(Node& one, const Node& other, float way) {
        if (one.IsHeld()) return;
        bool isFar = std::abs(one.position.y - other.position.y) > 250;
        one.position.y -= other.IsHeld() && isFar ? way * 3 : way;
        if (one.position.y < -edge) one.position.y = edge;
    }

    void Meet() {
        Win(2.5f);
        Play("kiss");
        Say(he, "... ning!");
        for (Person& one : People{he, she}) {
            one.SetFace("smiling-face-with-hearts");
            one.MoveBy({0, -330}, 2.5f, Ease::Linear);
        }
        flowers->ReplaceWith(herFlowers);
        tea->ReplaceWith(hisTea);
    }
};
LEVEL(Level174);
