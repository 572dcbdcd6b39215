#include "game/levels/framework/Level.h"

#include <algorithm>
#include <fmt/format.h>
#include <utility>

// When the green can't get any longer, the bar has to get shorter.
class Level716 : public LevelBase {
    PIECE(Node, fill, bar, start);
    PIECE(Label, percent);
    PIECE(Person, man);
    static constexpr float way = 220;
    float fillSize = 1, barSize = 1;     // between two fingers

    void Start() override {
        constexpr float allThereIs = 200;
        WhenDropped(fill, [this] {
            if (fill->position.x - fill->Home().x > allThereIs) Say(man, "Zzz ... no more green left ... zzz.");
        });
    }

    // Two fingers pull at a part's end, too.
    static void Stretch(Node& part, float& size, float least, float most) {
        float now = std::exchange(part.scale, {1, 1}).x;
        float end = part.position.x + (now - size) * part.size.x / 2, home = part.Home().x;
        if (now != 1) part.position.x = std::clamp(end, home + least, home + most);
        size = now;
    }

    void LateStep() override {
        Stretch(fill, fillSize, 0, way);
        Stretch(bar, barSize, -way, 0);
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
