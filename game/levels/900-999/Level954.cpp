/*
 * Holding the shower over the sheep, or her under it, shrinks her one unit for each second of
 * water. Step decides whether water runs and adds up the time, and Shrink takes off the unit. At
 * the door the units choose between Trot, which wins, and GetStuck.
 */
#include "game/levels/framework/Level.h"

// Wool shrinks in hot water, and a sheep is all wool.
class Level954 : public LevelBase {
    PIECE(Node, sheep, shower, water, door, threshold, outside);
    PIECE(Person, man);
    // Four units leave 1 - 4 * 0.14 = 0.44 of her, enough for the door. The fifth, down to 0.3, is
    // the last.
    static constexpr float secondsPerUnit = 1, unit = 0.14f;
    static constexpr int enough = 4, most = 5;
    static constexpr Vec2 wool{200, 520};               // to both sides of her and upwards, with a bit of air
    int units = 0;
    float hot = 0;

    void Start() override {
        WhenBrought(sheep, door, [this] { if (units >= enough) Win(Trot()); else Res(GetStuck()); });
        WhenBrought(shower, sheep, [this] { if (units < enough) Say(sheep, "Ooh, that's hot, baa! Keep going!"); });
    }

    void Step() override {
        bool wets = units < most && !IsOver() && (shower->IsHeld() || sheep->IsHeld()) && IsOverHer();
        // Just the change starts or stops the sound; otherwise it would start anew at every step.
        if (wets != water->IsShown()) wets ? void(Loop("shower")) : StopSounds();
        water->SetShown(wets);
        // Letting go loses the begun second. Missing her for a moment while holding on merely
        // pauses it.
        if (!shower->IsHeld() && !sheep->IsHeld()) hot = 0;
        if (wets && (hot += FrameSeconds()) >= secondsPerUnit) Shrink();
    }

    // Water falls, and she may shrink away below it.
    bool IsOverHer() const {
        Vec2 above = shower->Place() - sheep->Place();
        return shower->Meets(sheep) || (std::abs(above.x) < wool.x && above.y > 0 && above.y < wool.y);
    }

    void Shrink() {
        hot = 0;
        Play("squirt");
        sheep->ScaleTo(1 - unit * float(++units), 0.4f);
        if (units == 1) Say(man, "That's how it started with my jumper!");
        if (units == enough) Say(sheep, "It's getting tight, baa! Now for the door!");
    }

    Routine GetStuck() {
        Play("plop");
        co_await sheep->MoveTo(threshold, 0.3f);
        Say(sheep, "Baa! Now I'm wearing the wall!");
        // The same way in the same time as hers, so the door stays around her.
        door->MoveBy({70, 0}, 0.5f);
        co_await sheep->MoveBy({70, 0}, 0.5f);
    }

    Routine Trot() {
        Play("steps");
        man->SetFace("astonished-face");
        co_await sheep->MoveTo(threshold, 0.6f);
        co_await sheep->MoveTo(outside, 1, Ease::InQuad);
        Say(man, "It suits her better than me.");
    }
};
LEVEL(Level954);
