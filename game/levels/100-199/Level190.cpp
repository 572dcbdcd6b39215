/*
 * The two arrows count through the prisoner's exercises, skipping 6, and at 9 he stands on his
 * head with a 6 for his number. There he is found out by turning the phone upside down or by
 * tipping him over. Both ways end in FindHim, and at other numbers the turned phone just makes him
 * fall.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// Number 6 is standing on his head, and so he's counted as a 9.
class Level190 : public LevelBase {
    PIECE(Node, up, down);
    PIECE(Person, prisoner, guard);
    PIECE(Label, number);
    static constexpr int last = 9, escaped = 6, headstand = 9;
    // The index is the number. Entry 6 isn't used, because Count steps over it.
    const std::vector<std::string> exercises = {"stand", "hips", "cheer", "kneel", "jump", "hang", "", "run", "hug", "stand"};
    int num = 5;

    void Start() override {
        WhenTapped(up, [this] { Count(1); });
        WhenTapped(down, [this] { Count(-1); });
        WhenTurned(Device::Pose::UpsideDown, [this] { num == headstand ? Win(FindHim()) : Fall(); });
        WhenReleased(prisoner, [this] { prisoner->TurnTo(Usual(), 0.2f); });
        When([this] { return num == headstand && IsTipped(); }, [this] { Win(FindHim()); });
    }

    // Whoever is pulled over that far falls on his feet.
    bool IsTipped() const {
        constexpr float balance = 60;
        // Measured from the way he stands at this number: at 9 that is 180, so an angle of 110 is
        // 70 off and tips him, while 130 is just 50 off.
        return std::abs(Signed(prisoner->angle - Usual())) > balance;
    }

    float Usual() const { return num == headstand ? 180 : 0; }

    void Count(int way) {
        Play("buttonClick");
        // At 0 and 9 a further tap changes nothing, so the index stays inside the exercises.
        num = std::clamp(num + way, 0, last);
        if (num == escaped) {
            // Goes on in the same direction: up from 5 leads to 7, down from 7 leads to 5.
            num += way;
            Say(guard, "See? 6 is missing! And there's nobody after 9.");
        }
        prisoner->SetPose(exercises[num]);
        prisoner->KillTweens();          // he may be on his way back
        prisoner->angle = Usual();
        number->SetText(std::to_string(num == headstand ? escaped : num));
        Teach(prisoner, "tap", num == headstand ? "Number 9! As you can see." : "I'm still here!");
        // The phone may have been upside down before he got to 9, when the turn itself did no more
        // than make him fall.
        if (num == headstand && Phone().GetPose() == Device::Pose::UpsideDown) Win(FindHim());
    }

    void Fall() {
        Play("fall");
        prisoner->Nudge({0, 150}, 0.8f);
        Say(prisoner, "Hey!");
    }

    Routine FindHim() {
        Play("fall");
        // With the phone upside down, 180 is the angle that looks upright to the player.
        prisoner->TurnTo(Phone().GetPose() == Device::Pose::UpsideDown ? 180 : 0, 0.2f);
        prisoner->SetFace("flushed-face");
        Say(prisoner, "I was only doing a headstand!");
        co_await Wait(0.6f);
        guard->SetFace("star-struck");
        guard->SetPose("hug");
    }
};
LEVEL(Level190);
