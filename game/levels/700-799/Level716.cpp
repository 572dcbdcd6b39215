#include "game/levels/framework/Level.h"

#include <fmt/format.h>

// When the green can't get any longer, the bar has to get shorter.
class Level716 : public LevelBase {
    PIECE(Node, fill, bar, start);
    PIECE(Label, percent);
    PIECE(Person, man);

    void Start() override {
        constexpr float allThereIs = 200;
        WhenDropped(fill, [this] {
            if (fill->position.x - fill->Home().x > allThereIs) Say(man, "Zzz ... no more green left ... zzz.");
        });
    }

    void LateStep() override {
        long loaded = std::min(100l, std::lround(100 * LengthOf(fill) / LengthOf(bar)));
        percent->SetText(fmt::format("{} %", loaded));
        if (loaded >= 100 && !IsOver()) Wake();
    }

    float LengthOf(const Node& part) const { return part.Bounds().high.x - start->Place().x; }

    void Wake() {
        Win();
        Play("tada");
        man->SetFace("star-struck");
        man->Punch(0.1f);
    }
};
LEVEL(Level716);
