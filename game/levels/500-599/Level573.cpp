/*
 * Breaks a stone by dropping it three times. Letting go of it high enough or shaking the device
 * starts Drop, which counts in hits and finally calls Free. The digits are a sideshow: they make
 * the knights try, but don't lead to a win.
 */
#include "game/levels/framework/Level.h"

// The sword won't leave its stone, but a stone that is dropped three times doesn't stay in one piece.
class Level573 : public LevelBase {
    PIECE(Node, stone, sword, rubble);
    PIECES(Node, cracks, 2);
    PIECES(Label, digits, 3);
    PIECES(Person, knights, 3);
    PIECE(Person, wizard);
    static constexpr float highEnough = 150;
    int hits = 0;

    void Start() override {
        WhenTapped(digits, [this](int i) { Call(i); });
        // Lower than 150 above its home it just goes back. Both branches are cast to void, as a
        // conditional needs one common type.
        WhenDropped(stone, [this] { stone->position.y > stone->Home().y + highEnough ? void(Drop()) : void(stone->GoHome()); });
        // Shaking goes on for a while, so a stone that is still falling is left alone.
        WhenShaken([this] { if (!stone->IsLocked()) Drop(); });
    }

    void Call(int i) {
        Play("buttonClick");
        // After 9 comes 0: (9 + 1) % 10.
        digits[i].SetText(std::to_string((std::stoi(digits[i].Text()) + 1) % 10));
        knights[i].SetFace("face-with-steam-from-nose", 1);
        knights[i].Nudge({0, 40});
        if (digits[0].Text() + digits[1].Text() + digits[2].Text() == "417") Say(knights[2], "417! Me! ... Nnngh! ... Next, please.");
    }

    Routine Drop() {
        Lock lock(stone);
        Play("swish");
        co_await stone->MoveTo(stone->Home(), 0.5f, Ease::InQuad);
        Play("crack");
        // The first two falls show cracks 0 and 1. On the third hits is 2, and there is no crack
        // left to show.
        if (hits < 2) cracks[hits++].Show();
        else Free();
    }

    void Free() {
        Win();
        Play("tada");
        // The sword leaves the stone before that is swapped for rubble, so it can rise by itself.
        sword->SetParent(GetNode());
        stone->ReplaceWith(rubble);
        sword->MoveBy({0, 130}, 0.5f);
        for (Person& knight : knights) {
            knight.SetPose("sit");
            knight.SetFace("face-with-open-mouth");
        }
        wizard->SetPose("cheer");
        Say(wizard, "And never even took a number!");
    }
};
LEVEL(Level573);
