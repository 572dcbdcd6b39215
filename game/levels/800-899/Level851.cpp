/*
 * The first press on nearly anything starts Bake, which lifts the soufflé at an even pace, holds
 * it for a moment and then lets it collapse. Press judges the moment of the remote control by how
 * high the soufflé stands, and a good one leads to Pause. Resume and Click are side jokes that
 * don't touch the soufflé.
 */
#include "game/levels/framework/Level.h"

// The soufflé on television stands because it's on pause. So is ours, if the remote control comes in time.
class Level851 : public LevelBase {
    PIECE(Node, souffle, oven, remote, spoon, cat, television, bars, theirs, paused);
    PIECE(Person, cook, star);
    static constexpr float baking = 3, standing = 1, begun = 0.4f, almost = 0.86f;
    bool rising = false, high = false, pressed = false;

    void Start() override {
        WhenPressed(Pieces{oven, remote, spoon, cat, television, bars, cook}, [this] { Bake(); });
        WhenBrought(Pieces{remote, bars}, oven, [this] { Press(); });
        WhenBrought(remote, television, [this] { Resume(); });
        // Below 0.4 a tap is harmless and just freezes the cat for a moment; from there on it
        // counts as a press.
        WhenTapped(remote, [this] { souffle->scale.y < begun ? Click() : Press(); });
    }

    Routine Bake() {
        // The flag is never cleared, so baking starts once however many pieces are pressed.
        if (std::exchange(rising, true)) co_return;
        Play("boil");
        co_await souffle->ScaleTo({1, 1}, baking, Ease::Linear);
        if (IsOver()) co_return;
        high = true;
        cook->SetFace("star-struck");
        // A press that came slightly early is honoured here, at full height.
        if (pressed) Win(Pause());
        co_await Wait(standing);
        Res(Collapse());
    }

    Routine Collapse() {
        Play("whoopee");
        cook->SetFace("loudly-crying-face");
        Say(cook, "Pffft. Every time!");
        co_await souffle->ScaleTo({1, 0.2f}, 0.4f);
    }

    void Press() {
        if (high) Win(Pause());
        else if (souffle->scale.y > almost) pressed = true;
        else Res(Spoil());
    }

    Routine Spoil() {
        Say(cook, "Half a soufflé, for half a guest? Wait for it!");
        co_await souffle->ScaleTo({1, 0.2f}, 0.4f);
    }

    void Click() {
        Play("buttonClick");
        cat->PauseTweens();
        After(0.7f, [this] { cat->ResumeTweens(); });
    }

    void Resume() {
        if (!bars->IsShown()) return;
        Play("buttonClick");
        bars->Hide();
        theirs->ScaleTo({1, 0.2f}, 0.4f);
        star->SetFace("flushed-face");
        Say(cook, "So that's his trick!");
    }

    Routine Pause() {
        Play("buttonClick");
        // Stops any scaling still under way, so that the soufflé keeps its height.
        souffle->KillTweens();
        cat->PauseTweens();
        paused->PopIn();
        co_await Wait(0.8f);
        Say(cat, "Hey! I nearly had it!");
    }
};
LEVEL(Level851);
