#include "game/levels/framework/Level.h"

// The prices hang too high, and from a table and a crate the lady's stick reaches them.
class Level761 : public LevelBase {
    PIECES(Node, things, 3);                // table, crate and the lady
    PIECES(Node, prices, 6);
    PIECE(Person, manager);
    static constexpr int lady = 2;
    static constexpr float heights[] = {200, 170, 190}, reach = 130;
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

    bool StandsOn(int upper, int lower) const { return upper >= 0 && (upper == lower || StandsOn(under[upper], lower)); }

    // On top of whatever is there, or else on the floor.
    void Put(int who) {
        for (int i = 0; i < things.size(); i++) {
            bool isTop = under[0] != i && under[1] != i && under[2] != i;
            if (StandsOn(i, who) || !isTop || std::abs(things[i].Place().x - things[who].Place().x) > reach) continue;
            Play("knock");
            under[who] = i;
            things[who].SetParent(things[i]);
            things[who].MoveTo({0, heights[i]}, 0.2f);
            return Check();
        }
        things[who].SetHome({things[who].position.x, things[who].Home().y});
        things[who].GoHome();
    }

    void Check() {
        if (std::count(under, under + 3, -1) > 1) {
            if (under[lady] >= 0) Say(things[lady], "Nearly! Just a little higher!");
            return;
        }
        bool ladyOnTop = std::count(under, under + 3, lady) == 0;
        if (ladyOnTop) return Win(Tumble());
        Say(things[lady], "Young man! Get that off my head!");
        Res();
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
