/*
 * Three shells are shuffled at the start, and all must be lifted while the frog can't see. Feeding
 * it the berry or poking both eyes in quick succession sets isBlind through Shut, and it stays
 * set. A shell lifted before that ends in Catch.
 */
#include "game/levels/framework/Level.h"

// Frogs shut their eyes when they swallow.
class Level156 : public LevelBase {
    PIECES(Node, places, 3);             // on the stump, each with a shell and a fly
    PIECES(Node, shells, 3);
    PIECES(Node, flies, 3);
    PIECES(Node, eyes, 2);
    PIECE(Node, frog, mouth, eyesClosed, berry, tongue);
    bool isBlind = false;
    int lifted = 0, poked = 0;

    void Start() override {
        WhenDropped(berry, [this] { if (berry->Meets(mouth)) Swallow(); });      // it hangs before it: a tap is enough
        WhenTapped(shells, [this](int i) { Lift(i); });
        WhenTapped(eyes, [this](Node& eye) { Poke(eye); });
        Shuffle();
    }

    Routine Shuffle() {
        Lock lock(GetNode());
        for (int i = 0; i < 5; i++) {
            // Adding 1 or 2 modulo 3 never gives the same place again: from 2 it leads to 0 or 1.
            int one = Random(3), other = (one + 1 + Random(2)) % 3;
            // Kept because the first move starts before the second one needs it.
            float x = places[one].position.x;
            Play("slide");
            places[one].MoveXTo(places[other].position.x, 0.35f);
            co_await places[other].MoveXTo(x, 0.35f);
        }
    }

    Routine Poke(Node& eye) {
        Lock lock(eye);
        Play("pop");
        eye.Vanish(0.2f);
        // An eye comes back after a second and is taken off the count, so the other must be poked
        // before then.
        if (++poked == eyes.size()) ShutBoth();
        else Say(frog, "Ha! I've still got the other one!");
        co_await Wait(1);
        eye.PopIn();
        poked--;
    }

    void Swallow() {
        Play("swallow");
        berry->Vanish();
        Shut();
    }

    // Two fingers do it, too.
    void ShutBoth() {
        Say(frog, "Ow! Is it winter already?");
        Shut();
    }

    void Shut() {
        isBlind = true;
        eyesClosed->Show();
    }

    void Lift(int shell) {
        Play("pop");
        shells[shell].MoveBy({0, 150}, 0.5f);
        if (!isBlind) return Res(Catch(shell));
        // Without this, tapping one shell three times would count as three shells.
        shells[shell].SetTouchable(false);
        if (++lifted == shells.size()) Win(Escape());
    }

    Routine Catch(int shell) {
        co_await Wait(1);
        Play("eat");
        // The shuffle moved the places, so the tongue takes its x from there.
        tongue->position.x = places[shell].position.x;
        tongue->Appear(0.5f);
        Say(frog, "Gotcha! I hardly ever shut my eyes.");
    }

    Routine Escape() {
        co_await Wait(0.5f);
        Play("fly");
        for (Node& fly : flies) fly.MoveBy({0, 500}, 1.5f, Ease::InQuad);
        // The flies are still rising when the frog looks again.
        co_await Wait(1.2f);
        eyesClosed->Hide();
        Say(flies[1], "Now it's your turn to hide!");
    }
};
LEVEL(Level156);
