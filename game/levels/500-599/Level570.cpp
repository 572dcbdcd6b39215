#include "game/levels/framework/Level.h"

// There is a wolf, in a woolly jacket. The next time the boy reaches for the bell rope he gets hold of a tail.
class Level570 : public LevelBase {
    PIECE(Person, boy);
    PIECES(Person, farmers, 3);
    PIECES(Node, sheep, 3);
    PIECE(Node, wolf, jacket, bell, rope, post, spot, haystack, door);
    bool isHiding = true, isWolfThere = false;

    void Start() override {
        for (Node& place : Pieces{bell, rope, post}) {
            WhenBrought(wolf, place, [this] { Lurk(); });
            WhenBrought(sheep, place, [&, this](Node& one) { Report(one); });
        }
        WhenBrought(wolf, haystack, [this] { Win(MeetTheWolf()); });
        WhenDropped(wolf, [this] { if (!isWolfThere && !IsOver()) Unbutton(); });       // tapped, or pulled by the wool
        WhenTapped(bell, [this] {
            Play("bell");
            LookOut("Who rang?");
        });
        Ring();
    }

    void Step() override {
        if (isHiding) boy->position = haystack->position + Vec2{20, 60};     // on tiptoe, when somebody takes it away
    }

    Routine Ring() {
        while (true) {
            co_await Wait(2);
            if (IsOver()) co_return;
            if (isWolfThere) {
                Win(MeetTheWolf());
                co_return;
            }
            isHiding = false;
            co_await boy->MoveTo(spot, 0.4f);
            if (IsOver()) co_return;
            Play("bell");
            bell->Shake(16, 0.8f);
            Say(boy, "Wolf!");
            co_await Wait(1);
            if (IsOver()) co_return;
            co_await LookOut("Where?");
            if (IsOver()) co_return;
            co_await boy->MoveTo(haystack, 0.4f);
            isHiding = !IsOver();
        }
    }

    Routine LookOut(const char* text) {
        Open(text);
        co_await Wait(2);
        if (IsOver()) co_return;
        Play("door");
        for (Person& farmer : farmers) farmer.Hide();
        door->Show();
    }

    void Open(const char* text) {
        Play("door");
        door->Hide();
        for (Person& farmer : farmers) farmer.Show();
        Say(farmers[1], text);
    }

    void Report(Node& one) {
        Play("sheep");
        LookOut("That's a sheep.");
        SendHome(one);
    }

    void Lurk() {
        Play("snap");
        wolf->SeatOn(spot);
        isWolfThere = true;
        if (!isHiding) Win(MeetTheWolf());
    }

    Routine Unbutton() {
        Lock lock(wolf);
        Play("zip");
        jacket->Hide();
        if (isHiding) {
            Say(wolf, "Phew! The boy isn't looking.");
            co_await Wait(1);
        }
        if (IsOver()) co_return;
        if (isHiding) jacket->Show();
        else Win(MeetTheWolf());
    }

    Routine MeetTheWolf() {
        boy->KillTweens();
        isHiding = false;
        Play("wolf");
        jacket->Vanish();
        boy->SetFace("face-screaming-in-fear");
        Say(boy, "W ... w ... w ...");
        co_await Wait(0.8f);
        boy->ToFront();
        boy->SetPose("scared");
        co_await boy->JumpTo({-50, 225}, 80, 0.6f);
        co_await Wait(0.8f);
        Open("Well? What is it this time?");
    }
};
LEVEL(Level570);
