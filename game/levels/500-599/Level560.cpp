#include "game/levels/framework/Level.h"

// Grandma's cake is as hard as a brick, so it may be used as one.
class Level560 : public LevelBase {
    PIECE(Node, slice, table, wall, dog);
    PIECES(Node, used, 2);                       // one in the wall, one below the short leg of the table
    PIECE(Person, grandma, builder);
    int count = 0;

    void Start() override {
        WhenBrought(slice, wall, [this] { Use(0); });
        WhenBrought(slice, table, [this] { Use(1); });
        WhenBrought(slice, builder, [this] { Bite(); });
        WhenBrought(slice, dog, [this] { Bury(); });
    }

    // The same place twice does for both.
    void Use(int place) {
        Play("snap");
        if (used[place].IsShown()) place = 1 - place;
        used[place].Show();
        if (place == 1) table->TurnTo(0, 0.3f);
        if (++count == used.size()) Win(Praise());
        else Serve("All gone? Have another!");
    }

    Routine Serve(std::string words) {
        Lock lock(slice);
        slice->Hide();
        slice->position = slice->Home();
        co_await Wait(0.6f);
        Say(grandma, words);
        slice->PopIn();
    }

    void Bite() {
        SendHome(slice);
        Play("crack");
        builder->SetFace("face-with-spiral-eyes", 2);
        Say(builder, "Mmm! My tooth.");
    }

    Routine Bury() {
        Play("dog");
        Say(dog, "Woof!");
        co_await Serve("You've dropped something, dear!");
    }

    Routine Praise() {
        builder->SetFace("relieved-face");
        grandma->SetFace("smiling-face-with-hearts");
        Say(grandma, "All gone? Both slices!");
        slice->Hide();
        slice->position = slice->Home();
        co_await Wait(2);
        Play("plop");
        slice->PopIn();
        Say(grandma, "One for the road!");
    }
};
LEVEL(Level560);
