#include "game/levels/framework/Level.h"

// The new keeper is three boys, one on the shoulders of the other. The table hides the lowest one, the jersey all of them.
class Level308 : public LevelBase {
    PIECE(Node, table, jersey, mouth, tummy);
    PIECES(Node, glasses, 3);
    PIECES(Person, boys, 3);
    static constexpr float farEnough = 550;

    void Start() override {
        WhenTapped(glasses, [this](Node& glass) { Res(DrinkAlone(glass)); });
        WhenSwiped(Pieces{jersey, tummy}, [this] { Uncover(); });
        When([this] { return std::abs(table->position.x - table->Home().x) > farEnough; }, [this] { Uncover(); });
    }

    Routine DrinkAlone(Node& glass) {
        Play("drink");
        co_await glass.MoveTo(mouth, 0.5f);
        Say(tummy, "Where's mine?");
    }

    void Uncover() {
        Win(2);
        Play("zip");
        jersey->MoveBy({0, 1300}, 1);
        for (Person& boy : boys) boy.SetFace("grinning-face-with-sweat");
        Play("laugh");
    }
};
LEVEL(Level308);
