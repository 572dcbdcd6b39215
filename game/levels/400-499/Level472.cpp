#include "game/levels/framework/Level.h"
#include "game/levels/framework/Stretched.h"

#include <algorithm>

// A sentence ends at its full stop, so that has to be further away.
class Level472 : public LevelBase {
    PIECE(Label, words);
    PIECE(Node, stop, window, arms);
    PIECE(Person, prisoner, judge, policeman);
    VALUE(std::string, sentence);
    static constexpr float walk = 10, run = 2.5f, gap = 40;
    float shortest = 0, letter = 0;              // widths of the sentence and of what makes it longer
    bool walks = false;                          // once the question has been read

    void Start() override {
        Measure();
        WhenTapped(stop, [this] { Stretch(100); });
        const bool toTheLeft = words->scale.x < 0;           // as Arabic is read
        WhenSwiped(words, toTheLeft ? "left" : "right", [this] { Stretch(200); });
        WhenSwiped(stop, toTheLeft ? "right" : "left", [this] { Say(judge, "Shorter? That's what they all say."); });
        for (const char* way : {"up", "down"}) WhenSwiped(stop, way, [this] { Say(judge, "TEN YEARS!"); });
        After(reading, [this] { walks = true; });
    }

    // It ends at its full stop in every language, and he begins where it does.
    void Measure() {
        words->SetText(Stretched(sentence, 1));
        letter = words->size.x;
        words->SetText(Stretched(sentence, 0));
        shortest = words->size.x;
        letter -= shortest;
        words->position.x = std::max(words->position.x, stop->position.x - gap / 2 - shortest);
        stop->position.x = words->position.x + shortest + gap / 2;
        prisoner->SetHome({words->position.x + gap, prisoner->Home().y});
        prisoner->position = prisoner->Home();
    }

    void Stretch(float way) {
        Play("slide");
        stop->position.x = std::min(stop->position.x + way, window->position.x - gap);
        stop->Punch(0.3f);
    }

    // "Ten years." has as many e's as there is room.
    void LateStep() override {
        float room = stop->position.x - gap / 2 - words->position.x - shortest;
        words->SetText(Stretched(sentence, size_t(std::max(0.f, room / letter))));
        bool reachesWindow = stop->position.x > window->position.x - 2 * gap;
        if (IsOver() || !(walks || reachesWindow)) return;
        prisoner->position.x += (window->position.x - prisoner->Home().x) * FrameSeconds() / (reachesWindow ? run : walk);
        if (prisoner->position.x > window->position.x - gap) return Win(Leave());
        if (prisoner->position.x > stop->position.x + gap) Res(Fall());
    }

    Routine Leave() {
        Play("jump");
        judge->SetFace("face-exhaling");
        co_await prisoner->JumpTo(window->position + Vec2{60, 40}, 60, 0.6f);
        prisoner->SetPose("wave");
        Say(prisoner, "Thank you, Your Honour!");
        policeman->SetFace("face-with-open-mouth");
    }

    Routine Fall() {
        Play("fall");
        co_await prisoner->MoveTo(arms, 0.6f, Ease::InQuad);
        Say(policeman, "Gotcha!");
    }
};
LEVEL(Level472);
