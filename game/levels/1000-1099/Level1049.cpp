/*
 * Each shoe brought to the beans goes on one of the two legs, and a foot that is still shown means
 * a leg that is still bare. PutOn chooses the foot, hides it and, when no bare one is left, wins
 * with Run. Tapping the neighbour changes nothing in that.
 */
#include "game/levels/framework/Level.h"

// Runner beans want to run, but nobody likes to run barefoot.
class Level1049 : public LevelBase {
    PIECE(Node, beans, watch, grass);
    PIECES(Node, legs, 2);
    PIECES(Node, feet, 2);
    PIECES(Node, shoes, 2);
    PIECE(Person, gardener, neighbour);
    static constexpr float stride = 18;

    void Start() override {
        WhenBrought(shoes, beans, [&, this](Node& shoe) { PutOn(shoe); });
        WhenTapped(neighbour, [this] { Count(); });
    }

    Routine Count() {
        Lock lock(neighbour);
        Say(neighbour, "Ready, steady ...");
        co_await Wait(1.5f);
        gardener->SetFace("face-with-rolling-eyes", 2);
        Say(gardener, "Nothing.");
    }

    bool IsNearer(const Node& shoe, int foot) const {
        return Distance(shoe.Place(), feet[foot].Place()) < Distance(shoe.Place(), feet[1 - foot].Place());
    }

    Routine PutOn(Node& shoe) {
        // A worn shoe has a leg as its parent. Dropped again, it would otherwise use up the second
        // foot as well.
        if (shoe.Parent() != &GetNode()) co_return;          // they wear it already
        // Foot 0 is taken if it is bare and either nearer or the only bare one, otherwise foot 1.
        // A shoe dropped next to a shod foot therefore goes to the other.
        int foot = feet[0].IsShown() && (IsNearer(shoe, 0) || !feet[1].IsShown()) ? 0 : 1;
        feet[foot].Hide();
        Play("snap");
        shoe.SetParent(legs[foot]);
        co_await shoe.SeatOn(feet[foot], 0.22f);
        legs[foot].StartPlaying("sway", 4, 0.4f);
        if (feet[1 - foot].IsShown()) Say(gardener, "It's tapping its foot!");
        else Win(Run());
    }

    Routine Run() {
        Play("jump");
        co_await beans->JumpTo(beans->Home(), 70, 0.45f);
        Play("steps");
        legs[0].StartPlaying("sway", stride, 0.36f);
        // Opposite signs make the legs swing against each other.
        legs[1].StartPlaying("sway", -stride, 0.36f);
        gardener->SetFace("star-struck");
        gardener->SetPose("cheer");
        neighbour->SetFace("astonished-face");
        watch->MoveTo(grass, 0.5f, Ease::InQuad);
        Say(gardener, "Run, my beauties!");
        std::vector<Vec2> path = {{-110, 20}, {60, -40}, {760, 60}};
        co_await beans->MoveAlong(path, 2.2f);
    }
};
LEVEL(Level1049);
