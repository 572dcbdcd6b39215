/*
 * Feeds the animals to the hippo in a fixed order and sends back whoever comes out of turn. count
 * is both the number swallowed and the index of the one expected next, and the arrays of sounds,
 * noises and complaints share that index. The fourth one starts Burp(), which brings them all out
 * again.
 */
#include "game/levels/framework/Level.h"

// Each of them goes after the one before: frog, stork, leopard, keeper.
class Level271 : public LevelBase {
    PIECES(Node, items, 4);
    PIECE(Node, mouth, hippo, fly);
    PIECE(Label, buzz);
    static constexpr const char* sounds[] = {"frog", "bird", "lion", "steps"};
    static constexpr const char* noises[] = {"Ribbit!", "Clack!", "Grrr!", "Hello?"};
    static constexpr const char* complaints[] = {
        "", "Nothing to eat in there!", "Nobody to chase in there!", "Only the boot I lost last year!"};
    const std::vector<Vec2> round = {{-60, 300}, {220, 330}, {300, 150}};        // flown by the fly that is free
    int count = 0;

    void Start() override {
        WhenBrought(items, mouth, [this](int i) { i == count ? Swallow(i) : Return(i); });
    }

    void Swallow(int item) {
        Play("swallow");
        items[item].Vanish(0.4f);
        hippo->Punch(0.08f, 0.8f);
        // The noise comes from inside, just after the 0.4 seconds in which the animal vanishes.
        After(0.5f, [this, item] {
            Play(sounds[item]);
            buzz->SetText(noises[item]);
        });
        if (++count == items.size()) Win(Burp());
    }

    void Return(int item) {
        Res();
        items[item].GoHome();
        Say(items[item], complaints[item]);
    }

    Routine Burp() {
        // Leaves time for the keeper's noise, which comes half a second after he's swallowed.
        co_await Wait(1);
        Play("burp");
        Say(hippo, "BURP!");
        buzz->Hide();
        // Last in, first out: keeper, leopard, stork, frog. The index is a signed int, so the loop
        // can end below zero.
        for (int i = items.size() - 1; i >= 0; i--) {
            items[i].Show();
            items[i].JumpTo(items[i].Home(), 250, 0.7f);
            // Shorter than a jump of 0.7 seconds, so up to three are in the air at once.
            co_await Wait(0.3f);
        }
        fly->Show();
        Play("fly");
        co_await fly->MoveAlong(round, 1.5f);
        Say(hippo, "At last, a proper yawn! Aaaah ...");
        co_await Wait(1.5f);
        co_await fly->MoveTo(mouth, 0.5f);
        Play("swallow");
        fly->Hide();
        buzz->SetText("Bzzz!");
        buzz->Show();
    }
};
LEVEL(Level271);
