/*
 * Sets a climbing balloon against four animals that have to be fed to the boy. Fly ends in Freeze
 * if the balloon gets to the top. Each animal brought runs its own Swallow, and these queue up by
 * means of fed and swallowed. The fourth to arrive starts Land, which stops the climb and waits
 * for the queue to empty.
 */
#include "game/levels/framework/Level.h"

// Whoever has swallowed a fly needs a frog, a stork, a fox, and somebody who makes them all sit down, before it gets too cold.
class Level633 : public LevelBase {
    PIECES(Node, animals, 4);
    PIECE(Node, balloon, top, tummy, mouth, hand, buzz, tent, grass, feather);
    PIECE(Person, boy);
    VALUE(std::vector<std::string>, noises);
    static constexpr float flight = 12, chewing = 1;
    int fed = 0, swallowed = 0;

    void Start() override {
        Loop("fly");
        Fly();
        WhenBrought(animals, boy, [this](int i) { Swallow(i); });
        WhenBrought(tent, boy, [this] { HoldOn(); });
        WhenTapped(tummy, [this] { LoopTheLoop(); });
        WhenSwiped(tummy, "up", [this] { Say(boy, "It's further in than that!"); });
    }

    Routine Fly() {
        co_await Wait(reading);
        co_await balloon->MoveTo(top, flight, Ease::Linear);
        Res(Freeze());
    }

    Routine Freeze() {
        boy->SetFace("cold-face");
        boy->Shake(8, 2);
        Say(boy, "Brrr! It's too cold for the fly up here!");
        co_await Wait(1);
    }

    // Who comes too early waits at his lips.
    Routine Swallow(int animal) {
        // The old count is this animal's place in the queue. Two brought in quick succession get 0
        // and 1, and the second waits until swallowed is 1.
        int before = fed++;
        animals[animal].SetParent(balloon);
        animals[animal].SeatOn(mouth);
        // Decided on arrival and not after chewing, so time spent queuing can't cost the player
        // the win.
        if (fed == animals.size()) Win(Land());
        while (swallowed < before) co_await Wait(0.1f);
        Play("swallow");
        animals[animal].Vanish();
        boy->SetFace("astonished-face", chewing);
        // Worked out from the place in the queue, so the tummy grows to 1.15, 1.3, 1.45 and 1.6
        // whatever the order of the animals.
        tummy->ScaleTo(1 + 0.15f * float(before + 1), 0.3f);
        if (animal == 0) {
            StopSounds();
            buzz->Hide();
        }
        Say(boy, noises[animal]);
        boy->Nudge({0, 50}, chewing);
        co_await Wait(chewing);
        // Raised only after the chewing, since this is what lets the next one in.
        swallowed++;
    }

    void HoldOn() {
        Say(boy, "You're coming too, bed!");
        tent->SetParent(balloon);
        tent->SeatOn(hand);
    }

    Routine LoopTheLoop() {
        Lock lock(tummy);
        Say(boy, "Bzzz!");
        co_await boy->TurnBy(360, 0.8f);
    }

    Routine Land() {
        // Has to come before the wait, which can last seconds, or the balloon would go on climbing
        // meanwhile.
        balloon->KillTweens();
        while (swallowed < animals.size()) co_await Wait(0.1f);
        co_await balloon->MoveTo(grass, 0.6f, Ease::InQuad);
        boy->SetFace("relieved-face");
        co_await Wait(0.6f);
        Play("burp");
        feather->PopIn();
        feather->MoveBy({60, 60}, 1);
        Say(boy, "Burp!");
    }
};
LEVEL(Level633);
