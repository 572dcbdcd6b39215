/*
 * Plays a match that goes on as a draw until one rock gets a sign. Tapping a rock or knocking the
 * two together makes another draw, which Count adds to the tally. Bringing the crab or the paper
 * to a rock wins through Decide, which is told who holds the sign, who wins and who loses.
 */
#include "game/levels/framework/Level.h"

// A rock can only do rock. But the crab can only do scissors.
class Level476 : public LevelBase {
    PIECES(Node, rocks, 2);
    PIECES(Node, hand, 2);
    PIECE(Node, crab, paper, gavel);
    PIECE(Label, tally);
    PIECE(Person, judge);
    int draws = 33;

    void Start() override {
        Count();
        WhenTaken(rocks, [this] { Play("touch"); });
        WhenTapped(rocks, [this](int rock) { Draw(rock); });
        // The rock with the crab loses: brought to rock 0, the winner is rocks[1]. With the paper
        // it's the other way round.
        WhenBrought(crab, rocks, [this](int rock) { Win(Decide(crab, "Snip!", rock, rocks[1 - rock], rocks[rock])); });
        WhenBrought(paper, rocks, [this](int rock) { Win(Decide(paper, "Paper!", rock, rocks[rock], rocks[1 - rock])); });
        WhenBrought(rocks[0], rocks[1], [this] { Crash(); });
    }

    // One more line on the blackboard.
    void Count() {
        std::string lines;
        // A space follows every fifth line, so 33 reads as six groups of five and three more.
        for (int i = 1; i <= draws; i++) lines += i % 5 ? "|" : "| ";
        tally->SetText(lines);
        // Raised after writing, so Start shows 33 and the next draw 34.
        draws++;
    }

    Routine Draw(int first) {
        Lock lock(rocks[0], rocks[1]);
        Say(rocks[first], "One, two, three, rock!");
        co_await Wait(1.2f);
        if (IsOver()) co_return;
        Play("hammer");
        Say(rocks[1 - first], "Rock!");
        Count();
    }

    void Crash() {
        Play("crack");
        for (Node& rock : rocks) rock.Shake(14);
        Say(judge, "Another draw!");
        Count();
    }

    Routine Decide(Node& sign, std::string cry, int hers, Node& winner, Node& loser) {
        for (Node& rock : rocks) rock.GoHome();
        sign.SetParent(rocks[hers]);
        sign.SeatOn(hand[hers]);
        Say(rocks[1 - hers], "One, two, three, rock!");
        co_await Wait(1.5f);
        Play("scissors");
        Say(rocks[hers], cry);
        co_await Wait(1.8f);
        Say(winner, "I've won!");
        co_await Wait(1.2f);
        Say(loser, "I've lost! At last!");
        loser.MoveTo(winner.position + (loser.position - winner.position) * 0.5f, 0.4f);
        Play("tada");
        judge->SetFace("star-struck");
        judge->SetPose("cheer");
        gavel->JumpTo(gavel->position, 220, 0.9f);
        gavel->TurnBy(720, 0.9f);
    }
};
LEVEL(Level476);
