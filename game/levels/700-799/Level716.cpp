#include "game/levels/framework/Level.h"

#include <fmt/format.h>

// When the green can't get any longer, the bar has to get shorter.
class Level716 : public LevelBase {
    PIECE(Node, fill, bar, start);
    PIECE(Label, percent);
    PIECE(Person, man);
    static constexpr float longest = 500;        // of the green

    void Start() override {
        SetDraggable(bar, false);
        WhenTapped(bar, [this] { if (!IsFull()) bar->Shake(5); });
    }

    void LateStep() override {
        fill->SetTouchable(!IsFull());
        SetDraggable(bar, IsFull());
        long loaded = std::lround(100 * LengthOf(fill) / LengthOf(bar));
        percent->SetText(fmt::format("{} %", loaded));
        if (loaded == 100 && !IsOver()) Wake();
    }

    float LengthOf(const Node& part) const { return part.Bounds().high.x - start->Place().x; }

    bool IsFull() const { return LengthOf(fill) > longest - 1; }

    void Wake() {
        Win();
        Play("tada");
        man->SetFace("star-struck");
        man->Punch(0.1f);
    }
};
LEVEL(Level716);
