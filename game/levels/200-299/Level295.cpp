#include "game/levels/framework/Level.h"

#include <algorithm>
#include <iterator>
#include <set>
#include <sstream>

// HEAR is one letter short of a heart, and nine lamps can show a T.
class Level295 : public LevelBase {
    PIECES(Label, key, 9);
    PIECE(Node, flicker, door, openDoor, heart, tinMan);
    PIECE(Person, woman);
    VALUE(std::string, missing, alike);  // the lamps that show the letter, from "a" to "i"; other ways to write it, with gaps between them
    static constexpr const char *lit = "#ffe066", *dark = "#5b6478";
    std::string shown;
    Label* first = nullptr;              // of a stroke

    void Start() override {
        for (int i = 0; i < key.size(); i++) key[i].SetText(std::string(1, char('a' + i)));
        WhenDrawn(key, [this](Node& lamp) { Pass(static_cast<Label&>(lamp)); });
        WhenLifted([this] { first = nullptr; });
    }

    // A tap switches a lamp on or off, and a stroke lights all that it comes to.
    void Pass(Label& lamp) {
        if (!first) return Toggle(*(first = &lamp));
        for (Label* one : {first, &lamp}) if (!std::ranges::count(shown, one->Text()[0])) Toggle(*one);
    }

    void Toggle(Label& lamp) {
        flicker->Hide();                 // it has done its work
        char name = lamp.Text()[0];
        bool on = std::erase(shown, name) == 0;
        if (on) shown += name;
        Play(on ? "buttonClick" : "switch");
        lamp.SetColour(on ? lit : dark);
        std::istringstream ways(missing + ' ' + alike);
        if (std::any_of(std::istream_iterator<std::string>(ways), {}, [this](const std::string& way) { return Shows(way); })) Open();
        else if (Shows("abcdefghi")) Say(tinMan, "Don't shout!");
        else if (Shows("beh")) Say(tinMan, "Hairy? Me?");
        else if (Shows("abc")) Say(tinMan, "Something's creaking.");
    }

    // A narrow letter may stand on the left or the right.
    bool Shows(const std::string& letter) const { return InCorner(shown) == InCorner(letter); }

    static std::set<int> InCorner(const std::string& lamps) {
        int column = 2, row = 2;
        for (char lamp : lamps) {
            column = std::min(column, (lamp - 'a') % 3);
            row = std::min(row, (lamp - 'a') / 3);
        }
        std::set<int> moved;
        for (char lamp : lamps) moved.insert(lamp - 'a' - column - 3 * row);
        return moved;
    }

    void Open() {
        Win(2);
        Play("door");
        door->ReplaceWith(openDoor);
        heart->PopIn();
        heart->JumpTo(heart->position + Vec2{0, -40}, 90, 0.7f);
        woman->SetFace("smiling-face-with-hearts");
        Say(openDoor, "Cuckoo!");
    }
};
LEVEL(Level295);
