/*
 * Three waves of a ball, an orange and a green one fall towards a man whom the player moves about.
 * Catch handles what touches him: a green one is collected, anything else loses. Throw times the
 * waves, checks after the first two that the green one was caught, and wins once the third has
 * come down.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// What his whole team has caught is a cold. The green ones are what he has to catch, too.
class Level336 : public LevelBase {
    PIECES(Node, items, 9);              // three waves of a ball, an orange and a green one
    PIECES(Node, places, 3);
    PIECE(Node, targetPlace);
    PIECE(Person, guy);
    static constexpr float fallSpeed = 350, lastDelay = 1.5f;

    void Start() override {
        WhenMeet(guy, items, [this](int i) { Catch(i); });
        After(reading, [this] { Throw(); });
    }

    static bool IsGreen(int item) { return item % 3 == 2; }

    Routine Throw() {
        // The time of one fall, taken from the first place for all three columns: 1050 units would
        // take 3 seconds.
        float seconds = (places[0].position.y - targetPlace->position.y) / fallSpeed;
        for (int wave = 0; wave < 3; wave++) {
            std::vector<int> columns = {0, 1, 2}, order = {0, 1, 2};
            GetScene().engine.random.Shuffle(columns);
            GetScene().engine.random.Shuffle(order);
            bool isLast = wave == 2;
            for (int i = 0; i < 3; i++) {
                Node& item = items[wave * 3 + i];
                // The last wave comes singly, at 0, 1.5 and 3 seconds in shuffled order. The wait
                // below therefore adds 3 seconds, so that the last one lands, too.
                float delay = isLast ? float(order[size_t(i)]) * lastDelay : 0;
                item.position = places[columns[size_t(i)]].position;
                After(delay, [this, &item, seconds] {
                    item.Show();
                    item.MoveYTo(targetPlace->position.y, seconds, Ease::Linear);
                });
            }
            co_await Wait(seconds + (isLast ? 2 * lastDelay : 0));
            if (IsOver()) co_return;
            Node& green = items[wave * 3 + 2];
            // Catch hides what it takes, so a green one still showing was missed. The last wave
            // has no such check.
            if (!isLast && green.IsShown()) {
                Say(green, "Not you again!");
                co_return Res();
            }
            for (int i = 0; i < 3; i++) items[wave * 3 + i].Hide();
        }
        Win();
        Play("sneeze");
        guy->SetFace("sneezing-face");
        Say(guy, "Atishoo! I've caught one!");
    }

    void Catch(int item) {
        // Things may still be falling onto him when the level is already decided.
        if (IsOver()) return;
        items[item].Hide();
        if (IsGreen(item)) {
            Play("pop");
            guy->SetFace("face-with-thermometer");
            return;
        }
        Res();
        Say(guy, item % 3 ? "Vitamins! Now I'll never catch one." : "Ow! That's not what I wanted to catch.");
        Play(item % 3 ? "eat" : "hit");
        guy->SetFace(item % 3 ? "face-savoring-food" : "face-with-spiral-eyes");
    }
};
LEVEL(Level336);
