/*
 * Pressing a key lights or darkens its letter, and the lit letters are compared with words as
 * sorted lists. The right word wins at once; anything else waits until the keys have been quiet
 * for a second. Then the robot answers a known order, keeps silent if the letters could still
 * become the right word, and otherwise smokes.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// The robot serves what is lit on his chest: a WAITER without the I.
class Level416 : public LevelBase {
    PIECES(Label, key, 16);
    PIECE(Node, robot, smoke, bucket, drops);
    PIECE(Person, guest);
    VALUE(std::string, letters, water);
    VALUE(std::vector<std::string>, orders, answers);
    static constexpr const char *lit = "#ffd34d", *dark = "#5b6b8c";
    std::vector<int> pressed;
    int presses = 0;

    void Start() override {
        std::vector<std::string> boast = Characters(letters);
        for (int i = 0; i < key.size(); i++) {
            if (size_t(i) < boast.size()) key[i].SetText(boast[i]);
            else key[i].Hide();
        }
        WhenPressed(key, [this](int i) { Toggle(i); });
    }

    void Toggle(int i) {
        // erase returns how many it removed: 0 means the key was dark and is now lit.
        bool on = std::erase(pressed, i) == 0;
        if (on) pressed.push_back(i);
        Play(on ? "buttonClick" : "switch");
        key[i].SetColour(on ? lit : dark);
        if (Lit() == Sorted(water)) return Pour();
        // A later press makes this number stale: after presses at 0 and 0.6 seconds the first
        // timer does nothing and the second serves at 1.6.
        After(1, [this, now = ++presses] { if (now == presses) Serve(); });
    }

    // It counts which letters there are, not which of two equal ones nor in which order.
    static std::vector<std::string> Sorted(const std::string& word) {
        std::vector<std::string> sorted = Characters(word);
        std::ranges::sort(sorted);
        return sorted;
    }
    std::vector<std::string> Lit() const {
        std::string all;
        for (int i : pressed) all += key[i].Text();
        return Sorted(all);
    }

    void Serve() {
        // The winning press leaves the count alone, so the timer of the press before it can still
        // get here.
        if (IsOver()) return;
        for (size_t i = 0; i < orders.size(); i++)
            if (Lit() == Sorted(orders[i])) return Say(robot, answers[i]);
        // Needs both sides sorted and counts doubles: two equal letters lit need two in the word.
        // No letters at all pass as well.
        bool isRightSoFar = std::ranges::includes(Sorted(water), Lit());
        if (isRightSoFar) return;
        Play("robot");
        smoke->Appear(1);
        Say(robot, "Never heard of it. Is it about me?");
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
