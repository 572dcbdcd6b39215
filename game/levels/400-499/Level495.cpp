/*
 * Turns the smuggler over, by finger or with the phone itself, to shake out what he hides. Turning
 * and shaking lead to Search, which wins with FallOut if open is shown and otherwise gives a hint.
 * Button swaps shut and open and goes on to Search when he's already turned, so unbuttoning and
 * turning can come in either order.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// Everything here has been turned upside down but the fat man, and that takes a phone.
class Level495 : public LevelBase {
    PIECE(Node, shut, open, eyes, cat, dog);
    PIECE(Person, smuggler, officer);
    PIECES(Node, things, 4);

    void Start() override {
        using enum Device::Pose;
        for (Device::Pose way : {UpsideDown, LandscapeLeft, LandscapeRight, FaceDown})
            WhenTurned(way, [this] { Search(); });
        WhenShaken([this] { Search(); });
        WhenTapped(things, [&, this](Node& thing) { TurnThing(thing); });
        WhenTapped(smuggler, [this] { Button(); });
        // The turn back to 0 may still be running and would fight the finger.
        WhenPressed(smuggler, [this] { smuggler->KillTweens(); });
        // Both arms need the same type, and Search returns void, hence the cast.
        WhenReleased(smuggler, [this] { IsTurned() ? Search() : void(smuggler->TurnTo(0, 0.3f)); });
    }

    bool IsTurned() const {
        constexpr float enough = 120;
        // Either direction counts: 130 and -130 are turned, 120 isn't yet. A phone in any pose but
        // Portrait is enough by itself.
        return std::abs(Signed(smuggler->angle)) > enough || Phone().GetPose() != Device::Pose::Portrait;
    }

    Routine TurnThing(Node& thing) {
        Lock lock(thing);
        Play("spin");
        co_await thing.TurnBy(180, 0.5f);
        co_await Wait(0.4f);
        Say(officer, "I've only just done that!");
        co_await thing.TurnBy(180, 0.5f);
    }

    void Button() {
        Play("zip");
        // Read before the swap: true means that this tap opens him.
        bool opens = shut->IsShown();
        shut->SetShown(!opens);
        open->SetShown(opens);
        if (!opens) Say(smuggler, "Pardon me. Big lunch.");
        else if (IsTurned()) Search();
    }

    void Search() {
        if (open->IsShown()) return Win(FallOut());
        Play("cat");
        shut->Punch(0.15f, 0.8f);
        smuggler->SetFace("hot-face", 2);
        Say(smuggler, "Oof! Something's kicking my buttons!");
    }

    // Down is where the player's floor is. The dog gets there first.
    Routine FallOut() {
        Vec2 down = Phone().Gravity();
        if (down == Vec2{}) down = {0, -1};
        // Works on each axis by itself: {0, -1} gives {0, -450}, {0, 1} gives {0, 330} and {1, 0}
        // gives {310, 0}.
        Vec2 floor = down * Vec2{310, down.y > 0 ? 330.0f : 450.0f};
        float turn = AngleOf(down) + 90;
        dog->MoveTo(floor, 0.6f);
        dog->TurnTo(turn + 180, 0.6f);
        smuggler->SetFace("hot-face");
        co_await Wait(0.4f);
        eyes->Hide();
        cat->angle = turn;
        cat->Show();
        Play("cat");
        // Stops 130 short of the dog's spot. The dog is there after 0.6 seconds and the cat after
        // 1.2, so he's in place to be landed on.
        co_await cat->MoveTo(floor - down * 130, 0.8f, Ease::InQuad);
        Play("bounce");
        dog->Punch(0.2f);
        officer->SetFace("astonished-face");
        co_await Wait(0.4f);
        Play("dog");
        Say(dog, "Woof?");
    }
};
LEVEL(Level495);
