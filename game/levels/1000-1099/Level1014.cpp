/*
 * Uses the size of the head as the state of the puzzle. Pressed below shrinks and let go, it
 * deflates to small, and then Try accepts the cap and wins with Serve. Praise swells the head
 * again unless it has been deflated.
 */
#include "game/levels/framework/Level.h"

// Cut him down to size, and the cap fits.
class Level1014 : public LevelBase {
    PIECE(Node, body, head, cap, top, medal, flowers);
    PIECE(Person, postwoman);
    // The order matters: small lies below fits, so a deflated head takes the cap, and proud lies
    // above shrinks.
    static constexpr float fits = 0.6f, shrinks = 0.92f, small = 0.42f, proud = 1.12f;

    void Start() override {
        WhenBrought(cap, head, [this] { Try(); });
        WhenBrought(medal, head, [this] { Praise("Well deserved!"); });
        WhenBrought(flowers, head, [this] { Praise("For me? Of course!"); });
        // At 0.8 he deflates on release, at 0.95 he keeps his size. The lower bound stops it from
        // happening again at 0.42.
        WhenHandsOff([this] { if (head->scale.x < shrinks && head->scale.x > small) Shrink(); });
    }

    // Whoever takes him by the head has all of him.
    void LateStep() override { body->position = head->position - head->Home(); }

    void Praise(const std::string& thanks) {
        Play("mouse");
        if (head->scale.x > fits) head->ScaleTo(proud, 0.5f);
        Say(head, thanks);
    }

    void Shrink() {
        Play("hiss");
        head->ScaleTo(small, 0.5f);
        Say(head, "Pfffff! Oh. Hello.");
    }

    void Try() {
        if (head->scale.x < fits) return Win(Serve());
        Refuse(cap, postwoman, "Like a button on a balloon!");
    }

    Routine Serve() {
        // Awaited first, so that the cap is seated on a head at rest.
        co_await head->GoHome();
        co_await cap->SeatOn(top);
        Play("tada");
        Say(head, "Er ... would anybody like a cup of tea? I'll make it.");
        postwoman->SetFace("star-struck");
    }
};
LEVEL(Level1014);
