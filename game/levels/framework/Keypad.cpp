#include "game/levels/framework/LevelBase.h"

// Has a key for each character in the text of "key", and shows in "entry" what is typed. The level looks at it when
// "submit" is clicked.
class Keypad : public Script {
    PIECE(Label, key, entry);
    PIECE(Node, clear);
    static constexpr int columns = 5;
    static constexpr size_t longest = 5;

    void Start() override {
        int i = 0;
        for (std::string character : Characters(key->Text())) {
            Label& next = key->Copy(character);
            next.SetText(character);
            next.position += (next.size + Vec2{12, 12}) * Vec2{float(i % columns), float(-(i / columns))};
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
