/*
 * Lets joe tell his story from six pictures, and wins when it goes from the first to the last.
 * Tell sorts by index: 0 sets hasBegun, 1 to 4 run GetLost, and 5 wins if hasBegun is set and gets
 * lost otherwise. Finish and GetLost both end by sending the cowboys to sleep through FallOver,
 * which a tap on a cowboy runs too.
 */
#include "game/levels/framework/Level.h"

// A short story has only a beginning and an end.
class Level758 : public LevelBase {
    PIECES(Node, pictures, 6);
    PIECES(Person, cowboys, 3);
    PIECE(Person, joe);
    PIECE(Node, fire);
    bool hasBegun = false;

    void Start() override {
        WhenTapped(pictures, [this](int i) { Tell(i); });
        WhenBrought(pictures, joe, [this](int i) { Tell(i); });
        // Joins end to beginning in one gesture, so it wins even if picture 0 has never been told.
        WhenBrought(pictures[5], pictures[0], [this] { Win(Finish()); });
        WhenTapped(cowboys, [this](Person& cowboy) { FallOver(cowboy); });
    }

    void Tell(int i) {
        pictures[i].Punch(0.1f);
        if (i == 0) {
            hasBegun = true;
            Say(joe, "I rode out.");
        } else if (i < 5) Res(GetLost("Ah yes! Now, he had seven brothers, and the first one ..."));
        else if (hasBegun) Win(Finish());
        else Res(GetLost("And then I was home again. Where had I been? Well ..."));
    }

    void FallOver(Person& cowboy) {
        Play("snore");
        cowboy.SetFace("sleeping-face");
        cowboy.TurnTo(-80, 0.4f, Ease::InQuad);
    }

    Routine GetLost(std::string story) {
        Say(joe, story);
        co_await Wait(2);
        Play("hiss");
        co_await fire->ScaleTo(0.1f, 1);
        for (Person& cowboy : cowboys) FallOver(cowboy);
    }

    Routine Finish() {
        Say(joe, "I rode out. I came home.");
        co_await Wait(2.5f);
        Play("clap");
        for (Person& cowboy : cowboys) {
            cowboy.SetFace("star-struck");
            cowboy.SetPose("cheer");
        }
        co_await Wait(1.8f);
        for (Person& cowboy : cowboys) FallOver(cowboy);
    }
};
LEVEL(Level758);
