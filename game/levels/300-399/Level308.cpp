#include "game/levels/framework/Level.h"

#include <set>

// The new keeper is three boys, one on the shoulders of the other. The table hides the lowest one, the jersey all of them.
class Level308 : public LevelBase {
    PIECE(Node, table, jersey, mouth, tummy, under);
    PIECES(Node, glasses, 3);
    PIECES(Person, boys, 3);
    static constexpr float farEnough = 350;
    std::set<Node*> served;

    void Start() override {
        Node* thirsty[] = {&mouth.Get(), &tummy.Get(), &under.Get()};
        for (Node& glass : glasses) {
            WhenTapped(glass, [this, &glass] { DrinkAlone(glass); });
            for (Node* one : thirsty) WhenBrought(glass, *one, [this, &glass, one] { Serve(glass, *one); });
        }
        WhenSwiped(Pieces{jersey, tummy}, [this] { Uncover(); });
    }

    void LateStep() override {
        if (!IsOver() && std::abs(table->position.x - table->Home().x) > farEnough) Uncover();
    }

    Routine DrinkAlone(Node& glass) {
        Lock lock(glass);
        Play("drink");
        co_await glass.MoveTo(mouth, 0.5f);
        Say(tummy, andMe);
        co_await Wait(0.5f);
        co_await glass.GoHome();
    }

    void Serve(Node& glass, Node& to) {
        if (!served.insert(&to).second) return Refuse(glass, to, "I'm full. But the rest of me is thirsty!");
        Play("drink");
        glass.Vanish(0.4f);
        if (int(served.size()) == glasses.size()) Uncover();
        else Say(to, thanks);
    }

    void Uncover() {
        Win(2);
        Play("zip");
        jersey->MoveBy({0, 1300}, 1);
        for (Person& boy : boys) boy.SetFace("grinning-face-with-sweat");
        Play("laugh");
    }
    VALUE(std::string, andMe, thanks);
};
LEVEL(Level308);
