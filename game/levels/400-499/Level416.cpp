#include "game/levels/framework/Level.h"

#include <algorithm>
#include <map>

// The robot serves what is lit on his chest: a WAITER without the I.
class Level416 : public LevelBase {
    PIECES(Label, keys, 16);
    PIECE(Node, robot, smoke, bucket, drops);
    PIECE(Person, guest);
    VALUE(std::string, water, me, tea, beer, hamster, waiter, all);
    static constexpr const char *lit = "#ffd34d", *dark = "#5b6b8c";
    std::vector<int> pressed;
    int presses = 0;

    void Start() override {
        WhenTapped(keys, [this](int i) { Toggle(i); });
    }

    void Toggle(int key) {
        bool on = std::erase(pressed, key) == 0;
        if (on) pressed.push_back(key);
        Play(on ? "buttonClick" : "switch");
        keys[key].SetColour(on ? lit : dark);
        if (Letters(pressed) == water) return Pour();
        After(1, [this, now = ++presses] { if (now == presses) Serve(Letters(pressed)); });
    }

    // It counts which letters there are, not which of two equal ones nor in which order.
    std::string Letters(const std::vector<int>& chosen) const {
        std::string letters;
        for (int key : chosen) letters += keys[key].Text();
        std::ranges::sort(letters);
        return letters;
    }

    void Serve(const std::string& letters) {
        if (IsOver()) return;
        const std::map<std::string, std::string> answers = {
            {"AET", tea}, {"BEER", beer}, {"I", me}, {"AEHMRST", hamster}, {"AEIRTW", waiter}, {"AABEEEHIIMRSTTTW", all}};
        if (auto answer = answers.find(letters); answer != answers.end()) return Say(robot, answer->second);
        bool isRightSoFar = std::ranges::includes(water, letters);
        if (isRightSoFar) return;
        Play("robot");
        smoke->Appear(1);
    }

    void Pour() {
        Win();
        Play("splash");
        bucket->PopIn();
        bucket->TurnBy(130, 0.5f).Then([this] { drops->Show(); });
        guest->SetFace("grinning-squinting-face");
    }
};
LEVEL(Level416);
