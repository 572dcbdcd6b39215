#include "game/levels/framework/Level.h"

// Every tap brings the next letter on the same key. Near the end two keys change places, but it's the letters that count.
class Level484 : public LevelBase {
    PIECES(Label, keys, 4);
    PIECE(Label, entry);
    PIECES(Node, views, 4);
    PIECES(Node, hands, 2);
    PIECE(Node, dark);
    PIECE(Person, boy, stewardess);
    VALUE(std::string, word, slip);
    std::string typed;
    Label* latest = nullptr;
    int presses = 0;
    bool fellOut = false;

    void Start() override {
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
        if (latest != &key) typed += ' ';
        latest = &key;
        const std::string& letters = key.Text();
        typed.back() = letters[(letters.find(typed.back()) + 1) % letters.size()];
        Play("buttonClick");
        entry->SetText(typed);
        key.Shake(5, 0.3f);
        if (typed == slip && !fellOut) FallOut();
    }

    // He puts them back the wrong way round.
    Routine FallOut() {
        fellOut = true;
        Label &red = keys[1], &green = keys[2];
        Lock lock(red, green);
        Play("fall");
        red.JumpTo(green.position, 160, 1);
        green.JumpTo(red.position, 260, 1);
        Say(stewardess, "He's dropped his keys!");
        co_await Wait(1);
        Play("snap");
    }

    void Judge() {
        if (typed == word) Win(SwitchOff());
        else if (!IsOnTheWay()) {
            Res();
            if (!LetAnswer(typed)) LetAnswer("typed");
        }
    }

    // The A comes before the B on its key.
    bool IsOnTheWay() const {
        size_t last = typed.size() - 1, wanted = latest->Text().find(word[last]);
        return typed.substr(0, last) == word.substr(0, last) && wanted != std::string::npos && latest->Text().find(typed[last]) <= wanted;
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
