/*
 * Turns the two doors into wings for the cowboy. Wear() fastens a door to the next arm and counts
 * it in wings: after the first he flies a round in Circle(), after the second Fly() takes him to
 * the lady and wins. Taking one of the girls gets a scolding in Scold() and leads no further.
 */
#include "game/levels/framework/Level.h"

// The saloon's swing doors have always flapped like wings.
class Level752 : public LevelBase {
    PIECES(Node, doors, 2);
    PIECES(Node, arms, 2);
    PIECES(Node, girls, 2);
    PIECES(Node, pins, 2);
    PIECES(Person, women, 2);
    PIECES(Person, angels, 2);
    PIECE(Person, cowboy, lady);
    PIECE(Node, house, vulture);
    int wings = 0;

    void Start() override {
        Play("door");
        WhenBrought(doors, cowboy, [this](Node& door) { Wear(door); });
        WhenTaken(girls, [this](int i) { Scold(i); });
    }

    void Scold(int i) {
        Play("no");
        pins[i].Show();
        women[i].SetFace("angry-face");
        women[i].SetPose("reach");
        Say(women[i], "She needs those for the school play!");
    }

    void Wear(Node& door) {
        Play("door");
        SendHome(cowboy);
        // As his children the doors move and shrink with him in Circle() and Fly().
        door.SetParent(cowboy);
        // wings is the next free arm here, 0 and then 1, so it goes up after this use.
        door.SeatOn(arms[wings]);
        if (++wings == doors.size()) Win(Fly());
        else Circle();
    }

    // With one wing he gets no further.
    Routine Circle() {
        Lock lock(cowboy);
        co_await Wait(0.4f);
        Play("fly");
        Vec2 home = cowboy->Home();
        // Laid out from Home() and ending there, so the round doesn't depend on where he happens
        // to be when it starts.
        const std::vector<Vec2> round{home + Vec2{-90, 70}, home + Vec2{0, 140}, home + Vec2{90, 70}, home};
        co_await cowboy->MoveAlong(round, 1.4f);
        if (!IsOver()) Say(cowboy, "It works! But only to the left.");
    }

    Routine Fly() {
        co_await Wait(0.4f);
        cowboy->SetFace("grinning-face-with-big-eyes");
        for (Node& door : doors) door.StartPlaying("sway", 25, 0.3f);
        for (Person& angel : angels) angel.SetFace("astonished-face");
        vulture->SetMood("surprised");
        Say(cowboy, "Squeak, squeak, squeak!");
        // Goes on until StopSounds() below, once he has arrived.
        Loop("fly");
        cowboy->ScaleTo(0.6f, 2.5f);
        const Vec2 beside = house->position + Vec2{-210, 0};
        co_await cowboy->MoveTo(beside, 2.5f, Ease::InOutSine);
        StopSounds();
        Play("kiss");
        lady->SetFace("smiling-face-with-heart-eyes");
    }
};
LEVEL(Level752);
