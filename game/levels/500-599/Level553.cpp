/*
 * Runs a duel in which the foreman's presses drive everything: the first starts the walk, and one
 * after the walk decides who throws. Whatever lies on the path by then settles it, since PutDown
 * sets isBlocked and the press handler picks Lag or Lose by it. Things can be laid down before and
 * during the walk, but not afterwards.
 */
#include "game/levels/framework/Level.h"

// Whoever loses gets the pie. So he has to be late for once.
class Level553 : public LevelBase {
    PIECE(Node, flag, path, bucket, newCup, thinsPie, thinsFace, thinsSplat, fatsPie, fatsFace, fatsSplat);
    PIECES(Node, cups, 3);
    PIECE(Person, thin, fat, foreman);
    bool isBlocked = false, flagIsUp = false, areApart = false;

    void Start() override {
        WhenPressed(foreman, [this] {
            // The order of the tests matters. During the walk flagIsUp is already true and
            // areApart still false, so another press gets a remark and doesn't start a second
            // walk.
            if (!flagIsUp) WalkApart();
            else if (!areApart) Say(foreman, "And not one pace less!");
            else if (isBlocked) Win(Lag());
            else Res(Lose());
        });
        WhenBrought(bucket, path, [this] { PutDown(bucket); });
        WhenBrought(bucket, thin, [this] { PutDown(bucket); });
        WhenBrought(cups, path, [&, this](Node& cup) { PutDown(cup); });
    }

    Routine WalkApart() {
        flagIsUp = true;
        Play("whistle");
        Say(foreman, "Three paces!");
        foreman->SetPose("wave");
        flag->MoveTo({68, 46}, 0.2f);
        flag->TurnTo(0, 0.3f);
        fat->MoveBy({90, 0}, 1.5f, Ease::Linear);
        // Both men walk for 1.5 seconds, so waiting for the thin one covers the fat one too.
        co_await thin->MoveXTo(path->position.x, 1.5f, Ease::Linear);
        // From here on PutDown refuses, so isBlocked can't change between this point and the press
        // that reads it.
        areApart = true;
        // Read after the walk, so a thing put down while they were still walking trips him as
        // well.
        if (!isBlocked) co_return;
        Play("hit");
        thin->SetFace("anguished-face");
        Say(thin, "My foot!");
    }

    void PutDown(Node& thing) {
        if (areApart) return Refuse(thing, foreman, "Against the rules!");
        Play("snap");
        thing.SeatOn(path);
        isBlocked = true;
    }

    void LowerFlag() {
        Play("whistle");
        foreman->SetPose("stand");
        flag->MoveTo({50, -52}, 0.2f);
        flag->TurnTo(-165, 0.2f);
    }

    Tween Throw(Node& pie, Person& thrower, Node& face) {
        // A negative x factor mirrors the thrower and keeps his height: a scale of (1, 1) becomes
        // (-1, 1). The flight is returned so that Lose and Lag can wait for the hit before they
        // swap the pie for the splat.
        thrower.ScaleTo(thrower.scale * Vec2{-1, 1}, 0.15f);
        pie.SetParent(GetNode());
        return pie.MoveTo(face, 0.5f, Ease::Linear);
    }

    Routine Lose() {
        LowerFlag();
        co_await Throw(thinsPie, thin, fatsFace);
        Play("splash");
        thinsPie->ReplaceWith(fatsSplat);
        co_await Wait(0.8f);
        fatsSplat->Hide();
        Say(fat, "Mmm! Cherry on top!");
        co_await newCup->PopIn();
    }

    Routine Lag() {
        LowerFlag();
        co_await Throw(fatsPie, fat, thinsFace);
        Play("splash");
        fatsPie->ReplaceWith(thinsSplat);
        co_await Wait(1.2f);
        thinsSplat->Hide();
        thin->SetFace("face-savoring-food");
        Say(thin, "So that's what it tastes like!");
    }
};
LEVEL(Level553);
