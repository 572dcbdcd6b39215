/*
 * Flies an alarm clock to six landings, to the two sleepers by turns, and checks on each arrival
 * whether the receiver's pillow is near enough. Begin starts Fly just once, whether the timer, a
 * taken pillow or a tap comes first. hits counts the successes and so picks the landing, the
 * receiver and the flight time. A miss leaves the loop through Bounce, the sixth hit leads to
 * Leave.
 */
#include "game/levels/framework/Level.h"

// Whoever hits an alarm clock gets ten more minutes, and six times ten is an hour.
class Level979 : public LevelBase {
    PIECE(Node, clock, hand, window);
    PIECES(Person, bakers, 2);                      // above and below
    PIECES(Node, pillows, 2);
    const std::vector<float> landings = {-190, 190, 190, -190, -150, 200};
    static constexpr float drop = 1.2f, leg = 1.5f, reach = 165, tenMinutes = 60, edge = 190;
    bool rings = false;
    int hits = 0;

    void Start() override {
        Loop("alarm");
        After(reading, [this] { Begin(); });
        for (int i : {0, 1}) {
            WhenTaken(pillows[i], [this] { Begin(); });
            for (Node* one : {static_cast<Node*>(&bakers[i]), &pillows[i]}) WhenTapped(*one, [this, i] { Strike(i); });
        }
        WhenTapped(clock, [this] {
            Begin();
            Mumble();
        });
    }

    // Whoever swings a pillow in his sleep rolls along with it.
    void LateStep() override {
        for (int i : {0, 1}) {
            float way = pillows[i].position.x - pillows[i].Home().x;
            // He moves as far as his pillow has, but stops at 190 to either side.
            bakers[i].position.x = std::clamp(bakers[i].Home().x + way, -edge, edge);
        }
    }

    void Begin() {
        if (!std::exchange(rings, true)) Fly();
    }

    void Strike(int i) {
        Begin();
        Play("swish");
        pillows[i].Nudge({0, i ? 40.0f : -40.0f}, 0.7f);
    }

    // The lower one, index 1, is first, as hits starts at 0.
    int Receiver() const { return hits % 2 ? 0 : 1; }

    // Fly asks only when the clock has arrived, so the pillow may come late: for a landing at 190
    // it must by then be beyond 25.
    bool IsHitBy(int i) const { return std::abs(pillows[i].position.x - clock->position.x) < reach; }

    Routine Fly() {
        while (hits < int(landings.size())) {
            int i = Receiver();
            // The clock stops 90 units from the pillow's height, on the side facing the other
            // sleeper.
            co_await clock->MoveTo(Vec2{landings[size_t(hits)], pillows[i].position.y + (i ? 90 : -90)}, hits ? leg : drop, Ease::Linear);
            if (!IsHitBy(i)) co_return Res(Bounce());
            Hit(i);
            if (++hits == 1) Say(bakers[i], "Ten more minutes ... zzz ...");
            // i was taken before the count went up, so the one who has just hit speaks, after the
            // fifth hit.
            if (hits == int(landings.size()) - 1) Say(bakers[i], "Match point ... zzz ...");
        }
        Win(Leave());
    }

    void Hit(int i) {
        Play("punch");
        pillows[i].Nudge({0, i ? 30.0f : -30.0f});
        hand->TurnBy(tenMinutes, 0.3f);
    }

    void Mumble() { Say(bakers[0], "Zzz ... my pillow's too far away ... zzz ..."); }

    Routine Bounce() {
        Play("bounce");
        Mumble();
        co_await clock->MoveTo(Vec2{0, -80}, 0.9f);
    }

    Routine Leave() {
        Play("swish");
        clock->ScaleTo(0.2f, 0.7f);
        clock->TurnBy(500, 0.7f);
        co_await clock->MoveTo(window, 0.7f);
        StopSounds();
        clock->Hide();
        Play("snore");
        Say(bakers[0], "One more hour ... zzz ...");
    }
};
LEVEL(Level979);
