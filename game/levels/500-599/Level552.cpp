/*
 * Keeps a camera frame sweeping from side to side and adds up the time the boy spends inside it.
 * Step tests once whether he is in the picture and hands the same answer to the labels, to Film,
 * which moves things, and to Watch, which keeps the clocks. Watch ends the level both ways: a long
 * gap loses, enough time on air wins.
 */
#include "game/levels/framework/Level.h"

// The camera doesn't stay with him, so he has to stay with the camera.
class Level552 : public LevelBase {
    PIECE(Node, frame, onAir, mayorOnAir);
    PIECE(Person, boy, mum, cameraman);
    PIECES(Person, family, 3);
    static constexpr float enough = 15, patience = 2;        // seconds
    static constexpr float speed = 130, run = 260, way = 250, wide = 1.5f;
    float direction = 1, seen = 0, missed = 0;
    bool live = false;
    int watching = 0;

    void Start() override {
        WhenHeld(Pieces{frame, boy, cameraman}, 0.5f, [this] { live = true; });
        WhenDropped(boy, [this] { boy->MoveYTo(boy->Home().y, 0.3f); });
    }

    bool IsInPicture() const { return frame->Holds(boy->Place()); }

    void Step() override {
        if (IsOver()) return;
        bool inPicture = IsInPicture();
        onAir->SetShown(inPicture);
        mayorOnAir->SetShown(!inPicture);
        Film(FrameSeconds(), inPicture);
        if (live || frame->scale.x > wide) Watch(FrameSeconds(), inPicture);
    }

    void Film(float seconds, bool inPicture) {
        if (frame->IsHeld() || cameraman->IsHeld()) {
            // While the frame or the cameraman is held, the sweep stops and the boy runs after the
            // frame, but not if it has already left him behind. The clamp caps his step: at 0.1
            // seconds he covers 26 at most, however far the frame was pulled.
            if (inPicture) boy->position.x += std::clamp(frame->position.x - boy->position.x, -run * seconds, run * seconds);
        } else {
            // The side sets the direction, so a frame still beyond the limit in the next step
            // keeps coming back instead of turning round again.
            if (std::abs(frame->position.x) > way) direction = frame->position.x > 0 ? -1.f : 1.f;
            frame->position.x += direction * speed * seconds;
        }
    }

    void Watch(float seconds, bool inPicture) {
        // One moment in the picture wipes out the gap, while the time already seen is kept.
        missed = inPicture ? 0 : missed + seconds;
        if (inPicture) seen += seconds;
        if (missed > patience) return Res(SwitchOver());
        // With three in the family the seats fill after 3.75, 7.5 and 11.25 seconds, and the win
        // follows after 15. The first test keeps the index in range once they all sit.
        if (watching < family.size() && seen > enough * float(watching + 1) / float(family.size() + 1)) SitDown();
        if (seen > enough) Win(Cheer());
    }

    void SitDown() {
        Play("bounce");
        family[watching++].PopIn();
    }

    Routine SwitchOver() {
        for (Person& one : family) one.Hide();
        Play("switch");
        Say(mum, "Boring! What's on the other side?");
        co_await Wait(1);
    }

    Routine Cheer() {
        Play("clap");
        boy->SetPose("cheer");
        mum->SetFace("star-struck");
        Say(mum, "That's our boy!");
        co_await Wait(1);
    }
};
LEVEL(Level552);
