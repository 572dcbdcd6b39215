#include "game/levels/framework/Level.h"

// She goes wherever the flute goes, until she has a knot in her.
class Level237 : public LevelBase {
    PIECE(Node, flute, neck, head, knotted, hand, coins, bowl);
    PIECE(Person, musician);
    static constexpr float knot = 700, neckLength = 200, reach = 0.4f;
    Vec2 taken, before;                  // where the flute was
    float way = 0;                       // that it has gone since
    Sound tune;

    void Start() override {
        WhenTaken(flute, [this] {
            taken = before = flute->position;
            way = 0;
        });
        WhenBrought(hand, coins, [this] { if (knotted->IsShown()) Win(Count()); else Bite(); });
        WhenTapped(Pieces{coins, bowl, hand}, [this] { if (knotted->IsShown()) Win(Count()); });
    }

    // Only a way there and back, or round and round, twists her.
    float Twist() const { return flute->IsHeld() ? (way - Distance(flute->position, taken)) / knot : 0; }

    void Step() override {
        way += Distance(flute->position, std::exchange(before, flute->position));
        if (!knotted->IsShown() && Twist() >= 1) Tie();
    }

    void LateStep() override {
        if (!flute->IsHeld()) tune.Stop();
        else if (!tune.IsOn()) tune = Loop("music");
        if (flute->IsHeld()) head->position = head->Home() + (flute->position - head->Home()) * reach;
        head->angle = 360 * Twist();
        Vec2 up = head->position - neck->position;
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
        co_await coins->ScaleTo(0.2f, 1);
        coins->Hide();
        musician->SetFace("money-mouth-face");
        Say(musician, "... eleven, twelve!");
    }
};
LEVEL(Level237);
