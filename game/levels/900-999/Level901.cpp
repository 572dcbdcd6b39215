/*
 * Five lenses have to be shared out: two for each robber and one for the director. Fit counts the
 * robbers' lenses in fitted, and Serve notes the director's in served, for which he must first be
 * pulled to his feet. Either may come last, so both check whether the other is finished before
 * they win with Greet.
 */
#include "game/levels/framework/Level.h"

// Two men have four eyes. The fifth lens is for somebody who only wants one.
class Level901 : public LevelBase {
    PIECE(Person, director);
    PIECE(Node, eyeglass, risen);
    PIECES(Person, robbers, 2);
    PIECES(Node, lenses, 5);
    PIECES(Node, rings, 4);
    std::array<int, 2> fitted{};
    static constexpr float threshold = 0.45f;    // of his way up: from there he gets to his feet
    bool stands = false, served = false;

    void Start() override {
        WhenTapped(director, [this] { Peep(); });
        When([this] { return Rise() > threshold; }, [this] { GetUp(); });
        WhenBrought(lenses, robbers, [this](Node& lens, int i) { Fit(lens, i); });
        WhenBrought(lenses, director, [this](Node& lens) { stands ? Serve(lens) : Peep(); });
    }

    void Peep() {
        if (served) return Say(director, "A wonderful view! Well, half of one.");
        if (!stands) director->Nudge({0, 130}, 1.6f);
        Say(director, "Has anybody found it?");
    }

    // 0 at his home and 1 at the height of risen, so the threshold means 45 percent of the way.
    float Rise() const { return (director->position.y - director->Home().y) / (risen->position.y - director->Home().y); }

    void GetUp() {
        stands = true;
        Play("snap");
        // From here the tween lifts him the rest of the way, and the finger must not pull against
        // it.
        SetDraggable(director, false);
        director->MoveTo(risen, 0.35f);
    }

    void Fit(Node& lens, int i) {
        if (fitted[size_t(i)] == 2) return Refuse(lens, robbers[i], "I've only got two eyes!");
        Play("snap");
        // Robber i owns rings 2i and 2i + 1. The old count picks the ring and is then raised: the
        // second robber's second lens goes to 2 * 1 + 1 = 3.
        lens.SeatOn(rings[2 * i + fitted[size_t(i)]++]);
        if (fitted[size_t(i)] == 2) robbers[i].SetFace("grinning-face");
        if (fitted[0] + fitted[1] < 4) return;
        if (served) Win(Greet());
        else Say(robbers[i], "Now I can see! But whose is that one?");
        if (!served) director->StartPlaying("shake", 10, 0.8f);
    }

    void Serve(Node& lens) {
        Play("snap");
        lens.SetParent(director);
        lens.SeatOn(eyeglass);
        // A second lens for him leaves three for the robbers' four eyes, so the level can't be
        // solved any more.
        if (served) Res(Alarm());
        else if (fitted[0] + fitted[1] == 4) Win(Greet());
        else Say(director, "A wonderful view! Well, half of one.");
        // Set last, because the test above must still see whether an earlier lens was there.
        served = true;
    }

    Routine Greet() {
        co_await Wait(0.5f);
        director->SetFace("smiling-face-with-smiling-eyes");
        for (Person& robber : robbers) robber.SetPose("wave");
        Say(director, "Such charming customers!");
        co_await Wait(1);
    }

    Routine Alarm() {
        co_await Wait(0.4f);
        Play("alarm");
        Say(director, "With two I can see everything! MASKS!");
        for (Person& robber : robbers) robber.SetFace("face-screaming-in-fear");
        co_await Wait(1);
    }
};
LEVEL(Level901);
