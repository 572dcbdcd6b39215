#include "game/levels/framework/Level.h"

// The soufflé on television stands because it's on pause. So is ours, if the remote control comes in time.
class Level851 : public LevelBase {
    PIECE(Node, souffle, oven, remote, spoon, cat, television, bars, theirs, paused);
    PIECE(Person, cook, star);
    static constexpr float baking = 3, standing = 1.5f, almost = 0.8f;
    bool rising = false, high = false, pressed = false;

    void Start() override {
        for (Node* piece : {&static_cast<Node&>(oven), &static_cast<Node&>(remote), &static_cast<Node&>(spoon), &static_cast<Node&>(cat),
                 &static_cast<Node&>(television), &static_cast<Node&>(bars), &static_cast<Node&>(cook)})
            WhenPressed(*piece, [this] { Bake(); });
        for (Node* piece : {&static_cast<Node&>(remote), &static_cast<Node&>(bars)}) {
            WhenBrought(*piece, oven, [this] { if (high) Win(Pause()); });
            WhenDropped(*piece, [this, piece] { if (!high && piece->Meets(oven)) Hurry(); });
        }
        WhenBrought(remote, television, [this] { Resume(); });
        WhenTapped(remote, [this] { Click(); });
    }

    Routine Bake() {
        if (std::exchange(rising, true)) co_return;
        Play("boil");
        co_await souffle->ScaleTo({1, 1}, baking, Ease::Linear);
        high = true;
        cook->SetFace("star-struck");
        if (pressed || (remote->IsHeld() && remote->Meets(oven))) Win(Pause());
        co_await Wait(standing);
        if (!IsOver()) Res(Collapse());
    }

    void Hurry() {
        if (souffle->scale.y > almost) pressed = true;
        else if (IsFirstSlip()) Say(cook, "Half a soufflé, for half a guest? Wait for it!");
        else Res(Halve());
    }

    void Click() {
        if (high) {
            Win(Pause());
            return;
        }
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
        souffle->KillTweens();
        cat->PauseTweens();
        paused->PopIn();
        co_await Wait(0.8f);
        Say(cook, "It stands! And so does the cat.");
    }

    Routine Halve() {
        souffle->KillTweens();
        Say(cook, "Half a soufflé, for half a guest.");
        co_await Wait(0.5f);
    }

    Routine Collapse() {
        Play("whoopee");
        cook->SetFace("loudly-crying-face");
        co_await souffle->ScaleTo({1, 0.2f}, 0.4f);
        Say(cook, "Pffft. Every time!");
    }
};
LEVEL(Level851);
