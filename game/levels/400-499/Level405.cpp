/*
 * Each sneeze blows the dust one stop further while the vacuum cleaners roll up and down. Tap,
 * swipe and shake start the same routine, and the count of sneezes picks the next stop. A cleaner
 * that touches the dust sends it home and the count back to zero; landing on the last stop wins.
 */
#include "game/levels/framework/Level.h"

// Dust can't run, but the girl's sneezes carry it past the vacuum cleaners.
class Level405 : public LevelBase {
    PIECE(Node, dust, handkerchief, eyes, wig);
    PIECES(Node, stops, 3);
    PIECES(Node, vacuums, 3);
    PIECE(Person, girl, grandpa);
    static constexpr float reach = 215;
    int sneezes = 0;

    void Start() override {
        WhenTapped(Pieces{girl, handkerchief}, [this] { Sneeze(); });
        WhenSwiped(Pieces{girl, handkerchief, dust}, [this] { Sneeze(); });      // it tickles
        WhenShaken([this] { Sneeze(); });
        for (int i = 0; i < vacuums.size(); i++) {
            WhenMeet(vacuums[i], dust, [this] { Swallow(); });
            Roll(vacuums[i], 0.2f * float(i));
        }
    }

    Routine Roll(Node& vacuum, float delay) {
        // The three cleaners set off after 0.01, 0.21 and 0.41 seconds, so they roll out of step.
        co_await Wait(delay + 0.01f);
        float start = vacuum.position.y;
        while (!IsOver()) {
            co_await vacuum.MoveYTo(start - reach, 1.3f, Ease::Linear);
            co_await vacuum.MoveYTo(start, 1.3f, Ease::Linear);
        }
    }

    Routine Sneeze() {
        // A sneeze during a sneeze is dropped, or the count would run ahead of the dust.
        if (girl->IsLocked()) co_return;
        Lock lock(girl);
        Play("sneeze");
        girl->SetFace("sneezing-face", 1);
        girl->Punch(0.1f * float(sneezes + 1));
        dust->MoveTo(stops[sneezes++], 1.5f);
        co_await Wait(1.6f);
        // A swallow during the wait has put the count back to 0, so dust that was caught can't
        // arrive.
        if (sneezes == stops.size()) Arrive();
    }

    void Swallow() {
        Play("vacuum");
        dust->KillTweens();
        sneezes = 0;
        Say(dust, "Not in there! It's full of relatives!");
        Wrong(dust, [this] { dust->position = dust->Home(); });
    }

    void Arrive() {
        Win(2);
        Play("wow");
        eyes->FadeIn(0.3f);
        Say(eyes, "Come in! We've saved you a crumb.");
        wig->JumpTo(wig->position + Vec2{90, -60}, 120, 0.6f);
        grandpa->SetFace("astonished-face");
    }
};
LEVEL(Level405);
