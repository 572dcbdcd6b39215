#include "game/levels/framework/Level.h"
#include "game/levels/framework/Numbering.h"

// Each guest points at the next one to ask, and the baby at the player.
class Level42 : public LevelBase {
    PIECE(Label, question);
    PIECES(Node, guests, 7);
    PIECES(Node, arms, 7);
    PIECES(Node, atYou, 7);
    PIECES(Node, numbers, 7);
    PIECE(Node, card, plate, print, inspector);
    enum { Baby = 6, Player = 7 };
    const std::vector<int> pointsAt = {1, 5, Baby, 2, 0, 3, Player};
    Numbering heard{numbers};

    void Start() override {
        for (int i = 0; i < guests.size(); i++) for (Node& asked : Pieces{guests[i], arms[i]}) WhenTapped(asked, [this, i] { Hear(i); });
        WhenTapped(card, [this] { TakePrint(); });
        WhenBrought(plate, card, [this] { TakePrint(); });
        WhenTapped(plate, [this] { IsBlamed() ? Accuse() : Say(inspector, "Now there are two prints on it. Odd, they look alike!"); });
    }

    // Whoever was pointed at comes next; with anybody else the count begins again.
    void Hear(int guest) {
        const std::vector<int>& order = heard.Order();
        if (!order.empty() && guest != order.back() && guest != pointsAt[size_t(order.back())]) heard.Clear();
        question->SetText("Not me!\nAsk that one!");
        Play("talk");
        heard.Add(guest, guests[guest]);
        if (IsBlamed()) Say(inspector, "Aha! And now the finger, please.");
    }

    bool IsBlamed() const { return !heard.Order().empty() && heard.Order().back() == Baby; }

    void TakePrint() {
        if (IsBlamed()) return Accuse();
        print->Appear(1);
        Say(inspector, "It fits! But who says it was you?");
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
