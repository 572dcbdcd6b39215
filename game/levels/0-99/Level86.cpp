/*
 * Runs a chase in which four runners close in on the man for as long as he is held. Taking him
 * through the ribbon or to the lady, or bringing the ribbon to him, wins through Finish; running
 * into a runner ends in Tumble. The station and the garden are dead ends that send everybody back
 * to the start.
 */
#include "game/levels/framework/Level.h"

// They aren't after him: he is in front, and has to run through the ribbon.
class Level86 : public LevelBase {
    PIECE(Node, ribbon, torn, lady, station, garden, medal);
    PIECE(Person, man, policeman);
    PIECES(Person, runners, 4);
    PIECES(Label, number, 4);
    static constexpr float zombieSpeed = 0.3f;       // the share of their way to him that they run in a second

    void Start() override {
        // The shirts read 7, 19, 31 and 43.
        for (int i = 0; i < number.size(); i++) number[i].SetText(std::to_string(7 + 12 * i));
        WhenTaken(man, [this] { Loop("steps"); });
        WhenDropped(man, [this] { StopSounds(); });
        WhenPasses(man, ribbon, [this] { Win(Finish()); });
        WhenBrought(ribbon, man, [this] { Win(Finish()); });
        WhenPasses(man, lady, [this] { Win(Finish()); });
        WhenPasses(man, runners, [this] { Res(Tumble()); });
        WhenBrought(man, station, [this] { TurnBack(policeman, "Come in! What, all of you?"); });
        WhenBrought(man, garden, [this] { TurnBack(man, "They've come in after me. All four!"); });
    }

    void Step() override {
        if (!man->IsHeld()) return;
        // A share of the distance left, so they slow down as they get near: at 60 frames a second
        // a runner 400 units away moves 2 units in a frame, one 100 away half a unit.
        for (Person& runner : runners) runner.position += (man->position - runner.position) * (zombieSpeed * FrameSeconds());
    }

    void TurnBack(Node& who, const std::string& text) {
        Say(who, text);
        StopSounds();
        SendHome(man);
        // The runners go back together with him, or they would keep the ground they had gained and
        // start the next try closer.
        for (Person& runner : runners) runner.GoHome();
    }

    Routine Tumble() {
        Play("ouch");
        StopSounds();
        Say(runners[1], "Don't ... stop! We want ... to finish!");
        for (Person& runner : runners) runner.SetPose("lie");
        co_await Wait(0.8f);
    }

    Routine Finish() {
        StopSounds();
        Play("tada");
        ribbon->ReplaceWith(torn);
        for (Person& runner : runners) runner.SetPose("lie");
        co_await Wait(0.8f);
        medal->PopIn();
        man->SetFace("astonished-face");
        Say(man, "Who's won?");
    }
};
LEVEL(Level86);
