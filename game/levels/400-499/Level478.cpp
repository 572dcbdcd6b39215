#include "game/levels/framework/Level.h"

#include <algorithm>

// His lost suits hang about in the courtroom: jacket, waistcoat and trousers of the same cloth.
class Level478 : public LevelBase {
    PIECES(Node, items, 12);             // by their cloth, and from top to bottom
    PIECES(Node, slots, 3);
    PIECES(Node, layers, 4);             // what he wears of each cloth
    PIECE(Node, rail, folder);
    PIECE(Person, lawyer, judge);
    std::vector<int> hung;
    int cnt = 0;

    void Start() override {
        WhenTaken(items, [this] { Play("touch"); });
        WhenBrought(items, Pieces{rail, lawyer}, [this](int item, int) { Hang(item); });
    }

    void Hang(int item) {
        Play("snap");
        items[item].SetTouchable(false);
        items[item].SeatOn(slots[int(hung.size())]);
        hung.push_back(item);
        if (hung.size() == 1) Say(lawyer, "Where's the rest of it?");
        if (int(hung.size()) < slots.size()) return;
        auto same = [this](auto of) { return std::ranges::all_of(hung, [&](int i) { return of(i) == of(hung[0]); }); };
        if (same([](int i) { return i / 3; })) Dress(hung[0] / 3);
        else Res(Object(same([](int i) { return i % 3; })));
    }

    // Over the last one, so that he can't lose it again.
    Routine Dress(int cloth) {
        std::vector<int> suit = std::exchange(hung, {});
        bool last = ++cnt == layers.size();
        if (last) Win(4);
        co_await Wait(0.4f);
        Play("zip");
        for (int item : suit) {
            items[item].MoveTo(lawyer, 0.5f);
            items[item].Vanish(0.6f);
        }
        co_await Wait(0.5f);
        folder->Hide();
        lawyer->SetFace("smiling-face-with-smiling-eyes");
        layers[cloth].ToFront();
        layers[cloth].scale = Vec2{0.8f + 0.28f * float(cnt), 1 + 0.06f * float(cnt)};
        layers[cloth].Show();
        layers[cloth].Punch(0.1f);
        if (last) Say(lawyer, "Your Honour, I can't sit down!");
    }

    Routine Object(bool sameType) {
        Play("laugh");
        sameType ? Say(judge, "And the rest of you?") : Say(judge, "Objection!");
        co_await Wait(0.5f);
    }
};
LEVEL(Level478);
