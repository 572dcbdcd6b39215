#include "game/levels/framework/Level.h"

#include <algorithm>

// He is the front half of a horse. The better half is the one with the tail.
class Level509 : public LevelBase {
    PIECES(Node, trolleys, 4);                   // the front half, a bride, a mare, and the back half
    PIECES(Node, rails, 4);
    PIECE(Node, mask, boom, horse, mare);
    PIECE(Person, front, bride, back);
    static constexpr float turn = 290, room = 130, peace = 1.8f, stroke = 40, rest = 0.2f;
    struct Rider {
        Node &trolley, &who;
        float seconds;
        bool isHalf;
        int track, wanted, before;               // before: when the finger came
        float speed = 0, finger = 0;
        double since = 0;                        // he has wanted to go there
        bool waits = false;
    };
    std::vector<Rider> riders;
    bool hasBumped = false;

    void Start() override {
        riders = std::vector<Rider>{{trolleys[0], front, 3, true, 0, 0, 0}, {trolleys[1], bride, 4.5f, false, 1, 1, 1},
                                    {trolleys[2], mare, 4, false, 2, 2, 2}, {trolleys[3], back, 3, true, 3, 3, 3}};
        for (int i = 0; i < trolleys.size(); i++)
            for (int j = 0; j < i; j++) WhenMeet(trolleys[i], trolleys[j], [this, i, j] { Meet(j, i); });
        for (Rider& rider : riders) {
            Drive(rider);
            WhenPressed(rider.trolley, [&] {
                rider.before = rider.wanted;
                rider.finger = rider.trolley.Finger().y;
            });
            for (const char* way : {"left", "right"}) WhenSwiped(rider.trolley, way, [&, this] { Push(rider.trolley); });
        }
    }

    Routine Drive(Rider& rider) {
        for (float side = rider.trolley.position.x < 0 ? turn : -turn; !IsOver(); side = -side) {
            rider.speed = side * 2 / rider.seconds;
            co_await rider.trolley.MoveXTo(side, rider.seconds, Ease::Linear);
        }
    }

    void Push(Node& trolley) {
        Play("roll");
        trolley.Nudge({60, 0});
    }

    void Step() override {
        for (Rider& rider : riders)
            if (!IsOver()) Steer(rider);
    }

    // A short stroke leads to the next track, a long one to that below the finger.
    void Steer(Rider& rider) {
        double now = GetScene().waits.Now();
        if (rider.trolley.IsHeld()) {
            float way = rider.finger - rider.trolley.Finger().y, gap = rails[0].position.y - rails[1].position.y;
            float tracks = std::abs(way) < stroke ? 0 : std::max(1.f, std::round(std::abs(way) / gap));
            int wanted = std::clamp(rider.before + int(std::copysign(tracks, way)), 0, rails.size() - 1);
            if (std::exchange(rider.wanted, wanted) != wanted) {
                Play("swish");
                rider.since = now;
            }
            if (now - rider.since < rest) return;
        }
        ChangePlaces(rider);
        bool leaves = rider.wanted != rider.track, waits = leaves && !IsFree(rider);
        if (std::exchange(rider.waits, waits) != waits) Halt(rider);
        if (leaves && !waits) Jump(rider);
    }

    // Each is in the other's way.
    void ChangePlaces(const Rider& rider) {
        for (Rider& other : riders) {
            bool isOpposite = other.waits && other.wanted == rider.track && other.track == rider.wanted;
            if (!isOpposite || !IsFree(other, &rider) || !IsFree(rider, &other)) continue;
            other.waits = false;
            Halt(other);
            Jump(other);
        }
    }

    // As long as he has to wait, all on his track do.
    void Halt(const Rider& rider) {
        for (Rider& other : riders)
            if (other.track == rider.track) rider.waits ? other.trolley.PauseTweens() : other.trolley.ResumeTweens();
        if (rider.waits) Say(rider.who, rider.isHalf ? "After the lady!" : "Not in this traffic!");
    }

