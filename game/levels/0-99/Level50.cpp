#include "game/levels/framework/Level.h"

// The picture goes on beyond its frame; one finger pulls it along, and two make it small enough to see all of it.
class Level50 : public LevelBase {
    PIECE(Node, items, socks);
    VALUE(std::vector<std::string>, excuses);        // of all that lies there, from the dress on
    Vec2 finger;

    void Start() override {
        WhenTapped(socks, [this] {
            Play("wow");
            socks->Punch(0.3f);
            Win(1);
        });
        WhenPressed(items, [this] { finger = items->Finger(); });
        WhenTapped(items, [this] { Ask(); });
    }

    void Ask() {
        for (size_t i = 0; i < excuses.size(); i++)
            if (Node& piece = *items->Children()[i]; piece.Holds(finger)) return Say(piece, excuses[i]);
    }
};
LEVEL(Level50);
