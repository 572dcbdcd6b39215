/*
 * A frog turns steadily until the pad is pressed, then shoots its tongue at whatever Ahead finds
 * in that direction. Foods, guests and flies share one index: even foods are flies and go to
 * Serve, odd ones go to Complain and on to Res. The shoots flag stops the turning and further
 * shots until the tongue is back and a short pause is over. Three flies win.
 */
#include "game/levels/framework/Level.h"

// A frog is the right waiter for a fly in the soup, but not everything small and black is one.
class Level881 : public LevelBase {
    PIECE(Node, frog, tongue, pad, prince);
    PIECES(Node, foods, 6);                      // every other one is a fly
    PIECES(Person, guests, 6);
    VALUE(std::vector<std::string>, complaints);
    static constexpr float turning = 120, wide = 28, narrow = 13;       // degrees a second; how far off a tap may be
    bool shoots = false;
    int served = 0;

    void Start() override { WhenPressed(pad, [this] { Shoot(Ahead()); }); }

    static bool IsFly(int food) { return food % 2 == 0; }

    void Step() override {
        if (!shoots && !IsOver()) frog->angle -= turning * FrameSeconds();
    }

    int Ahead() const {
        for (int i = 0; i < foods.size(); i++) {
            // At angle 0 the frog looks along positive y, which is 90 degrees, hence the
            // subtraction. With the frog at 0, food at 110 degrees is 20 off: a hit for a fly, a
            // miss for other food.
            float off = Signed(AngleOf(foods[i].Place() - frog->Place()) - 90 - frog->angle);
            // The first match by index wins, not the nearest. Eaten food is hidden and so drops
            // out.
            if (foods[i].IsShown() && std::abs(off) < (IsFly(i) ? wide : narrow)) return i;
        }
        return -1;
    }

    Routine Shoot(int food) {
        if (shoots) co_return;
        shoots = true;
        Play("swish");
        Vec2 way = food < 0 ? Turned({0, 220}, frog->angle) : foods[food].Place() - frog->Place();
        // Snaps the frog onto the food, which may be up to 28 degrees off. On a miss the way was
        // made from the angle itself, so nothing turns.
        frog->angle = AngleOf(way) - 90;
        co_await tongue->ScaleTo(Vec2{1, Length(way) / tongue->size.y}, 0.15f);
        Play(food < 0 ? "squirt" : "swallow");
        // Not awaited: the food travels for the same 0.25 seconds as the tongue takes to shrink.
        if (food >= 0) foods[food].MoveTo(frog, 0.25f, Ease::InQuad).Then([this, food] { foods[food].Hide(); });
        co_await tongue->ScaleTo(Vec2{1, 0}, 0.25f, Ease::InQuad);
        if (food < 0) Say(frog, "Table's clean!");
        else if (IsFly(food)) Serve(food);
        else Complain(food);
        co_await Wait(0.5f);
        shoots = false;
    }

    void Serve(int food) {
        guests[food].SetFace("face-savoring-food");
        guests[food].SetPose("cheer");
        if (++served == 3) Win(Praise());
    }

    void Complain(int food) {
        // Odd foods 1, 3 and 5 map to complaints 0, 1 and 2.
        Say(guests[food], complaints[size_t(food / 2)]);
        guests[food].SetFace("astonished-face");
        Res(Change(food));
    }

    // Whoever kisses a princess doesn't stay a waiter.
    Routine Change(int food) {
        co_await Wait(1);
        // Food 1 alone turns the frog into the prince; 3 and 5 end with the complaint.
        if (food != 1) co_return;
        Play("magic");
        frog->ReplaceWith(prince);
        Say(prince, "I'm a prince now. Princes don't carry plates.");
    }

    Routine Praise() {
        Say(guests[0], "At last, a waiter who does something about it!");
        co_await Wait(1.5f);
        Person& princess = guests[1];
        princess.SetFace("kissing-face");
        foods[1].SetParent(princess);
        frog->TurnTo(0, 0.4f);
        co_await princess.MoveTo(frog->position + Vec2{130, 60}, 0.8f);
        Play("kiss");
    }
};
LEVEL(Level881);
