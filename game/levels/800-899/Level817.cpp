/*
 * The torch goes from the girl along the row in a fixed order, and the boy or grandma puts it out
 * if they stand there. Dropping them elsewhere clears the row, and so does dragging the present or
 * the bucket, which its owner follows. Begin and Pass both ask IsInRow, so the verdict and what is
 * then played rest on the same test.
 */
#include "game/levels/framework/Level.h"

// Not everybody who sees a flame leaves it alone.
class Level817 : public LevelBase {
    PIECES(Person, runners, 3);
    PIECE(Person, girl, boy, grandma);
    PIECE(Node, torch, flame, bowl, fire, present, bucket);

    void Start() override {
        WhenTapped(Pieces{girl, torch}, [this] { Begin(); });
        WhenBrought(torch, bowl, [this] { Begin(); });
        WhenDropped(Pieces{boy, grandma}, [&, this](Node& helper) { StepAside(helper); });
        WhenDropped(present, [this] { Follow(boy, present); });
        WhenDropped(bucket, [this] { Follow(grandma, bucket); });
    }

    // Anywhere on the way from the girl to the last of them.
    bool IsInRow(const Node& person) const {
        constexpr float uphill = 31, wide = 90;
        // Turning the offset back by the slope lays the row along the x axis: y is then the
        // distance beside it and x the distance along it, with 90 to spare on each side and at
        // each end.
        Vec2 place = Turned(person.position - girl->position, -uphill);
        return std::abs(place.y) < wide && place.x > -wide && place.x < Distance(girl->position, runners[2].Home()) + wide;
    }

    void Begin() {
        if (IsInRow(boy) || IsInRow(grandma)) Res(Pass());
        else Win(Pass());
    }

    void StepAside(Node& helper) {
        if (IsInRow(helper)) return void(helper.GoHome());
        Play("steps");
        if (IsInRow(boy) || IsInRow(grandma)) Say(girl, "It'll get a bit further now!");
        else LetAnswer(runners[0], "tap");
    }

    // Nobody lets go of what he needs.
    Routine Follow(Node& owner, Node& thing) {
        // Both ways to start the torch are shut while the owner walks, so Begin can't judge him
        // before he has arrived.
        Lock lock(girl, torch);
        // The way has to be read before the thing is sent home, because afterwards its position no
        // longer tells how far it was dragged.
        Vec2 way = thing.position - thing.Home();
        thing.GoHome();
        co_await owner.MoveBy(way, 0.5f);
        StepAside(owner);
    }

    Routine Pass() {
        for (Node& next : Pieces{runners[0], boy, runners[1], grandma, runners[2]}) {
            if (!IsInRow(next)) continue;
            Play("steps");
            co_await torch->MoveTo(next.Place() + Vec2{50, 60}, 0.45f, Ease::Linear);
            // Returning here ends the pass, so the torch doesn't reach the bowl and the fire stays
            // unlit.
            if (next.name == "boy") co_return PutOut(boy, "wind", "Phooo! I wish for ...");
            if (next.name == "grandma") co_return PutOut(grandma, "splash", "No playing with fire!");
        }
        co_await torch->MoveTo(bowl, 0.45f, Ease::Linear);
        Play("fire");
        torch->Hide();
        fire->PopIn();
        Play("clap");
        for (Person& runner : runners) runner.SetPose("cheer");
        co_await Wait(1);
        boy->SetFace("star-struck");
        Say(boy, "Hhhhhh ...");
    }

    void PutOut(Person& helper, const std::string& sound, const std::string& words) {
        Play(sound);
        flame->Hide();
        Say(helper, words);
    }
};
LEVEL(Level817);
