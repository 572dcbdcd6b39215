#include "game/levels/framework/Level.h"

// In a black-and-white film nobody sees red, but everybody knows where it is on a traffic light.
class Level318 : public LevelBase {
    PIECES(Node, wires, 3);
    PIECE(Node, scissors, film, colours, bang);
    PIECE(Person, detective);
    static constexpr int red = 1;
    Sound ticking;

    void Start() override {
        ticking = Repeat("clock", 1);
        for (int i = 0; i < wires.size(); i++) {
            WhenPressed(wires[i], [this, i] { Cut(i); });
            WhenPut(scissors, wires[i], [this, i] { Cut(i); });
        }
    }

    void Cut(int wire) {
        Play("scissors");
        scissors->JumpTo(wires[wire].PlaceIn(*scissors->Parent()) + Vec2{0, -40}, 20, 0.2f);
        if (wire == red) return Defuse();
        Play("bomb");
        bang->SetPlace(wires[wire].Place());
        bang->Appear(0.6f);
        detective->SetFace("face-with-spiral-eyes", 2);
        Wrong(wires[wire]);
    }

    void Defuse() {
        Win(1.5f);
        ticking.Stop();
        film->FadeOut(0.6f);
        colours->FadeIn(0.6f);
        detective->SetFace("relieved-face");
    }
};
LEVEL(Level318);
