/*
 * The sign of the cook's scale.x is the way he looks, and a buzz of the fly turns him round. The
 * lobster gets away if he is brought to the suitcase or the door while the cook sees neither him
 * nor the suitcase's place. Carried through the cook's view, he is caught.
 */
#include "game/levels/framework/Level.h"

// The cook can't take his eyes off the fly, and the lobster walks behind his back.
class Level191 : public LevelBase {
    PIECE(Node, cook, fly, lobster, suitcase, door);
    static constexpr float behindHim = 100, taken = 20;

    void Start() override {
        WhenTapped(fly, [this] { Buzz(); });
        WhenSwiped(fly, [this] { Buzz(); });
        WhenTapped(lobster, [this] { Say(lobster, "I'd rather go swimming."); });
        WhenDropped(lobster, [this] { if (IsBehindHim()) Say(lobster, "Phew! He can't see me here."); });
        WhenBrought(lobster, Pieces{suitcase, door}, [this] {
            // The suitcase counts by its home, so it isn't enough to hide the lobster while the
            // cook faces the luggage.
            if (Sees(lobster->position) || Sees(suitcase->Home())) Refuse(suitcase, cook, "Going somewhere?");
            else Win(Leave());
        });
        When([this] { return IsTaken() && Sees(lobster->position); }, [this] { Res(Catch()); });
    }

    void Buzz() {
        Play("fly");
        cook->scale.x *= -1;
        fly->MoveXTo(fly->Home().x * cook->scale.x, 0.3f);
    }

    // A lobster that is merely touched, and is 20 or less from home, isn't taken yet.
    bool IsTaken() const { return lobster->IsHeld() && lobster->FromHome() > taken; }
    // With the cook at 0 and scale 1, a place at 150 is seen and one at 80 or -150 isn't. With
    // scale -1, it's -150 that he sees.
    bool Sees(Vec2 place) const { return (place.x - cook->position.x) * cook->scale.x > behindHim; }
    bool IsBehindHim() const { return std::abs(lobster->position.x - cook->position.x) <= behindHim; }

    Routine Catch() {
        Say(cook, "Under my nose? At least go behind my back!");
        // He stops 60 short, on the side he comes from: for a lobster at 300 and scale 1 that is
        // 240.
        co_await cook->MoveXTo(lobster->position.x - 60 * cook->scale.x, 0.5f);
    }

    Routine Leave() {
        Play("splash");
        lobster->Vanish(0.5f);
        co_await suitcase->Vanish(0.5f);
        Say(cook, "Just the soup today, then.");
    }
};
LEVEL(Level191);
