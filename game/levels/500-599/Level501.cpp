#include "game/levels/framework/Level.h"

// They wear them already: the gold in the mouth, the silver on the head, and the bronze all over.
class Level501 : public LevelBase {
    PIECE(Person, judge, athlete, oldMan, lady);
    PIECE(Node, tanned, towel, needles);
    PIECES(Node, medals, 3);
    enum { Gold, Silver, Bronze, None };
    const std::vector<std::string> metals = {"Gold", "Silver", "Bronze"};
    bool honoured[4] = {}, covered = true, allRight = true;
    int next = Gold;

    void Start() override {
        Enter(oldMan, Gold, "I only bite on gold!");
        Enter(lady, Silver, "That doesn't go with my hair.");
        Enter(tanned, Bronze, "I've worked on this colour for three weeks!");
        Enter(athlete, None, "Who else?");
        WhenTapped(towel, [this] { Uncover(); });
        for (Node& medal : medals) WhenBrought(medal, towel, [this] { Uncover(); });
    }

    void Enter(Node& guest, int medal, const std::string& comment) {
        WhenTapped(guest, [=, this, &guest] { Award(guest, medal, comment); });
        for (int i = 0; i < medals.size(); i++)
            WhenBrought(medals[i], guest, [=, this, &guest] {
                if (i == next) Award(guest, medal, comment);
                else Refuse(medals[i], judge, "Gold first, then silver, then bronze!");
            });
    }

    void Uncover() {
        Play("swish");
        covered = false;
        towel->FadeOut(0.5f);
        towel->MoveBy({60, -90}, 0.5f);
        Say(tanned, "Hey! I'm not done yet!");
    }

    void Award(Node& guest, int medal, const std::string& comment) {
        if (medal == Bronze && covered) return Uncover();
        if (std::exchange(honoured[medal], true)) return Say(guest, "One is enough.");
        Play("clap");
        medals[next].SeatOn(guest);
        Say(guest, metals[size_t(next)] + "? " + (medal == next ? "For me?" : comment));
        allRight = allRight && medal == next;
        if (++next < medals.size()) return;
        if (allRight) Win(Marvel());
        else Res(ShakeHead());
    }

    Routine ShakeHead() {
        co_await Wait(1);
        judge->SetFace("face-with-raised-eyebrow");
        judge->Shake(14);
    }

    Routine Marvel() {
        oldMan->SetFace("astonished-face");
        lady->SetFace("astonished-face");
        co_await Wait(1.5f);
        medals[Silver].MoveTo(needles, 0.4f);
        lady->SetFace("smiling-face-with-smiling-eyes");
        Play("cry");
        athlete->SetFace("loudly-crying-face");
        athlete->SetPose("scared");
    }
};
LEVEL(Level501);
