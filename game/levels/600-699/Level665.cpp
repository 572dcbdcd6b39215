/*
 * Dragging books between the shelves has to leave five, four, three, two and one on them, in the
 * order of the shelves. Start fills rows from where the books stand, Put moves a book from one row
 * to another, and MakeRoom spaces out the row it landed in. Count then compares the sizes, shows a
 * puff for each correct shelf and starts the lift-off when all are right. Taps and swipes only
 * bring hints and leave the rows alone.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <fmt/format.h>

// The books on the shelves count down: five, four, three, two, one.
class Level665 : public LevelBase {
    PIECES(Node, books, 15);
    PIECES(Node, shelves, 5);
    PIECES(Node, puffs, 5);
    PIECES(Node, hairs, 3);
    PIECES(Person, readers, 3);
    PIECE(Node, rocket, astronaut, flame, whoosh);
    static constexpr size_t most = 5;             // on a shelf
    static constexpr float width = 80;
    std::vector<Node*> rows[5];          // the books of each shelf
    int correct = 0;

    void Start() override {
        // Each book has to start on a shelf, because the result of ShelfAt is dereferenced at
        // once.
        for (Node& book : books) rows[shelves.IndexOf(*ShelfAt(book))].push_back(&book);
        WhenDropped(books, [this](Node& book) { Put(book); });
        WhenTapped(books, [this] { ReadOut(); });
        WhenTapped(shelves, [this] { ReadOut(); });
        WhenTapped(astronaut, [this] { Begin(); });
        WhenSwiped(rocket, [this] { Hop(); });
        Count();
    }

    // What the shelves say to him, from the top.
    void ReadOut() {
        Play("tick");
        rocket->Nudge({0, -14});
        std::string numbers;
        for (auto& row : rows) numbers += std::to_string(row.size()) + " ... ";
        Say(astronaut, fmt::format("{}That's no countdown!", numbers));
    }

    // He looks at the shelf that says it for him.
    void Begin() {
        Play("talk");
        Say(astronaut, "Fi...");
        for (auto& row : rows)
            if (row.size() == most) for (Node* book : row) book->Shake(8);
    }

    void Hop() {
        rocket->Nudge({0, 60}, 0.8f);
        Say(astronaut, "Not without a countdown!");
    }

    Node* ShelfAt(const Node& book) {
        Node* nearest = nullptr;
        auto away = [&](const Node& shelf) { return std::abs(shelf.Place().y - book.Place().y); };
        // Several shelves may hold the same spot; the one nearest in height is taken. If none
        // holds it, the result stays null and Put leaves the rows as they are.
        for (Node& shelf : shelves)
            if (shelf.Holds(book.Place(), width / 2) && (!nearest || away(shelf) < away(*nearest))) nearest = &shelf;
        return nearest;
    }

    void Put(Node& book) {
        Node* shelf = ShelfAt(book);
        if (!shelf) return;          // it flies home
        auto& row = rows[shelves.IndexOf(*shelf)];
        // A book put back on its own shelf skips the limit, or a full shelf would refuse one of
        // its own five.
        if (std::ranges::find(row, &book) == row.end()) {
            if (row.size() == most) return Say(astronaut, "That one's full.");
            // Erasing it from all the rows first keeps each book in exactly one of them.
            for (auto& other : rows) std::erase(other, &book);
            row.push_back(&book);
        }
        Play("plop");
        // MakeRoom sorts and places by the home position, so the spot of the drop must become the
        // home first.
        book.SetHome(book.position);
        MakeRoom(row, shelf->position - Vec2{0, 10});
        Count();
    }

    // Whoever stands too close to the next one pushes it aside.
    void MakeRoom(std::vector<Node*>& row, Vec2 middle) {
        std::ranges::sort(row, {}, [](Node* book) { return book->Home().x; });
        // These are the limits for the first book, with room kept for those after it. With the
        // middle at 400 and three books, left is 240 and right is 400. Homes at 250, 260 and 600
        // become 250, 330 and 560. With five books both limits are equal and every place is fixed;
        // a sixth would put left above right, which clamp doesn't allow.
        float left = middle.x - 2 * width, right = middle.x + 2 * width - float(row.size() - 1) * width;
        for (Node* book : row) {
            float x = std::clamp(book->Home().x, left, right);
            book->SetHome({x, middle.y});
            book->GoHome();
            left = x + width;
            right += width;
        }
    }

    void Count() {
        int before = std::exchange(correct, 0);
        // Shelf 0 must hold 5 books and shelf 4 just 1. As the fifteen books are exactly 5 + 4 + 3
        // + 2 + 1, four correct shelves force the fifth, so the count never stops at 4.
        for (int i = 0; i < shelves.size(); i++) correct += int(rows[i].size()) == shelves.size() - i;
        for (int i = 0; i < puffs.size(); i++) puffs[i].SetShown(i < correct);
        // The rocket coughs when the count rises from 1 to 2, say, but not from 0 to 1, and so not
        // at the start either.
        if (correct > before && before > 0) {
            Play("cough");
            rocket->Nudge({0, 20});
        }
        if (correct == shelves.size()) Win(LiftOff());
    }

    Routine LiftOff() {
        flame->Show();
        co_await Wait(0.6f);
        co_await rocket->MoveYTo(1100, 2.5f, Ease::InQuad);
        Play("rocket");
        whoosh->PopIn();
        for (Node& book : books) book.Shake(16, 1);
        for (Person& reader : readers) reader.SetFace("flushed-face");
        for (Node& hair : hairs) hair.PopIn(0.2f);
        co_await Wait(1);
    }
};
LEVEL(Level665);
