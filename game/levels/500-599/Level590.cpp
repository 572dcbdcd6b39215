/*
 * The doughnut can go on the thief first or on the chain first. PutOn records the one with isWorn;
 * Hang leaves its trace in hungDoughnut being shown. After either, bringing the thief to the chain
 * wins with Arrest; with neither it leads to Drink, which puts thief, chain and mug back.
 */
#include "game/levels/framework/Level.h"

// The other half of the handcuffs is his breakfast: round, with a hole for a hand.
class Level590 : public LevelBase {
    PIECE(Node, chain, doughnut, hungDoughnut, hands, wrist, mug, mouth);
    PIECE(Person, policeman, thief);
    bool isWorn = false;

    void Start() override {
        WhenBrought(doughnut, thief, [this] { PutOn(); });
        WhenBrought(doughnut, chain, [this] { isWorn ? Win(Arrest()) : Hang(); });
        WhenBrought(thief, chain, [this] { if (isWorn || hungDoughnut->IsShown()) Win(Arrest()); else Drink(); });
    }

    void PutOn() {
        isWorn = true;
        Play("pop");
        doughnut->SetParent(thief);
        doughnut->SeatOn(wrist);
        // The ratio makes it as wide as the hung one: 120 against 60 would give a scale of 0.5.
        doughnut->ScaleTo(hungDoughnut->size.x / doughnut->size.x, 0.25f);
        Say(thief, "It fits! But what am I chained to?");
    }

    void Hang() {
        Play("pop");
        doughnut->ReplaceWith(hungDoughnut);
        hungDoughnut->Punch(0.3f);
        SendHome(chain);
        Say(policeman, "My breakfast! Still, it fits ...");
    }

    Routine Drink() {
        Lock lock(chain, thief, mug);
        SendHome(thief);
        Play("snap");
        co_await chain->MoveTo(hands, 0.4f);
        Say(thief, "I've still got a hand free. Cheers!");
        mug->MoveTo(mouth, 0.5f);
        // Covers the mug's half-second trip, which isn't awaited.
        co_await Wait(1);
        Play("drink");
        co_await Wait(1.5f);
        Say(policeman, "That's my coffee!");
        mug->GoHome();
        chain->GoHome();
    }

    Routine Arrest() {
        SendHome(thief);
        co_await chain->MoveTo(hands, 0.4f);
        // In the other order Hang has already made this swap.
        if (isWorn) doughnut->ReplaceWith(hungDoughnut);
        Play("snap");
        Say(thief, "Click. Squish?");
        co_await Wait(1.2f);
        thief->SetFace("face-savoring-food");
        policeman->SetFace("face-savoring-food");
        Play("burp");
        Say(policeman, "Rrrumble ...");
    }
};
LEVEL(Level590);
