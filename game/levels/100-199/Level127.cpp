/*
 * Bringing a worm to a fish feeds it and swaps its picture for content; when all four fish show
 * that picture, the level is won.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Those aren't commas between the words, those are worms.
class Level127 : public LevelBase {
    PIECES(Node, fish, 4);
    PIECES(Node, commas, 4);
    PICTURE(content);

    void Start() override {
        WhenBrought(commas, fish, [this](Node& comma, Node& one) { Feed(comma, one); });
    }

    void Feed(Node& worm, Node& one) {
        // The picture is the record of who has eaten, so a second worm is refused before it
        // vanishes.
        if (one.Shows(content)) {
            Refuse(worm, one, "Burp. I've had mine.");
            return Wrong(one);
        }
        Play("swallow");
        worm.Vanish();
        one.Punch(0.2f);
        one.SetPicture(content);
        if (std::ranges::all_of(fish, [this](Node& any) { return any.Shows(content); })) Win(0.5f);
    }
};
LEVEL(Level127);
