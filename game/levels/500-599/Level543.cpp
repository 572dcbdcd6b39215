/*
 * Serves three doughnuts to a queue in which number two is robbed. Feed runs on a tap on the cook,
 * takes the next doughnut from Call and picks a scene by fed and isSwapped. Swap, by cards or by
 * persons, puts the thief in second place. It has to come before the second call: then he steals
 * from himself, and the third doughnut reaches the girl and wins.
 */
#include "game/levels/framework/Level.h"

// He steals from number two, so he must be number two himself.
class Level543 : public LevelBase {
    PIECES(Node, cards, 3);
    PIECES(Node, doughnuts, 3);
    PIECE(Person, cook, oldMan, girl, thief);
    int fed = 0;
    bool isSwapped = false;

    void Start() override {
        WhenTapped(cook, [this] { Feed(); });
        WhenBrought(cards[1], cards[2], [this] { Swap(cards[1], cards[2]); });
        WhenBrought(girl, thief, [this] { Swap(girl, thief); });
    }

    Node& Call() {
        const char* calls[] = {"Number one!", "Number two!", "Number three!"};
        Say(cook, calls[fed]);
        // Counts after picking: the first call returns doughnut 0 and leaves fed at 1, which is
        // the value Feed tests.
        return doughnuts[fed++];
    }

    Routine Feed() {
        // No second tap while a doughnut is in the air, so calls stay in step with the scenes.
        Lock lock(GetNode());
        Node& doughnut = Call();
        if (fed == 1) co_await Throw(doughnut, oldMan);
        else if (!isSwapped) Res(Steal(doughnut));
        else if (fed == 2) co_await StealFromHimself(doughnut);
        else Win(Throw(doughnut, girl));
    }

    Routine Swap(Node& one, Node& other) {
        Lock lock(cook);
        isSwapped = true;
        // Cards and persons are two ways to the same swap, and doing both would undo it.
        for (Node& piece : Pieces{cards[1], cards[2], girl, thief}) SetDraggable(piece, false);
        Play("swish");
        Vec2 place = one.Home();
        one.SetHome(other.Home());
        other.SetHome(place);
        for (Node* piece : {&one, &other}) piece->GoHome();
        thief->SetFace("flushed-face");
        Say(thief, "Number two? Me?");
        co_await Wait(0.5f);
        Say(cook, "Doughnuts! Who's next?");
    }

    Routine Throw(Node& doughnut, Person& eater) {
        Play("swish");
        co_await doughnut.MoveTo(eater, 1);
        doughnut.Hide();
        Play("eat");
        eater.SetFace("face-savoring-food");
        co_await Wait(0.5f);
    }

    Routine Steal(Node& doughnut) {
        Play("swish");
        doughnut.MoveTo(girl, 1);
        thief->SetPose("run");
        // At 0.9 seconds he gets there before the doughnut, which needs 1 and is hidden just
        // before it lands.
        co_await thief->MoveTo(girl, 0.9f);
        doughnut.Hide();
        Play("eat");
        thief->SetFace("face-savoring-food");
        girl->SetFace("loudly-crying-face");
        Say(girl, "See? It's always number two!");
        co_await thief->GoHome();
    }

    Routine StealFromHimself(Node& doughnut) {
        Play("swish");
        co_await doughnut.MoveTo(thief, 1);
        for (float way : {-1.f, 1.f}) {
            thief->SetFace(way < 0 ? "face-with-rolling-eyes" : "smirking-face");
            co_await thief->Nudge({way * 20, 0}, 0.7f);
        }
        Play("steps");
        doughnut.Hide();
        thief->SetPose("run");
        co_await thief->MoveBy({600, 0}, 1, Ease::InQuad);
        co_await Wait(0.5f);
        Play("eat");
        thief->SetPose("stand");
        thief->SetFace("face-savoring-food");
        co_await thief->GoHome();
    }
};
LEVEL(Level543);
