/*
 * Feeds ghosts to a vacuum cleaner in two steps: Enter leaves a ghost stuck in the nozzle, and
 * Push sends it on into the bag. The swallowed count sets the bag's size and, at the last ghost,
 * starts Burp, which counts it down again. Meanwhile LateStep keeps redrawing the hose between
 * socket and nozzle.
 */
#include "engine/scene/Stroke.h"
#include "game/levels/framework/Level.h"

// It only gives something back when its bag is full.
class Level709 : public LevelBase {
    PIECE(Stroke, hose);
    PIECE(Node, nozzle, stuck, socket, bag, eyes, crossed, mother, sad, happy);
    PIECES(Node, ghosts, 3);
    PIECES(Node, dusty, 4);
    int swallowed = 0;

    void Start() override {
        WhenBrought(ghosts, nozzle, [this](Node& ghost) { Enter(ghost); });
        WhenTapped(Pieces{stuck, nozzle}, [this] { Push(); });
        WhenSwiped(stuck, "down", [this] { Push(); });
        for (const char* way : {"up", "left", "right"}) WhenSwiped(stuck, way, [this] { Pull(); });
    }

    void LateStep() override {
        constexpr int parts = 16;
        constexpr float sag = 500;
        Vec2 from = socket->Place(), to = nozzle->Place() + Vec2{0, -50};
        std::vector<Vec2> points;
        // The end is included: i from 0 to 16 gives 17 points, at fractions from 0 to 1.
        for (int i = 0; i <= parts; i++)
            points.push_back(OnCurve(from + Vec2{0, -sag}, from, to, to + Vec2{0, sag}, float(i) / parts));
        hose->SetPoints(points);
    }

    void Enter(Node& ghost) {
        // Only one fits in the nozzle at a time; the next is refused until Push has hidden stuck.
        if (stuck->IsShown()) return Refuse(ghost, stuck, "Taken! Push me in first!");
        ghost.Hide();
        stuck->PopIn();
        Play("vacuum");
    }

    void Push() {
        if (!stuck->IsShown()) return Say(mother, "What, put another one in?");
        Play("swallow");
        stuck->Hide();
        // Grows from 0.82 at the first ghost to 1.18 at the fourth.
        bag->ScaleTo(0.7f + 0.12f * float(++swallowed), 0.5f, Ease::OutBack);
        // dusty has four pieces but ghosts only three, so the count works out with stuck already
        // showing at the start.
        if (swallowed == dusty.size()) Win(Burp());
        else Say(bag, "Gulp! Is that all?");
    }

    Routine Pull() {
        // Lives as long as the routine, so it lasts through both moves.
        Lock lock(stuck);
        Play("slide");
        co_await stuck->MoveBy({0, 50}, 0.4f);
        co_await stuck->GoHome();
        Say(stuck, "It's got my feet! It's still hungry!");
    }

    Routine Burp() {
        co_await Wait(0.5f);
        eyes->ReplaceWith(crossed);
        bag->Shake(20, 0.8f);
        co_await Wait(0.9f);
        Play("burp");
        Say(bag, "BUUURP!");
        for (Node& ghost : dusty) {
            // Kept before SetPlace overwrites it, as this is where the ghost has to land.
            Vec2 arms = ghost.position;
            ghost.SetPlace(nozzle->Place());
            ghost.Show();
            ghost.JumpTo(arms, 120, 0.8f);
            // Shrinks by the same steps: 1.06, 0.94, 0.82, and 0.7 when the bag is empty.
            bag->ScaleTo(0.7f + 0.12f * float(--swallowed), 0.4f);
            co_await Wait(0.5f);
        }
        sad->ReplaceWith(happy);
        mother->SetMood("in love");
        Play("babyLaugh");
    }
};
LEVEL(Level709);
