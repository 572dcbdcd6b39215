/*
 * Lets the player leaf through a book of four pages to find the one who should wear the coat.
 * Taps, swipes and the coat on the corner all lead to Turn, which keeps page, the visible sheet,
 * the number and the coat's home together. The animals in others end in Try, while the dog wins
 * through Dress.
 */
#include "game/levels/framework/Level.h"

// What the player sees is page 1 of a book.
class Level875 : public LevelBase {
    PIECES(Node, pages, 4);
    PIECES(Node, animals, 3);
    PIECE(Node, book, bulldog, coat, corner, dog, back, along);
    PIECE(Label, number);
    int page = 0;
    Vec2 hand;                           // where the tailor holds the coat out

    void Start() override {
        hand = coat->position;
        // The swipes are set on each piece of each sheet, so that a swipe works wherever it
        // begins.
        for (Node& sheet : pages) sheet.ForEach([this](Node& piece) { Leaf(piece); });
        const Pieces others{animals[0], animals[1], animals[2], bulldog};
        WhenTapped(others, [this](Node& animal) { Try(animal); });
        WhenBrought(coat, others, [this](Node& animal) { Try(animal); });
        WhenTapped(corner, [this] { Turn(1); });
        WhenSwiped(corner, [this] { Turn(1); });
        WhenBrought(coat, corner, [this] { Turn(1); });
        WhenTapped(dog, [this] { Win(Dress()); });
        WhenBrought(coat, dog, [this] { Win(Dress()); });
    }

    void Leaf(Node& piece) {
        const bool toTheRight = book->scale.x < 0;           // as in Arabic
        WhenSwiped(piece, toTheRight ? "right" : "left", [this] { Turn(1); });
        WhenSwiped(piece, toTheRight ? "left" : "right", [this] { Turn(-1); });
    }

    void Turn(int way) {
        Play("paper");
        if (page + way < 0 || page + way >= pages.size()) return void(corner->Punch(0.2f));
        // It's always the later sheet of the two that moves. From page 0 to 1, sheet 1 unfolds to
        // full width over sheet 0; on the way back the same sheet 1 folds to nothing.
        Node& turned = pages[std::max(page, page + way)];
        page += way;
        pages[page].Show();
        // The old sheet stays visible until the turn is done. The loop reads page only then, so
        // after two quick turns it goes by the latest.
        turned.ScaleTo({way > 0 ? 1.0f : 0.0f, 1}, 0.35f).Then([this] {
            for (int i = 0; i < pages.size(); i++) pages[i].SetShown(i == page);
        });
        number->SetText(std::to_string(page + 1));
        coat->SetHome(page == 0 ? hand : along->position);
        // A coat in the player's hand stays there, which is how it gets from one page to another.
        if (!coat->IsHeld()) SendHome(coat);
    }

    void Try(Node& animal) {
        LetAnswer(animal, "tap");
        animal.Shake(10);
        Res();
    }

    Routine Dress() {
        Play("swish");
        coat->ScaleTo(0.7f, 0.6f);
        co_await coat->SeatOn(back, 0.6f);
        Play("dog");
        dog->StopPlaying();
        dog->SetMood("in love");
        corner->StartPlaying("shake", 4, 0.2f);
    }
};
LEVEL(Level875);
