#include "game/levels/framework/Level.h"

// The cook can't take his eyes off the fly, and the lobster walks behind his back.
class Level191 : public LevelBase {
    PIECE(Node, cook, fly, lobster, suitcase, door);
    static constexpr float behindHim = 100, taken = 20;
    int caught = 0;
    bool isHiding = false;               // on his way he has been out of sight

    void Start() override {
        WhenTapped(fly, [this] { Buzz(); });
        WhenSwiped(fly, [this] { Buzz(); });
        WhenTapped(lobster, [this] { Say(lobster, "I'd rather go swimming."); });
        WhenDropped(lobster, [this] { if (IsBehindHim()) Say(lobster, "Phew! Here he can't see me."); });
        WhenBrought(lobster, Pieces{suitcase, door}, [this](Node& goal) {
            if (!Sees(lobster->position) && !Sees(goal.Home())) Win(Leave());
        });
        WhenBrought(suitcase, lobster, [this] {
            bool isCaught = Sees(suitcase->Home()) || Sees(lobster->position);
            isCaught ? Refuse(suitcase, cook, "Who's packing over there?") : Win(Leave());
        });
    }

    void Buzz() {
        Play("fly");
        cook->scale.x *= -1;
        fly->MoveXTo(fly->Home().x * cook->scale.x, 0.3f);
    }

    bool Sees(Vec2 place) const { return (place.x - cook->position.x) * cook->scale.x > behindHim; }
    bool IsBehindHim() const { return std::abs(lobster->position.x - cook->position.x) <= behindHim; }

    void Step() override {
        bool moved = Distance(lobster->position, lobster->Home()) > taken;
        if (IsOver() || !lobster->IsHeld() || !moved) return;
        if (!Sees(lobster->position)) isHiding = true;
        else if (isHiding) Duck();
        else Seen();
    }

    // Whoever has come that far goes no further than the cook's back.
    Routine Duck() {
        Lock lock(lobster);
        lobster->LetGo();
        Say(lobster, "Stop! That fly makes him look this way!");
        co_await lobster->MoveXTo(cook->position.x, 0.3f);
    }

    // Twice he only brings him back.
    void Seen() {
        caught++;
        if (caught == 1) Catch("Right under my nose? Not even behind my back?");
        else if (caught == 2) Catch("You again! I only look away for flies.");
        else Res(Catch("And now into the pot!"));
    }

    Routine Catch(std::string says) {
        Lock lock(lobster, fly);
        isHiding = false;
        lobster->LetGo();
        Say(cook, says);
        co_await cook->MoveXTo(lobster->position.x - 60 * cook->scale.x, 0.5f);
        cook->GoHome();
        co_await lobster->GoHome();
    }

    Routine Leave() {
        Play("splash");
        lobster->Vanish(0.5f);
        co_await suitcase->Vanish(0.5f);
        Say(cook, "Then it's only soup today.");
    }
};
LEVEL(Level191);
