#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <algorithm>

// They are all right: a 3 is one of three, if the three sit side by side.
class Level572 : public LevelBase {
    PIECES(Person, people, 19);
    PIECE(Person, waiter);
    const std::vector<std::string> answers = {"Only me!", "The two of us!", "The three of us!", "The four of us!", "The five of us!"};
    Slots* bench = nullptr;

    void Start() override {
        bench = &SwapPlaces("people", [this] { Check(); });
        bench->whenLetGo = true;
        bench->Shuffle();
        for (Person& one : people) WhenTapped(one, [this, &one] { Say(one, answers[size_t(TeamOf(one)) - 1]); });
    }

    static int TeamOf(Person& one) { return std::stoi(static_cast<Label*>(one.Find("number"))->Text()); }

    // Whoever sits beside the whole team is happy.
    bool AllHappy() {
        std::vector<Person*> row(size_t(people.size()));
        for (int i = 0; i < people.size(); i++) row[size_t(bench->Of(i))] = &people[i];
        bool all = true;
        for (auto begin = row.begin(); begin != row.end();) {
            int team = TeamOf(**begin);
            auto end = std::find_if(begin, row.end(), [&](Person* one) { return TeamOf(*one) != team; });
            bool whole = (end - begin) % team == 0;
            for (; begin != end; ++begin) (*begin)->SetFace(whole ? "grinning-face" : "neutral-face");
            all &= whole;
        }
        return all;
    }

    void Check() {
        if (IsOver() || !AllHappy()) return;
        Win();
        Play("tada");
        waiter->SetPose("cheer");
        for (Person& one : people) one.SetFace("grinning-squinting-face");
    }
};
LEVEL(Level572);
