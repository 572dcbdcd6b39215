/*
 * Accepts several ways of striking the word: a tap, a line drawn through it, a short drag or the
 * hammer, all ending in Strike. Dropped too far away, the word only brings a remark, while hammer
 * misses are counted and the third goes to Res. Chatter runs alongside until the level is over.
 */
#include "game/levels/framework/Level.h"

// What has to be struck is the word "that".
class Level481 : public LevelBase {
    PIECE(Node, that, hammer, parrot, sign);
    PIECE(Person, judge);
    int misses = 0;

    void Start() override {
        WhenTapped(that, [this] { Win(Strike()); });
        WhenDrawn(that, [this] { Win(Strike()); });
        WhenDropped(that, [this] { CrossOut(); });
        WhenBrought(hammer, that, [this] {
            hammer->Vanish();
            Win(Strike());
        });
        WhenDropped(hammer, [this] { Miss(); });
        Chatter();
    }

    Routine Chatter() {
        Repeat("bird", 4);
        for (float way = -1; !IsOver(); way = -way) co_await parrot->ScaleTo({way, 1}, 1.2f, Ease::InOutSine);
    }

    // A finger that goes through the word takes it along. It may not be carried off.
    void CrossOut() {
        constexpr float height = 60;
        // Only height counts: 300 sideways and 59 up still strikes it out, 60 up doesn't.
        if (std::abs(that->position.y - that->Home().y) < height) Win(Strike());
        else Say(judge, "Don't strike WITH it! Strike IT!");
    }

    void Miss() {
        constexpr float tap = 60;
        // The count goes up last, so a hit or a hammer put down within 60 of its place costs
        // nothing.
        if (!hammer->Meets(that) && hammer->FromHome() > tap && ++misses == 3) Res();
    }

    Routine Strike() {
        StopSounds();
        Play("hammer");
        that->TurnBy(-50, 1);
        co_await that->MoveYTo(-900, 1, Ease::InQuad);
        sign->PopIn();
        judge->SetFace("astonished-face");
        parrot->SetMood("surprised");
        co_await Wait(1);
    }
};
LEVEL(Level481);
