#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

// The wolf has eaten the grandmother, the ghost is a boy in a sheet, and in those muscles is nothing but air.
class Level455 : public LevelBase {
    PIECES(Node, cards, 8);              // four patients, and their pictures
    PIECE(Node, body);
    static constexpr int columns = 4;
    const std::vector<int> patients = {0, 1, 2, 3, 2, 3, 0, 1};          // to whom each card belongs
    const std::vector<std::string> excuses = {"I'm all muscle! Squeak.", "Woooo! Don't look under my sheet!", "I only eat grannies. Oops.", "Far too big!"};
    std::vector<int> seen;               // which card lay above or below which
    Slots* slots = nullptr;

    void Start() override {
        slots = &SwapPlaces("cards", [this] { Compare(); });
        slots->whenLetGo = true;
        slots->sends = [](int card, int place) {                 // a picture on a patient hangs below him
            bool inItsRow = (card < columns) == (place < columns);
            return inItsRow ? place : (place + columns) % (2 * columns);
        };
        seen = Partners();
    }

    std::vector<int> Partners() const {
        std::vector<int> in(patients.size()), partners(patients.size());
        for (int card = 0; card < cards.size(); card++) in[slots->Of(card)] = card;
        for (size_t place = 0; place < in.size(); place++) partners[in[place]] = in[(place + columns) % in.size()];
        return partners;
    }

    // Where it fits, the two nod to each other. Who has got another picture makes an excuse.
    void Compare() {
        std::vector<int> before = std::exchange(seen, Partners());
        int right = 0;
        std::string excuse;
        for (int card = 0; card < cards.size(); card++) {
            int partner = seen[card];
            bool fits = patients[card] == patients[partner];
            right += fits;
            if (partner == before[card]) continue;
            if (fits) cards[card].Nudge({0, -16}, 0.4f);
            else if (card < columns && partner >= columns && excuse.empty()) Say(cards[card], excuse = excuses[card]);
        }
        if (right == cards.size()) Win(Pop());
    }

    Routine Pop() {
        Play("pop");
        co_await Wait(0.5f);
        body->SetParent(GetNode());
        body->ToFront();
        Play("hiss");
        body->TurnBy(900, 1.6f);
        body->ScaleTo(0.5f, 1.6f);
        std::vector<Vec2> way = {{200, 60}, {-150, -200}, {100, 300}, {600, 700}};
        co_await body->MoveAlong(way, 1.6f);
        Say(cards[1], "Hee hee!");
    }
};
LEVEL(Level455);
