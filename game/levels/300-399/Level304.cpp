#include "game/levels/framework/Level.h"

// At that age they do the opposite of what they're told, so she has to tell them to stay in.
class Level304 : public LevelBase {
    PIECES(Node, family, 3);             // two eggs and the hen
    PIECES(Label, bubbles, 3);
    PIECES(Node, chicks, 2);
    VALUE(std::vector<std::string>, henWords, eggWords);         // and what they answer to each
    static constexpr int hen = 2;
    size_t said = 0;

    void Start() override {
        WhenTapped(Pieces{family[hen], bubbles[hen]}, [this] { Order(); });
        for (int egg : {0, 1}) WhenTapped(Pieces{family[egg], bubbles[egg]}, [this, egg] { Speak(egg, eggWords[said]); });
        WhenShaken([this] {
            for (int egg : {0, 1}) family[egg].Shake(14);
            Say(family[0], "Ooooh!");
        });
    }

    void Speak(int who, const std::string& words) {
        Play(who == hen ? "chicken" : "bird");
        bubbles[who].SetText(words);
        bubbles[who].Punch(0.1f);
    }

    // Whoever only taps on and on is past the right words before the eggs have made up their minds.
    Routine Order() {
        const size_t now = said = (said + 1) % henWords.size();
        Speak(hen, henWords[now]);
        co_await Wait(0.7f);
        if (now != said) co_return;
        for (int egg : {0, 1}) Speak(egg, eggWords[now]);
        if (now + 1 < henWords.size()) co_return;
        for (int egg : {0, 1}) family[egg].Shake(14, 1.4f);
        co_await Wait(1.4f);
        if (now == said) Win(Hatch());
    }

    Routine Hatch() {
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
