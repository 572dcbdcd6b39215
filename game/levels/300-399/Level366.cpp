/*
 * Nine people share three boats of three seats, and seats knows who sits where. SitDown puts
 * someone dropped on a boat onto one of its seats, and SwapPlaces is given Check to call. Check
 * asks IsHappy about everybody, sets the faces and wins through Sink when all are content. A tap
 * says a thought that rests on the same test, so faces and words agree.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <algorithm>
#include <utility>

// To a fish a boat full of water is the best one. And nobody reads beside a trumpet.
class Level366 : public LevelBase {
    PIECES(Node, people, 9);
    PIECES(Node, faces, 9);
    PIECES(Node, boats, 3);              // the first one has a hole
    PIECE(Person, boatman);
    PICTURE(faceSad, faceHappy);
    const std::vector<int> fish = {1, 5, 6}, readers = {2, 3}, trumpeters = {4, 7};
    static constexpr float apart = 200, above = 108;      // the seats, from each other and from their boat's middle
    Slots* seats = nullptr;
    bool praised = false;

    void Start() override {
        WhenDropped(people, [this](Node& one) { SitDown(one); });
        seats = &SwapPlaces("people", [this] { Check(); });
        seats->whenLetGo = true;
        WhenTapped(people, [this](int i) { Say(people[i], Thoughts(i)); });
        // The faces have to fit the first seating too, before anybody has moved.
        Check();
    }

    // Who is put on a boat's side or hole, or between two seats, wants to get in.
    void SitDown(Node& one) {
        for (Node& boat : boats)
            if (boat.Holds(one.position - Vec2{0, 60}, 60))
                one.position = boat.position + Vec2{std::clamp(std::round(one.position.x / apart), -1.f, 1.f) * apart, above};
    }

    // Seats are numbered in threes, boat by boat: seat 5 gives 5 / 3 = 1, the second boat.
    int BoatOf(int one) const { return seats->Of(one) / 3; }

    bool IsWith(int one, const std::vector<int>& others) const {
        return std::ranges::any_of(others, [&](int other) { return BoatOf(other) == BoatOf(one); });
    }

    bool IsHappy(int one) const {
        // The three fish fill the first boat. That leaves the two readers together in one of the
        // others and the two trumpeters in the last, with a sleeper beside each pair.
        if (std::ranges::count(fish, one)) return BoatOf(one) == 0;
        if (std::ranges::count(readers, one)) return !IsWith(one, trumpeters);
        if (std::ranges::count(trumpeters, one)) return !IsWith(one, readers);
        return true;                     // whoever sleeps
    }

    const char* Thoughts(int one) const {
        bool happy = IsHappy(one);
        if (std::ranges::count(fish, one)) return happy ? "Lovely! Is there a deep end?" : "It's so dry in here!";
        if (std::ranges::count(readers, one)) return happy ? "Shhh! The butler's just coming in." : "I can't read with all that tooting!";
        if (std::ranges::count(trumpeters, one)) return happy ? "Toot! And nobody's asked me to stop!" : "Nobody's listening to me!";
        return "Zzz ... starboard ... zzz";
    }

    void Check() {
        int happy = 0;
        for (int i = 0; i < people.size(); i++) {
            faces[i].SetPicture(IsHappy(i) ? faceHappy : faceSad);
            happy += IsHappy(i);
        }
        // Returning here keeps the boatman's praise for three from being said over the win.
        if (happy == people.size()) return Win(Sink());
        bool bathing = std::ranges::all_of(fish, [this](int one) { return IsHappy(one); });
        // exchange is reached only when all the fish are happy, so the praise waits for that
        // moment and is said once, even if they are moved out and in again.
        if (bathing && !std::exchange(praised, true)) Say(boatman, "Those three are happy! What about the rest?");
    }

    Routine Sink() {
        Play("water");
        // The fish go down by the same 50 in the same 1.5 seconds as their boat. Awaiting them
        // here would make them sink one after another.
        for (int one : fish) people[one].MoveBy({0, -50}, 1.5f);
        co_await boats[0].MoveBy({0, -50}, 1.5f);
        boatman->SetFace("star-struck");
        Say(boatman, "That one's sold out! Quick, my drill!");
    }
};
LEVEL(Level366);
