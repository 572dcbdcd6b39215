/*
 * The boy gets out only while the knight is away, and the flag away is what Go looks at for both
 * the tap and the way to the door. A thrown glove starts Fetch, and if it lies far enough from the
 * chair Leave sets the flag for as long as the knight is gone. Bringing the boy to the knight
 * himself ends in Halt at any time. Both routines can still be running when the level is won, so
 * they check IsOver before they put things back.
 */
#include "game/levels/framework/Level.h"

// A knight has to pick up every glove, however far it has been thrown.
class Level964 : public LevelBase {
    PIECE(Node, glove, window, outside, door, chair);
    PIECE(Person, knight, boy);
    static constexpr float far = 500, fetchSeconds = 3;      // from his chair; how long he looks for it
    bool away = false;

    void Start() override {
        // A glove dropped within 40 of its home counts as not thrown.
        WhenDropped(glove, [this] { if (Distance(glove->Place(), glove->Home()) > 40) Fetch(); });
        WhenTapped(boy, [this] { Go(); });
        WhenBrought(boy, door, [this] { Go(); });
        WhenBrought(boy, knight, [this] { Res(Halt()); });
    }

    void Go() {
        if (away) Win(Relief());
        else Res(Halt());
    }

    Routine Fetch() {
        // The glove stays locked until he sits again, so it can't be thrown a second time while he
        // is after the first.
        Lock lock(glove);
        knight->SetFace("pouting-face");
        knight->SetPose("walk");
        Say(knight, "A glove? I accept!");
        Teach(knight, "tap", "A glove? I accept!");
        Play("steps");
        // Measured from the chair and not from the knight: at 500 or less he is back at once and
        // away is never set.
        if (Distance(glove->Place(), chair->Place()) > far) co_await Leave();
        else {
            co_await knight->MoveTo(glove, 1);
            glove->Hide();
            Say(boy, "Back already? That wasn't far enough.");
            co_await knight->MoveTo(chair, 0.8f);
        }
        // If the boy has left meanwhile, Leave has returned early, and the knight must not be put
        // back in his chair over the winning scene.
        if (IsOver()) co_return;
        glove->position = glove->Home();
        SetDraggable(glove, true);
        glove->Show();
        knight->SetPose("sit");
        knight->SetFace("sleeping-face");
        Teach(knight, "tap", "Zzz ... my honour ... zzz.");
    }

    Routine Leave() {
        // Set before he walks, so the boy can go at once. If he doesn't, he has about 5.7 seconds:
        // 1.2 for the way there, 3 for the search and 1.5 for the way back.
        away = true;
        if (glove->Meets(window)) {
            glove->SeatOn(outside, 0.4f);
            glove->Vanish(0.5f);
            co_await knight->MoveTo(window, 1.2f);
            knight->FadeOut(0.3f);
        } else {
            co_await knight->MoveTo(glove, 1.2f);
            knight->SetPose("kneel");
        }
        Say(boy, "He's gone! Can I go?");
        co_await Wait(fetchSeconds);
        if (IsOver()) co_return;
        // He has faded out if he went through the window, so he has to be shown again before he
        // walks back.
        knight->Show();
        knight->SetPose("walk");
        co_await knight->MoveTo(chair, 1.5f);
        away = false;
    }

    Routine Relief() {
        Play("steps");
        boy->SetPose("run");
        co_await boy->MoveTo(door, 0.8f);
        boy->Vanish(0.2f);
        Play("door");
        co_await Wait(0.8f);
        Play("water");
        Say(door, "Aaaah ...");
    }

    Routine Halt() {
        Play("hit");
        knight->SetMood("angry");
        knight->SetFace("pouting-face");
        knight->SetPose("wave");
        boy->SetFace("face-screaming-in-fear");
        Say(knight, "HALT! Nobody gets past Sir Henry!");
        co_await Wait(1);
    }
};
LEVEL(Level964);
