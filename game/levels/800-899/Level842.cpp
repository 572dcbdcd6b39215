/*
 * Whoever has a slot as his parent is pulling: Grip hangs him there, LetGoOf gives him back to the
 * level, and Holds and Pulling read nothing else. When the last man lets go, Bump wins. Meanwhile
 * Pull draws the rope towards the danger, and if somebody still holds on at the end, Flop lays
 * them in the mud.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Nobody wins against an elephant by pulling. But if nobody pulls, it sits down.
class Level842 : public LevelBase {
    PIECE(Node, rope, danger, mud, elephant, camera);
    PIECES(Person, men, 6);              // three of them begin on the rope
    PIECES(Node, slots, 6);
    PIECES(Node, rests, 6);
    // Whether each man was on the rope when he was pressed. A man dragged to the rope is released
    // there too, and without this he would let go of it at once.
    std::vector<bool> lettingGo = std::vector<bool>(6);

    void Start() override {
        for (int i : {0, 1, 2}) Grip(men[i], slots[i]);
        WhenPressed(men, [this](int i) { lettingGo[i] = Holds(men[i]); });
        WhenReleased(men, [this](int i) { if (lettingGo[i]) LetGoOf(i); });
        WhenBrought(men, rope, [this](Person& man) { Join(man); });
        WhenPasses(men, mud, [this](Person& man) { Res(Spoil(man)); });
        After(reading, [this] { Pull(); });
    }

    bool Holds(const Node& man) const { return man.Parent() != &GetNode(); }
    long Pulling() { return std::ranges::count_if(men, [this](Person& man) { return Holds(man); }); }

    void Grip(Person& man, Node& slot) {
        man.SetParent(slot);
        man.SetPose("carry");
        // The slot's own origin, as it is his parent now.
        man.MoveTo(Vec2{}, 0.25f);
        man.TurnTo(12, 0.25f);
        SetDraggable(man, false);
    }

    Routine Pull() {
        co_await rope->MoveTo(danger, 3, Ease::Linear);
        // Asked after the 3 seconds, so those who joined or left on the way are counted rightly.
        if (Pulling() > 0) Res(Flop());
    }

    void Join(Person& man) {
        // There are as many slots as men, and the one who joins isn't in any, so at least one is
        // empty and the result can be used unchecked.
        auto free = std::ranges::find_if(slots, [](Node& slot) { return slot.Children().empty(); });
        Play("snap");
        Grip(man, *free);
        man.SetFace("confounded-face");
        Say(elephant, "Lovely! Now I can lean back even further.");
    }

    void LetGoOf(int man) {
        Play("snap");
        // Has to come before the count below: for the last man on the rope it makes Pulling 0.
        men[man].SetParent(GetNode());
        men[man].SetPose("stand");
        men[man].TurnTo(0, 0.3f);
        men[man].MoveTo(rests[man], 0.3f);
        SetDraggable(men[man], true);
        elephant->Shake(16);
        if (Pulling() == 0) return Win(Bump());
        Say(elephant, "Whoa! Don't let go!");
    }

    Routine Spoil(Person& man) {
        man.LetGo();
        Play("plop");
        man.TurnTo(-90, 0.2f);
        co_await man.MoveTo(mud, 0.2f);
        Say(camera, "Not in the mud! That leopard's only hired.");
    }

    Routine Flop() {
        // They fall side by side, one after the other: three men land at -60, 0 and 60 from the
        // middle of the mud.
        float place = -60;
        for (Person& man : men) {
            if (!Holds(man)) continue;
            man.SetParent(GetNode());
            man.TurnTo(-90, 0.2f);
            co_await man.MoveTo(mud->position + Vec2{place, 0}, 0.2f);
            place += 60;
            Play("plop");
        }
        Say(camera, "Cut!");
    }

    Routine Bump() {
        rope->MoveBy({0, -80}, 0.3f, Ease::InQuad);
        // The rope gives way first, and then the elephant tips over.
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
