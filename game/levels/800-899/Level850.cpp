/*
 * Each tap on a dancer, or the shoe brought to one, puts the next shoe on that dancer through
 * Give. One shoe too many trips the dancer; when all four have their exact number, Dance follows.
 * The shoes lie in one row, cut into a stretch for each dancer.
 */
#include "game/levels/framework/Level.h"

// A shoe for everything they stand on: a stick counts, a leg in plaster doesn't.
class Level850 : public LevelBase {
    PIECES(Node, dancers, 4);
    PIECES(Node, lights, 4);
    PIECES(Node, shoes, 20);
    PIECE(Node, shoe, crate, stick);
    PIECES(Node, pile, 2);
    // The second list is the running sum of the first: 0, 0+3, 3+4, 7+7. The last stretch ends at
    // 14+6 = 20, the number of shoes, so these must change together.
    const std::vector<int> feet = {3, 4, 7, 6}, first = {0, 3, 7, 14};
    std::vector<int> shod = {0, 0, 0, 0};

    void Start() override {
        for (int i = 0; i < dancers.size(); i++) {
            WhenTapped(dancers[i], [this, i] { Give(i); });
            WhenBrought(shoe, dancers[i], [this, i] { Give(i); });
        }
    }

    void Give(int i) {
        int& count = shod[i];
        if (count == feet[i]) return Res(Trip(i));
        Play("pop");
        // The old count picks the shoe: the third dancer's first is 7+0, the last 7+6 = 13.
        shoes[first[i] + count++].PopIn();
        dancers[i].Punch(0.06f);
        if (count == feet[i]) lights[i].SetColour("#fff3a0");
        if (shod == feet) Win(Dance());
    }

    Routine Trip(int i) {
        Say(dancers[i], "I've run out of feet!");
        Play("fall");
        co_await dancers[i].TurnTo(80, 0.4f);
        Play("hit");
    }

    Routine Dance() {
        crate->Hide();
        for (Node& left : pile) left.Hide();
        shoe->Hide();
        Play("rain");
        for (Node& dancer : dancers) dancer.StartPlaying("bob", 24, 0.4f);
        for (Node& worn : shoes) worn.StartPlaying("bob", 24, 0.4f);
        stick->SetParent(GetNode());
        stick->StartPlaying("bob", 24, 0.4f);
        for (Node& leaving : Pieces{stick, shoes[2]}) leaving.MoveBy({220, 0}, 1);
        // The cast isn't checked at run time, so the first dancer must be a Person.
        static_cast<Person&>(dancers[0]).SetFace("astonished-face");
        co_await Wait(1);
        Say(stick, "I'm off! He only ever leans on me.");
        co_await Wait(2);
    }
};
LEVEL(Level850);
