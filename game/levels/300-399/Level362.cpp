/*
 * Swiping a web or bringing the spider to the harp wins through WakeThemUp, which moves a web into
 * the harp and sets the sleepers dancing.
 */
#include "game/levels/framework/Level.h"

// The threads of a cobweb are as good as the strings of a harp, and fit one.
class Level362 : public LevelBase {
    PIECES(Node, webs, 2);
    PIECE(Node, harp, spider);
    PIECES(Person, sleepers, 4);
    PIECE(Person, minstrel);

    void Start() override {
        Repeat("snore", 3);
        WhenBrought(spider, harp, [this] {
            spider->SeatOn(harp);
            // No web was touched here, so the second one is chosen for the spider.
            Win(WakeThemUp(webs[1]));
        });
        WhenSwiped(webs, [this](Node& web) { Win(WakeThemUp(web)); });
    }

    Routine WakeThemUp(Node& web) {
        StopSounds();
        Play("guitar");
        Loop("music");
        web.Shake(14, 0.8f);
        web.MoveTo(harp, 0.6f);
        web.ScaleTo(0.5f, 0.6f);
        minstrel->SetFace("star-struck");
        for (int step = 0; step < 4; step++) {
            for (Person& one : sleepers) {
                one.SetFace("grinning-face");
                // Even steps hug and lean to -8, odd ones cheer and lean to 8, so four steps of
                // 0.6 seconds sway twice each way.
                one.SetPose(step % 2 ? "cheer" : "hug");
                one.TurnTo(step % 2 ? 8 : -8, 0.3f);
            }
            co_await Wait(0.6f);
        }
    }
};
LEVEL(Level362);
