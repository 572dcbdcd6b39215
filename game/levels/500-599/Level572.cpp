#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

// They are all right: a 3 is one of three, if the three sit side by side.
class Level572 : public LevelBase {
    PIECES(Person, people, 19);
    PIECE(Person, waiter);
    Slots* bench = nullptr;

    void Start() override {
        bench = &SwapPlaces("people", [this] { Check(); });
        bench->whenLetGo = true;
        bench->Shuffle();
    }

    // As many as each says sit in a row, from one end of the bench to the other.
    bool AllRight() const {
        std::vector<int> row(size_t(people.size()));
        for (int i = 0; i < people.size(); i++)
            row[size_t(bench->Of(i))] = std::stoi(static_cast<Label*>(people[i].Find("number"))->Text());
        for (size_t begin = 0; begin < row.size();) {
            size_t end = begin + size_t(row[begin]);
            if (end > row.size()) return false;
            for (size_t i = begin; i < end; i++)
                if (row[i] != row[begin]) return false;
            begin = end;
        }
        return true;
    }

    void Check() {
        if (IsOver() || !AllRight()) return;
        Win(1.5f);
        Play("tada");
        waiter->SetPose("cheer");
        for (Person& one : people) one.SetFace("grinning-squinting-face");
    }
};
LEVEL(Level572);
