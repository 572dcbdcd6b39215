/*
 * Starts reading when the phone is turned upside down, and understands only if it stays so for
 * readingTime. Read() and StopReading() share the counter readings, which tells a finished reading
 * from one broken off.
 */
#include "game/levels/framework/Level.h"

// She tells it the way she hangs, and it takes a while to read that to the end.
class Level163 : public LevelBase {
    PIECE(Node, bat, blush, bulb, owl);
    PIECES(Node, questionMarks, 3);
    static constexpr float readingTime = 2;
    int readings = 0;
    Sound story;

    void Start() override {
        WhenTurned(Device::Pose::UpsideDown, [this] { Read(); });
        using enum Device::Pose;
        for (Device::Pose pose : {Portrait, LandscapeLeft, LandscapeRight, FaceDown}) WhenTurned(pose, [this] { StopReading(); });
        WhenTapped(owl, [this] { owl->TurnBy(170, 0.6f).Then([this] { owl->TurnBy(-170, 0.3f); }); });
    }

    void Read() {
        story = Play("talk");
        blush->FadeIn(readingTime);
        // Turning back raises readings, too: a timer that kept 1 then finds 2 and does nothing,
        // even if a new reading has made it 3.
        After(readingTime, [this, now = ++readings] { if (now == readings) Understand(); });
    }

    void StopReading() {
        // Turns between the other poses come here as well, with no reading to break off.
        if (!blush->IsShown()) return;
        readings++;
        story.Stop();
        blush->KillTweens();
        blush->Hide();
        Say(bat, "See? Every time!");
    }

    void Understand() {
        Win();
        Play("tada");
        for (Node& mark : questionMarks) mark.Vanish();
        bulb->PopIn(0.5f);
    }
};
LEVEL(Level163);
