/*
 * Seats people by family on one long bench. After a swap, Check has AllHappy read the row from the
 * seats, set the faces and say whether each family is complete. The number on a person is the size
 * of the family, and it also picks the answer to a tap.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <algorithm>

// A 3 belongs to a family of three, and no family sits side by side.
class Level572 : public LevelBase {
    PIECES(Person, people, 19);
    PIECE(Person, steward);
    const std::vector<std::string> answers = {
        "Just me! I'll sit anywhere.", "There are two of us! Where's the other one?", "Three seats together, we said!",
        "There are four of us! I can only see me.", "All five of us! Just like home, only higher."};
    Slots* bench = nullptr;

    void Start() override {
        bench = &SwapPlaces("people", [this] { Check(); });
        bench->whenLetGo = true;
        // Called for its faces: the first arrangement has to show who is happy before anybody
        // moves.
        AllHappy();
        WhenTapped(people, [this](Person& one) { Say(one, answers[FamilyOf(one) - 1]); });
    }

    static int FamilyOf(Person& one) { return std::stoi(static_cast<Label*>(one.Find("number"))->Text()); }

    // Whoever sits beside the whole family is happy. There are two of four.
    bool AllHappy() {
        std::vector<Person*> row(size_t(people.size()));
        // Of gives the place of person i, so the row is in seating order, whatever the order of
        // people.
        for (int i = 0; i < people.size(); i++) row[bench->Of(i)] = &people[i];
        bool all = true;
        for (auto begin = row.begin(); begin != row.end();) {
            int family = FamilyOf(**begin);
            auto end = std::find_if(begin, row.end(), [&](Person* one) { return FamilyOf(*one) != family; });
            // What doesn't fill a family is left over at the end of the run. Five fours in a row
            // give 5 % 4 = 1, so four grin and the last doesn't; three fours give 3, and nobody
            // grins.
            auto left = end - (end - begin) % family;
            all &= left == end;
            for (; begin != end; ++begin) (*begin)->SetFace(begin < left ? "grinning-face" : "neutral-face");
        }
        return all;
    }

    void Check() {
        // IsOver comes first, as AllHappy would paint over the winners' faces.
        if (IsOver() || !AllHappy()) return;
        Win();
        Play("tada");
        steward->SetPose("cheer");
        for (Person& one : people) one.SetFace("grinning-squinting-face");
    }
};
LEVEL(Level572);
