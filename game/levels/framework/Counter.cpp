#include "engine/scene/Fields.h"

// "minus" and "plus" change the number in "entry". The level looks at it when "submit" is clicked.
class Counter : public Script {
    PIECE(Label, entry);
    PIECE(Node, minus, plus);

    void Start() override {
        WhenClicked(minus, [this] { Add(-1); });
        WhenClicked(plus, [this] { Add(1); });
    }

    void Add(int step) {
        Play("buttonClick");
        entry->SetText(std::to_string(std::max(0, std::stoi(entry->Text()) + step)));
    }
};
SCRIPT(Counter);
