/*
 * Feeds wood to a fire until it has young. Feed counts in eaten, makes the pet bigger and brings
 * the piece back, so any four feedings will do, even with the same piece; the fourth starts
 * Multiply. Water sends the flame to the rock for a while through Duck, and ball and stone are
 * there to play with; none of them changes eaten.
 */
#include "game/levels/framework/Level.h"

// The pet is a fire, and it eats wood.
class Level533 : public LevelBase {
    PIECE(Node, pet, flame, water, ball, dogSide, catSide, stone, rock);
    PIECES(Node, wood, 4);
    PIECES(Node, puppies, 3);
    PIECE(Person, father, granny, boy);
    int eaten = 0;

    void Start() override {
        WhenBrought(wood, pet, [&, this](Node& piece) { Feed(piece); });
        WhenBrought(water, pet, [this] { Duck(); });
        WhenBrought(ball, pet, [this] { Play("bounce"); ball->SetColour("#6b5a5a"); });
        WhenTapped(stone, [this] { dogSide->IsShown() ? dogSide->ReplaceWith(catSide) : catSide->ReplaceWith(dogSide); });
    }

    // Their owners soon have new ones.
    Routine Feed(Node& piece) {
        // Held until the piece is back, so one that's being eaten can't be fed again.
        Lock lock(piece);
        Play("eat");
        co_await piece.Vanish(0.5f);
        Play("fire");
        // The four sizes are 1.3, 1.6, 1.9 and 2.2.
        pet->ScaleTo(1 + 0.3f * float(++eaten), 0.4f);
        if (eaten == wood.size()) co_return Win(Multiply());
        Say(father, eaten == 1 ? "It's eating!" : "More!");
        piece.position = piece.Home();
        co_await Wait(1.5f);
        co_await piece.PopIn(0.5f);
    }

    Routine Duck() {
        Lock lock(pet, water);
        SendHome(water);
        Play("hiss");
        Say(pet, "Hissss!");
        co_await flame->ScaleTo(0.25f, 0.3f);
        co_await flame->MoveTo(rock->position, 0.3f);
        co_await Wait(1.5f);
        flame->GoHome();
        co_await flame->ScaleTo(1, 1);
    }

    Routine Multiply() {
        co_await Wait(0.5f);
        co_await pet->Shake(10, 1);
        for (Node& puppy : puppies) {
            Play("pop");
            puppy.PopIn();
            co_await Wait(0.25f);
        }
        boy->SetPose("cheer");
        boy->SetFace("star-struck");
        granny->SetFace("smiling-face-with-hearts");
        Say(boy, "Puppies!");
    }
};
LEVEL(Level533);
