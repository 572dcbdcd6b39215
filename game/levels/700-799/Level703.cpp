/*
 * Each eye takes one sign, > for eye 0 and < for eye 1, either dragged there or drawn on it. Step
 * keeps the points while the finger draws, and Judge reads their shape once it lifts. Both ways
 * end in Shut, which wins with Sleep at the second eye.
 */
#include "engine/scene/Stroke.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// His eyes only have to look shut: > <
class Level703 : public LevelBase {
    PIECES(Node, eyes, 2);
    PIECES(Node, signs, 2);              // > for his left eye on the screen, < for the right one
    PIECE(Node, fish, mother, zzz);
    PIECE(Stroke, chalk);
    std::vector<Vec2> stroke;
    int shut = 0;

    void Start() override {
        WhenBrought(signs, eyes, [this](int sign, int eye) {
            if (sign == eye) Shut(eye);
            else Refuse(signs[sign], fish, "Now it's wide open! Try the other one.");
        });
        WhenLifted([this] { Judge(); });
    }

    void Step() override {
        // Returning on an empty drawing keeps the last points, which Judge needs after the finger
        // has lifted.
        if (Drawn().empty()) return;
        stroke = Drawn();
        chalk->SetPoints(stroke);
    }

    // The signs may be drawn on his eyes, too. And everybody tries to pull down a lid.
    void Judge() {
        constexpr float tip = 25;
        chalk->SetPoints({});
        auto [left, right] = std::ranges::minmax_element(stroke, {}, &Vec2::x);
        Vec2 first = stroke.front(), last = stroke.back();
        // A > sticks out to the right beyond both its ends: x going 100, 160, 100 gives 60, more
        // than 25. A < does so to the left, and a straight line does neither.
        bool greater = right->x - std::max(first.x, last.x) > tip, less = std::min(first.x, last.x) - left->x > tip;
        for (int i : {0, 1}) {
            bool isOnIt = eyes[i].Holds(first) || eyes[i].Holds((*left + *right) * 0.5f, 20);
            if (!isOnIt || !eyes[i].IsShown()) continue;
            // Eye 0 needs greater to be true, eye 1 needs it to be false.
            if (greater || less) greater == (i == 0) ? Shut(i) : Say(fish, "Now it's wide open! Try it the other way round.");
            else Say(fish, first.y - last.y > tip ? "There's nothing to pull down." : "I can see you.");
            return;
        }
        Say(fish, "I didn't miss a thing.");
    }

    void Shut(int i) {
        Play("snap");
        signs[i].SetParent(GetNode());
        signs[i].SeatOn(eyes[i]);
        signs[i].ScaleTo(1.5f, 0.25f);
        eyes[i].Hide();
        if (++shut == 2) Win(Sleep());
    }

    Routine Sleep() {
        co_await Wait(0.5f);
        Play("snore");
        zzz->PopIn();
        co_await Wait(0.8f);
        mother->scale.x = -1;
        co_await mother->MoveXTo(600, 1.8f, Ease::InQuad);
    }
};
LEVEL(Level703);
