/*
 * Seats six heads on nine seats and judges the arrangement by their homes, not by where they are
 * on the screen. Sit clears the seat, sends the head there and looks for trouble, and once all six
 * sit it calls Win or Res. Send is the one way to move a head, so the paleness is worked out
 * afresh after every move.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Four of him keep apart, and the two from whom he has his curls and his nose sit together.
class Level915 : public LevelBase {
    PIECES(Node, seats, 9);
    PIECES(Person, heads, 6);            // baby, boy, man and old man, then his mum and dad
    PIECE(Node, night, heart);
    // Indices below mum are his four ages, which is why the loops stop there.
    static constexpr int mum = 4, dad = 5;
    std::vector<Vec2> places;            // where they stood

    void Start() override {
        // Pushed in the order of heads, so that places and heads share an index.
        for (Node& head : heads) places.push_back(head.position);
        WhenBrought(heads, seats, [this](int who, Node& seat) { Sit(who, seat.position); });
        WhenDropped(heads, [this](int who) {
            if (std::ranges::none_of(seats, [&](Node& seat) { return seat.Meets(heads[who]); })) Send(who, places[size_t(who)]);
        });
    }

    // Each has its home where it sits.
    bool Sits(int who) { return heads[who].Home() != places[size_t(who)]; }
    bool AreClose(int a, int b) {
        // Homes 299 apart are close, 300 are not.
        constexpr float diagonal = 300;
        return Sits(a) && Sits(b) && Distance(heads[a].Home(), heads[b].Home()) < diagonal;
    }
    // One parent alone on a seat doesn't count yet.
    bool WasNeverBorn() { return Sits(mum) && Sits(dad) && !AreClose(mum, dad); }

    void Send(int who, Vec2 place) {
        // The home comes first, because TurnPale reads it while the head is still on its way.
        heads[who].SetHome(place);
        heads[who].GoHome();
        TurnPale();
    }

    void TurnPale() {
        for (int one = 0; one < mum; one++) heads[one].FadeTo(WasNeverBorn() ? 0.4f : 1, 0.4f);
    }

    void Sit(int who, Vec2 seat) {
        Play("snap");
        // Whoever had this seat goes back to his start. Comparing exactly works, as both homes
        // come from the same seat position.
        for (int other = 0; other < heads.size(); other++)
            if (other != who && heads[other].Home() == seat) Send(other, places[size_t(other)]);
        Send(who, seat);
        bool met = false, full = true;
        for (int one = 0; one < mum; one++)
            for (int other = 0; other < one; other++) met = met || AreClose(one, other);
        for (int one = 0; one < heads.size(); one++) full = full && Sits(one);
        if (met) Crackle();
        else if (WasNeverBorn()) Say(heads[2], "Mum! Dad! Sit together! I'm fading ...");
        // Warnings come with every move, but the verdict waits for the sixth head.
        if (!full) return;
        if (met) Res(Explode());
        else WasNeverBorn() ? Res() : Win(Date());
    }

    void Crackle() {
        Play("electric");
        int nervous = 0;
        // Each pair is met both ways round, so both heads shake. The highest index speaks: with 1
        // and 2 close, it is 2.
        for (int one = 0; one < mum; one++)
            for (int other = 0; other < mum; other++)
                if (one != other && AreClose(one, other)) heads[nervous = one].Shake(12);
        Say(heads[nervous], "Too close! I'm crackling!");
    }

    Routine Explode() {
        Play("explosion");
        co_await night->FadeIn(0.3f);
        Say(heads[dad], "Who's broken the universe?");
    }

    Routine Date() {
        co_await Wait(0.5f);
        co_await night->FadeIn(0.8f);
        for (int one : {mum, dad}) heads[one].SetFace("smiling-face-with-heart-eyes");
        heart->position = (heads[mum].position + heads[dad].position) * 0.5f;
        heart->PopIn();
        Play("kiss");
        Say(heads[3], "Aw, bless!");
        co_await Wait(1.2f);
        Say(heads[1], "Yuck!");
    }
};
LEVEL(Level915);
