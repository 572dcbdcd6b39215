#include "game/levels/framework/Level.h"

// The rare animal that digs here all day is he himself, and his phone can show him.
class Level938 : public LevelBase {
    PIECE(Person, man);
    PIECE(Node, spade, backpack, phone, lens, screen, flash, portrait, hearts);
    PIECES(Node, heaps, 3);
    PIECES(Node, pits, 3);
    PIECE(Node, footprint);
    VALUE(std::vector<std::string>, finds);
    int dug = 0;
    bool isOut = false;

    void Start() override {
        WhenTapped(heaps, [this](int i) { Dig(i); });
        WhenBrought(spade, heaps, [this](int i) { Dig(i); });
        // TakeOut returns a routine and Say nothing, so the cast gives both branches the same
        // type.
        WhenTapped(backpack, [this] { isOut ? Say(man, "There's only my sandwich left.") : void(TakeOut()); });
        WhenDropped(phone, [this] { isOut ? Win(Discover()) : void(TakeOut()); });
    }

    Routine Dig(int place) {
        // Only one dig at a time: they share the spade and the counter.
        Lock lock(spade, heaps[0], heaps[1], heaps[2]);
        Play("scratch");
        co_await spade->MoveTo(heaps[place], 0.3f);
        co_await spade->TurnBy(-40, 0.2f);
        heaps[place].ReplaceWith(pits[place]);
        // The third dig, whichever heap it is, also shows the footprint.
        if (dug == 2) {
            footprint->SetPlace(pits[place].Place());
            footprint->PopIn();
        }
        // Finds come in the order of digging, not of the heaps: the first heap dug gives finds[0].
        Say(man, finds[size_t(dug++)]);
        spade->TurnBy(40, 0.3f);
        co_await spade->GoHome();
    }

    Routine TakeOut() {
        Lock lock(phone);
        isOut = true;
        Play("zip");
        backpack->Punch(0.1f);
        phone->ToFront();
        phone->TurnTo(0, 0.5f);
        screen->PopIn();
        Say(man, "My phone! Who's that in there?");
        co_await phone->MoveTo(lens, 0.5f);
    }

    Routine Discover() {
        screen->Show();
        phone->ToFront();
        phone->TurnTo(0, 0.4f);
        // It may have been dropped anywhere, so it flies back to the lens before the picture.
        co_await phone->MoveTo(lens, 0.4f);
        man->SetFace("astonished-face");
        Say(man, "There it is! Don't move!");
        co_await Wait(1.5f);
        Play("camera");
        flash->Appear(0.4f);
        co_await Wait(0.5f);
        portrait->PopIn();
        hearts->PopIn();
        man->SetFace("smiling-face-with-heart-eyes");
        Say(man, "Number nine! What a beauty!");
    }
};
LEVEL(Level938);
