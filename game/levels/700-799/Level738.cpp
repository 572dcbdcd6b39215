/*
 * Throws three players and the president out of the window and then shuts it. Sell counts each one
 * and passes him to Throw, or for the fourth to Shut, which throws him itself before closing. The
 * order of the four doesn't matter.
 */
#include "game/levels/framework/Level.h"

// A transfer window is a window. Out with everybody who wears a price tag, the president too.
class Level738 : public LevelBase {
    PIECE(Node, window, sky, sash, president);
    PIECE(Person, lady);
    PIECES(Node, players, 3);
    int sold = 0;

    void Start() override {
        WhenBrought(players, window, [this](Node& player) { Sell(player); });
        WhenBrought(president, window, [this] { Sell(president); });
    }

    void Sell(Node& one) {
        // He can't be dragged again, so nobody is counted twice.
        SetDraggable(one, false);
        if (++sold == 4) Win(Shut(one));
        else Throw(one);
    }

    Routine Throw(Node& one) {
        Lock lock(one);
        Play("swish");
        one.ScaleTo(0.3f, 0.7f);
        one.TurnBy(200, 0.7f);
        co_await one.JumpTo(sky->Place(), 120, 0.7f);
        one.Vanish();
        Say(sky, "Got him!");
        sash->MoveBy({0, -22}, 0.3f);
        // Read after the flight: if the fourth is sold while the third is still in the air, the
        // question is left out.
        if (sold == 3) Say(lady, "One, two, three ... And who's the fourth?");
    }

    Routine Shut(Node& last) {
        co_await Throw(last);
        // The sash is still sliding from the throw; this lets its 0.3 seconds end before it slams.
        co_await Wait(0.8f);
        co_await sash->MoveYTo(-78, 0.15f, Ease::InQuad);
        Play("door");
        window->Shake(12);
        lady->SetFace("star-struck");
        lady->SetPose("cheer");
    }
};
LEVEL(Level738);
