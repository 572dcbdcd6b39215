#include "game/levels/framework/Level.h"
#include "game/levels/framework/Stretched.h"

#include <algorithm>

// A sentence ends at its full stop, so that has to be further away.
class Level472 : public LevelBase {
    PIECE(Label, words);
    PIECE(Node, stop, window, arms);
    PIECE(Person, prisoner, judge, policeman);
    VALUE(std::string, sentence);
    static constexpr float walk = 10, run = 2.5f, letter = 30.5f, gap = 40;
    bool walks = false;

    void Start() override {
        WhenTapped(stop, [this] { Stretch(100); });
        WhenSwiped(words, "right", [this] { Stretch(200); });
        WhenSwiped(stop, "left", [this] { Say(judge, "Shorter? Nobody's ever asked for that."); });
        for (const char* way : {"up", "down"}) WhenSwiped(stop, way, [this] { Say(judge, "TEN YEARS!"); });
        After(reading, [this] { walks = true; });
    }

    void Stretch(float way) {
        Play("slide");
        stop->position.x = std::min(stop->position.x + way, window->position.x - gap);
        stop->Punch(0.3f);
    }

    // "Ten years." has as many e's as there is room.
    void LateStep() override {
        float start = words->position.x, room = stop->position.x - start;
        float rest = float(Characters(sentence).size()) - 2;
        size_t longer = size_t(std::max(0.f, room / letter - rest));
        words->SetText(Stretched(sentence, longer));
        bool reachesWindow = stop->position.x > window->position.x - 2 * gap;
        if (IsOver() || !(walks || reachesWindow)) return;
        prisoner->position.x += (window->position.x - prisoner->Home().x) * FrameSeconds() / (reachesWindow ? run : walk);
        if (prisoner->position.x > window->position.x - gap) return Win(Leave());
        if (prisoner->position.x <= stop->position.x + gap) return;
        if (IsThinking()) StartAgain();
        else Res(Fall());
    }

    Routine StartAgain() {
        walks = false;
        Say(prisoner, "I'm walking as slowly as I can!");
        co_await prisoner->MoveTo(prisoner->Home(), 1);
        walks = true;
    }

    Routine Leave() {
        Play("jump");
        judge->SetFace("face-exhaling");
        co_await prisoner->JumpTo(window->position + Vec2{60, 40}, 60, 0.6f);
        prisoner->SetPose("wave");
        Say(prisoner, "Thank you, your honour!");
        policeman->SetFace("face-with-open-mouth");
    }

    Routine Fall() {
        Play("fall");
        co_await prisoner->MoveTo(arms, 0.6f, Ease::InQuad);
        Say(policeman, "Gotcha!");
    }
};
LEVEL(Level472);
