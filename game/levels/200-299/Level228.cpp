/*
 * Races three boats around a rock, and his always comes in first. What counts is the board: if the
 * swan sits on it when his lap ends, Race wins with Finish, otherwise BreakDown plays and the
 * level starts again. The flag swanOnBoard is all that Cheat tells Race.
 */
#include "game/levels/framework/Level.h"

// A swan from the side is a 2, and the judge only believes his board.
class Level228 : public LevelBase {
    PIECES(Node, boats, 3);              // the first one is his
    PIECE(Node, board, pond, swan, rock, smoke, startButton);
    PIECE(Label, lap);
    PIECE(Person, judge, inventor);
    PICTURE(hippo);
    static constexpr float lapTime = 4;
    bool swanOnBoard = false;

    void Start() override {
        WhenTapped(startButton, [this] { Race(); });
        WhenBrought(swan, Pieces{lap, board}, [this] { Cheat(); });
        WhenTapped(rock, [this] {
            rock->SetPicture(hippo, 2);
            Say(rock, "I'm not a rock!");
        });
        for (Node& boat : boats) LookAhead(boat);
    }

    void Cheat() {
        Play("snap");
        swanOnBoard = true;
        swan->SeatOn(lap);
        // The number has to go, so that the swan can stand in its place.
        lap->SetText("");
    }

    // Once around the rock, from where the boat is.
    Tween Sail(Node& boat, float seconds) {
        std::vector<Vec2> way;
        Vec2 from = boat.position - pond->position;
        for (int corner = 1; corner <= 8; corner++) {
            // Dividing by the pond's size makes the oval a circle, which is turned by 45 degrees a
            // corner and stretched again. From {0.5, 0} the second corner is a quarter turn on,
            // half a pond height from the middle, and the eighth is the start again.
            Vec2 round = Turned({from.x / pond->size.x, from.y / pond->size.y}, float(corner) * 45);
            way.push_back(pond->position + round * pond->size);
        }
        return boat.MoveAlong(way, seconds, Ease::Linear);
    }

    Routine Race() {
        Lock lock(startButton, boats[0], boats[1], boats[2]);
        Play("whistle");
        Loop("water");
        // The others need 5 and 6 seconds to his 4, and nobody waits for them.
        for (int other : {1, 2}) Sail(boats[other], lapTime + 0.5f * float(other));
        co_await Sail(boats[0], lapTime);
        // Read after the lap, so the swan may still be brought during the race.
        swanOnBoard ? Win(Finish()) : Res(BreakDown());
    }

    Routine BreakDown() {
        lap->SetText("2");
        Play("hiss");
        smoke->PopIn();
        inventor->SetFace("weary-face");
        co_await Wait(1.2f);
        for (int other : {1, 2}) Sail(boats[other], lapTime);
        co_await Wait(lapTime / 2);
    }

    Routine Finish() {
        StopSounds();
        Play("tada");
        // The other two are still sailing when he has won.
        for (Node& boat : boats) boat.KillTweens();
        Say(judge, "Two? If the board says so ...");
        inventor->SetFace("star-struck");
        co_await Wait(1);
    }
};
LEVEL(Level228);
