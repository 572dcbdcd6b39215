#include "game/levels/framework/Level.h"

#include <algorithm>

// It's only a film: played backwards, what has fallen down flies back into her hand.
class Level10 : public LevelBase {
    PIECE(Person, girl);
    PIECE(Node, hand, lawn, dog, ice, knob, play, past, future);
    static constexpr float reach = 270;          // from now to either end of the film
    static constexpr float nearly = 0.9f;        // of the way is as good
    float time = 0;                              // -1 when she still has it, 1 when the dog has

    void Start() override {
        WhenTapped(past, [this] { Win(Rewind()); });
        WhenTapped(Pieces{play, future}, [this] { knob->MoveXTo(knob->Home().x + reach, 1); });
        When([this] { return time < -nearly; }, [this] { Win(Rewind()); });
        When([this] { return time == 1; }, [this] { Burp(); });
    }

    void LateStep() override {
        float now = std::clamp((knob->position.x - knob->Home().x) / reach, -1.f, 1.f);
        if (now == time) return;
        time = now;
        past->scale.x = 1 + time;
        float back = std::max(0.f, -time), on = std::max(0.f, time);
        ice->SetPlace(lawn->Place() + (hand->Place() - lawn->Place()) * back);
        ice->angle = 165 * (1 - back);
        ice->scale = Vec2{1, 1} * std::min(1.f, 4 * (1 - on));
        dog->position = dog->Home() + Vec2{-230 * on, 0};
    }

    void Burp() {
        Play("burp");
        SendHome(knob);
        Say(girl, "No! Not THAT way!");
    }

    Routine Rewind() {
        Play("spin");
        co_await knob->MoveXTo(knob->Home().x - reach, 0.5f);
        girl->SetFace("astonished-face");
        Say(girl, "Quick, before it falls again!");
        co_await Wait(1.6f);
        Play("swallow");
        ice->Vanish();
        co_await Wait(0.6f);
        girl->SetFace("cold-face");
        girl->SetPose("scared");
        Say(girl, "Ow! Brain freeze!");
    }
};
LEVEL(Level10);
