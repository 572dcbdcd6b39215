/*
 * The glass has to be dropped first, which runs Drop and moves the flea up to the brink. From then
 * on isPoolDown changes what the flea's taps and drags mean: they lead to Hesitate or Dive instead
 * of a complaint. Dive leaves only the feet showing, and a tap on the glass then wins with
 * Surface. Turning the phone runs the missing steps of that chain in one go.
 */
#include "game/levels/framework/Level.h"

// The pool belongs below the diver, and the diver needs a push.
class Level677 : public LevelBase {
    PIECE(Node, flea, glass, pool, brink, feet);
    PIECES(Node, judges, 3);
    PIECES(Label, cards, 3);
    static constexpr float reach = 60, side = -70, push = 40, edge = 130;
    const std::vector<std::string> excuses = {"After lunch, maybe?", "Is that water wet?", "You first!"};
    size_t asked = 0;
    bool isPoolDown = false;

    void Start() override {
        WhenDropped(glass, [this] { if (glass->FromHome() > reach) Drop(); });
        WhenPasses(flea, glass, [this] { Play("glass"); });
        WhenDropped(flea, [this] { if (!isPoolDown && flea->Meets(glass)) Complain(); });
        // Three taps use up the three excuses and the fourth makes him dive. This check also keeps
        // the index in Hesitate within the list.
        WhenTapped(flea, [this] { if (isPoolDown) asked < excuses.size() ? Hesitate() : Dive(); });
        // The feet appear at the end of Dive, so the glass can't win any earlier.
        WhenTapped(glass, [this] { if (feet->IsShown()) Win(Surface()); });
        WhenTurned(Device::Pose::LandscapeRight, [this] { Slide(); });
    }

    // The glass stands in his way, and then nothing does.
    void Step() override {
        if (!flea->IsHeld()) return;
        Vec2 way = flea->position - flea->Home();
        // Within 60 units of his home height he can't get further right than -70. Higher up or
        // lower down he can pass, which is how he can get above the glass.
        if (!isPoolDown && std::abs(way.y) < reach) flea->position.x = std::min(flea->position.x, side);
        // A push means more than 40 to the right or more than 60 down, measured from his home,
        // which by now is the brink.
        if (isPoolDown && (way.x > push || way.y < -reach)) Dive();
    }

    void Complain() {
        bool fromAbove = flea->position.y > flea->Home().y + reach;
        Say(flea, fromAbove ? "That's a bath, not a dive!" : "Ouch! That's the side!");
    }

    Routine Drop() {
        Lock lock(GetNode());
        Play("fall");
        co_await glass->MoveTo(pool, 0.7f, Ease::InQuad);
        Play("splash");
        SetDraggable(glass, false);
        isPoolDown = true;
        // The new home matters twice: Hesitate sends him back there, and Step measures the push
        // from it.
        flea->SetHome(brink->position);
        co_await flea->MoveTo(brink, 0.8f);
        Say(flea, "Oh. That's ... a long way down.");
    }

    Routine Hesitate() {
        Lock lock(flea);
        Play("steps");
        co_await flea->MoveXTo(edge, 0.4f);
        Say(flea, excuses[asked++]);
        co_await Wait(0.6f);
        co_await flea->GoHome();
    }

    Routine Slide() {
        // Drop is awaited, because Dive needs the flea on the brink and the pool in its place.
        if (!isPoolDown) co_await Drop();
        if (flea->IsShown()) co_await Dive();
    }

    Routine Dive() {
        Lock lock(GetNode());
        Play("whistle");
        // Step may have started this in the middle of a drag. Once the hold ends, Step returns
        // early and doesn't start another dive in the next frame.
        flea->LetGo();
        // One and a half turns in the same 1.2 seconds as the arc, so he goes in upside down.
        // Surface sets the angle back to 0.
        flea->TurnBy(-540, 1.2f, Ease::Linear);
        std::vector<Vec2> arc = {brink->position + Vec2{150, 110}, pool->position + Vec2{0, 90}};
        co_await flea->MoveAlong(arc, 1.2f, Ease::InQuad);
        Play("splash");
        flea->Hide();
        feet->PopIn();
        Say(judges[1], "Is that part of the dive?");
    }

    Routine Surface() {
        Play("splash");
        feet->Hide();
        flea->KillTweens();
        flea->angle = 0;
        flea->Show();
        // Up 200 and down 140, so he ends 60 above the place where he went in.
        co_await flea->MoveBy({0, 200}, 0.4f);
        co_await flea->MoveBy({0, -140}, 0.3f, Ease::InQuad);
        Say(flea, "I meant to do that!");
        co_await Wait(0.6f);
        for (Label& card : cards) {
            Play("pop");
            card.SetText("10");
            card.Punch(0.3f);
            co_await Wait(0.4f);
        }
        Play("clap");
    }
};
LEVEL(Level677);
