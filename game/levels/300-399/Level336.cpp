#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// What his whole team has caught is a cold. The green ones are what he has to catch, too.
class Level336 : public LevelBase {
    PIECES(Node, items, 9);              // three waves of a ball, an orange and a green one
    PIECES(Node, places, 3);
    PIECES(Node, team, 4);
    PIECE(Node, targetPlace);
    PIECE(Person, guy);
    static constexpr float fallSpeed = 350, lastDelay = 1.5f;
    Node* below = nullptr;               // the sick one over whom the finger has him
    bool isHit = false;

    void Start() override {
        WhenMeet(guy, items, [this](int i) { Catch(i); });
        WhenBrought(team, guy, [this](Node& sick) { Win(Infect(sick)); });
        WhenDropped(guy, [this] { if (below) Win(Infect(*below)); });
        After(reading, [this] { Throw(); });
    }

    // He can't come over the fence, but the player's finger can.
    void Step() override {
        if (!guy->IsHeld()) return;
        below = nullptr;
        for (Node& sick : team)
            if (sick.Holds(guy->Finger())) below = &sick;
    }

    static bool IsGreen(int item) { return item % 3 == 2; }

    Routine Throw() {
        float seconds = (places[0].position.y - targetPlace->position.y) / fallSpeed;
        for (int wave = 0; wave < 3;) {
            std::vector<int> columns = {0, 1, 2}, order = {0, 1, 2};
            GetScene().engine.random.Shuffle(columns);
            GetScene().engine.random.Shuffle(order);
            bool isLast = wave == 2;
            for (int i = 0; i < 3; i++) {
                Node& item = items[wave * 3 + i];
                float delay = isLast ? float(order[size_t(i)]) * lastDelay : 0;
                item.position = places[columns[size_t(i)]].position;
                After(delay, [this, &item, seconds] {
                    item.Show();
                    item.MoveYTo(targetPlace->position.y, seconds, Ease::Linear);
                });
            }
            co_await Wait(seconds + (isLast ? 2 * lastDelay : 0));
            if (IsOver() || isHit) co_return;
            Node& green = items[wave * 3 + 2];
            bool missed = !isLast && green.IsShown();
            if (missed) {
                Say(green, "Not you again!");
                if (wave > 0) co_return Res(1);
                co_await Wait(1);
            }
            for (int i = 0; i < 3; i++) items[wave * 3 + i].Hide();
            if (!missed) wave++;         // with nothing caught there's nothing to lose: the first wave comes again
        }
        Win();
        Sneeze();
    }

    void Catch(int item) {
        if (IsOver() || isHit) return;
        items[item].Hide();
        if (IsGreen(item)) {
            Play("pop");
            guy->SetFace("face-with-thermometer");
            return;
        }
        GetHit();
        Say(guy, item % 3 ? "Vitamins! Now I'll never catch one." : "Ow! That's not what I wanted to catch.");
        Play(item % 3 ? "eat" : "hit");
        guy->SetFace(item % 3 ? "face-savoring-food" : "face-with-spiral-eyes");
    }

    // Nothing is lost on his way to the sick ones.
    Routine GetHit() {
        isHit = true;
        do co_await Wait(1.5f);
        while (below);
        Res(1);
    }

    Routine Infect(Node& sick) {
        Play("sneeze");
        Say(sick, "Achoo!");
        co_await Wait(1);
        Sneeze();
    }

    void Sneeze() {
        Play("sneeze");
        guy->SetFace("sneezing-face");
        Say(guy, "Achoo! I've caught one!");
    }
};
LEVEL(Level336);
