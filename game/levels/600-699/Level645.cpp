/*
 * Takes the lady over three icebergs, with berg as the index of the one she stands on. A tap on
 * her or bringing her to a walrus runs Go, which compares her berg with the next. If the heights
 * differ too much she refuses, otherwise Cross takes her to the second and Catch to the third,
 * which wins.
 */
#include "game/levels/framework/Level.h"

// She doesn't go down to anybody, but icebergs can be pushed until the next one stands as high as she does.
class Level645 : public LevelBase {
    PIECES(Node, bergs, 3);
    PIECES(Node, walruses, 2);
    PIECE(Node, oar, cake);
    PIECE(Person, lady);
    const Vec2 seat{-58, 112};           // beside a walrus
    int berg = 0;                        // hers

    void Start() override {
        WhenDropped(bergs, [this] { if (IsLevel()) lady->Nudge({0, 40}); });
        WhenTapped(lady, [this] { Go(); });
        WhenBrought(lady, walruses, [this] { Go(); });
    }

    // They hold it up between them.
    void LateStep() override {
        Vec2 one = walruses[0].Place() + Vec2{0, 86}, other = walruses[1].Place() + Vec2{0, 86};
        // Lies midway between two points 86 above the walruses and along the line that joins them,
        // so it follows when either moves.
        oar->position = (one + other) * 0.5f;
        oar->angle = AngleOf(other - one);
    }

    // Positive when the next berg is higher. It reads one past berg, so berg has to be 0 or 1.
    float Rise() const { return bergs[berg + 1].position.y - bergs[berg].position.y; }

    bool IsLevel() const { return std::abs(Rise()) <= 45; }

    void Go() {
        if (!IsLevel()) Refuse();
        else if (berg == 0) Cross();
        else Win(Catch());
    }

    void Refuse() {
        Play("hmm");
        Say(lady, Rise() > 0 ? "Up there? I'm a lady, not a goat!" : "Down there? Never!");
    }

    Tween Hop() {
        Play("jump");
        lady->SetPose("jump");
        lady->SetParent(GetNode());
        walruses[berg].TurnTo(-18, 0.3f);
        // berg goes up only here, after the walrus beside her old place has tipped, and Land
        // relies on the new value.
        return lady->JumpTo(bergs[++berg].Place() + seat, 130, 0.8f);
    }

    void Land() {
        lady->SetPose("wave");
        lady->SetParent(bergs[berg]);
        // Without a new home, sending her home would take her back to where she started.
        lady->SetHome(lady->position);
    }

    Routine Cross() {
        Lock lock(bergs[0], bergs[1], bergs[2], lady);
        // Looked up before she leaves, and true if her berg was pushed more than 60 below its
        // start.
        bool sank = bergs[0].position.y < bergs[0].Home().y - 60;
        co_await Hop();
        Land();
        if (sank) Say(lady, "If anybody asks, I was never here.");
    }

    Routine Catch() {
        Tween hop = Hop();
        // Half of the 0.8 second jump, so she snatches the cake in mid-air. Awaiting hop further
        // down covers the rest.
        co_await Wait(0.4f);
        Play("snap");
        cake->SetParent(lady);
        cake->MoveTo({-62, -14}, 0.2f);
        oar->FadeOut(0.3f);
        co_await hop;
        Land();
        lady->SetFace("face-savoring-food");
        Say(lady, "Good afternoon, gentlemen.");
        co_await lady->TurnTo(-20, 0.4f);
        co_await lady->TurnTo(0, 0.4f);
    }
};
LEVEL(Level645);
