#include "game/levels/framework/Level.h"

#include <algorithm>

// The wooden man has two of everything, and never uses any of it.
class Level394 : public LevelBase {
    PIECE(Node, saw, head, table);
    PIECES(Node, cuts, 3);                   // through the arms, the legs, the body
    PIECES(Node, parts, 6);                  // two arms, two legs, two halves of the body
    PIECES(Node, floors, 6);
    PIECES(Node, places, 3);                 // of a table's leg, a chair's arm, a guitar's body
    static constexpr float loose = 25;
    const std::vector<int> wanted = {1, 0, 2};
    const std::vector<const char*> remarks = {"It wobbles and waves!", "Comfortable, but it kicks.", "Plonk."};
    std::vector<int> placed = {-1, -1, -1};

    void Start() override {
        for (Node& part : parts) SetDraggable(part, false);
        WhenPasses(saw, cuts, [this](int i) { Cut(i); });
        for (int i = 0; i < parts.size(); i++) {
            WhenReleased(parts[i], [this, i] { if (!parts[i].Get<Drag>()->IsOn()) Say(head, "Don't pull! I'm all one piece."); });
            WhenTaken(parts[i], [this, i] {
                parts[i].KillTweens();           // it may still be falling
                std::ranges::replace(placed, i, -1);
            });
            WhenBrought(parts[i], places, [this, i](int place) { Put(i, place); });
            WhenDropped(parts[i], [this, i] { PutAgain(i); });
        }
    }

    void Cut(int kind) {
        Play("saw");
        cuts[kind].Hide();
        for (int part : {2 * kind, 2 * kind + 1}) {
            SetDraggable(parts[part], true);
            Drop(part);
        }
    }

    void Drop(int part) {
        parts[part].TurnTo(0, 0.5f);
        parts[part].MoveTo(floors[part], 1, Ease::OutBounce);
    }

    void Put(int part, int place) {
        Play("snap");
        int& before = placed[place];
        if (before >= 0) Drop(before);
        before = part;
        parts[part].MoveTo(places[place], 0.15f);
        parts[part].TurnTo(places[place].angle, 0.15f);
        if (part / 2 != wanted[place]) return Say(places[place], remarks[place]);
        for (int i = 0; i < places.size(); i++)
            if (placed[i] < 0 || placed[i] / 2 != wanted[i]) return;
        Win(SitDown());
    }

    // It has only been touched, and still stands there.
    void PutAgain(int part) {
        if (std::ranges::count(placed, part)) return;
        for (int place = 0; place < places.size(); place++)
            if (placed[place] < 0 && Distance(parts[part].Place(), places[place].Place()) < loose) return Put(part, place);
    }

    Routine SitDown() {
        Play("guitar");
        head->ToFront();
        co_await head->JumpTo(table->position + Vec2{-60, 88}, 150, 0.8f);
        Play("knock");
        Say(head, "What's for dinner?");
    }
};
LEVEL(Level394);
