/*
 * Three customers' numbers must match the hairs they've grown; the first one's is right from the
 * start. Tapping a tag counts up by one, and so does pulling a hair that's new. Both go through
 * Count, which compares the whole row and wins with Cut.
 */
#include "game/levels/framework/Level.h"

#include <set>

// A hair is a hair, also in a nose, in an ear or under a hat.
class Level956 : public LevelBase {
    PIECES(Label, tags, 4);
    PIECES(Person, customers, 4);
    PIECES(Node, hairs, 9);
    PIECE(Person, barber);
    // Hairs 0 and 1 belong to customer 1, the next three to 2 and the last four to 3, matching
    // grown.
    const std::vector<int> grown = {1, 2, 3, 4}, owners = {1, 1, 2, 2, 2, 3, 3, 3, 3};
    std::vector<int> shown = {1, 0, 0, 0};
    std::set<int> pulled;

    void Start() override {
        tags[0].SetText("1");
        WhenTapped(tags, [this](int man) { man ? Count(man) : Say(customers[0], "One curl, one coin."); });
        WhenTapped(hairs, [this](int hair) { Pull(hair); });
    }

    // Each hair counts once, however often it is pulled.
    void Pull(int hair) {
        int man = owners[size_t(hair)];
        hairs[hair].Punch(0.4f);
        Say(customers[man], "Ow!");
        // The hair is used up even when the number is already high enough. Pulling never goes past
        // the right number; tapping can.
        if (pulled.insert(hair).second && shown[size_t(man)] < grown[size_t(man)]) Count(man);
        else Play("ouch");
    }

    void Count(int man) {
        int& number = shown[size_t(man)];
        // Tapped too far, it comes round again: from 3 to 2 takes nine taps, by way of 9 and 0.
        number = (number + 1) % 10;
        tags[man].SetText(std::to_string(number));
        tags[man].Punch(0.15f);
        bool right = number == grown[size_t(man)];
        Play(right ? "coin" : "buttonClick");
        if (right) customers[man].SetFace("disappointed-face");
        else if (man == 3 && number == 2) Say(customers[man], "Two. That's your lot. Don't look at my ears!");
        if (shown == grown) Win(Cut());
    }

    Routine Cut() {
        co_await Wait(0.6f);
        Play("scissors");
        barber->SetFace("star-struck");
        barber->SetPose("cheer");
        co_await Wait(0.5f);
        Say(customers[1], "Only the tips, please!");
        Say(customers[3], "Only the tips, please!");
    }
};
LEVEL(Level956);
