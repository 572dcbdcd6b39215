/*
 * Three texts have to be brought to their plants, in whatever order, and Read counts them and wins
 * at the third. Two need a step before that: the summit can't be dragged until the hat is out of
 * the way, and the letter pops in when the letterbox is tapped.
 */
#include "game/levels/framework/Level.h"

// Whoever talks to his plants can also read to them, and each dreams of something else.
class Level1054 : public LevelBase {
    PIECE(Node, bean, ivy, rose, tale, summit, hat, letter, letterbox, openBox, stalk, bloom, flag);
    PIECES(Node, shoots, 6);
    PIECE(Person, girl);
    static constexpr float off = 120;    // how far the hat has to go
    int read = 0;

    void Start() override {
        WhenBrought(tale, bean, [this] {
            Read(tale, "Fee, fi, fo, fum ...");
            stalk->ScaleTo({1, 1}, 1.5f);
            Teach(bean, "tap", "Shhh! He's counting his gold.");
        });
        WhenBrought(summit, ivy, [this] {
            Read(summit, "... and there was the summit!");
            Climb();
        });
        WhenBrought(letter, rose, [this] {
            Read(letter, "My darling! Ever since we met ...");
            rose->ReplaceWith(bloom);
            bloom->PopIn(0.6f);
        });
        SetDraggable(summit, false);
        WhenDropped(hat, [this] {
            // A hat dropped less than 120 from home goes back. Once it has been farther, the
            // summit stays draggable, even if the hat returns.
            if (hat->FromHome() < off) SendHome(hat);
            else SetDraggable(summit, true);
        });
        WhenTapped(letterbox, [this] {
            Play("door");
            letterbox->ReplaceWith(openBox);
            letter->PopIn();
        });
    }

    void Read(Node& book, const std::string& words) {
        Play("magic");
        Say(girl, words);
        book.Vanish();
        // The 2.5 s leave room for the last plant's show: the stalk grows for 1.5 s, the six
        // shoots take 6 * 0.2 = 1.2 s.
        if (++read == 3) Win(2.5f);
    }

    Routine Climb() {
        for (Node& shoot : shoots) {
            shoot.PopIn(0.2f);
            co_await Wait(0.2f);
        }
        flag->PopIn();
        Teach(ivy, "tap", "I can see next door's gnomes from here!");
    }
};
LEVEL(Level1054);
