/*
 * Strikes twelve hours off the clock with a sword that must be sharpened first. Bringing the
 * grindstone together with the sword or the knight leads to Sharpen, which changes the sword's
 * picture. That picture is the record of its sharpness and decides between Strike and Bump. Strike
 * counts the hours, and the twelfth wins through Board.
 */
#include "game/levels/framework/Level.h"

// Whoever wants to kill the time strikes the hours off the clock, one by one.
class Level487 : public LevelBase {
    PIECE(Node, sword, grindstone, hands, gleam, loudspeaker);
    PIECE(Person, knight);
    PIECES(Node, hours, 12);
    PIECES(Person, children, 2);
    PICTURE(sharp);
    int struck = 0;

    void Start() override {
        Play("clock");
        WhenPasses(sword, grindstone, [this] { Sharpen(); });
        WhenBrought(grindstone, sword, [this] { Sharpen(); });
        WhenBrought(grindstone, knight, [this] { Sharpen(); });
        WhenBrought(knight, grindstone, [this] { Sharpen(); });
        WhenPasses(sword, hours, [&, this](Node& hour) { sword->Shows(sharp) ? Strike(hour) : Bump(hour); });
        WhenTapped(hands, [this] { TurnBack(); });
    }

    void Sharpen() {
        Play("scratch");
        sword->SetPicture(sharp);
        gleam->Appear(1);
        knight->SetFace("star-struck", 1.5f);
    }

    void Bump(Node& hour) {
        Play("hit");
        hour.Punch(0.3f);
        Say(knight, "Sharp as a spoon.");
    }

    void Strike(Node& hour) {
        Play("glass");
        // A fallen hour must not be passed again, or struck would count it twice.
        hour.Need<Collider>().SetOn(false);
        hour.SetTouchable(false);
        hour.MoveYTo(Random(-400.0f, -300.0f), 0.6f, Ease::InQuad);
        hour.TurnTo(80, 0.6f);
        if (++struck == 1) Say(hour, "Tell my minutes ... I loved them.");
        if (struck == hours.size()) Win(Board());
    }

    Routine TurnBack() {
        // Holds the hands for both turns, so that -90 and 90 cancel out before the next tap.
        Lock lock(hands);
        Play("tick");
        co_await hands->TurnBy(-90, 0.5f);
        co_await hands->TurnBy(90, 0.3f);
        Say(hours[1], "Hee hee! We've put the clock back!");
    }

    Routine Board() {
        // Longer than the 0.6 of the last hour's fall.
        co_await Wait(0.8f);
        Play("bell");
        Say(loudspeaker, "Bing bong! Ready for boarding!");
        for (Person& child : children) {
            child.SetFace("grinning-face");
            child.SetPose("cheer");
        }
    }
};
LEVEL(Level487);
