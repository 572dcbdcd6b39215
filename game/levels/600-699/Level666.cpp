/*
 * The man falls, and the level is won, when the nail has been loosened twice or is pulled far
 * enough in one go. Swiping him down, tapping the nail and pulling it a little share one counter,
 * so any two of them together are enough. Other touches only swing him or show a page of part two.
 */
#include "game/levels/framework/Level.h"

// He hangs from a cliff at the end of part one. Without the nail there's no cliffhanger.
class Level666 : public LevelBase {
    PIECE(Node, nail, partTwo, landing, firstPage);
    PIECE(Person, man, woman);
    static constexpr float swing = -70;
    int nailPressCount = 0;

    void Start() override {
        WhenTapped(man, [this] { Swing(); });
        WhenSwiped(man, "down", [this] { Loosen("Oh no!"); });
        for (const char* way : {"left", "right", "up"}) WhenSwiped(man, way, [this] { Swing(); });
        WhenTapped(nail, [this] { Loosen("Whoa!"); });
        WhenDropped(nail, [this] { PullAt(nail->FromHome()); });
        WhenTapped(partTwo, [this] { Read(); });
    }

    Routine Swing() {
        Lock lock(man);
        Play("swish");
        Say(man, "Whoa!");
        // From 0 he swings to -70, and from any other angle back to 0.
        co_await man->TurnTo(man->angle == 0 ? swing : 0, 1, Ease::InOutQuad);
    }

    void Read() {
        Play("paper");
        firstPage->Appear(2.5f);
    }

    void PullAt(float way) {
        // A pull of up to 20 does nothing, one of 50 loosens the nail, and one of 120 brings him
        // down whatever the counter says.
        constexpr float touched = 20, out = 90;
        if (way > out) Win(Fall());
        else if (way > touched) Loosen("Whoa!");
    }

    void Loosen(const std::string& cry) {
        if (++nailPressCount == 2) return Win(Fall());
        Play("crack");
        nail->TurnTo(-35, 0.3f);
        woman->SetFace("anxious-face-with-sweat", 2);
        Say(man, cry);
    }

    Routine Fall() {
        Play("coin");
        nail->Vanish();
        man->SetFace("face-screaming-in-fear");
        // Under the level's own node he no longer moves with what he hung from.
        man->SetParent(GetNode());
        man->ToFront();
        man->TurnTo(0, 0.3f);
        co_await man->MoveTo(landing, 0.9f, Ease::InQuad);
        Play("plop");
        man->SetFace("relieved-face");
        co_await Wait(0.5f);
        Play("paper");
        woman->SetFace("star-struck");
        Say(woman, "At last! Part two!");
    }
};
LEVEL(Level666);
