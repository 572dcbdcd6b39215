/*
 * The pirates have to be pressed in the order of their index. gone counts those who have left,
 * which makes it the index of the one whose turn it is; anybody else fails the level. The first to
 * go starts the countdown in Count(), and the last one wins. Step() keeps the swords pointing
 * along this order, with the last one at the cook.
 */
#include "game/levels/framework/Level.h"

// Nobody goes first with a sword behind him, but there's none behind the smallest.
class Level215 : public LevelBase {
    PIECES(Person, pirates, 10);
    PIECES(Node, swords, 10);                                // each points at the next pirate
    PIECES(Node, seats, 10);
    PIECE(Node, cook, table);
    PIECE(Label, timerText);
    static constexpr int timerMax = 5;
    int gone = 0;

    void Start() override {
        // Swap() sends the two to each other's home, so it has to be where they stand now.
        for (Person& pirate : pirates) pirate.SetHome(pirate.position);
        WhenPressed(pirates, [this](int i) { Ask(i); });
    }

    void Step() override {
        // Once it is over, Eat() turns the swords itself, and this would turn them back.
        if (IsOver()) return;
        for (int i = 0; i < pirates.size(); i++) {
            const Node& next = i + 1 < pirates.size() ? pirates[i + 1] : cook.Get();
            swords[i].angle = AngleOf(next.position - pirates[i].position);
        }
    }

    // From the first sword on.
    Routine Count() {
        for (int left = timerMax; left > 0; left--) {
            Play("tick");
            timerText->SetText(std::to_string(left));
            co_await Wait(1);
            // Looked at after each second, so a win during the last one still prevents the
            // failure.
            if (IsOver()) co_return;
        }
        Say(cook, "The shark gets it!");
        Res();
    }

    void Ask(int pirate) {
        if (pirate != gone) {
            swords[pirate - 1].Punch(0.5f);
            Say(pirates[pirate], "With that thing behind me? You first!");
            return Res();
        }
        Play("snap");
        pirates[pirate].Hide();
        if (gone++ == 0) Count();
        // They change places but not indexes: 6 is still next, and the swords follow him.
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
            // Half the table further on: with 10 seats, 7 looks at (7 + 5) % 10 = 2.
            const Node& opposite = seats[(i + seats.size() / 2) % seats.size()];
            swords[i].angle = AngleOf(opposite.position - seats[i].position);
            swords[i].Show();
            pirates[i].SetFace("face-with-raised-eyebrow");
        }
        co_await Wait(1);
    }
};
LEVEL(Level215);
