#include "game/levels/framework/Level.h"

#include <algorithm>
#include <fmt/ranges.h>

// Every tap brings the next letter on the same key. Near the end two keys change places, but it's the letters that count.
class Level484 : public LevelBase {
    PIECES(Label, keys, 4);
    PIECE(Label, entry);
    PIECES(Node, views, 4);
    PIECES(Node, hands, 2);
    PIECE(Node, dark, glass);
    PIECE(Person, boy, stewardess);
    VALUE(std::string, word);
    VALUE(std::vector<std::string>, slips, replies);
    std::vector<std::string> wanted, typed;      // by letters
    Label* latest = nullptr;
    int presses = 0;
    bool fellOut = false;

    void Start() override {
        wanted = Characters(word);
        for (Label& key : keys) {
            WhenPressed(key, [&, this] { Press(key); });
            WhenReleased(key, [this] { Judge(); });
        }
    }

    // Whoever keeps a finger on a key sees its letters go by.
    Routine Press(Label& key) {
        int press = ++presses;
        do {
            Type(key);
            co_await Wait(1);
        } while (press == presses && key.IsHeld());
    }

    void Type(Label& key) {
        if (latest != &key) typed.push_back("");
        latest = &key;
        std::vector<std::string> letters = Characters(key.Read());
        typed.back() = letters[size_t(LetterOn(key, typed.back()) + 1) % letters.size()];
        Play("buttonClick");
        entry->SetText(Typed());
        key.Shake(5, 0.3f);
        bool isNearlyRight = typed.size() == 2 && LetterOn(key, typed[1]) + 1 == LetterOn(key, wanted[1]);
        if (isNearlyRight && !fellOut) FallOut();
    }

    std::string Typed() const { return fmt::format("{}", fmt::join(typed, "")); }
    // Below 0 if it isn't there.
    static int LetterOn(const Label& key, const std::string& letter) {
        std::vector<std::string> letters = Characters(key.Read());
        auto found = std::ranges::find(letters, letter);
        return found == letters.end() ? -1 : int(found - letters.begin());
    }

    // He puts them back the wrong way round, and whoever taps on without looking gets the other one.
    void FallOut() {
        fellOut = true;
        Play("snap");
        std::swap(keys[1].position, keys[2].position);
        for (int key : {1, 2}) keys[key].Punch(0.3f);
        Say(stewardess, "He's dropped his keys!");
    }

    void Judge() {
        if (typed == wanted) return Win(SwitchOff());
        if (IsOnTheWay()) return;
        Res();
        auto slip = std::ranges::find(slips, Typed());
        if (slip == slips.end()) LetAnswer("typed");
        else Say(glass, replies[slip - slips.begin()]);
    }

    // The A comes before the B on its key.
    bool IsOnTheWay() const {
        size_t last = typed.size() - 1;
        return std::equal(typed.begin(), typed.end() - 1, wanted.begin()) && LetterOn(*latest, typed[last]) <= LetterOn(*latest, wanted[last]);
    }

    Routine SwitchOff() {
        Play("swish");
        co_await entry->MoveBy({700, 300}, 0.9f, Ease::InQuad);
        hands[0].Nudge({70, 130}, 1);
        hands[1].Nudge({-70, 130}, 1);
        co_await Wait(0.5f);
        Play("switch");
        dark->Show();
        stewardess->SetFace("relieved-face");
        boy->SetFace("grinning-face");
        Play("plane");
        for (Node& view : views) view.MoveBy({-420, 0}, 2.5f, Ease::InQuad);
        co_await Wait(2);
    }
};
LEVEL(Level484);
