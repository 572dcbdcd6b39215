/*
 * Runs a boy who cries wolf in an endless round until there really is one. Ring brings him from
 * the haystack to the rope, rings, lets the farmers look out and sends him back. Lurk merely puts
 * the wolf in place and sets isWolfThere; it is Ring that notices and wins. The other flag,
 * isHiding, tells Step and Unbutton whether the boy is behind his haystack.
 */
#include "game/levels/framework/Level.h"

// There is a wolf, in a woolly jacket. The next time the boy reaches for the bell rope he gets hold of a tail.
class Level570 : public LevelBase {
    PIECE(Person, boy);
    PIECES(Person, farmers, 3);
    PIECES(Node, sheep, 3);
    PIECE(Node, wolf, jacket, bell, rope, post, spot, beamTop, haystack, door);
    bool isHiding = true, isWolfThere = false;

    void Start() override {
        for (Node& place : Pieces{bell, rope, post}) {
            WhenBrought(wolf, place, [this] { Lurk(); });
            WhenBrought(sheep, place, [&, this](Node& one) { Report(one); });
        }
        // A wolf that has just been put at the rope keeps his jacket on.
        WhenDropped(wolf, [this] { if (!isWolfThere) Unbutton(); });       // tapped, or pulled by the wool
        WhenTapped(bell, [this] {
            Play("bell");
            LookOut("Who rang?");
        });
        Ring();
    }

    void Step() override {
        // Set anew in each step, so the boy follows a haystack that is being dragged.
        if (isHiding) boy->position = haystack->position + Vec2{20, 60};     // on tiptoe, when somebody takes it away
    }

    Routine Ring() {
        while (true) {
            co_await Wait(2);
            // Cleared before he walks, or Step would pull him back to the haystack.
            isHiding = false;
            co_await boy->MoveTo(spot, 0.4f);
            // Checked on arrival and again after the farmers have gone, so a wolf who comes during
            // either wait is found without another ring.
            if (isWolfThere) break;
            Play("bell");
            bell->Shake(16, 0.8f);
            Say(boy, "Wolf!");
            co_await Wait(1);
            co_await LookOut("Where?");
            if (isWolfThere) break;
            co_await boy->MoveTo(haystack, 0.4f);
            // Set when he has arrived, so that Step doesn't cut his walk short.
            isHiding = true;
        }
        Win(MeetTheWolf());
    }

    // Ring waits for this to end, while the bell and the sheep just start it and carry on.
    Routine LookOut(const char* text) {
        Open(text);
        co_await Wait(2);
        // A look-out begun shortly before the win would otherwise shut the door on the farmers in
        // the last scene.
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
        SetDraggable(wolf, false);
        isWolfThere = true;
    }

    Routine Unbutton() {
        if (!isHiding) {
            Play("sheep");
            Say(wolf, "Baa.");
            co_return;
        }
        // The lock lives as long as the routine, so it holds until the jacket is on again.
        Lock lock(wolf);
        Play("zip");
        jacket->Hide();
        Say(wolf, "Phew! The boy isn't looking.");
        co_await Wait(1);
        jacket->Show();
    }

    Routine MeetTheWolf() {
        Play("wolf");
        jacket->Vanish();
        boy->SetFace("face-screaming-in-fear");
        Say(boy, "W ... w ... w ...");
        co_await Wait(0.8f);
        boy->ToFront();
        boy->SetPose("scared");
        co_await boy->JumpTo(beamTop->position, 80, 0.6f);
        co_await Wait(0.8f);
        Open("Well? What is it this time?");
    }
};
LEVEL(Level570);
