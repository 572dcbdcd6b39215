#include "game/levels/framework/Level.h"

// The Sphinx gets a pyramid for a nose, and from here they're just the right size.
class Level397 : public LevelBase {
    PIECES(Node, pyramids, 4);
    PIECE(Node, face, sphinx, smile, disgust, camel);

    void Start() override {
        WhenBrought(pyramids, face, [&, this](Node& pyramid) { Win(PutOn(pyramid)); });
    }

    Routine PutOn(Node& nose) {
        Play("snap");
        nose.SeatOn(face);
        smile->Show();
        Say(sphinx, "Aaah! Fresh air!");
        co_await Wait(1.8f);
        Play("cough");
        smile->ReplaceWith(disgust);
        Say(sphinx, "Pooh! Is that the camel?");
    }
};
LEVEL(Level397);
