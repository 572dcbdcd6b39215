/*
 * The lamp, the door and the ghost have to be used in this order, and next holds the step reached.
 * Darken sets it to 1, Creak to 2, and then tapping the ghost or bringing it to a reader wins with
 * Frighten. The same touches out of turn lead to Shut, Boo or Wipe instead, which leave next
 * unchanged.
 */
#include "game/levels/framework/Level.h"

// A good fright takes time: darkness, a creak, and then nothing at all for a while.
class Level667 : public LevelBase {
    PIECE(Node, lamp, glow, dark, doorLeaf, ghost, shadow);
    PIECES(Person, readers, 3);
    PIECES(Node, books, 3);
    static constexpr float silence = 3;
    int next = 0;                        // lamp, door, ghost

    void Start() override {
        WhenTapped(lamp, [this] { Darken(); });
        WhenTapped(doorLeaf, [this] { next == 1 ? void(Creak()) : Res(Shut()); });
        WhenTapped(ghost, [this] { next == 2 ? Win(Frighten()) : Res(Boo()); });
        WhenBrought(ghost, lamp, [this] { if (next == 0) CastShadow(); });
        WhenBrought(ghost, readers, [this](Person& reader) { next == 2 ? Win(Frighten()) : Res(Wipe(reader)); });
    }

    void Darken() {
        Play("switch");
        next = 1;
        // A second tap on the lamp would set next back to 1 after the door has creaked, and the
        // door can't be tapped again by then.
        lamp->SetTouchable(false);
        glow->Hide();
        dark->FadeIn(0.2f);
        for (Person& reader : readers) reader.SetFace("face-with-raised-eyebrow");
    }

    Routine Shut() {
        Play("door");
        co_await doorLeaf->ScaleTo(Vec2{0.4f, 1}, 0.4f);
        Say(readers[0], "Only the wind.");
    }

    // Now nothing happens at all. That's the best part.
    Routine Creak() {
        // The step becomes 2 right away, long before the ghost is back in sight, so the lock on
        // the whole level has to last until the routine ends.
        Lock lock(GetNode());
        Play("door");
        next = 2;
        doorLeaf->SetTouchable(false);
        doorLeaf->ScaleTo(Vec2{0.3f, 1}, 1);
        ghost->FadeOut(0.5f);
        co_await Wait(1);
        Sound knees = Loop("heartbeat");
        for (Person& reader : readers) {
            reader.SetFace("fearful-face");
            reader.StartPlaying("shake", 4, 0.15f);
        }
        // One second has passed already, so the ghost returns after 1 + 2 = 3 seconds, the whole
        // silence.
        co_await Wait(silence - 1);
        knees.Stop();
        ghost->FadeIn(0.5f);
    }

    Routine Boo() {
        Play("ghost");
        Say(ghost, "Boo.");
        co_await Wait(0.8f);
        // This is read after the wait, so if the lamp goes out in the meantime the readers give
        // the answer for the dark.
        if (next == 0) {
            for (Person& reader : readers) Say(reader, "Shhh!");
            co_return;
        }
        Say(readers[0], "Was that a ghost?");
        co_await Wait(1.2f);
        Say(readers[2], "No. The door would've creaked.");
    }

    void CastShadow() {
        SendHome(ghost);
        Play("ghost");
        shadow->Appear(1.5f);
        Say(readers[1], "You're in my light.");
    }

    Routine Wipe(Person& reader) {
        Play("brush");
        Say(reader, "Ah, a duster for my book. Thank you!");
        co_await ghost->Shake(20, 1);
    }

    Routine Frighten() {
        Play("ghost");
        Say(ghost, "Boo.");
        co_await Wait(1);
        Play("scream");
        dark->FadeTo(0.2f, 0.3f);
        for (int i = 0; i < readers.size(); i++) {
            // Each book leaves its old parent so that it can fly its own way while the reader
            // jumps.
            books[i].SetParent(GetNode());
            // This ends the shaking that Creak started.
            readers[i].StopPlaying();
            readers[i].SetFace("face-screaming-in-fear");
            readers[i].SetPose("hang");
            readers[i].MoveYTo(230, 0.35f);
            // Only the last point depends on i: its x is -100, 50 or 200, so the books end up
            // apart.
            books[i].MoveAlong({{-200, 60}, {150, 120}, {250, -60}, {-100 + 150.f * float(i), -100}}, 3);
        }
        Play("chicken");
        co_await Wait(1.5f);
    }
};
LEVEL(Level667);
