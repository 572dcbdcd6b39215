#include "game/levels/framework/Level.h"

// The parrot isn't talking about the weather, it's playing "hot and cold".
class Level931 : public LevelBase {
    PIECE(Node, ruby, parrot, shades);
    PIECE(Person, explorer);
    PIECES(Node, blocks, 9);             // three in each row of five places
    static constexpr int row = 3, places = 5, middle = 2;
    static constexpr float step = 154;
    std::vector<int> place = {1, 2, 3, 1, 2, 3, 1, 2, 3};

    void Start() override {
        for (int i = 0; i < blocks.size(); i++) {
            WhenTapped(blocks[i], [this, i] { Rattle(i); });
            WhenSwiped(blocks[i], "left", [this, i] { Push(i, -1) ? Answer(i) : Rattle(i); });
            WhenSwiped(blocks[i], "right", [this, i] { Push(i, 1) ? Answer(i) : Rattle(i); });
            for (const char* way : {"up", "down"}) WhenSwiped(blocks[i], way, [this, i] { Rattle(i); });
            WhenBrought(Pieces{parrot, explorer}, blocks[i], [this, i] { Answer(i); });
        }
        WhenTapped(ruby, [this] { Win(Find()); });
        WhenBrought(Pieces{parrot, explorer}, ruby, [this] { if (IsFree()) Win(Find()); else Answer(Cover()); });
    }

    // The block in front of the ruby, or one of the row below.
    int Cover() { return int(std::find(&place[row], &place[2 * row], middle) - &place[0]); }
    bool IsFree() { return Cover() == 2 * row; }

    // Only into an empty place.
    bool Push(int block, int way) {
        int to = place[size_t(block)] + way;
        auto first = place.begin() + block / row * row;
        if (to < 0 || to == places || std::count(first, first + row, to)) return false;
        place[size_t(block)] = to;
        blocks[block].MoveXTo(step * float(to - middle), 0.25f);
        return true;
    }

    void Rattle(int block) {
        blocks[block].Nudge({place[size_t(block)] < middle ? -20.f : 20.f, 0});
        Answer(block);
    }

    void Answer(int block) {
        Play("slide");
        if (block / row != 1) Say(parrot, "Cold!");
        else Say(parrot, IsFree() ? "Hot! Hot!" : block == Cover() ? "Hot!" : "Warm!");
    }

    Routine Find() {
        Play("sparkle");
        ruby->ToFront();
        ruby->ScaleTo(1.5f, 0.3f);
        ruby->StartPlaying("pulse", 0.1f, 0.6f);
        Say(parrot, "Ouch! HOT!");
        co_await Wait(1.2f);
        shades->PopIn();
        explorer->SetFace("smiling-face-with-sunglasses");
        explorer->SetPose("cheer");
    }
};
LEVEL(Level931);
