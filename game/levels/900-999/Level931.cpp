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
        WhenTapped(blocks, [this](int block) { Rattle(block); });
        WhenSwiped(blocks, "left", [this](int block) { Push(block, -1); });
        WhenSwiped(blocks, "right", [this](int block) { Push(block, 1); });
        for (const char* way : {"up", "down"}) WhenSwiped(blocks, way, [this](int block) { Rattle(block); });
        WhenBrought(Pieces{parrot, explorer}, blocks, [this](Node&, int block) { Answer(block); });
        WhenTapped(ruby, [this] { Win(Find()); });
        WhenBrought(Pieces{parrot, explorer}, ruby, [this] { if (IsFree()) Win(Find()); else Answer(Cover()); });
    }

    // The block in front of the ruby, or one of the row below.
    int Cover() { return int(std::find(&place[row], &place[2 * row], middle) - &place[0]); }
    bool IsFree() { return Cover() == 2 * row; }

    // Only into an empty place.
    void Push(int block, int way) {
        int to = place[size_t(block)] + way;
        // The first of the block's own row: 5 / 3 * 3 is 3. Places taken in other rows don't
        // matter.
        auto first = place.begin() + block / row * row;
        if (to < 0 || to == places || std::count(first, first + row, to)) return Rattle(block);
        place[size_t(block)] = to;
        // Counted from the middle: place 4 is at 308, place 0 at -308.
        blocks[block].MoveXTo(step * float(to - middle), 0.25f);
        Answer(block);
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
