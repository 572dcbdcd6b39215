/*
 * Musician and accordion are two springs that can be pulled away from their homes, and the level
 * is won when the key meets the lock. LateStep stretches the legs and the bellows to fit wherever
 * the two are. Letting go of one too early brings a sound and, if it was high enough, a hint.
 */
#include "game/levels/framework/Level.h"

// One of his accordion's keys isn't for music. It reaches the lock when both of them are pulled up.
class Level184 : public LevelBase {
    PIECE(Node, musician, accordion, bellows, key, lock, door);
    PIECES(Node, legs, 2);
    static constexpr float legLength = 100, bellowsLength = 60, halfWay = 100;

    void Start() override {
        WhenTaken(Pieces{musician, accordion}, [this] { Play("slide"); });
        WhenDropped(Pieces{musician, accordion}, [this](Node& spring) { if (spring.position != spring.Home()) Play("piano"); });
        WhenDropped(accordion, [this] {
            musician->Nudge({0, 50});                                       // his legs stretch a little, too
            if (IsPulledUp(accordion)) Say(musician, "Nearly! I wish I were taller.");
        });
        WhenDropped(musician, [this] { if (IsPulledUp(musician)) Say(musician, "What a view! Now for the high notes."); });
        WhenMeet(key, lock, [this] { Win(Open()); });
    }

    // Strictly more than 100 above home; exactly 100 isn't enough.
    static bool IsPulledUp(const Node& spring) { return spring.position.y > spring.Home().y + halfWay; }

    void LateStep() override {
        // A nudge shows up in offset.move and not in the position, so both are added. With the
        // musician 50 above home and no nudge, the legs get 1 + 50 / 100 = 1.5.
        for (Node& leg : legs) leg.scale.y = 1 + (musician->position.y - musician->Home().y + musician->offset.move.y) / legLength;
        bellows->scale.y = 1 + (accordion->position.y - accordion->Home().y) / bellowsLength;
    }

    Routine Open() {
        Play("snap");
        key->Vanish();
        co_await Wait(0.5f);
        Play("door");
        door->ScaleTo(Vec2{0.25f, 1}, 0.6f);
        Play("piano");
        // Both go home by position, which LateStep reads, so legs and bellows need no tweens of
        // their own.
        accordion->MoveTo(accordion->Home(), 1.2f);
        musician->MoveTo(musician->Home(), 1.2f);
    }
};
LEVEL(Level184);
