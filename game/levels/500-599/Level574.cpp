/*
 * Races a countdown against a cat. Once the player has let go for the first time and had time to
 * read, Count ticks down from six and ends in GoOff, unless the cat is brought to the milk and
 * Drink wins. Cutting the corner with the pliers gets a remark and doesn't stop the clock.
 */
#include "game/levels/framework/Level.h"

// Milk goes off, too. A cat is quicker. Nobody has to hurry before the first touch.
class Level574 : public LevelBase {
    PIECE(Node, milk, corner, cat, pliers, cloud);
    PIECE(Label, timer);
    PIECES(Person, people, 3);
    PIECE(Person, expert);
    static constexpr int seconds = 6;
    bool counts = false;

    void Start() override {
        WhenBrought(cat, milk, [this] { Win(Drink()); });
        WhenPasses(pliers, milk, [this] { Snip(); });
        // This may fire again and again; Count sees to it that there is one clock.
        WhenHandsOff([this] { After(reading, [this] { Count(); }); });
    }

    Routine Count() {
        // The exchange sets the flag and returns its old value, so a second call leaves at once.
        if (std::exchange(counts, true)) co_return;
        for (int left = seconds; left > 0; left--) {
            timer->SetText(std::to_string(left));
            Play("tick");
            co_await Wait(1);
            // Drink writes to the same timer, so the countdown has to stop as soon as the level is
            // won.
            if (IsOver()) co_return;
        }
        timer->SetText("0");
        GoOff();
    }

    Routine Drink() {
        SendHome(milk);
        cat->MoveTo(milk->Home() + Vec2{150, -30}, 0.3f);
        cat->SetMood("happy");
        Say(cat, "Slurp, slurp, slurp!");
        expert->SetFace("face-with-open-mouth");
        // The timer runs from 3 to 0 once more, now in steps of 0.7 seconds, one for each slurp.
        for (int left = 3; left >= 0; left--) {
            Play("drink");
            timer->SetText(std::to_string(left));
            milk->Shake(6);
            co_await Wait(0.7f);
        }
        Play("burp");
        for (Person& one : people) one.SetFace("relieved-face");
    }

    void Snip() {
        Play("scissors");
        corner->Hide();
        SendHome(pliers);
        Say(expert, stillGood);
    }

    void GoOff() {
        Res();
        Play("boil");
        cloud->PopIn(0.6f);
        for (Person& one : people) one.SetFace("nauseated-face");
        expert->SetFace("face-vomiting");
        Say(people[1], "Pooh! It's gone off!");
    }
    VALUE(std::string, stillGood);
};
LEVEL(Level574);
