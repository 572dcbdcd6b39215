#include "game/levels/framework/LevelBase.h"

// Has a key for each character in the text of "key", and shows in "entry" what is typed. The level looks at it when
// "submit" is clicked.
class Keypad : public Script {
    PIECE(Label, key, entry);
    PIECE(Node, clear);
    static constexpr float width = 670;
    static constexpr size_t longest = 5;

    void Start() override {
        Vec2 step = key->size + Vec2{12, 12};
        int columns = int(width / step.x), i = 0;
        for (std::string character : Characters(key->Text())) {
            Label& next = key->Copy(character);
            next.SetText(character);
            next.position += step * Vec2{float(i % columns), float(-(i / columns))};
            next.Show();
            WhenClicked(next, [this, character] { Type(character); });
            i++;
        }
        WhenClicked(clear, [this] {
            Play("buttonClick");
            entry->SetText("");
        });
    }

    void Type(const std::string& character) {
        Play("buttonClick");
        if (Characters(entry->Text()).size() < longest) entry->SetText(entry->Text() + character);
    }
};
SCRIPT(Keypad);
