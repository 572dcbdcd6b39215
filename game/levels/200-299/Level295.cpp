#include "game/levels/framework/Level.h"

#include <algorithm>
#include <map>

// HEAR is one letter short of a heart, and nine lamps can show a T.
class Level295 : public LevelBase {
    PIECES(Node, lamps, 9);
    PIECE(Node, loose, door, openDoor, heart, tinMan);
    PIECE(Person, woman);
    static constexpr const char *lit = "#ffe066", *dark = "#5b6478";
    const std::vector<int> correctAnswer = {0, 1, 2, 4, 7};
    std::vector<int> selected;

    void Start() override {
        WhenTapped(lamps, [this](int i) { Toggle(i); });
    }

    void Toggle(int lamp) {
        loose->Hide();                   // its flicker has done its work
        bool on = std::erase(selected, lamp) == 0;
        if (on) selected.push_back(lamp);
        std::ranges::sort(selected);
        Play(on ? "buttonClick" : "switch");
        lamps[lamp].SetColour(on ? lit : dark);
        if (selected == correctAnswer) Open();
        else Answer();
    }

    void Answer() {
        const std::map<std::vector<int>, const char*> answers = {
            {{0, 1, 2, 3, 4, 5, 6, 7, 8}, "Don't shout!"}, {{1, 4, 7}, "Hairy? Me?"}, {{0, 1, 2}, "Something's creaking."}};
        if (auto answer = answers.find(selected); answer != answers.end()) Say(tinMan, answer->second);
    }

    void Open() {
        Win(2);
        Play("door");
        door->ReplaceWith(openDoor);
        heart->PopIn();
        heart->JumpTo(heart->position + Vec2{0, -40}, 90, 0.7f);
        woman->SetFace("smiling-face-with-hearts");
        Say(openDoor, "Cuckoo!");
    }
};
LEVEL(Level295);
