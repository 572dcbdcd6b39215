/*
 * Sets Turn, which steps the cat through her three sides tap by tap, against Guard, which sends
 * the visitors up one by one. They meet in side: Guard reads it when a visitor has arrived, and a
 * match sends him off, while a mismatch ends the level through Res. The visitors come as 1, 0, 2,
 * so from side 0 the cat needs one tap, then two, then two more.
 */
#include "game/levels/framework/Level.h"

// Everybody stops for another side of her: mice for claws, dogs for a hump, and grandfathers for a tummy.
class Level517 : public LevelBase {
    PIECE(Node, cat, station);
    PIECE(Person, boy);
    PIECES(Node, sides, 3);
    PIECES(Node, visitors, 3);           // each stops for the side of the same number
    static constexpr int mouse = 0, dog = 1, grandpa = 2;
    static constexpr float way = 5, away = -640;
    int side = 0;

    struct Manners {
        std::string sound, asks, flees, enters;
    };
    const Manners manners[3] = {
        {"mouse", "No claws today? I'm just looking, thanks!", "Eek!", "One station, please. I've brought a bag."},
        {"dog", "Woof! What a tiny cat!", "Awoooo!", "Woof! Bagsy the longest one!"},
        {"hmm", "Just one little lap! Or is there a tummy to tickle?", "Ooooh! I'll get you some milk.", "Good puss! All aboard!"}};

    void Start() override {
        WhenTapped(cat, [this] { Turn(); });
        WhenTapped(visitors, [this](int kind) { Push(kind); });
        Guard();
    }

    void Turn() {
        int next = (side + 1) % sides.size();
        Play(next == 0 ? "scratch" : next == 1 ? "hiss" : "purr");
        sides[side].ReplaceWith(sides[next]);
        sides[next].Punch(0.1f);
        side = next;
    }

    void Push(int kind) {
        visitors[kind].Nudge({-110, 0}, 1.2f);           // he comes again, on tiptoe
        Say(visitors[kind], side == kind ? manners[kind].flees : manners[kind].asks);
    }

    Routine Guard() {
        co_await Wait(reading);
        for (int kind : {dog, mouse, grandpa}) {
            Node& visitor = visitors[kind];
            co_await Come(visitor, kind);
            // What counts is the side shown at the end of the walk, so the cat may still be turned
            // while he's coming.
            if (side != kind) co_return Res(PlayTrains(visitor, kind));
            Say(visitor, manners[kind].flees);
            co_await Leave(visitor, kind == grandpa ? 1.5f : 0.8f);
        }
        Win(Wake());
    }

    Routine Come(Node& visitor, int kind) {
        Play(manners[kind].sound);
        if (!visitor.IsShown()) visitor.FadeIn(0.4f);
        if (side != kind) Say(visitor, manners[kind].asks);
        co_await visitor.MoveXTo(cat->position.x - 230, way, Ease::Linear);
    }

    Routine Leave(Node& visitor, float seconds) {
        // The time is spent twice, standing first and then walking, so grandpa's 1.5 makes 3
        // seconds in all.
        co_await Wait(seconds);
        visitor.scale.x *= -1;
        co_await visitor.MoveTo({away, visitor.Home().y}, seconds);
        visitor.Hide();
    }

    Routine PlayTrains(Node& visitor, int kind) {
        // Claws hurt grandpa alone; if he finds side 1 he gets on with his usual words.
        bool hurt = kind == grandpa && side == 0;
        Say(visitor, hurt ? "Ow!" : manners[kind].enters);
        co_await visitor.JumpTo(station->position + Vec2{-60, 0}, 200, 0.9f);
        Play(hurt ? "crack" : "steps");
        if (hurt) visitor.TurnTo(-80, 0.3f);
        co_await station->TurnTo(-25, 0.3f);
    }

    Routine Wake() {
        Play("rooster");
        boy->SetFace("grinning-face");
        cat->SetMood("happy");
        co_await Wait(0.8f);
        Say(boy, "All my trains! And who's drunk my milk?");
    }
};
LEVEL(Level517);
