/*
 * Bringing the clock or the globe to the coach puts it on the nearer free axle, and the second
 * wheel wins and starts the ride. The cheese is seated in the same way, but it is gnawed away and
 * comes back at its home without being counted. A hidden axle means a taken place: Mount hides it
 * and AxleFor reads that.
 */
#include "game/levels/framework/Level.h"

// Two of the round things in the library roll as well as wheels do, and nobody eats them.
class Level664 : public LevelBase {
    PIECES(Node, mice, 4);
    PIECES(Node, axles, 2);
    PIECE(Node, team, coach, clock, minutes, globe, cheese, crumbs);
    PIECE(Person, girl, passenger);
    int wheels = 0;

    void Start() override {
        WhenBrought(Pieces{clock, globe}, coach, [this](Node& wheel) { Mount(wheel); });
        WhenBrought(cheese, coach, [this] { Gnaw(); });
        WhenTapped(clock, [this] { TurnBack(); });
        WhenTapped(mice, [this] { Pull(); });
    }

    // The nearer one that has no wheel yet.
    Node& AxleFor(const Node& wheel) const {
        // A taken axle counts as 10000 away, so the free one is chosen even when it is farther
        // off. With axle 0 hidden and axle 1 at 300, the test 10000 < 300 fails and gives 1.
        auto away = [&](int i) { return axles[i].IsShown() ? Distance(axles[i].Place(), wheel.Place()) : 10000; };
        return axles[away(0) < away(1) ? 0 : 1];
    }

    void Mount(Node& wheel) {
        Play("snap");
        Node& axle = AxleFor(wheel);
        wheel.SetParent(coach);
        wheel.SeatOn(axle);
        axle.Hide();
        if (++wheels == axles.size()) Win(Ride());
        else Say(girl, "That rolls! Now for the other one.");
    }

    Routine Gnaw() {
        Lock lock(cheese, coach);
        Play("snap");
        cheese->KillTweens();
        co_await cheese->MoveTo(AxleFor(cheese), 0.2f);
        // A horizontal scale of -1 mirrors the mice while they eat; the later scale of 1 turns
        // them back.
        for (Node& mouse : mice) mouse.ScaleTo({-1, 1}, 0.1f);
        Play("eat");
        crumbs->SetPlace(cheese->Place());
        co_await cheese->Vanish(0.8f);
        crumbs->Appear(1.5f);
        Say(girl, "It fitted so well!");
        for (Node& mouse : mice) mouse.ScaleTo({1, 1}, 0.1f);
        // The place is reset while the cheese is out of sight, so it pops in at home and not on
        // the axle.
        cheese->position = cheese->Home();
        co_await cheese->PopIn();
    }

    Routine TurnBack() {
        Lock lock(clock);
        Play("tick");
        co_await minutes->TurnBy(60, 0.5f);
        co_await minutes->TurnBy(-60, 0.1f);
        Say(girl, "It's jumped forward again!");
    }

    void Pull() {
        Play("scratch");
        for (Node& mouse : mice) mouse.Nudge({-20, 0});
        coach->Nudge({-14, 0});
    }

    Routine Ride() {
        co_await girl->JumpTo(coach->Place(), 100, 0.6f);
        girl->Hide();
        passenger->Show();
        Play("mouse");
        Say(passenger, "Five to twelve! ... Still five to twelve!");
        // The minute hand turns by -350 and then by 350, which adds up to nothing, while both
        // wheels turn by 350 each time. All these moves last 1.2 seconds, so waiting for the
        // team's is enough.
        for (float way : {-1.f, 1.f}) {
            for (Node& wheel : Pieces{clock, globe}) wheel.TurnBy(350, 1.2f, Ease::Linear);
            minutes->TurnBy(way * 350, 1.2f, Ease::Linear);
            co_await team->MoveBy({-40, 0}, 1.2f, Ease::Linear);
        }
        co_await team->MoveBy({-900, 0}, 1.2f, Ease::InQuad);
    }
};
LEVEL(Level664);
