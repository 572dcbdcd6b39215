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
    PIECE(Node, card, print, inspector);
    const std::vector<int> chain = {4, 0, 1, 5, 3, 2, 6};
    Numbering heard{numbers};

    void Start() override {
        for (int i = 0; i < guests.size(); i++) WhenTapped(guests[i], [this, i] { Hear(i); });
        WhenTapped(card, [this] { TakePrint(); });
    }

    void Hear(int guest) {
        question->SetText("Not me!\nAsk that one!");
        Play("talk");
        heard.Add(guest, guests[guest]);
    }

    void TakePrint() {
        if (FollowsTheFingers()) return Accuse();
        print->Appear(1);
        Say(inspector, "First I need all seven witnesses. One leads to the next!");
        if (int(heard.Order().size()) < guests.size()) return;
        Wrong(card);
        question->SetText("My cake is gone! Who was it?\nThey all blame each other.");
        heard.Clear();
    }

    // Whoever begins in the middle asks the first one last.
    bool FollowsTheFingers() {
        std::vector<int> order = heard.Order();
        std::ranges::rotate(order, std::ranges::find(order, chain.front()));
        return order == chain;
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
