#include "game/levels/framework/Level.h"

// She goes wherever the flute goes, until she has a knot in her.
class Level237 : public LevelBase {
    PIECE(Node, flute, neck, head, knotted, hand, coins);
    PIECE(Person, musician);
    static constexpr float longEnough = 1.1f, neckLength = 200, reach = 0.4f;
    Sound tune;

    void Start() override {
        WhenRubbed(flute, longEnough, [this] { Tie(); });
        WhenBrought(hand, coins, [this] { if (knotted->IsShown()) Win(Count()); else Bite(); });
    }

    void LateStep() override {
        if (!flute->IsHeld()) tune.Stop();
        else if (!tune.IsOn()) tune = Loop("music");
        if (flute->IsHeld()) head->position = head->Home() + (flute->position - head->Home()) * reach;
        head->angle = 360 * HeldShare(flute);
        Vec2 way = head->position - neck->position;
        neck->angle = AngleOf(way) - 90;
        neck->scale.y = Length(way) / neckLength;
    }

    void Tie() {
        Play("spin");
        neck->Hide();
        head->ReplaceWith(knotted);
        SendHome(flute);
        Teach(flute, "elsewhere", "One knot is enough!");
    }

    void Bite() {
        SendHome(hand);
        Play("hiss");
        Say(head, "Hsss!");
        head->Punch(0.3f);
        Wrong(hand);
    }

    Routine Count() {
        Play("coin");
        coins->MoveTo(hand, 1);
        co_await coins->ScaleTo(0.2f, 1);
        coins->Hide();
        musician->SetFace("money-mouth-face");
        Say(musician, "... eleven, twelve!");
    }
};
LEVEL(Level237);
