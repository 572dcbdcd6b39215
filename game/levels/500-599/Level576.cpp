/*
 * Gets a rooster out of the hut so that the hen can get in. Until isFree is set, taps and drops
 * merely disturb him, and whether the door is shown decides who answers and how. The lantern leads
 * to Rise, directly or by way of Shine, and after that a tap on the hut or the hen, or taking her
 * there, wins with Lay.
 */
#include "game/levels/framework/Level.h"

// A rooster goes to work at sunrise, and a lantern is as good as one.
class Level576 : public LevelBase {
    PIECE(Node, hut, door, heart, peep, openDoor, inside, rooster, newspaper, lantern, hen, dunghill, lights);
    bool isFree = false;

    void Start() override {
        WhenTapped(hut, [this] { if (isFree) Win(Lay()); else Knock(); });
        WhenTapped(hen, [this] { if (isFree) Win(Lay()); else Say(hen, "I can't hold it much longer!"); });
        WhenBrought(hen, hut, [this] { if (isFree) Win(Lay()); else SendAway(); });
        WhenBrought(hen, heart, [this] { if (isFree) Win(Lay()); else Squeeze(); });
        WhenTapped(rooster, [this] { if (isFree) Crow(); else Knock(); });
        WhenBrought(lantern, hut, [this] { if (!isFree) Shine(); });
        WhenBrought(lantern, rooster, [this] { if (!isFree) Rise(); });
    }

    void Open() {
        Play("door");
        door->ReplaceWith(openDoor);
    }

    void Knock() {
        Play("knock");
        // The first knock opens the door, later ones shake his newspaper.
        if (door->IsShown()) Open();
        else newspaper->Shake(10);
        Say(rooster, "Do you mind? Occupied!");
    }

    Routine Squeeze() {
        // The heart is in the door, so with that open there is nothing to squeeze through.
        if (!door->IsShown()) co_return SendAway();
        Lock lock(hen);
        Say(hut, "I said occupied!");
        hen->ScaleTo(0.6f, 0.2f);
        co_await hen->MoveTo(heart, 0.2f);
        co_await Wait(1.2f);
        hen->ScaleTo(1, 0.3f);
        co_await hen->GoHome();
    }

    void SendAway() {
        SendHome(hen);
        if (door->IsShown()) return Say(hut, "Occupied!");
        Play("paper");
        newspaper->Nudge({0, 20});
        Say(rooster, "I'm only on page two.");
    }

    // Through the heart in the door it takes him a little longer.
    Routine Shine() {
        if (door->IsShown()) {
            Say(hut, "Is it getting light?");
            co_await Wait(2);
            // During the wait the lantern may have reached him another way. A second Rise would
            // make him fly twice.
            if (isFree) co_return;
            // The light has to stay: whoever takes the lantern away within the two seconds has to
            // try again.
            if (!lantern->Meets(hut)) co_return Say(hut, "No. False alarm.");
            // A knock may have opened the door in the meantime.
            if (door->IsShown()) Open();
        }
        Rise();
    }

    Routine Rise() {
        // Set before the first wait, so that no second lantern drop can start this again.
        isFree = true;
        // As isFree already lets the hen in, the lock keeps her and the hut waiting until he has
        // landed.
        Lock lock(rooster, hut, hen);
        Say(rooster, "What, already?");
        lantern->GoHome();
        co_await Wait(0.8f);
        newspaper->MoveBy({0, -110}, 0.4f, Ease::InQuad);
        peep->Hide();
        Play("fly");
        // He changes to the level's node, as he is leaving the hut.
        rooster->SetParent(GetNode());
        SetDraggable(rooster, false);
        co_await rooster->JumpTo(dunghill->Place() + Vec2{0, 120}, 200, 0.8f);
        Crow();
        lights->Show();
        hen->SetMood("surprised", 1.5f);
    }

    void Crow() {
        Play("rooster");
        Say(rooster, "Cock-a-doodle-doo!");
    }

    Routine Lay() {
        // From here on her position counts from inside, so she ends up at {0, -90} in there.
        hen->SetParent(inside);
        co_await hen->MoveTo({0, -90}, 0.5f);
        // The door shuts when she has arrived, not while she is on her way.
        openDoor->ReplaceWith(door);
        Play("door");
        co_await Wait(0.6f);
        Say(hut, "Aaaah ...");
        co_await Wait(1);
        Play("plop");
        hut->Nudge({0, 16}, 0.3f);
        Say(hut, "Plop.");
    }
};
LEVEL(Level576);
