/*
 * Waits for # from the keys of a phone that has to be opened first. A tap, a drop or a nought or
 * cross brought to it calls Open(), which makes the keys touchable. Each key then goes to Type(),
 * where # wins with PlayOn(). Wiping the table is just a hint: Wipe() lets the phone ring if it's
 * still closed.
 */
#include "game/levels/framework/Level.h"

// Noughts and crosses are there, and the four lines are on every telephone: #.
class Level176 : public LevelBase {
    PIECES(Label, btns, 12);
    PIECES(Person, clowns, 2);
    PIECES(Node, nought, 3);
    PIECES(Node, cross, 3);
    PIECES(Node, marks, 9);
    PIECE(Node, phone, table, hash, scrawl);
    PIECE(Person, girl);
    std::string str;
    Sound quarrel;
    bool isOpen = false;

    void Start() override {
        quarrel = Repeat("scream", 3);
        WhenTapped(phone, [this] { Open(); });
        WhenDropped(phone, [this] { Open(); });
        for (auto& own : {nought, cross})
            WhenBrought(own, phone, [this] { Open(); });
        WhenTapped(btns, [this](Label& key) { Type(key.Text()); });
        for (Label& key : btns) key.SetTouchable(false);
        WhenSwiped(table, [this] { Wipe(); });
    }

    void Open() {
        // Several gestures lead here, but the phone is opened once.
        if (std::exchange(isOpen, true)) return;
        Play("phone");
        SetDraggable(phone, false);
        for (Label& key : btns) key.SetTouchable(true);
        phone->ScaleTo(1, 0.3f);
        phone->MoveTo({50, -190}, 0.3f);
    }

    // Right, but not there. Then it rings where they are to be had.
    Routine Wipe() {
        // It lives as long as this routine, waits included, so the last wait below prolongs it by
        // a second.
        Lock lock(table);
        Play("scratch");
        scrawl->Appear(0.8f);
        Say(clowns[1], "Yes, like that! But not on Mum's table!");
        co_await Wait(2);
        // The phone may have been opened during the two seconds.
        if (isOpen) co_return;
        Play("phone");
        phone->Shake(14, 1);
        Say(girl, "That'll be Mum! She sees everything.");
        co_await Wait(1);
    }

    void Type(const std::string& key) {
        Play("buttonClick");
        str += key;
        // Checked before the length, so # wins as first, second or third key. 1, 2 and 3 instead
        // empty str, and the next key is a first one again.
        if (key == "#") return Win(PlayOn());
        if (key == "0") Say(clowns[0], "We've got lots of those!");
        if (key == "*") Say(clowns[1], "We've got lots of those!");
        if (str.size() < 3) return;
        str.clear();
        Wrong(phone);
    }

    Routine PlayOn() {
        quarrel.Stop();
        Play("phone");
        phone->Vanish();
        hash->Show();
        hash->ScaleTo(1, 0.7f);
        co_await hash->JumpTo(table->position, 160, 0.7f);
        girl->SetPose("stand");
        girl->SetFace("relieved-face");
        for (Person& clown : clowns) clown.SetFace("thinking-face");
        for (Node& mark : marks) {
            Play("tick");
            mark.PopIn(0.15f);
            co_await Wait(0.2f);
        }
    }
};
LEVEL(Level176);
