/*
 * Charms a snake that follows a flute, until fast waving ties her in a knot. Only then can the
 * hand take the coins, and before that Bite sends it home. Step measures the waving, and LateStep
 * draws head and neck from it.
 */
#include "game/levels/framework/Level.h"

// She goes wherever the flute goes, until she has a knot in her.
class Level237 : public LevelBase {
    PIECE(Node, flute, neck, head, knotted, hand, coins, bowl);
    PIECE(Person, musician);
    static constexpr float knot = 800, slow = 400, neckLength = 200, reach = 0.4f, taken = 20;
    Vec2 before;                         // where the flute was
    float way = 0;                       // that it has gone faster than she unwinds
    Sound tune;

    void Start() override {
        before = flute->position;
        WhenBrought(hand, coins, [this] { if (knotted->IsShown()) Win(Count()); else Bite(); });
        WhenTapped(Pieces{coins, bowl, hand}, [this] { if (knotted->IsShown()) Win(Count()); });
        // She needn't wait for the coins to be touched: a hand more than 20 from home is bitten.
        When([this] { return !knotted->IsShown() && hand->FromHome() > taken; }, [this] { Bite(); });
        When([this] { return way >= knot; }, [this] { Tie(); });
    }

    void Step() override {
        // Adds what the flute has moved since the last frame and takes off 400 a second. At 1200 a
        // second 800 are left over, so the knot takes one second, and at 400 or less it never
        // comes.
        way = std::max(0.f, way + Distance(flute->position, std::exchange(before, flute->position)) - slow * FrameSeconds());
        // Letting go of the flute undoes it all.
        if (!flute->IsHeld() || knotted->IsShown()) way = 0;
    }

    void LateStep() override {
        if (!flute->IsHeld()) tune.Stop();
        else if (!tune.IsOn()) tune = Loop("music");
        if (flute->IsHeld()) head->position = head->Home() + (flute->position - head->Home()) * reach;
        head->angle = 360 * way / knot;
        Vec2 up = head->position - neck->position;
        // Straight up is 90 degrees, and there the neck has to stand unturned. The scale below is
        // 1 at a length of 200.
        neck->angle = AngleOf(up) - 90;
        neck->scale.y = Length(up) / neckLength;
    }

    void Tie() {
        Play("spin");
        neck->Hide();
        head->ReplaceWith(knotted);
        SendHome(flute);
        Teach(flute, "elsewhere", "One knot is enough!");
        Say(knotted, "Hsss? Which end am I?");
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
        // Both tweens take a second, so waiting for this one is enough for the move as well.
        co_await coins->ScaleTo(0.2f, 1);
        coins->Hide();
        musician->SetFace("money-mouth-face");
        Say(musician, "... eleven, twelve!");
    }
};
LEVEL(Level237);
