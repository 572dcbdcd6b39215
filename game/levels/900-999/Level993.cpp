/*
 * The figure counts round from 0 to 9, and the one can join the zero only while it reads 0. A
 * visible bride means that the two are joined, and the rules ask for that instead of keeping a
 * flag. Turning the figure parts them again, and the zero gets into the last room only while they
 * are joined.
 */
#include "game/levels/framework/Level.h"

// With a 1 on his left a nought is a ten, and ten is the room after 9.
class Level993 : public LevelBase {
    PIECE(Node, zero, one, bride, up, down, last);
    PIECE(Label, figure, sign, busy);
    int value = 0;

    void Start() override {
        WhenTapped(up, [this] { Change(1); });
        // Nine forward is one back: 5 becomes 4 and 0 becomes 9, without a negative remainder.
        WhenTapped(down, [this] { Change(9); });
        WhenBrought(one, zero, [this] { Join(); });
        WhenBrought(zero, last, [this] { Knock(); });
        WhenTapped(last, [this] { if (bride->IsShown()) Knock(); });
        WhenTapped(zero, [this] { if (bride->IsShown()) Say(zero, "Look at us! I've never been a ten before."); });
        WhenBrought(one, last, [this] { Refuse(one, one, "Ten past ... He's not coming."); });
    }

    void Change(int by) {
        Play("tick");
        value = (value + by) % 10;
        figure->SetText(std::to_string(value));
        // Comes after the new value is set, as Leave looks at it for the thirteen.
        if (bride->IsShown()) Leave();
    }

    void Join() {
        if (value != 0) return Leave();
        Play("kiss");
        SendHome(zero);
        one->ReplaceWith(bride);
        zero->SetMood("in love", 3);
        Say(zero, "Next to her I'm worth ten!");
    }

    void Leave() {
        // Join gets here too, when there is no bride to change back.
        if (bride->IsShown()) bride->ReplaceWith(one);
        SendHome(one);
        Say(one, value == 3 ? "Thirteen? That's unlucky!" : "You've changed.");
    }

    void Knock() {
        if (!bride->IsShown()) return Refuse(zero, last, "This is a double room.");
        Win(Enter());
    }

    Routine Enter() {
        Play("door");
        zero->ScaleTo(0.4f, 0.5f);
        co_await zero->MoveTo(last, 0.5f);
        zero->Vanish();
        sign->SetText("10");
        co_await Wait(0.5f);
        Play("snap");
        busy->PopIn();
        co_await Wait(1);
    }
};
LEVEL(Level993);
