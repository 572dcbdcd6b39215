/*
 * Runs a chase in which Step moves grandma towards the boy, frame by frame, once he has left the
 * shade. If she touches the bear on her way, Feed begins and the pitch becomes the way to win. If
 * she gets close to the boy first, it ends in Stuff. runs and isFeeding are never set back, so the
 * chase can't return to an earlier stage.
 */
#include "game/levels/framework/Level.h"

// Grandma won't stop until somebody eats, and the bear looks as if he hasn't for weeks.
class Level638 : public LevelBase {
    PIECE(Person, boy, grandma);
    PIECE(Node, bear, spoonful, pot, pitch, football, tummy);
    PIECES(Person, children, 3);
    static constexpr float speed = 800, grabDistance = 80;
    static constexpr float shade = -130;         // left of that the tent hides him from her
    bool runs = false, isFeeding = false;

    void Start() override {
        WhenBrought(boy, pitch, [this] { isFeeding ? Win(PlayFootball()) : Say(children[0], "Come on! We need a goalie."); });
        WhenTapped(bear, [this] {
            Play("thunder");
            Say(children[0], "Was that thunder?");
        });
    }

    void Step() override {
        if (isFeeding || IsOver()) return;
        // Crossing the line once is enough, and going back behind the tent doesn't stop her.
        if (!runs && boy->position.x > shade) Run();
        if (!runs) return;
        Vec2 way = boy->position - grandma->position;
        // The share of the way she covers in this frame. At 60 frames a second that is about 13
        // units, or a thirtieth of the way from 400 off. The cap of 1 keeps her from running past
        // him.
        grandma->position += way * std::min(1.f, speed * FrameSeconds() / Length(way));
        // The bear is asked first, so he saves the boy even if she is within reach of both in the
        // same frame.
        if (grandma->Meets(bear)) Feed();
        else if (Length(way) < grabDistance) Res(Stuff());
    }

    void Run() {
        runs = true;
        Play("steps");
        Say(grandma, "All skin and bone!");
    }

    Routine Stuff() {
        boy->SetFace("woozy-face");
        for (int spoons = 3; spoons > 0; spoons--) {
            Play("swallow");
            co_await tummy->ScaleTo(tummy->scale.x + 0.25f, 0.4f);
        }
        Play("roll");
        boy->TurnBy(720, 1.4f);
        co_await boy->MoveTo(Vec2{-600, -150}, 1.4f);
    }

    Routine Feed() {
        isFeeding = true;
        boy->ToFront();                  // even if she comes to stand where he is
        Play("boom");
        grandma->SetPose("stand");
        bear->Shake(12);
        co_await grandma->MoveTo(bear->position + Vec2{140, 20}, 0.3f);
        Say(grandma, "You poor little boy!");
        pot->Hide();
        spoonful->PopIn();
        boy->SetFace("relieved-face");
        // The boy may already be standing on the pitch, and then the player has no reason to bring
        // him there again.
        if (boy->Meets(pitch)) Win(PlayFootball());
        // Has no end of its own, so the bear can go on eating while football is played.
        while (true) {
            Play("swallow");
            co_await bear->Punch(0.06f, 0.8f);
        }
    }

    Routine PlayFootball() {
        Play("whistle");
        boy->SetFace("partying-face");
        for (Person& child : children) child.SetPose("cheer");
        Say(children[0], "Nothing gets past that tummy!");
        for (int kicks = 3; kicks > 0; kicks--) {
            Play("bounce");
            co_await football->JumpTo(boy->position + Vec2{0, -30}, 90, 0.4f);
            co_await football->JumpTo(football->Home(), 60, 0.4f);
        }
    }
};
LEVEL(Level638);
