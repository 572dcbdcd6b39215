#include "game/levels/framework/Level.h"

// Milk goes off, too. A cat is quicker. Nobody has to hurry before the first touch.
class Level574 : public LevelBase {
    PIECE(Node, milk, corner, cat, pliers, cloud);
    PIECE(Label, timer);
    PIECES(Person, people, 3);
    PIECE(Person, expert);
    static constexpr int seconds = 6;
    bool counts = false, drunk = false;

    void Start() override {
        WhenBrought(cat, milk, [this] { Drink(); });
        WhenBrought(milk, cat, [this] { Drink(); });
        WhenPasses(pliers, milk, [this] { Snip(); });
        WhenHandsOff([this] { After(reading, [this] { Count(); }); });
    }

    Routine Count() {
        if (std::exchange(counts, true)) co_return;
        for (int left = seconds; left > 0; left--) {
            timer->SetText(std::to_string(left));
            Play("tick");
            co_await Wait(1);
        }
        timer->SetText("0");
        drunk ? Survive() : GoOff();
    }

    void Drink() {
        if (std::exchange(drunk, true)) return;
        Play("drink");
        SendHome(milk);
        cat->SeatOn(milk, 0.2f);
        expert->SetFace("face-with-open-mouth");
        Count();
    }

    void Snip() {
        Play("scissors");
        corner->Hide();
        SendHome(pliers);
        Say(expert, stillGood);
    }

    void Survive() {
        Win();
        Play("burp");
        for (Person& one : people) one.SetFace("relieved-face");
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
