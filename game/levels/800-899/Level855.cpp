/*
 * Each ant brought to a crumb takes it, walks to the next free seat and clears some of the snow.
 * Until the cloth has wiped the puddle, an ant that crosses it slips and a crumb that crosses it
 * is refused. Carry does the main work and calls Watch when the last seat is filled.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// An ant has two antennae. For a crumb each, five of them sit down on the television.
class Level855 : public LevelBase {
    PIECES(Node, ants, 5);
    PIECES(Node, crumbs, 5);
    PIECES(Node, seats, 5);
    PIECE(Node, puddle, cloth, snow);
    PIECE(Person, man);
    int seated = 0;
    bool dry = false;

    void Start() override {
        WhenPasses(cloth, puddle, [this] { Wipe(); });
        for (Node& crumb : crumbs) WhenPasses(crumb, puddle, [&, this] { if (!dry) Refuse(crumb, ants[0], "Now it's soggy! We like them dry."); });
        for (Node& ant : ants) {
            WhenPasses(ant, puddle, [&, this] { if (!dry) Res(Slip(ant)); });
            WhenBrought(ant, crumbs, [&, this](Node& crumb) { Carry(ant, crumb); });
        }
    }

    void Wipe() {
        if (std::exchange(dry, true)) return;
        Play("brush");
        puddle->Vanish(0.5f);
    }

    Routine Slip(Node& ant) {
        // She is still under the finger when she crosses the puddle, so she is let go before she
        // is moved.
        ant.LetGo();
        Play("plop");
        ant.SetMood("dizzy");
        co_await ant.MoveTo(puddle, 0.3f);
        Say(ant, "There's a lake down here!");
        co_await ant.TurnBy(360, 0.8f);
    }

    bool HasCrumb(const Node& ant) {
        return std::ranges::any_of(crumbs, [&](Node& crumb) { return crumb.Parent() == &ant; });
    }

    Routine Carry(Node& ant, Node& crumb) {
        // A crumb that hangs on an ant is taken, and an ant that has one gets no second.
        if (ants.IndexOf(*crumb.Parent()) >= 0 || HasCrumb(ant)) co_return;
        Lock lock(ant, crumb);
        Play("eat");
        crumb.SetParent(ant);
        crumb.MoveTo({-30, 6}, 0.2f);
        ant.SetTouchable(false);
        // The seat is given out before the walk, so two ants on their way at once get different
        // ones.
        Node& seat = seats[seated++];
        co_await ant.MoveTo(seat, 1.2f, Ease::InOutSine);
        snow->FadeTo(snow->opacity - 0.2f, 0.4f);
        Play("electric");
        // Asked after the walk, so the win waits until the ant in the fifth seat has arrived.
        if (&seat == &seats[seats.size() - 1]) Win(Watch());
    }

    Routine Watch() {
        snow->FadeTo(0, 0.4f);
        Play("music");
        man->SetFace("beaming-face-with-smiling-eyes");
        Say(man, "Ten antennae! As clear as day!");
        co_await Wait(1);
        for (Node& ant : ants) ant.Shake(6, 1.5f);
    }
};
LEVEL(Level855);
