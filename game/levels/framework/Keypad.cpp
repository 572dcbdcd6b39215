/*
 * Lays out a grid of keys copied from one template and turns clicks and typed characters into
 * calls of Type(). A typed character clicks the key found under that name, so both ways run the
 * same code. Keypad overrides Type() to fill an entry, and adds clearing, deleting and submitting.
 */
#include "game/levels/framework/LevelBase.h"

#include <algorithm>

// Has a key for each character in the text of "key". By itself it only clicks.
class Keys : public Script {
protected:
    PIECE(Label, key);
    static constexpr float width = 670;

    void Start() override {
        Vec2 step = key->size + Vec2{12, 12};
        // Whole columns only: a key 100 wide takes a step of 112, and 670 / 112 gives 5.
        int columns = int(width / step.x), i = 0;
        const bool isArabic = GetScene().engine.language == "ar";
        for (std::string character : Characters(key->Read())) {
            // Arabic letters take more than one byte in UTF-8 and digits take one, so size tells
            // them apart. With 5 columns the first letter goes to column 4, a first digit to
            // column 0.
            bool fromRight = isArabic && character.size() > 1;        // digits stand as everywhere
            int column = fromRight ? columns - 1 - i % columns : i % columns;
            Label& next = key->Copy(character);
            next.SetText(character);
            next.position += step * Vec2{float(column), float(-(i / columns))};
            next.Show();
            WhenClicked(next, [this, character] {
                Play("buttonClick");
                Type(character);
            });
            i++;
        }
        GetScene().typed.Add([this](std::string character) {
            std::ranges::transform(character, character.begin(), toupper);
            if (Node* next = GetNode().Find(character); next && GetScene().takesInput) next->Need<Button>().clicked();
        });
    }

    virtual void Type(const std::string&) {}
};
SCRIPT(Keys);

// Shows in "entry" what is typed, as far as there is room. The level looks at it when "submit" is clicked.
class Keypad : public Keys {
    PIECE(Label, entry);
    PIECE(Node, clear);
    static constexpr float room = 60;        // that a character takes

    void Start() override {
        Keys::Start();
        WhenClicked(clear, [this] {
            Play("buttonClick");
            entry->SetText("");
        });
        Node* submit = GetNode().Find("submit");
        GetScene().typed.Add([this, submit](const std::string& character) {
            if (!GetScene().takesInput) return;
            if (character == "\b") DeleteLast();
            if (character == "\n" && submit) submit->Need<Button>().clicked();
        });
    }

    void DeleteLast() {
        // Taken apart by characters, not bytes, so that deleting never leaves half of a letter
        // behind.
        std::vector<std::string> left = Characters(entry->Text());
        if (!left.empty()) left.pop_back();
        entry->SetText(fmt::format("{}", fmt::join(left, "")));
    }

    void Type(const std::string& character) override {
        // An entry 200 wide has room for 3 characters, and more are ignored. Where there is room
        // for just one, a new character replaces the old.
        size_t longest = size_t(entry->size.x / room);
        if (longest == 1) entry->SetText("");
        if (Characters(entry->Text()).size() < longest) entry->SetText(entry->Text() + character);
    }
};
SCRIPT(Keypad);
