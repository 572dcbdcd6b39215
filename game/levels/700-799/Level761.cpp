/*
 * Stacks three things by drag and drop and wins when they form one pile with the lady on top.
 * under describes the piles: taking a thing clears its entry, Put looks for something to stand it
 * on, Stand records that and moves it, and Check judges the result. A single pile with something
 * on the lady ends in Topple instead.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// The prices hang too high, and from a table and a crate the lady's stick reaches them.
class Level761 : public LevelBase {
    PIECES(Node, things, 3);                // table, crate and the lady
    PIECES(Node, prices, 6);
    PIECE(Person, manager);
    static constexpr int lady = 2;
    static constexpr float heights[] = {200, 170, 200}, reach = 130;
    int under[3] = {-1, -1, -1};            // on which of them each stands

    void Start() override {
        for (int i = 0; i < things.size(); i++) {
            WhenTaken(things[i], [this, i] {
                under[i] = -1;
                things[i].SetParent(GetNode());
            });
            WhenDropped(things[i], [this, i] { Put(i); });
        }
        WhenShaken([this] {
            for (Node& price : prices) price.Nudge({0, 50});
            Say(manager, "Prices go up, prices go down. That's business!");
        });
    }

    // Follows under downwards and counts a thing as standing on itself. With under = {-1, 0, 1},
    // StandsOn(2, 0) goes from 2 to 1 to 0 and is true.
    bool StandsOn(int upper, int lower) const { return upper >= 0 && (upper == lower || StandsOn(under[upper], lower)); }

    bool IsTop(int who) const { return std::count(under, under + 3, who) == 0; }

    // On top of whatever is there, or else on the floor.
    void Put(int who) {
        for (int i = 0; i < things.size(); i++) {
            // Skips who itself and whatever rides on it, which would close a loop in under, and
            // also things that are covered already or more than 130 away sideways.
            if (StandsOn(i, who) || !IsTop(i) || std::abs(things[i].Place().x - things[who].Place().x) > reach) continue;
            Play("knock");
            Stand(who, i);
            return Check();
        }
        things[who].SetHome({things[who].position.x, things[who].Home().y});
        things[who].GoHome();
    }

    void Stand(int who, int on) {
        under[who] = on;
        things[who].SetParent(things[on]);
        things[who].MoveTo({0, heights[on]}, 0.2f);
    }

    void Check() {
        // Each pile has exactly one thing on the floor, so a single -1 means that the three form
        // one pile.
        bool isOneStack = std::count(under, under + 3, -1) == 1;
        if (!IsTop(lady)) {
            Say(things[lady], "Not on my head!");
            if (isOneStack) Res(Topple());
        } else if (isOneStack) Win(Tumble());
        else Say(things[lady], under[lady] >= 0 ? "Nearly! Just a little higher!" : "Ooh! My turn!");
    }

    Routine Topple() {
        // Check calls this only when something stands on the lady, so the find always hits. With
        // under = {-1, 2, 0} it gives 1, the crate.
        Node& load = things[int(std::ranges::find(under, lady) - under)];
        co_await Wait(0.8f);
        load.SetParent(GetNode());
        load.TurnTo(80, 0.6f);
        co_await load.MoveTo({things[lady].Place().x - 100, load.Home().y + 50}, 0.6f, Ease::InQuad);
        Play("crack");
    }

    Routine Tumble() {
        co_await Wait(0.5f);
        Play("snap");
        for (Node& price : prices) {
            price.MoveYTo(-470, 0.8f, Ease::InQuad);
            price.TurnBy(50, 0.8f);
            co_await Wait(0.07f);
        }
        static_cast<Person&>(things[lady]).SetFace("star-struck");
        manager->SetFace("face-screaming-in-fear");
        Say(manager, "My prices! They've hit the floor!");
    }
};
LEVEL(Level761);
