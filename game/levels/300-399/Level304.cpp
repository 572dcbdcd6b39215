#include "game/levels/framework/Level.h"

#include <algorithm>

// At that age they do the opposite of what they're told, so she has to tell them to stay in.
class Level304 : public LevelBase {
    PIECES(Node, family, 3);             // two eggs and the hen
    PIECES(Label, bubbles, 3);
    PIECES(Node, chicks, 2);
    VALUE(std::vector<std::string>, henWords, eggWords);
    static constexpr int hen = 2;
    static constexpr size_t quarrel[] = {1, 1, 2};           // "No!", "No!", "Stay in!"
    size_t said[3] = {};

    void Start() override {
        WhenTapped(family, [this](int who) { Speak(who); });
        WhenTapped(bubbles, [this](int who) { Speak(who); });
        WhenShaken([this] {
            for (int egg : {0, 1}) family[egg].Shake(14);
            Say(family[0], "Ooooh!");
        });
    }

    void Speak(int who) {
        const std::vector<std::string>& words = who == hen ? henWords : eggWords;
        size_t& now = said[who];
        now = (now + 1) % words.size();
        Play(who == hen ? "chicken" : "bird");
        bubbles[who].SetText(words[now]);
        bubbles[who].Punch(0.1f);
        if (std::ranges::equal(said, quarrel)) Win(Hatch());
    }

    Routine Hatch() {
        for (int egg : {0, 1}) family[egg].Shake(14, 1);
        co_await Wait(1);
        for (int egg : {0, 1}) {
            Play("crack");
            family[egg].ReplaceWith(chicks[egg]);
            bubbles[egg].SetText("Ha!");
            co_await Wait(0.4f);
        }
        bubbles[hen].Hide();
        family[hen].SetMood("clever");
        Play("chicken");
    }
};
LEVEL(Level304);
