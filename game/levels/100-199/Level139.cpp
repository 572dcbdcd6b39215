/*
 * There are three ways to win: swiping the dog sideways turns him round, while bringing the woman
 * to the right end or pushing the fringe aside runs Reveal. Swiping up or dropping the tail just
 * makes him wag.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// She kneels at the wrong end: the hair in front of her is his tail.
class Level139 : public LevelBase {
    PIECE(Node, dog, tail, fringe, sausage, rightEnd);
    PIECE(Person, woman);
    static constexpr float parted = 90;

    void Start() override {
        WhenSwiped(dog, "up", [this] { Wag(); });
        for (const char* way : {"left", "right"}) WhenSwiped(dog, way, [this] { Win(TurnRound()); });
        WhenDropped(tail, [this] { Wag(); });
        WhenBrought(woman, rightEnd, [this] { Win(Reveal()); });
        When([this] { return IsParted(); }, [this] { Win(Reveal()); });
    }

    bool IsParted() const {
        Vec2 way = fringe->position - fringe->Home();
        // Sideways counts in both directions, but vertically only upwards: an offset of (-100, 0)
        // gives 100 and passes, (0, -200) gives 0 and doesn't.
        return std::max(std::abs(way.x), way.y) > parted;
    }

    // No eyes under the hair on her side.
    Routine Wag() {
        Say(woman, "There! He winked at me!");
        for (float way : {30.f, -30.f, 30.f, -30.f, 0.f}) co_await tail->TurnTo(way, 0.2f);
        // The wag takes a second, in which the level can be won; the bark would then disturb the
        // ending.
        if (IsOver()) co_return;
        Play("dog");
        Say(fringe, "Woof!");
    }

    Routine TurnRound() {
        Play("dog");
        // Both go to each other's home, not to where the other is now, so hair that the player has
        // dragged still ends up right.
        fringe->MoveTo(tail->Home(), 0.4f);
        tail->MoveTo(fringe->Home(), 0.4f);
        co_await dog->ScaleTo(Vec2{-1, 1}, 0.4f);
        fringe->MoveBy({0, 190}, 0.3f);
        woman->SetFace("smiling-face-with-hearts");
        Play("kiss");
    }

    Routine Reveal() {
        Play("dog");
        for (Node& hair : Pieces{tail, fringe}) hair.MoveTo(hair.Home() + Vec2{0, 190}, 0.3f);
        woman->SetFace("flushed-face");
        for (float way : {30.f, -30.f, 30.f, -30.f}) co_await tail->TurnTo(way, 0.2f);
        Play("steps");
        // Her child from here on, so the sausage travels with her jump.
        sausage->SetParent(woman);
        co_await woman->JumpTo(rightEnd->position, 200, 0.8f);
        woman->scale.x *= -1;
        woman->SetFace("smiling-face-with-hearts");
        Play("kiss");
    }
};
LEVEL(Level139);
