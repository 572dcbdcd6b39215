#include "game/levels/framework/Level.h"

// The officer takes whoever stands up. When all do but one, that one isn't Spartacus.
class Level818 : public LevelBase {
    PIECES(Person, men, 9);
    PIECE(Person, officer);
    PIECE(Node, bowl);
    static constexpr int spartacus = 4;
    std::vector<bool> standing = std::vector<bool>(9);

    void Start() override {
        for (int i = 0; i < men.size(); i++) {
            WhenTapped(men[i], [this, i] { Rise(i); });
            WhenSwiped(men[i], "up", [this, i] { if (!standing[size_t(i)]) Rise(i); });
            WhenSwiped(men[i], "down", [this, i] { if (standing[size_t(i)]) Rise(i); });
        }
        WhenTapped(bowl, [this] { Rise(spartacus); });
    }

    void Rise(int who) {
        bool up = standing[size_t(who)] = !standing[size_t(who)];
        Play("pop");
        men[who].SetPose(up ? "stand" : "sit");
        auto all = std::count(standing.begin(), standing.end(), true);
        if (all == 8 && !standing[spartacus]) return (void)Win(Free());
        if (all == 9) {
            Say(officer, "Then I'll take the lot!");
            men[spartacus].SetFace("pleading-face", 3);
        } else if (all == 8) {
            Say(officer, "Whoever's sitting may go home. The rest come with me!");
            men[spartacus].SetFace("pleading-face", 3);
        } else if (who == spartacus) Say(men[who], up ? "I'm Spart..." : "... ing to feel full.");
        else if (up) Say(men[who], "I'm Spartacus!");
    }

    Routine Free() {
        Say(men[0], "I'm Spartacus!");
        co_await Wait(1);
        Say(men[2], "No, I'm Spartacus!");
        co_await Wait(1.5f);
        officer->SetPose("point");
        Say(officer, "You there, you aren't him. Go home!");
        men[spartacus].SetFace("relieved-face");
    }
};
LEVEL(Level818);
