/*
 * Runs the sleeping cat beside the level's own rules. Wake answers the pointer entering her with a
 * complaint and lets her doze off again, while a won level calls TurnOn, which startles her with
 * the radio. A lost level leaves her alone.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Speech.h"

// Who leads a cable over her has to begin it again. Once all are in, the radio wakes her.
class LightSleeper : public Script {
    PIECE(Node, cat);
    PICTURE(awake);
    VALUE(std::vector<std::string>, complaints);
    size_t woken = 0;

    void Start() override {
        cat->Need<Button>().entered.Add([this] { Wake(); });
        cat->Need<Button>().pressed.Add([this] { Speech::Say(cat, "Move? Me? I was here first!"); });
        GetScene().root.Get<LevelBase>()->ended.Add([this](bool won) { if (won) TurnOn(); });
    }

    void TurnOn() {
        Play("music");
        Speech::Say(*GetScene().root.Find("radio"), "GOOD EVENING! HERE IS THE NEWS!");
        Play("hiss");
        cat->SetPicture(awake);
        cat->SetMood("scared");
        cat->JumpTo(cat->position, 150, 0.6f);
    }

    Routine Wake() {
        Play("hiss");
        cat->SetPicture(awake, 2);
        cat->SetMood("angry");
        cat->Punch(0.15f);
        // Goes through the complaints in turn and starts again after the last, so the list needs
        // at least one entry.
        Speech::Say(cat, complaints[woken++ % complaints.size()]);
        co_await Wait(2);
        cat->SetMood("asleep");
    }
};
SCRIPT(LightSleeper);
