/*
 * Steadies a swaying waiter by putting something under his foot. Coin and suitcase go through
 * Prop, which tilts him, spills the soup and starts the sway again; cactus and waiter brought
 * together, either way round, win through Dress. The sway also stops while he is held and resumes
 * when he is home.
 */
#include "game/levels/framework/Level.h"

// The flowerpot is the waiter's third shoe.
class Level865 : public LevelBase {
    PIECE(Node, waiter, foot, coin, suitcase, cactus, plant, floor, soup, nose, guest);

    void Start() override {
        WhenTaken(waiter, [this] { waiter->StopPlaying(); });
        WhenHome(waiter, [this] { Wobble(); });
        WhenBrought(coin, foot, [this] { Prop(coin, 9, "My tie! Now both sides match."); });
        WhenBrought(suitcase, foot, [this] { Prop(suitcase, -13, "It's gone in my ear!"); });
        WhenBrought(cactus, foot, [this] { Win(Dress()); });
        WhenBrought(waiter, cactus, [this] { Win(Dress()); });
        Wobble();
    }

    void Wobble() { waiter->StartPlaying("sway", 5, 1.2f); }

    // The complaint is taken by value because it is used after a wait: a reference would point to
    // a string that is gone by then.
    Routine Prop(Node& thing, float lean, std::string complaint) {
        SendHome(thing);
        Lock lock(thing, waiter);
        waiter->StopPlaying();
        Play("slide");
        thing.MoveTo(foot, 0.2f);
        co_await waiter->TurnTo(lean, 0.4f);
        Play("splash");
        Say(guest, complaint);
        co_await Wait(1.5f);
        thing.GoHome();
        co_await waiter->TurnTo(0, 0.3f);
        // Dress may have won during the waits above, and then he has to stand still.
        if (!IsOver()) Wobble();
    }

    Routine Dress() {
        waiter->StopPlaying();
        waiter->TurnTo(0, 0.3f);
        co_await waiter->GoHome();
        // With the level as its parent, the plant isn't carried along when the cactus goes to the
        // foot.
        plant->SetParent(GetNode());
        plant->MoveTo(floor, 0.4f);
        cactus->ToFront();
        co_await cactus->SeatOn(foot);
        Play("snap");
        co_await Wait(0.5f);
        Play("tada");
        co_await soup->SeatOn(nose, 0.5f);
        Say(waiter, "Not a drop!");
    }
};
LEVEL(Level865);
