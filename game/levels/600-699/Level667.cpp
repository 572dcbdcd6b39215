#include "game/levels/framework/Level.h"

// A good fright takes time: darkness, a creak, and then nothing at all for a while.
class Level667 : public LevelBase {
    PIECE(Node, lamp, glow, dark, doorLeaf, ghost, shadow);
    PIECES(Person, readers, 3);
    PIECES(Node, books, 3);
    static constexpr float silence = 3;
    int next = 0;                        // lamp, door, ghost

    void Start() override {
        WhenTapped(lamp, [this] { next == 0 ? Darken() : Reset(); });
        WhenTapped(doorLeaf, [this] { next == 1 ? void(Creak()) : void(Shut()); });
        WhenTapped(ghost, [this] { Boo(); });
        WhenBrought(ghost, lamp, [this] { next == 0 ? CastShadow() : Boo(); });
        WhenBrought(ghost, readers, [&, this](Person& reader) { Touch(reader); });
    }

    void Darken() {
        Play("switch");
        next = 1;
        glow->Hide();
        dark->FadeIn(0.2f);
        for (Person& reader : readers) reader.SetFace("face-with-raised-eyebrow");
    }

    // Somebody puts the lamp on again, and shuts the door.
    void Reset() {
        Play("switch");
        next = 0;
        glow->Show();
        dark->Hide();
        doorLeaf->ScaleTo(Vec2{0.8f, 1}, 0.3f);
        for (Person& reader : readers) reader.SetFace("slightly-smiling-face");
    }

    Routine Shut() {
        Lock lock(doorLeaf);
        Play("door");
        co_await doorLeaf->ScaleTo(Vec2{0.4f, 1}, 0.4f);
        Say(readers[0], "Only the wind.");
        co_await Wait(0.8f);
        Reset();
    }

    // Now nothing happens at all. That's the best part.
    Routine Creak() {
        Lock lock(GetNode());
        Play("door");
        next = 2;
        doorLeaf->ScaleTo(Vec2{0.3f, 1}, 1);
        ghost->FadeOut(0.5f);
        co_await Wait(1);
        Sound knees = Loop("heartbeat");
        for (Person& reader : readers) {
            reader.SetFace("fearful-face");
            reader.StartPlaying("shake", 4, 0.15f);
        }
        co_await Wait(silence - 1);
        knees.Stop();
        ghost->FadeIn(0.5f);
    }

    void Boo() {
        if (next == 2) return Win(Frighten());
        Play("ghost");
        Say(ghost, "Boo.");
        next == 0 ? void(Hush()) : void(Wonder());
    }

    Routine Hush() {
        Lock lock(ghost);
        co_await Wait(0.8f);
        for (Person& reader : readers) Say(reader, "Shhh!");
    }

    Routine Wonder() {
        Lock lock(ghost, lamp, doorLeaf);
        co_await Wait(0.8f);
        Say(readers[0], "Was that you?");
        co_await Wait(1.2f);
        Say(readers[2], "No. I'd have heard it creak.");
    }

    void CastShadow() {
        SendHome(ghost);
        Play("ghost");
        shadow->Appear(1.5f);
        Say(readers[1], "You're in my light.");
    }

    void Touch(Person& reader) {
        SendHome(ghost);
        if (next == 2) return Win(Frighten());
        Play("brush");
        Say(reader, "Ah, a cloth for my glasses. Thank you!");
    }

    Routine Frighten() {
        Play("ghost");
        Say(ghost, "Boo.");
        co_await Wait(1);
        Play("scream");
        dark->FadeTo(0.2f, 0.3f);
        for (int i = 0; i < readers.size(); i++) {
            books[i].SetParent(GetNode());
            readers[i].StopPlaying();
            readers[i].SetFace("face-screaming-in-fear");
            readers[i].SetPose("hang");
            readers[i].MoveYTo(230, 0.35f);
            books[i].MoveAlong({{-200, 60}, {150, 120}, {250, -60}, {-100 + 150.f * float(i), -100}}, 3);
        }
        Play("chicken");
        co_await Wait(1.5f);
    }
};
LEVEL(Level667);
