/*
 * Couples chairs into a train in whatever order they're brought: count is both the number seated
 * and the index of the next free place, and the seventh chair starts Leave. Leave seats the
 * family, sets the chairs bobbing and swaps the door for the sea.
 */
#include "game/levels/framework/Level.h"

// Seven chairs in a row on chalk rails are a train.
class Level518 : public LevelBase {
    PIECES(Node, chairs, 7);
    PIECES(Node, places, 7);
    PIECES(Person, family, 3);
    PIECE(Person, driver);
    PIECE(Node, door, sea);
    int count = 0;

    void Start() override {
        WhenBrought(chairs, places, [this](Node& chair) { Couple(chair); });
        WhenTapped(door, [this] { Say(driver, "Not yet! We haven't even left."); });
    }

    // It hops to the next free place, wherever it is put.
    void Couple(Node& chair) {
        Play("snap");
        chair.SeatOn(places[count]);
        chair.StartPlaying("shake", 3, 0.2f);
        if (++count == chairs.size()) Win(Leave());
        else if (count == 1) Say(family[2], "Where's my handbag?");
    }

    Routine Leave() {
        for (int i = 0; i < family.size(); i++) {
            family[i].SetPose("sit");
            // The jumps aren't awaited, so the three go up together and the 0.6 wait after the
            // loop covers them; 2 * i + 1 puts them on places 1, 3 and 5.
            family[i].JumpTo(places[2 * i + 1].position + Vec2{0, 70}, 60, 0.6f);
        }
        co_await Wait(0.6f);
        Play("train");
        Say(driver, "Next stop: the sea!");
        for (Node& chair : chairs) chair.StartPlaying("bob", 14, 0.4f);
        co_await Wait(1.2f);
        Play("splash");
        door->Hide();
        sea->Show();
        for (Person& one : family) one.SetFace("star-struck");
        co_await sea->MoveBy({-120, 0}, 1.2f);
    }
};
LEVEL(Level518);
