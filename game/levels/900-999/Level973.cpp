/*
 * The statue needs trousers and jacket before the queen has finished her walk into the hall. Dress
 * takes the two in either order, and the second one wins through Inspect. Visit runs beside it
 * from the start and ends in Blush and Res if she arrives first.
 */
#include "game/levels/framework/Level.h"

// Somebody in this hall is wearing enough for two.
class Level973 : public LevelBase {
    PIECE(Node, statue, slipped);
    PIECES(Node, clothes, 2);
    PIECES(Node, worn, 2);
    PIECES(Node, blushes, 2);
    PIECES(Node, pedestals, 2);
    PIECE(Person, queen, guard);
    enum { Trousers, Jacket };
    static constexpr float hall = 260, walk = 12;        // how far she comes in, and how long that takes
    bool isHalfDressed = false;

    void Start() override {
        WhenBrought(clothes, statue, [this](int which) { Dress(which); });
        After(reading, [this] { Visit(); });
    }

    // The trousers are far too wide for him without the jacket's belt.
    void Dress(int which) {
        Play("zip");
        // Trousers that come first only get to the slipped place, while after the jacket they go
        // straight to where they are worn. That is why the flag is read here before the next line
        // sets it.
        clothes[which].SeatOn(which == Trousers && !isHalfDressed ? slipped : worn[which]);
        // The exchange gives back the old value: false for the first piece, so the level goes on,
        // and true for the second.
        if (std::exchange(isHalfDressed, true)) return Win(Inspect());
        Say(statue, which == Jacket ? "Better. But there's still a draught." : "They're slipping! Where's the belt?");
    }

    Routine Visit() {
        co_await queen->MoveBy({-hall, 0}, walk, Ease::Linear);
        Res(Blush());
    }

    Routine Blush() {
        Play("scream");
        queen->SetFace("flushed-face");
        Say(queen, "OH! One will come in again.");
        co_await queen->GoHome();
    }

    Routine Inspect() {
        // She may still be on her 12 second walk, which would pull against the way to the statue
        // below.
        queen->KillTweens();
        queen->SetFace("slightly-smiling-face");
        for (Node& blush : blushes) blush.FadeOut(0.4f);
        // If the trousers came first they still hang low, and now that the jacket is there they
        // are pulled up.
        clothes[Trousers].MoveTo(worn[Trousers], 0.25f);
        guard->SetFace("face-screaming-in-fear");
        guard->JumpTo(pedestals[1].position + Vec2{0, 215}, 120, 0.6f);
        co_await queen->MoveTo(statue->position + Vec2{110, -245}, 1.2f);
        Say(queen, "How very proper.");
        co_await Wait(1.5f);
        co_await queen->MoveBy({70, 0}, 0.6f);
        Play("wow");
        queen->SetFace("star-struck");
        Say(queen, "Now THAT is art!");
    }
};
LEVEL(Level973);
