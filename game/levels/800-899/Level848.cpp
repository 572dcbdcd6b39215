#include "game/levels/framework/Level.h"

// What is a tie for? For tying.
class Level848 : public LevelBase {
    PIECE(Node, word, tie, bow);
    PIECE(Person, man);
    PIECES(Node, halves, 2);

    void Start() override {
        WhenBrought(tie, word, [this] { Win(Mend()); });
        WhenHome(halves, [this] { if (!IsOver()) tie->Shake(12); });
    }

    Routine Mend() {
        tie->MoveTo(word, 0.3f);
        for (Node& half : halves) {
            half.TurnTo(0, 0.4f);
            half.MoveTo({halves.IndexOf(half) ? 150.f : -150.f, 180}, 0.4f);
        }
        co_await Wait(0.4f);
        Play("zip");
        tie->Hide();
        co_await bow->PopIn();
        Play("tada");
        man->SetFace("beaming-face-with-smiling-eyes");
        Say(man, "Good evening. Here is the whole news.");
    }
};
LEVEL(Level848);