    void Jump(Rider& rider) {
        Play("jump");
        rider.track = rider.wanted;
        rider.trolley.position.y = rails[rider.track].position.y;
        rider.trolley.Nudge({0, 30}, 0.3f);
    }

    // Nobody will run into him there for a while; who has waited long is content with less. The two halves may meet.
    bool IsFree(const Rider& rider, const Rider* leaving = nullptr) const {
        float calm = peace - 0.4f * float(GetScene().waits.Now() - rider.since);
        for (const Rider& other : riders) {
            if (&other == leaving || other.track != rider.wanted || (rider.isHalf && other.isHalf)) continue;
            for (float later = 0; later <= std::max(calm, 0.f); later += 0.1f)
                if (std::abs(PlaceOf(rider, later) - PlaceOf(other, later)) < room) return false;
        }
        return true;
    }

    // To and fro between the two ends of the track.
    static float PlaceOf(const Rider& rider, float later) {
        float way = rider.trolley.position.x + rider.speed * later;
        return std::abs(std::remainder(way + turn, 4 * turn)) - turn;
    }

    void Meet(int one, int other) {
        bool isWhole = one == 0 && other == 3;
        if (!isWhole && !std::exchange(hasBumped, true)) return Scare(riders[size_t(one)], riders[size_t(other)]);
        for (Node& trolley : trolleys) trolley.KillTweens();
        if (isWhole) Win(Join());
        else Res(Crash(riders[size_t(one)], riders[size_t(other)]));
    }

    // Whether the mare has kissed him.
    bool Bump(const Rider& one, const Rider& other) {
        Play("hit");
        boom->SetPlace((one.trolley.Place() + other.trolley.Place()) * 0.5f + Vec2{0, 90});
        boom->Appear(0.6f);
        bool isBride = &one.who == &bride.Get() || &other.who == &bride.Get();
        isBride ? Say(bride, "You're a horse!") : Say(mare, "Mwah!");
        return !isBride;
    }

    // On the way to the other half somebody may be run into once. They flee, each to the track from which he came.
    void Scare(const Rider& one, const Rider& other) {
        Bump(one, other);
        for (int i = 0; i < rails.size(); i++) {
            Rider& rider = riders[size_t(i)];
            rider.track = rider.wanted = rider.before = i;
            rider.waits = false;
            rider.trolley.position.y = rails[i].position.y;
            rider.trolley.ResumeTweens();
        }
    }

    Routine Crash(Rider& one, Rider& other) {
        bool kisses = Bump(one, other);
        co_await Wait(0.5f);
        if (kisses) mask->JumpTo(mask->position + Vec2{-90, -110}, 60, 0.5f);
        float fall = one.trolley.position.x < other.trolley.position.x ? 80 : -80;
        one.trolley.TurnBy(fall, 0.4f);
        other.trolley.TurnBy(-fall, 0.4f);
        co_await Wait(1);
    }

    Routine Join() {
        Play("snap");
        horse->SetPlace((trolleys[0].Place() + trolleys[3].Place()) * 0.5f + Vec2{0, 130});
        front->Hide();
        back->Hide();
        horse->PopIn();
        co_await Wait(0.7f);
        Play("horse");
        co_await horse->TurnTo(14, 0.4f);
        co_await Wait(0.4f);
        co_await horse->TurnTo(0, 0.3f);
        horse->Hide();
        for (Person* half : {&front.Get(), &back.Get()}) {
            half->SetPlace(horse->Place() + Vec2{half == &front.Get() ? -45.f : 45.f, 0});
            half->Show();
            half->SetPose("run");
        }
        Play("steps");
        front->MoveBy({-900, 0}, 1.6f, Ease::InQuad);
        co_await back->MoveBy({900, 0}, 1.6f, Ease::InQuad);
    }
};
LEVEL(Level509);
