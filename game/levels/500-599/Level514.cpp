/*
 * A dog and a tortoise drive two engines round an oval, and she comes in first only if he stops at
 * a post. Step moves both engines by angle; who drives which is kept only in the drivers' parents,
 * which ChangeOver swaps and Dogs reads. Plant fixes the post, and when the dog gets near it,
 * Sniff starts Race if his engine has its largest size.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <cmath>

// Nothing stops a dog but a post, once he is large enough to reach it.
class Level514 : public LevelBase {
    PIECES(Node, engines, 2);
    PIECES(Node, buttons, 2);
    PIECE(Node, track, signal, dog, tortoise, sniffer, puddle, first);
    static constexpr float finish = -55;                 // just behind the line, in degrees
    static constexpr float brakes = 26;
    const Vec2 rails[2] = {{310, 225}, {235, 150}}, between = {272, 187};
    std::optional<float> post;                           // where it stands
    int sizes[2] = {};
    float places[2] = {-30, -75};
    float dogsPace = 72, tortoisesPace = 24;             // in a second

    void Start() override {
        for (Node& engine : engines) {
            LookAhead(engine);
            WhenBrought(Pieces{dog, tortoise}, engine, [&, this](Node& driver) { if (driver.Parent() != &engine) ChangeOver(); });
        }
        WhenTapped(buttons, [this](int i) { Resize(i); });
        WhenBrought(signal, track, [this] { Plant(); });
        // Places grow on past 360, hence Signed. With the post at 90 he sniffs between 60 and 68,
        // shortly before he gets there.
        When([this] { return post && std::abs(Signed(*post - brakes - places[Dogs()])) < 4; }, [this] { Sniff(); });
    }

    int Dogs() const { return engines.IndexOf(*dog->Parent()); }

    Vec2 At(Vec2 rail, float place) { return track->position + Turned({1, 0}, place) * rail; }

    void Step() override {
        for (int i = 0; i < engines.size(); i++) {
            places[i] += FrameSeconds() * (dog->Parent() == &engines[i] ? dogsPace : tortoisesPace);
            engines[i].position = At(rails[i], places[i]);
        }
    }

    void ChangeOver() {
        // Kept before the dog moves, or both would end up on one engine.
        Node& dogs = *dog->Parent();
        dog->SetParentLocal(*tortoise->Parent());
        tortoise->SetParentLocal(dogs);
    }

    // The third time it's small again.
    void Resize(int i) {
        Play("pop");
        buttons[i].Punch(0.2f);
        sizes[i] = (sizes[i] + 1) % 3;
        engines[i].ScaleTo(1 + 0.2f * float(sizes[i]), 0.2f);
    }

    void Plant() {
        Play("snap");
        SetDraggable(signal, false);
        // Dividing by the radii makes a circle of the oval, so this is the kind of angle that At
        // takes. The post then moves from where it was dropped onto the oval between the rails.
        post = AngleOf((signal->position - track->position) * Vec2{1 / between.x, 1 / between.y});
        signal->ScaleTo(0.75f, 0.2f);
        signal->MoveTo(At(between, *post), 0.2f);
    }

    void Sniff() {
        if (sizes[Dogs()] == 2) Win(Race());
        else Say(dog, "A post! Oh, I'm too small to reach it!");
    }

    Routine Race() {
        int dogs = Dogs();
        dogsPace = 0;
        Play("slide");
        dog->Hide();
        sniffer->position = signal->position + Vec2{signal->position.x > 0 ? -50.f : 50.f, 45};
        sniffer->PopIn();
        co_await Wait(0.8f);
        sniffer->TurnTo(-14, 0.3f);
        puddle->PopIn();

        constexpr float patience = 4;                    // seconds for the rest of her way
        // Ten laps are added against a negative rest: from 100 it's -55 - 100 + 3600 = 3445, which
        // leaves 205. That takes 205 / 4 = 51.25 a second; for a rest of 60, 15 would do, and she
        // keeps her 24.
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
