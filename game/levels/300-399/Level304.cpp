#include "game/levels/framework/Level.h"

// At that age they do the opposite of what they're told, so she has to tell them to stay in.
class Level304 : public LevelBase {
    PIECES(Node, family, 3);             // two eggs and the hen
    PIECES(Label, bubbles, 3);
    PIECES(Node, chicks, 2);
    VALUE(std::vector<std::string>, eggWords, henWords);
    const std::vector<int> defiant = {1, 1, 2};
    std::vector<int> said = {0, 0, 0};

    void Start() override {
        for (int i = 0; i < family.size(); i++)
            for (Node* piece : {&family[i], static_cast<Node*>(&bubbles[i])}) WhenTapped(*piece, [this, i] { Speak(i); });
        WhenShaken([this] {
            for (int egg : {0, 1}) family[egg].Shake(14);
            Say(family[0], "Ooooh!");
        });
    }

    void Speak(int who) {
        const auto& words = who == 2 ? henWords : eggWords;
        int& word = said[size_t(who)];
        word = (word + 1) % int(words.size());
        Play(who == 2 ? "chicken" : "bird");
        bubbles[who].SetText(words[size_t(word)]);
        bubbles[who].Punch(0.1f);
        for (int egg : {0, 1}) if (said[2] == defiant[2] && said[size_t(egg)] == defiant[size_t(egg)]) family[egg].Shake(14);
        if (said == defiant) Win(Hatch());
    }

    Routine Hatch() {
        co_await Wait(0.6f);
        for (int egg : {0, 1}) {
            Play("crack");
            family[egg].ReplaceWith(chicks[egg]);
            bubbles[egg].SetText("Ha!");
            co_await Wait(0.4f);
        }
        bubbles[2].Hide();
        family[2].SetMood("clever");
        Play("chicken");
    }
};
LEVEL(Level304);
