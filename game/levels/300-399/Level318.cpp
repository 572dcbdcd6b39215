#include "game/levels/framework/Level.h"

// In a black-and-white film nobody sees red, but everybody knows where it is on a traffic light.
class Level318 : public LevelBase {
    PIECES(Node, parts, 15);             // of the three wires, one after the other
    PIECE(Node, scissors, film, colours, detective, inColour, bang);
    static constexpr int red = 1;
    Sound ticking;

    void Start() override {
        ticking = Repeat("clock", 1);
        WhenTapped(parts, [this](int i) { Cut(i % 3, parts[i]); });
        // Whoever follows a wire, with a finger or the scissors, is still thinking.
        WhenSwiped(parts, [this] { Say(detective, "They all look the same to me!"); });
        WhenDropped(scissors, [this] {
            for (int i = 0; i < parts.size(); i++)
                if (parts[i].Holds(scissors->position, 20)) return Cut(i % 3, parts[i]);
        });
    }

    void Cut(int wire, Node& where) {
        Play("scissors");
        scissors->JumpTo(where.position - Vec2{0, 40}, 20, 0.2f);
        if (wire == red) return Win(Defuse());
        Play("bomb");
        bang->SetPlace(where.Place());
        bang->Appear(0.6f);
        detective->Shake(20);
        Wrong(where);
    }

    Routine Defuse() {
        ticking.Stop();
        film->FadeOut(0.6f);
        colours->FadeIn(0.6f);
        detective->ReplaceWith(inColour);
        co_await Wait(0.8f);
        Say(inColour, "My tie's been PINK? The whole film?");
    }
};
LEVEL(Level318);
