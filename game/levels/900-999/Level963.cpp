/*
 * What happens when the bone reaches the skeleton depends on how high the step has been pulled.
 * From knee height on the dogs are held back and Complete wins; below it Steal lets them fetch the
 * bone and ends in Res. Dropping the step calls Measure, which either asks for more or fixes the
 * step in place with Bump.
 */
#include "game/levels/framework/Level.h"

// Sausage dogs get over no step that is as high as a knee.
class Level963 : public LevelBase {
    PIECE(Node, skeleton, gap, bone, step, dogs, over);
    PIECE(Person, guard);
    static constexpr float knee = 80, high = 140, raised = 5;

    void Start() override {
        WhenBrought(bone, skeleton, [this] { if (Height() >= knee) Win(Complete()); else Res(Steal()); });
        // A step moved by 5 or less counts as not raised, so a mere touch gets no answer.
        WhenDropped(step, [this] { if (Height() > raised) Measure(); });
    }

    // Measured from the step's home, so 0 is where it lay at first and a step pulled down is
    // negative.
    float Height() const { return step->position.y - step->Home().y; }

    void Measure() {
        Play("slide");
        if (Height() >= knee) Bump();
        else Say(guard, "There's already a nose over the top! Higher!");
    }

    Routine Steal() {
        Say(guard, "It fits! But what's that noise?");
        co_await skeleton->GoHome();
        co_await bone->MoveTo(gap, 0.2f);
        Play("dog");
        std::vector<Vec2> way{over->position, skeleton->position};
        co_await dogs->MoveAlong(way, 0.9f);
        dogs->scale.x = -1;
        // The bone travels to the dogs' home while they run there themselves, so it isn't awaited.
        bone->MoveTo(dogs->Home(), 0.8f);
        co_await dogs->GoHome();
        dogs->scale.x = 1;
        guard->SetFace("face-screaming-in-fear");
        Say(guard, "They just hopped over the step! Give that back!");
    }

    Routine Bump() {
        // Once high enough the step can't be dragged down again, and the next line brings it to
        // 140 above its home, whether it was dropped at 80 or at 200.
        SetDraggable(step, false);
        Say(guard, "That's up to my knee!");
        co_await step->MoveYTo(step->Home().y + high, 0.2f);
        Play("dog");
        for (int i = 0; i < 4; i++) {
            Play("hit");
            co_await step->Nudge({8, 0}, 0.2f);
        }
        bone->Nudge({0, 40});                // now it can go home
    }

    Routine Complete() {
        co_await bone->SeatOn(gap);
        Play("snap");
        Play("dog");
        // The dogs rise by as much as Bump has raised the step.
        co_await dogs->MoveBy({0, high}, 0.4f);
        skeleton->StartPlaying("sway", 3, 0.4f);
        guard->SetFace("relieved-face");
        Say(guard, "It's wagging its tail!");
    }
};
LEVEL(Level963);
