/*
 * A race between Walk, which brings the brigade along and ends in Splash, and the player, who has
 * to turn the bowl over and put it on the cake. TurnOver swaps bowl for turned, and bringing that
 * to the cake wins with Search. The other gestures get remarks or small effects and don't slow the
 * brigade.
 */
#include "game/levels/framework/Level.h"

// He only puts out what he can see: the bowl, turned over, is a lid for the cake.
class Level587 : public LevelBase {
    PIECE(Node, cake, flame, over, bowl, turned, soup, brigade, jet, nozzle, near, ground);
    PIECE(Person, fireman, lady);
    PIECES(Node, lemons, 3);
    PIECES(Node, hideouts, 3);
    static constexpr float way = 5, tipped = 175;

    void Start() override {
        Walk();
        // Either direction counts: 178 and -178 both have a size above 175.
        When([this] { return std::abs(Signed(bowl->angle)) > tipped; }, [this] { TurnOver(); });
        // Once the bowl has been replaced it no longer shows, so turning the phone can't turn it
        // over a second time.
        WhenTurned(Device::Pose::UpsideDown, [this] { if (bowl->IsShown()) TurnOver(); });
        WhenBrought(turned, cake, [this] { Win(Search()); });
        WhenTapped(lady, [this] {
            Say(lady, "It's not a fire!");
            After(0.8f, [this] { Say(fireman, "Oh yes it is!"); });
        });
        WhenTapped(flame, [this] { Say(lady, "Ninety-three to go."); });
        WhenSwiped(flame, [this] { Duck(); });
        WhenBrought(lemons, nozzle, [&, this](Node& lemon) { Load(lemon); });
        WhenSwiped(fireman, [this] { Say(fireman, "Don't worry, I'm nearly there!"); });
    }

    Routine Walk() {
        co_await Wait(reading);
        Play("steps");
        co_await brigade->MoveTo(near, way, Ease::Linear);
        Res(Splash());
    }

    void TurnOver() {
        Play("roll");
        // The lemons move to the level's own node before the bowl is swapped out, and i - 1
        // spreads them at -70, 0 and 70 around ground.
        for (int i = 0; i < lemons.size(); i++) {
            lemons[i].SetParent(GetNode());
            lemons[i].MoveTo(ground->position + Vec2{70.f * float(i - 1), 0}, 0.4f);
        }
        turned->SetPlace(bowl->Place());
        bowl->ReplaceWith(turned);
    }

    // Most people blow.
    Routine Duck() {
        Lock lock(flame);
        Play("wind");
        co_await flame->ScaleTo({1.2f, 0.2f}, 0.3f);
        Say(lady, "Trick candles! Good, aren't they?");
        co_await flame->ScaleTo(1, 0.5f);
    }

    void Load(Node& lemon) {
        Play("plop");
        lemon.Vanish();
        Say(fireman, "Now with lemon!");
    }

    Routine Splash() {
        jet->Show();
        Play("splash");
        co_await Wait(0.8f);
        flame->Hide();
        cake->ReplaceWith(soup);
        lady->SetFace("crying-face");
        Say(fireman, "You're safe now, madam!");
    }

    Routine Search() {
        Play("pop");
        // Walk may still be moving the brigade; that tween has to go first, or two moves would
        // pull at one node.
        brigade->KillTweens();
        turned->SeatOn(over);
        cake->Hide();
        lady->SetFace("relieved-face");
        fireman->SetFace("face-with-monocle");
        for (Node& hideout : hideouts) {
            co_await brigade->MoveTo(hideout, 0.7f);
            Play("door");
            hideout.Punch(0.2f);
        }
        Say(fireman, "No fire? So what am I here for?");
        co_await Wait(2);
        Say(lady, "For cake!");
    }
};
LEVEL(Level587);
