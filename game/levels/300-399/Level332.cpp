#include "game/levels/framework/Level.h"
#include "game/levels/framework/Speech.h"

// Who leads a cable over her has to begin it again.
class LightSleeper : public Script {
    PIECE(Node, cat);
    PICTURE(awake);
    VALUE(std::vector<std::string>, complaints);
    size_t woken = 0;

    void Start() override {
        cat->Need<Button>().entered.Add([this] { Wake(); });
        GetScene().root.Get<LevelBase>()->ended.Add([this](bool won) { if (won) WarmUp(); });
    }

    void WarmUp() {
        Play("purr");
        cat->MoveTo(*GetScene().root.Find("lamp"), 1);
    }

    Routine Wake() {
        Play("hiss");
        cat->SetPicture(awake, 2);
        cat->SetMood("angry");
        cat->Punch(0.15f);
        Speech::Say(cat, complaints[woken++ % complaints.size()]);
        co_await Wait(2);
        cat->SetMood("asleep");
    }
};
SCRIPT(LightSleeper);
