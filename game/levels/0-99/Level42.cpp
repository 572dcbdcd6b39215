#include "game/levels/framework/Level.h"
#include "game/levels/framework/Numbering.h"

#include <algorithm>

// Each guest points at the next one to ask, and the last of them at the player.
class Level42 : public LevelBase {
    PIECE(Label, question);
    PIECES(Node, guests, 7);
    PIECES(Node, arms, 7);
    PIECES(Node, atYou, 7);
    PIECES(Node, numbers, 7);
    PIECE(Node, card, plate, print, inspector);
    const std::vector<int> chain = {4, 0, 1, 5, 3, 2, 6};
    Numbering heard{numbers};

    void Start() override {
        for (int i = 0; i < guests.size(); i++) for (Node& asked : Pieces{guests[i], arms[i]}) WhenTapped(asked, [this, i] { Hear(i); });
        WhenTapped(card, [this] { TakePrint(); });
        WhenBrought(plate, card, [this] { TakePrint(); });
        WhenTapped(plate, [this] { HasHeardAll() ? Accuse() : Say(inspector, "Now there are two prints on it. Odd, they look alike!"); });
    }

    // Whoever was pointed at comes next; with anybody else the count begins again.
    void Hear(int guest) {
        const std::vector<int>& order = heard.Order();
        bool isNew = !std::ranges::count(order, guest);
        if (isNew && !order.empty() && guest != NextAfter(order.back())) heard.Clear();
        question->SetText("Not me!\nAsk that one!");
        Play("talk");
        heard.Add(guest, guests[guest]);
        if (HasHeardAll()) Say(inspector, "That's all seven! So whose finger belongs on my card?");
    }

    // Nobody points at the first one: who began in the middle asks him last.
    int NextAfter(int guest) const {
        auto next = std::ranges::find(chain, guest) + 1;
        return next == chain.end() ? chain.front() : *next;
    }

    bool HasHeardAll() const { return int(heard.Order().size()) == guests.size(); }

    void TakePrint() {
        if (HasHeardAll()) return Accuse();
        print->Appear(1);
        Say(inspector, "It fits! But I need all seven witnesses. One leads to the next.");
    }

    void Accuse() {
        Win(2);
        Play("wow");
        print->PopIn();
        for (int i = 0; i < arms.size(); i++) {
            arms[i].Hide();
            atYou[i].PopIn();
        }
    }
};
LEVEL(Level42);
