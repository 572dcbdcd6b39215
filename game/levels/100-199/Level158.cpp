#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

#include <algorithm>
#include <map>

// Whoever never keeps still anyway can rock a cradle, too: belly, foot, tail and pendulum.
class Level158 : public LevelBase {
    PIECES(Node, knots, 6);
    PIECES(Node, threads, 6);
    PIECES(Node, wools, 6);
    PIECES(Node, cradles, 4);
    PIECES(Person, babies, 4);
    PIECE(Person, dad);
    static constexpr int restless = 4;                       // the first ones
    std::map<int, int> tied;                                 // wool -> cradle
    int complaints = 0;              // the first one only tells

    void Start() override {
        for (int wool = 0; wool < wools.size(); wool++) {
            Line& thread = threads[wool].Need<Line>();
            thread.startTarget = &knots[wool];
            thread.endTarget = &wools[wool];
            WhenTaken(wools[wool], [=, this] { Untie(wool); });
            WhenBrought(wools[wool], cradles, [=, this](int cradle) { Tie(wool, cradle); });
            WhenDropped(wools[wool], [=, this] { if (!tied.contains(wool)) SendHome(wools[wool]); });
        }
    }

    // Whatever hangs there already goes home.
    void Free(int cradle) {
        auto knot = std::ranges::find_if(tied, [=](auto& one) { return one.second == cradle; });
        if (knot == tied.end()) return;
        int wool = knot->first;
        Untie(wool);
        SendHome(wools[wool]);
    }

    void Tie(int wool, int cradle) {
        Untie(wool);
        Free(cradle);
        Play("snap");
        tied[wool] = cradle;
        wools[wool].MoveTo(cradles[cradle], 0.25f);
        if (wool < restless) {
            cradles[cradle].StartPlaying("sway", 9, 1.2f);
            babies[cradle].SetFace("sleeping-face");
        } else {
            complaints++;
            Say(babies[cradle], "It doesn't rock! Waaah!");
        }
        if (int(tied.size()) == cradles.size()) Look();
    }

    void Untie(int wool) {
        auto knot = tied.extract(wool);
        if (!knot) return;
        cradles[knot.mapped()].StopPlaying();
        babies[knot.mapped()].SetFace("loudly-crying-face");
    }

    void Look() {
        int last = tied.rbegin()->first;
        if (last >= restless) return complaints > 1 ? Res() : void();
        Win(2);
        Play("snore");
        dad->SetPose("lie");
        dad->SetFace("sleeping-face");
        dad->MoveBy({0, -60}, 0.3f);
    }
};
LEVEL(Level158);
