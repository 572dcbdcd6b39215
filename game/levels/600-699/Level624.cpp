/*
 * The moth has to meet the light while it is on, and the two may happen in either order. Shine
 * wins at once if the lamp is on and otherwise seats her in the middle, where Switch looks for her
 * when the light comes on. The other guests are refused with their own words.
 */
#include "game/levels/framework/Level.h"

// Something light, word for word: the small lady in pink is a moth.
class Level624 : public LevelBase {
    PIECES(Node, guests, 4);                     // walrus, cat, seagull, moth
    PIECE(Node, lamp, light, middle);
    PIECE(Person, waiter);
    PIECES(Node, bites, 3);
    static constexpr int moth = 3;
    const std::vector<const char*> words = {"Lovely. And where's my fish?", "Nice and warm. Where's my mouse?", "I ordered chips."};

    void Start() override {
        WhenTapped(lamp, [this] { Switch(); });
        WhenBrought(guests, Pieces{light, lamp}, [this](int guest) { Shine(guest); });
    }

    void Switch() {
        Play("switch");
        light->SetShown(!light->IsShown());
        // Tested after the toggle, so switching off ends here.
        if (!light->IsShown()) return;
        Say(guests[moth], "Mmm ...");
        if (guests[moth].Meets(light)) Win(Eat());
    }

    void Shine(int guest) {
        Node& one = guests[guest];
        // There are words for guests 0 to 2 alone; the moth, number 3, must not get as far as this
        // index.
        if (guest != moth) return Refuse(one, one, light->IsShown() ? words[guest] : "It's cold!");
        if (light->IsShown()) return Win(Eat());
        one.SeatOn(middle);              // she waits there
        Say(one, "Nearly! But it's so dark.");
    }

    Routine Eat() {
        co_await guests[moth].SeatOn(middle, 0.5f);
        for (Node& bite : bites) {
            Play("eat");
            bite.PopIn();
            guests[moth].Nudge({20, 20}, 0.4f);
            co_await Wait(0.5f);
        }
        Say(guests[moth], "Delicious. So light!");
        waiter->SetFace("face-with-open-mouth");
    }
};
LEVEL(Level624);
