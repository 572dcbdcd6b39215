#include "game/levels/framework/Level.h"
#include "game/levels/framework/Stretched.h"

#include <algorithm>

// A goal has as many o's as he has seconds, or as two fingers pull out of it. Each rolls one seat further up the stand.
class Level735 : public LevelBase {
    PIECES(Person, fans, 9);             // from the bottom row up
    PIECE(Person, man);
    PIECE(Label, word);
    PIECE(Node, microphone);
    VALUE(std::string, cry);
    static constexpr int seats = 3;      // in a row
    std::vector<int> woken = {-1, -1, -1};       // the seat that he has reached in each row
    float shouted = -1;                  // seconds; below 0 he is silent

    void Start() override {
        WhenPressed(Pieces{man, microphone, word}, [this] { Shout(); });
        WhenReleased(Pieces{man, microphone, word}, [this] { Land(); });
        WhenSwiped(fans, [this] { Wave(); });
    }

    // Seat 1 for a short one, then one more each second.
    int Seat() const { return std::clamp(int(std::lround(shouted)), 1, fans.size()) - 1; }

    void Shout() {
        if (shouted >= 0) return;
        shouted = 0;
        man->SetFace("face-with-open-mouth");
        Loop("horn");
    }

    void Step() override {
        if (shouted < 0) return;
        int before = Seat();
        shouted = std::max(shouted + FrameSeconds(), (word->scale.x - 1) * float(fans.size()));
        word->SetText(Stretched(cry, size_t(Seat())));
        if (Seat() != before) fans[Seat()].Nudge({0, 24});
    }

    void Land() {
        if (shouted < 0) return;
        StopSounds();
        int seat = Seat(), row = seat / seats;
        shouted = -1;
        word->ScaleTo(1, 0.3f);
        man->SetFace("grinning-face");
        int before = std::exchange(woken[row], seat);
        if (before == seat) return void(fans[seat].Nudge({0, 40}));
        if (before >= 0) {
            Say(fans[seat], "We heard you! But the others didn't.");
            return Res();
        }
        for (int i = 0; i < seats; i++) {
            fans[row * seats + i].SetFace("star-struck");
            fans[row * seats + i].Nudge({0, 40});
        }
        Play("clap");
        if (std::ranges::count(woken, -1) == 0) Win(Cheer());
        else Say(fans[seat], "Goal? Goal!");
    }

    // All of them in their sleep.
    Routine Wave() {
        Play("yawn");
        for (Person& fan : fans) {
            fan.Nudge({0, 30});
            co_await Wait(0.1f);
        }
    }

    Routine Cheer() {
        Play("tada");
        man->SetFace("partying-face");
        for (int i = 0; i < 3; i++) {
            for (Person& fan : fans) fan.Nudge({0, 40});
            co_await Wait(0.5f);
        }
        Say(man, "... ooooo ...");
    }
};
LEVEL(Level735);
