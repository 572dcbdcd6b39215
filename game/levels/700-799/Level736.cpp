/*
 * Wins when the janitor, wearing his cap and holding his keys, is sent to the goal. Give hands him
 * each thing, and the two flags remember them. A player is chosen by a tap or by being brought to
 * the goal. Star and juggler fail in Miss, and a janitor not fully equipped fails in Hesitate.
 */
#include "game/levels/framework/Level.h"

// Nobody gets past him, but the caretaker can send him home.
class Level736 : public LevelBase {
    PIECE(Node, goal, coat, cap, keys, head, hand);
    PIECE(Person, keeper, star, janitor, juggler, coach);
    PIECES(Node, balls, 2);
    PIECES(Node, extra, 3);
    bool hasCap = false, hasKeys = false;

    void Start() override {
        // The flag is set before Give, which reads both to choose his words: the first thing gets
        // "Oh!", the second "That's more like it."
        WhenBrought(cap, janitor, [this] { hasCap = true; Give(cap, head); });
        WhenBrought(keys, janitor, [this] { hasKeys = true; Give(keys, hand); });
        WhenChosen(star, [this] { Res(Miss(1, "Caught it! With my chin.")); });
        WhenChosen(juggler, [this] { Res(Miss(3, "Six tricks, and five balls for me!")); });
        WhenChosen(janitor, [this] { hasCap && hasKeys ? Win(Close()) : Res(Hesitate()); });
    }

    void WhenChosen(Node& player, Action then) {
        WhenTapped(player, then);
        WhenBrought(player, goal, then);
    }

    void Give(Node& thing, Node& place) {
        Play("snap");
        // What he has been given can't be picked up again.
        thing.takesTouches = false;
        thing.SetParent(janitor);
        thing.SeatOn(place);
        janitor->SetFace("slightly-smiling-face");
        Say(janitor, hasCap && hasKeys ? "That's more like it. Shall I?" : "Oh! Just like old times.");
    }

    // The text is taken by value, because the routine still needs it after its waits, when the
    // caller's temporary string is gone.
    Routine Miss(int shots, std::string text) {
        for (int i = 0; i < shots; i++) {
            Play("punch");
            // A single shot uses the middle ball, extra[1]; three shots use 0, 1 and 2. More than
            // three would run past the array.
            extra[shots == 1 ? 1 : i].Appear(3);
            co_await Wait(0.3f);
        }
        Say(keeper, text);
        co_await Wait(1);
    }

    Routine Hesitate() {
        janitor->SetFace("worried-face");
        // Both flags together never get here, so this means keys without a cap.
        if (hasKeys) Say(keeper, "My coat! ... Wait, who are you?");
        else if (hasCap) Say(keeper, "Good evening! Lost your keys?");
        else Say(janitor, "Me? Like this? No cap, and nothing in my hands?");
        co_await Wait(1);
    }

    Routine Close() {
        coach->SetPose("point");
        janitor->SetPose("stand");
        Play("coin");
        Say(janitor, "Closing time!");
        co_await Wait(1.8f);
        keeper->SetFace("pensive-face");
        co_await coat->MoveTo(keeper, 0.5f);
        Say(keeper, "Already? Good night, then.");
        co_await Wait(1.5f);
        Play("steps");
        // Coat and keeper get the same target and time, and so leave together.
        coat->MoveXTo(700, 1.6f);
        keeper->MoveXTo(700, 1.6f);
        balls[0].MoveYTo(-40, 0.4f, Ease::InQuad);
        balls[1].MoveTo({200, -190}, 0.4f, Ease::InQuad);
        co_await Wait(1.4f);
        Play("roll");
        // Turn and move both last 2 seconds, which makes the ball roll.
        balls[1].TurnBy(170, 2);
        co_await balls[1].MoveTo({60, -40}, 2);
    }
};
LEVEL(Level736);
