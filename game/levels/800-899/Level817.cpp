#include "game/levels/framework/Level.h"

// Not everybody who sees a flame leaves it alone.
class Level817 : public LevelBase {
    PIECES(Person, runners, 3);
    PIECE(Person, girl, boy, grandma);
    PIECE(Node, torch, flame, bowl, fire, present, bucket);

    void Start() override {
        WhenTapped(Pieces{girl, torch}, [this] { Begin(); });
        WhenBrought(torch, bowl, [this] {
            if (IsInRow(boy)) Refuse(torch, boy, "Wait! I've got another wish!");
            else Refuse(torch, grandma, "Where are you going with that?");
        });
        WhenDropped(Pieces{boy, grandma}, [&, this](Node& helper) { StepAside(helper); });
        WhenDropped(present, [this] { Follow(boy, present); });
        WhenDropped(bucket, [this] { Follow(grandma, bucket); });
    }

    static bool IsInRow(const Node& person) { return Distance(person.position, person.Home()) < 90; }

    void Begin() {
        if (!IsInRow(boy) && !IsInRow(grandma)) Win(Pass());
        else if (IsFirstSlip()) Relight();
        else Res(Pass());
    }

    Routine Relight() {
        Lock lock(GetNode());
        co_await Pass();
        co_await Wait(2);
        co_await torch->GoHome();
        Play("fire");
        flame->Show();
        Say(girl, "I've lit it again. But the fire's burning down!");
    }

    void StepAside(Node& helper) {
        if (IsInRow(helper)) return void(helper.GoHome());
        Play("steps");
        if (IsInRow(boy) || IsInRow(grandma)) Say(girl, "Now it'll get a little further!");
        else Begin();
    }

    // Nobody lets go of what he needs.
    Routine Follow(Node& owner, Node& thing) {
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
            if (next.name == "boy") co_return PutOut(boy, "wind", "Pfff! I wish for ...");
            if (next.name == "grandma") co_return PutOut(grandma, "splash", "Nobody plays with fire here!");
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
