#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// Nobody wins against an elephant by pulling. But if nobody pulls, it sits down.
class Level842 : public LevelBase {
    PIECE(Node, rope, danger, mud, elephant, camera);
    PIECES(Person, men, 6);              // three of them begin on the rope
    PIECES(Node, slots, 6);
    PIECES(Node, rests, 6);
    static constexpr float seconds = 7;
    bool pulls = false;
    std::vector<bool> lettingGo = std::vector<bool>(6);

    void Start() override {
        for (int i = 0; i < men.size(); i++) {
            if (i < 3) Grip(men[i], slots[i]);
            WhenPressed(men[i], [this, i] {
                lettingGo[size_t(i)] = Holds(men[i]);
                if (Holds(men[i])) Pull();
            });
            WhenReleased(men[i], [this, i] { if (lettingGo[size_t(i)] && !IsOver()) LetGoOf(i); });
            WhenBrought(men[i], rope, [this, i] {
                Join(men[i]);
                Say(elephant, "Lovely! Now I can lean back even further.");
            });
            WhenBrought(men[i], mud, [this, i] { Refuse(men[i], camera, "Not into the mud! That leopard's only rented."); });
        }
        WhenPressed(elephant, [this] { Pull(); });
    }

    bool Holds(const Node& man) const { return man.Parent() != &GetNode(); }

    void Grip(Person& man, Node& slot) {
        man.SetParent(slot);
        man.SetPose("carry");
        man.MoveTo(Vec2{}, 0.25f);
        man.TurnTo(12, 0.25f);
        SetDraggable(man, false);
    }

    void Join(Person& man) {
        auto free = std::ranges::find_if(slots, [](Node& slot) { return slot.Children().empty(); });
        Play("snap");
        Grip(man, *free);
        man.SetFace("confounded-face");
    }

    void LetGoOf(int man) {
        Play("snap");
        men[man].SetParent(GetNode());
        men[man].SetPose("stand");
        men[man].TurnTo(0, 0.3f);
        men[man].MoveTo(rests[man], 0.3f);
        SetDraggable(men[man], true);
        elephant->Shake(16);
        if (std::ranges::none_of(men, [this](Person& other) { return Holds(other); })) Win(Bump());
    }

    Routine Pull() {
        if (std::exchange(pulls, true)) co_return;
        Play("elephant");
        co_await rope->MoveTo(danger, seconds, Ease::Linear);
        if (IsOver()) co_return;
        std::vector<Person*> left;
        for (Person& man : men) if (Holds(man)) left.push_back(&man);
        Res(Flop(left));
    }

    Routine Flop(std::vector<Person*> fallen) {
        float place = -50;
        for (Person* man : fallen) {
            man->SetParent(GetNode());
            man->TurnTo(-90, 0.3f);
            co_await man->MoveTo(mud->position + Vec2{place, 0}, 0.3f);
            place += 40;
            Play("plop");
            man->SetFace("confounded-face");
        }
        Say(camera, "Cut!");
    }

    Routine Bump() {
        rope->KillTweens();
        rope->MoveBy({0, -80}, 0.3f, Ease::InQuad);
        co_await Wait(0.3f);
        elephant->TurnTo(-38, 0.35f, Ease::InQuad);
        co_await elephant->MoveBy({-20, -70}, 0.35f, Ease::InQuad);
        Play("boom");
        elephant->SetMood("dizzy");
        Say(elephant, "BUMP!");
        co_await Wait(1);
        for (Person& man : men) {
            man.SetPose("cheer");
            man.SetFace("smirking-face");
        }
        Say(men[1], "Too strong for you, eh?");
    }
};
LEVEL(Level842);
