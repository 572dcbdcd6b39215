/*
 * Pushing the sash far enough starts two routines side by side: one blows flakes until the level
 * is over, the other makes the man cold after a delay. The bag gives out the hat, and hat and man
 * can be brought together from either side, since both ways lead to Offer. Offer wins if cold is
 * already set and refuses otherwise, so the sash has to come first and the delay must pass, while
 * the bag can be emptied at any time.
 */
#include "game/levels/framework/Level.h"

// He says himself what he'd rather do first: once he has frozen, he takes the hat.
class Level879 : public LevelBase {
    PIECE(Node, sash, bag, hat, top, icicles, bow);
    PIECE(Person, man, granny);
    PIECES(Node, flakes, 6);
    static constexpr float way = 180, enough = 0.35f, freezing = 2;
    bool open = false, cold = false;

    void Start() override {
        WhenDropped(sash, [this] { if (!open) Slide(); });
        WhenTapped(bag, [this] { Unpack(); });
        WhenTapped(man, [this] { if (cold) Say(man, "I c-c-can't feel my b-b-beard."); });
        WhenBrought(hat, man, [this] { Offer(); });
        WhenBrought(man, granny, [this] { hat->IsShown() ? Offer() : Say(granny, "Wait! It's in my bag."); });
    }

    void Slide() {
        // With way 180 and enough 0.35, the sash counts as open from an offset of 63. At 62, or
        // when dragged the other way, it goes home and one flake is blown.
        open = sash->position.y - sash->Home().y >= way * enough;
        Play("slide");
        if (open) {
            sash->SetTouchable(false);
            sash->MoveYTo(sash->Home().y + way, 0.2f);
            Loop("wind");
            Snow();
            Freeze();
        } else {
            sash->GoHome();
            Blow(flakes[0]);
            Say(man, "One snowflake? Not cold at all!");
        }
    }

    void Blow(Node& flake) {
        // A used flake still lies where its last flight ended, and MoveBy is relative, so it has
        // to start from home again.
        flake.position = flake.Home();
        flake.Appear(1.6f);
        flake.MoveBy({Random(60.f, 480.f), Random(-450.f, -150.f)}, 1.8f, Ease::Linear);
    }

    Routine Snow() {
        // Six flakes at 0.35 seconds apart bring the same one round after 2.1 seconds, when its
        // flight of 1.8 is over.
        for (int i = 0; !IsOver(); i = (i + 1) % flakes.size()) {
            Blow(flakes[i]);
            co_await Wait(0.35f);
        }
    }

    Routine Freeze() {
        man->SetFace("grimacing-face");
        co_await Wait(freezing);
        // Set after the wait, so a hat offered in the first two seconds is still refused.
        cold = true;
        man->SetFace("cold-face");
        man->SetPose("hold");
        man->StartPlaying("shake", 5, 0.15f);
        icicles->PopIn();
        Say(man, "N-n-not c-c-cold at all!");
    }

    void Unpack() {
        if (hat->IsShown()) return Say(granny, "There was only the one.");
        Play("pop");
        bag->Punch(0.1f);
        hat->PopIn();
    }

    void Offer() {
        if (cold) Win(Wear());
        else Refuse(hat, man, "I'd rather freeze!");
    }

    Routine Wear() {
        man->GoHome();
        co_await hat->MoveTo(top, 0.3f);
        StopSounds();
        Play("wow");
        hat->ScaleTo(1.3f, 0.2f);
        man->SetFace("smiling-face-with-tear");
        Say(man, "B-b-beautiful, Grandma!");
        co_await Wait(1.2f);
        granny->SetFace("smiling-face-with-hearts");
        granny->SetPose("cheer");
        bow->PopIn();
    }
};
LEVEL(Level879);
