#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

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
    std::map<int, int> tied;                                 // cradle -> wool

    void Start() override {
        for (int wool = 0; wool < wools.size(); wool++) {
            Line& thread = threads[wool].Need<Line>();
            thread.startTarget = &knots[wool];
            thread.endTarget = &wools[wool];
            for (int cradle = 0; cradle < cradles.size(); cradle++)
                WhenBrought(wools[wool], cradles[cradle], [=, this] { if (!tied.contains(cradle)) Tie(wool, cradle); });
        }
    }

    void Tie(int wool, int cradle) {
        Play("snap");
        tied[cradle] = wool;
        wools[wool].SeatOn(cradles[cradle]);
        if (wool < restless) {
            cradles[cradle].StartPlaying("sway", 9, 1.2f);
            babies[cradle].SetFace("sleeping-face");
        }
        if (int(tied.size()) == cradles.size()) Look();
    }

    void Look() {
        for (auto& [cradle, wool] : tied)
            if (wool >= restless) return Wrong([this] { Untie(); });
        Win(2);
        Play("snore");
        dad->SetPose("lie");
        dad->SetFace("sleeping-face");
        dad->MoveBy({0, -60}, 0.3f);
    }

    void Untie() {
        for (auto& [cradle, wool] : tied) {
            wools[wool].SetTouchable(true);
            wools[wool].GoHome();
            cradles[cradle].StopPlaying();
            babies[cradle].SetFace("loudly-crying-face");
        }
        tied.clear();
    }
};
LEVEL(Level158);
