/*
 * Runs two diggers that throw clods until their keys are turned. Turning the right key stops that
 * digger and yields a loose key, which PutIn swaps for the left lock's own key. Turning that one
 * wins through Arrive. The flags in isOff tie it together: Turn sets them, and Dig and Loosen obey
 * them.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// One key for two diggers: it has to be turned before it can be pulled out, and then fits the other one, too.
class Level562 : public LevelBase {
    PIECES(Node, diggers, 2);            // the left one digs for kangaroos
    PIECES(Node, arms, 2);
    PIECES(Node, clods, 2);
    PIECES(Node, keys, 2);               // in the locks
    PIECE(Node, key, kangaroo, mother, joey, ladder);
    PIECE(Person, foreman, visitor);
    static constexpr float enough = 45;
    // Unequal flights keep the two diggers out of step.
    const float flight[2] = {0.5f, 0.75f};
    bool isOff[2] = {};

    void Start() override {
        WhenTapped(keys, [this](int i) { Turn(i); });
        WhenReleased(keys, [this](int i) { Loosen(i); });
        WhenBrought(foreman, keys, [this](int i) { Turn(i); });
        for (int i = 0; i < keys.size(); i++) {
            // Turning by hand counts from beyond 45 to either side. The index is copied, as the
            // loop is long over when the test runs.
            When([this, i] { return std::abs(Signed(keys[i].angle)) > enough; }, [this, i] { Turn(i); });
            Dig(i);
        }
        WhenBrought(key, diggers[0], [this] { PutIn(); });
        WhenTapped(kangaroo, [this] {
            Play("squirt");
            joey->Appear(2);
        });
        WhenSwiped(kangaroo, [this] { Fetch(); });
    }

    Routine Dig(int i) {
        Node& clod = clods[i];
        // Looked at between clods, so one already in the air still lands and fades.
        while (!isOff[i]) {
            clod.Show();
            // The last throw left the clod where it landed, so it has to go back before the next.
            clod.position = clod.Home();
            co_await clod.JumpTo(clod.Home() + Vec2{i == 0 ? 130.f : -130.f, -30}, 190, flight[i]);
            Play("bounce");
            co_await clod.FadeOut(0.5f);
        }
    }

    // It has only been turned a little.
    void Loosen(int i) {
        // Without this, letting go of a key that has done its work would turn it back to 0.
        if (isOff[i]) return;
        keys[i].TurnTo(0, 0.3f);
        arms[i].Shake(12);
        Say(foreman, "It won't come out while it's on!");
    }

    void Turn(int i) {
        // exchange hands back the old flag, so the first call goes on and later ones stop here.
        // They do come: the turn to 90 below passes the 45 that the watcher in Start looks for.
        if (std::exchange(isOff[i], true)) return;
        Play("switch");
        keys[i].SetTouchable(false);
        keys[i].TurnTo(90, 0.3f);
        arms[i].StopPlaying();
        if (i == 0) Win(Arrive());
        else keys[i].ReplaceWith(key);
    }

    Routine PutIn() {
        Play("snap");
        co_await key->SeatOn(keys[0]);
        key->ReplaceWith(keys[0]);
    }

    Routine Fetch() {
        // Keeps the kangaroo locked until it is home again, as a second trip would start from the
        // wrong place.
        Lock lock(kangaroo);
        co_await kangaroo->MoveBy({0, -220}, 0.4f);
        co_await Wait(0.5f);
        mother->Show();
        Play("jump");
        mother->MoveBy({0, 200}, 0.4f);
        co_await kangaroo->GoHome();
    }

    Routine Arrive() {
        foreman->SetPose("stand");
        foreman->SetFace("relieved-face");
        co_await Wait(1.2f);
        ladder->Show();
        Play("knock");
        co_await ladder->MoveBy({0, 250}, 0.5f);
        visitor->Show();
        Play("steps");
        co_await visitor->MoveBy({0, 250}, 1);
        Say(visitor, "G'day! Is this your key?");
    }
};
LEVEL(Level562);
