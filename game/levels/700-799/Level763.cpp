/*
 * Matches three babies to their trolleys by equal index, and wins when the third is seated. A
 * wrong trolley or the man leads to Mistake, which speaks and calls Res; the right trolley leads
 * to Sit. seated and home keep the progress, and after the last baby Fetch brings in the mothers
 * one by one.
 */
#include "game/levels/framework/Level.h"

// Parents buy what they need most. Earplugs are for the one who screams.
class Level763 : public LevelBase {
    PIECES(Person, babies, 3);              // each belongs to the trolley of the same number
    PIECES(Node, trolleys, 3);
    PIECES(Node, seats, 3);
    PIECES(Person, mothers, 3);
    PIECE(Person, lady, man);
    VALUE(std::vector<std::string>, refusals);
    bool seated[3] = {};
    int home = 0;

    void Start() override {
        WhenBrought(babies, trolleys, [this](int i, int j) {
            if (i == j) Sit(i);
            else if (babies[i].Meets(trolleys[j])) Mistake(lady, refusals[size_t(j)]);       // and isn't only held beside it
        });
        WhenBrought(babies, man, [this] {
            man->SetFace("fearful-face");
            Mistake(man, "Not mine! I've never even been married!");
        });
    }

    void Mistake(Person& who, const std::string& why) {
        Play("babyCry");
        Say(who, why);
        Res();
    }

    void Sit(int baby) {
        // A baby brought again after it is seated stops here, so home counts each one once and
        // reaches 3 only when they're all in place.
        if (std::exchange(seated[baby], true)) return;
        Play("babyLaugh");
        for (Node& settled : Pieces{trolleys[baby], babies[baby]}) SetDraggable(settled, false);
        babies[baby].SetParent(trolleys[baby]);
        babies[baby].SeatOn(seats[baby]);
        babies[baby].SetFace("smiling-face-with-smiling-eyes");
        if (++home == babies.size()) Win(Fetch());
    }

    Routine Fetch() {
        for (Person& mother : mothers) {
            Play("steps");
            mother.PopIn();
            co_await Wait(0.5f);
        }
        lady->SetFace("relieved-face");
        Say(lady, "At last! Silence!");
        co_await Wait(1);
        Say(mothers[0], "Pardon?");
    }
};
LEVEL(Level763);
