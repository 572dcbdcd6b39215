/*
 * Seats nine jurors so that no two neighbours talk. After a swap, and after Silence and Spill,
 * Listen lays the scarf colours out by seat, shows a bubble for each talking pair and wins if
 * there's none. Every seat has neighbours, so the blue scarf always gives at least one pair, and
 * Spill has to turn it green first. Then five green and four others fit only as a chequerboard.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <algorithm>

// Nobody talks to somebody with another scarf, but the blue one talks to everybody. With mustard on it blue is green.
class Level480 : public LevelBase {
    PIECES(Node, jurors, 9);
    PIECES(Person, heads, 9);
    PIECES(Node, scarves, 9);
    PIECES(Node, arms, 9);
    PIECES(Node, bubbles, 12);           // between neighbours in a row, then between the rows
    PIECE(Node, mustard, fly);
    PIECE(Person, judge);
    PICTURE(green);
    static constexpr int blue = 4;
    std::string colours = "ggssbgssg", seated;
    Slots* seats = nullptr;

    void Start() override {
        seats = &SwapPlaces("jurors", [this] { Listen(); });
        seats->whenLetGo = true;
        WhenTapped(judge, [this] { Silence(); });
        WhenBrought(mustard, jurors[blue], [this] { Spill(); });
        Listen();
    }

    void Listen() {
        if (IsOver()) return;
        std::string row(colours.size(), ' ');
        // Here colours goes by juror, but row by seat.
        for (int i = 0; i < jurors.size(); i++) row[seats->Of(i)] = colours[i];
        std::string talks;               // what those who talk to each other wear
        for (int i = 0; i < bubbles.size(); i++) {
            bool beside = i < 6;
            // Bubble 3 gives 1 * 3 + 1 = 4 and joins seats 4 and 5; bubble 11 gives 5 and joins
            // seats 5 and 8.
            int seat = beside ? i / 2 * 3 + i % 2 : i - 6;
            char one = row[seat], other = row[seat + (beside ? 1 : 3)];
            bool talk = one == other || one == 'b' || other == 'b';
            bubbles[i].SetShown(talk);
            if (talk) talks += one == other ? one : 'b';
        }
        // Joining n singers takes n - 1 pairs, so the four in green need three, and the five after
        // Spill need four.
        auto sing = [&](char choir) { return std::ranges::count(talks, choir) >= std::ranges::count(colours, choir) - 1; };
        // Keeps the remarks from being repeated while nothing has changed, as when Silence ends
        // and only the bubbles have to come back.
        bool isNew = std::exchange(seated, row) != row;
        if (talks.empty()) Win(Hush());
        else if (!isNew) return;
        else if (talks.find_first_not_of('b') == std::string::npos) Say(judge, "Lovely! Only one of them's still at it.");
        else if (sing('g')) Say(jurors[0], "Greensleeves ...");
        else if (sing('s')) Say(jurors[2], "Jingle bells!");
    }

    Routine Silence() {
        Play("hammer");
        Say(judge, "SILENCE!");
        for (Node& bubble : bubbles) bubble.Hide();
        for (Person& head : heads) head.SetFace("flushed-face", 2);
        co_await Wait(2);
        Listen();
    }

    void Spill() {
        Play("squirt");
        scarves[blue].SetPicture(green);
        scarves[blue].Punch(0.3f);
        colours[blue] = 'g';
        SetDraggable(mustard, false);
        mustard->GoHome();
        Listen();
    }

    Routine Hush() {
        for (int i = 0; i < jurors.size(); i++) {
            heads[i].SetFace("unamused-face");
            heads[i].TurnTo(i % 2 ? 12 : -12, 0.4f);
            arms[i].Show();
        }
        co_await Wait(1);
        judge->SetPose("stand");
        judge->SetFace("relieved-face");
        fly->Show();
        Play("fly");
        co_await fly->MoveTo({-170, 300}, 1.5f);
        Say(judge, "Lovely!");
    }
};
LEVEL(Level480);
