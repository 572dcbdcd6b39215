/*
 * Moves two cat nodes as one that wraps round at the sides, and dresses it before it meets the
 * waiter. LateStep() places the cat that isn't held. Wear() dresses both cats and raises count,
 * whether the cat was dragged to the clothes or they to it, and at the waiter that count chooses
 * between Enter() and ThrowOut().
 */
#include "game/levels/framework/Level.h"

// Head and tail are one cat: what leaves on the left comes in on the right, where hat and coat hang.
class Level172 : public LevelBase {
    PIECES(Node, cats, 2);
    PIECES(Node, clothes, 2);
    PIECES(Node, worn, 4);               // the same clothes on the one cat, then on the other
    PIECE(Node, waiter);
    enum { Hat, Coat };
    static constexpr float width = 800, halfIn = 330;
    int count = 0;

    void Start() override {
        WhenPasses(clothes, waiter, [this](Node& taken) { Refuse(taken, waiter, "Allow me! I'll hang it up."); });
        WhenTapped(cats, [this](int touched) { Feel(touched); });
        WhenMeet(cats, waiter, [this] { count == clothes.size() ? Win(Enter()) : Res(ThrowOut()); });
        for (Node& cat : cats) {
            for (int i = 0; i < clothes.size(); i++) {
                // Clothes dragged to a cat are left to WhenBrought() below, where the hat can be
                // turned down at the tail.
                WhenMeet(cat, clothes[i], [this, i] { if (cats[0].IsHeld() || cats[1].IsHeld()) Wear(i); });
                WhenBrought(clothes[i], cat, [this, &cat, i] {
                    bool onTail = i == Hat && cat.position.x > halfIn;
                    onTail ? Say(cats[0], "Wrong end!") : Wear(i);
                });
            }
        }
    }

    void LateStep() override {
        // A cat held at -100 puts the other at 700, one held at 100 puts it at -700.
        for (int i = 0; i < cats.size(); i++)
            if (cats[i].IsHeld()) cats[1 - i].position = cats[i].position + Vec2{cats[i].position.x < 0 ? width : -width, 0};
    }

    // Whoever touches one end sees the other one jump.
    void Feel(int touched) {
        Play("cat");
        cats[1 - touched].Shake(14);
        if (cats[touched].position.x > halfIn) Say(cats[1 - touched], "Hey! That's my tail!");
        else Say(cats[touched], "Miaow? I'm hungry!");
    }

    void Wear(int i) {
        // Several handlers can report the same clothes, but hidden ones have been counted already.
        if (!clothes[i].IsShown()) return;
        Play("zip");
        count++;
        clothes[i].Hide();
        worn[i].Show();
        worn[i + 2].Show();
    }

    Routine Enter() {
        constexpr Vec2 table = {-270, -330};
        // Whichever cat is less than 400 from the middle goes to the table: with cats[0] at -500,
        // cats[1] at 300 has to go -570 sideways. Both move alike and stay 800 apart.
        Vec2 way = table - cats[std::abs(cats[0].position.x) < width / 2 ? 0 : 1].position;
        for (Node& cat : cats) cat.MoveBy(way, 0.8f);
        co_await Wait(0.8f);
        Play("tada");
        Say(waiter, "Your usual table, sir?");
    }

    Routine ThrowOut() {
        Play("cat");
        Say(waiter, count ? "With those feet? Out!" : "No cats!");
        for (Node& cat : cats) cat.MoveBy({0, -700}, 0.8f, Ease::InQuad);
        co_await Wait(1);
    }
};
LEVEL(Level172);
