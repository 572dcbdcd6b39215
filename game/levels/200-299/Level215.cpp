#include "game/levels/framework/Level.h"

// Nobody goes first with a sword behind him, but there's none behind the smallest.
class Level215 : public LevelBase {
    PIECES(Person, pirates, 10);
    PIECES(Node, swords, 10);                                // each points at the next pirate
    PIECES(Node, seats, 10);
    PIECE(Node, cook, table);
    PIECE(Label, timerText);
    static constexpr float timerMax = 10;
    int gone = 0;
    double started = 0;

    void Start() override {
        for (int i = 0; i < pirates.size(); i++) {
            pirates[i].SetHome(pirates[i].position);
            WhenPressed(pirates[i], [this, i] { Ask(i); });
        }
    }

    void Aim() {
        for (int i = 0; i < pirates.size(); i++) {
            const Node& next = i + 1 < pirates.size() ? pirates[i + 1] : cook.Get();
            swords[i].angle = AngleOf(next.position - pirates[i].position);
        }
    }

    void Step() override {
        if (IsOver()) return;
        Aim();
        double now = GetScene().waits.Now();
        if (gone == 0 || IsThinking()) started = now;        // he waits for the first sword, and for whoever thinks
        double left = timerMax - (now - started);
        if (left <= 0) {
            Say(cook, "The shark gets it!");
            return Res();
        }
        std::string text = std::to_string(int(std::ceil(left)));
        if (text == timerText->Text()) return;
        Play("tick");
        timerText->SetText(text);
    }

    void Ask(int pirate) {
        if (pirate != gone) {
            swords[pirate - 1].Punch(0.5f);
            return Say(pirates[pirate], "With that thing behind me? You first!");
        }
        started = GetScene().waits.Now();
        Play("snap");
        pirates[pirate].Hide();
        gone++;
        if (gone == 6) Swap(pirates[6], pirates[7]);
        if (gone == pirates.size()) Win(Eat());
    }

    void Swap(Node& one, Node& other) {
        one.JumpTo(other.Home(), 60, 0.6f);
        other.JumpTo(one.Home(), -60, 0.6f);
        Say(one, "I can't see the soup from here!");
    }

    Routine Eat() {
        Play("eat");
        table->PopIn();
        for (int i = 0; i < pirates.size(); i++) {
            swords[i].Hide();
            pirates[i].position = seats[i].position;
            pirates[i].SetFace("face-savoring-food");
            pirates[i].PopIn();
        }
        co_await Wait(2);
        Say(cook, "And who's washing up?");
        co_await Wait(1.2f);
        Play("snap");
        for (int i = 0; i < pirates.size(); i++) {
            const Node& opposite = seats[(i + seats.size() / 2) % seats.size()];
            swords[i].angle = AngleOf(opposite.position - seats[i].position);
            swords[i].Show();
            pirates[i].SetFace("face-with-raised-eyebrow");
        }
        co_await Wait(1);
    }
};
LEVEL(Level215);
