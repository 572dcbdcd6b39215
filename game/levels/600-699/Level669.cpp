/*
 * Bringing the dryer to the plant or the kite wins, and Blow sends the seeds, the ants and the
 * kite on their way. Tapping the dryer or shaking the device only lifts the seeds for a moment
 * through Lift, each with its own cry.
 */
#include "game/levels/framework/Level.h"

// They have suitcases and parachutes. All they need is wind.
class Level669 : public LevelBase {
    PIECE(Node, dryer, plant, tired, happy, kite, fluff, blower);
    PIECES(Node, seeds, 26);
    PIECES(Node, ants, 2);

    void Start() override {
        WhenBrought(dryer, Pieces{plant, kite}, [this] { Win(Blow()); });
        WhenTapped(dryer, [this] { Lift("Wheee! That's it! Closer!"); });
        WhenShaken([this] { Lift("Wheee! Wind! ... Oh. That was only Mum."); });
        WhenTapped(plant, [this] {
            Say(tired, "Off you go!");
            After(1, [this] { Say(seeds[13], "What's for tea, Mum?"); });
        });
    }

    void Lift(const std::string& cry) {
        Play("wind");
        for (Node& seed : seeds) seed.Nudge({20, 30}, 0.8f);
        Say(seeds[0], cry);
    }

    Routine Blow() {
        dryer->SeatOn(blower);
        Play("wind");
        Say(seeds[0], "Bye, Mum!");
        for (Node& seed : seeds) {
            // Under the level's node each seed flies by itself, free of its former parent.
            seed.SetParent(GetNode());
            seed.TurnTo(Random(-20, 20), 0.5f);
            seed.MoveBy({Random(-900, -300), Random(600, 1200)}, Random(2, 3), Ease::InQuad);
            // The flights aren't waited for, only the gaps between them: 26 seeds take about 1.3
            // seconds to set off, and the first are well away by then.
            co_await Wait(0.05f);
        }
        for (Node& ant : ants) {
            // As children of the kite, the ants are carried along by its single move.
            ant.SetParent(kite);
            ant.SetMood("happy");
        }
        Say(tired, "And wrap up warm!");
        fluff->FadeOut(1);
        co_await kite->MoveBy({30, 600}, 2);
        co_await Wait(0.5f);
        tired->ReplaceWith(happy);
        Say(happy, "Aaah.");
        co_await Wait(0.5f);
    }
};
LEVEL(Level669);
