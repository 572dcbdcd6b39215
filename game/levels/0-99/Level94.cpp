/*
 * Lets the player steer a crane load of bars with an arrow pad and wins when the bars meet the
 * thief; the gorilla's den just answers. Step moves the bars and runs the engine sound, LateStep
 * then fits the rope to where they are. Sob drops the bars over him and lets the gorilla throw a
 * peanut.
 */
#include "game/levels/framework/ArrowPad.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// Seen from here, one piece of fence in front of him is enough.
class Level94 : public LevelBase {
    PIECE(Node, bars, rope, rail, field, den, gorilla, sack, peanut);
    PIECE(Person, thief);
    PIECE(ArrowPad, pad);
    static constexpr float speed = 240;          // units a second
    Sound crane;

    void Start() override {
        pad->pressed.Add([this](Vec2) { bars->Nudge({14, 0}); });
        WhenMeet(bars, den, [this] { Say(gorilla, "Thank you, I've got some."); });
        WhenMeet(bars, thief, [this] { Win(Sob()); });
    }

    void Step() override {
        bool moves = pad->way != Vec2{} && !IsOver();
        if (!moves) return crane.Stop();
        // The loop is started just once per drive, not anew in each frame.
        if (!crane.IsOn()) crane = Loop("engine");
        Vec2 reach = field->size * 0.5f, next = bars->position + pad->way * speed * FrameSeconds() - field->position;
        // next is measured from the middle of the field and held to half its size either way, so
        // the bars' centre can't leave it. In a field 600 wide, x stays within 300 of the middle.
        bars->position = field->position + Vec2{std::clamp(next.x, -reach.x, reach.x), std::clamp(next.y, -reach.y, reach.y)};
    }

    // The rope is drawn at the scale of the bars, so its length is divided by it: a gap of 300 at
    // scale 0.5 needs a size of 600. Done every frame, as Sob changes that scale.
    void LateStep() override { rope->size.y = (rail->position.y - rope->Place().y) / bars->scale.y; }

    Routine Sob() {
        Play("snap");
        bars->ScaleTo(1, 0.3f);
        co_await bars->MoveTo(thief, 0.3f);
        thief->SetFace("loudly-crying-face");
        thief->SetPose("scared");
        Say(thief, "I want my mummy!");
        co_await Wait(1.6f);
        Play("monkey");
        co_await sack->MoveTo(gorilla, 0.7f);
        Say(gorilla, "Here. Feeding time.");
        peanut->Show();
        co_await peanut->JumpTo(thief->position - Vec2{0, 20}, 160, 0.8f);
    }
};
LEVEL(Level94);
