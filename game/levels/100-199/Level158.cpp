/*
 * Ties wool to cradles and judges the result only when each cradle has one. Start() strings every
 * thread between its knot and its wool. A wool brought to a cradle goes to Tie(), which counts it
 * in tied, while Rock() counts the restless ones in rocking, so comparing the two at the end picks
 * the outcome.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

// Whoever never keeps still anyway can rock a cradle, too: belly, foot, tail and pendulum.
class Level158 : public LevelBase {
    PIECES(Node, knots, 6);
    PIECES(Node, threads, 6);
    PIECES(Node, wools, 6);
    PIECES(Node, cradles, 4);
    PIECES(Person, babies, 4);
    PIECE(Person, dad);
    static constexpr int restless = 4;                       // the first ones
    bool isTaken[4] = {};
    int tied = 0, rocking = 0;

    void Start() override {
        for (int wool = 0; wool < wools.size(); wool++) {
            Line& thread = threads[wool].Need<Line>();
            thread.startTarget = &knots[wool];
            thread.endTarget = &wools[wool];
        }
        WhenBrought(wools, cradles, [this](int wool, int cradle) { Tie(wool, cradle); });
    }

    void Tie(int wool, int cradle) {
        // A second wool for the same cradle is turned away before it can be counted.
        if (std::exchange(isTaken[cradle], true)) return Refuse(wools[wool], babies[cradle]);
        Play("snap");
        wools[wool].SeatOn(cradles[cradle]);
        if (wool < restless) Rock(cradle);
        else Say(babies[cradle], "It's not rocking! Waaah!");
        if (++tied < cradles.size()) return;
        // Wools 0, 1, 3 and 5 give rocking 3 against tied 4, which isn't enough for Rest().
        rocking == tied ? Rest() : Res();
    }

    void Rock(int cradle) {
        rocking++;
        cradles[cradle].StartPlaying("sway", 9, 1.2f);
        babies[cradle].SetFace("sleeping-face");
    }

    void Rest() {
        Win(2);
        Play("snore");
        dad->SetPose("lie");
        dad->SetFace("sleeping-face");
        dad->MoveBy({0, -60}, 0.3f);
    }
};
LEVEL(Level158);
