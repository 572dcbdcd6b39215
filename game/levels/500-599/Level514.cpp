#include "game/levels/framework/Level.h"

#include <algorithm>
#include <cmath>

// Nothing stops a dog but a post.
class Level514 : public LevelBase {
    PIECES(Node, engines, 2);
    PIECE(Node, track, signal, dog, tortoise, sniffer, puddle, first);
    static constexpr float finish = -55;                 // just behind the line, in degrees
    const Vec2 rails[2] = {{310, 225}, {235, 150}};
    float places[2] = {-30, -75};
    float dogsPace = 72, tortoisesPace = 24;             // in a second

    void Start() override {
        for (Node& engine : engines) {
            LookAhead(engine);
            WhenBrought(Pieces{dog, tortoise}, engine, [&, this](Node& driver) { if (driver.Parent() != &engine) ChangeOver(); });
        }
        WhenBrought(signal, track, [this] { Win(Race()); });
    }

    Vec2 At(Vec2 rail, float place) { return track->position + Turned({1, 0}, place) * rail; }

    void Step() override {
        for (int i = 0; i < engines.size(); i++) {
            places[i] += FrameSeconds() * (dog->Parent() == &engines[i] ? dogsPace : tortoisesPace);
            engines[i].position = At(rails[i], places[i]);
        }
    }

    void ChangeOver() {
        Node& dogs = *dog->Parent();
        dog->SetParentLocal(*tortoise->Parent());
        tortoise->SetParentLocal(dogs);
    }

    Routine Race() {
        constexpr float brakes = 26;
        float post = AngleOf((signal->position - track->position) * Vec2{1 / rails[0].x, 1 / rails[0].y});
        signal->ScaleTo(0.75f, 0.2f);
        signal->MoveTo(At(rails[0], post), 0.2f);
        int dogs = engines.IndexOf(*dog->Parent());
        while (std::abs(Signed(post - brakes - places[dogs])) > 4) co_await Wait(0.01f);
        dogsPace = 0;
        Play("slide");
        dog->Hide();
        sniffer->position = signal->position + Vec2{signal->position.x > 0 ? -50.f : 50.f, 45};
        sniffer->PopIn();
        co_await Wait(0.8f);
        sniffer->TurnTo(-14, 0.3f);
        puddle->PopIn();

        constexpr float patience = 4;                    // seconds for the rest of her way
        float way = std::fmod(finish - places[1 - dogs] + 3600, 360.f);
        tortoisesPace = std::max(tortoisesPace, way / patience);
        co_await Wait(way / tortoisesPace);
        tortoisesPace = 0;
        Play("tada");
        first->PopIn();
        Say(tortoise, "First? ... First!");
    }
};
LEVEL(Level514);
