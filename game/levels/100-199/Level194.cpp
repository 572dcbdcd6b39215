/*
 * The clothes go on the chair one by one, and each stays only if the thing that holds it is there
 * already. The heap remembers what has been laid, and the last piece wins and wakes the monster.
 * The lamp can be put out in between to see how far it has got.
 */
#include "game/levels/framework/Level.h"

#include <set>

// A heap of clothes on a chair is a monster as soon as the light is out.
class Level194 : public LevelBase {
    PIECES(Node, clothes, 7);            // coat, cushion, two socks, two balls, slipper
    PIECES(Node, places, 7);
    PIECE(Node, chair, lamp, night);
    PIECE(Person, boy);
    static constexpr int nothing = -1, coat = 0, cushion = 1;
    // Indexed like the clothes: the coat needs nothing, cushion and socks need the coat, balls and
    // slipper need the cushion.
    static constexpr int heldBy[] = {nothing, coat, coat, coat, cushion, cushion, cushion};
    // Nothing is in it from the start, so the coat passes the same test as the rest.
    std::set<int> heap{nothing};

    void Start() override {
        WhenBrought(clothes, chair, [this](int i) { Drop(i); });
        WhenTapped(lamp, [this] { PutOut(); });
    }

    void Drop(int i) {
        if (!heap.contains(heldBy[i])) return Refuse(clothes[i], boy, "It won't stay on! What goes underneath?");
        Play("snap");
        clothes[i].SeatOn(places[i]);
        heap.insert(i);
        // The heap counts one more than what was laid, so all 7 pieces make 8.
        if (int(heap.size()) > clothes.size()) Win(Wake());
    }

    Routine PutOut() {
        Lock lock(lamp);
        Play("switch");
        night->Show();
        // The cushion is asked for first, because it can't be there without the coat.
        Say(boy, heap.contains(cushion) ? "It's him! But he isn't all there." :
                 heap.contains(coat) ? "Something's breathing!" : "He isn't there!");
        co_await Wait(1.8f);
        night->Hide();
    }

    Routine Wake() {
        co_await Wait(0.5f);
        Play("switch");
        night->Show();
        for (int eye : {4, 5}) clothes[eye].ToFront();
        boy->SetFace("star-struck");
        co_await Wait(0.6f);
        Play("wolf");
        // The two balls are his eyes: squashed to a tenth and back again, they blink.
        for (int eye : {4, 5}) clothes[eye].ScaleTo(Vec2{1, 0.1f}, 0.15f).Then([this, eye] { clothes[eye].ScaleTo(1, 0.15f); });
        for (int arm : {2, 3}) clothes[arm].MoveTo(boy, 0.8f);
    }
};
LEVEL(Level194);
