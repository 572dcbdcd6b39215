/*
 * Three word tiles are laid into three boxes, and `said` records which tile lies in which box.
 * Take, Choose and Put keep it in step with the tiles, and Put calls Speak once no box is empty.
 * Speak compares it with `fear`, the order found in Start: that order with tiles 1 and 2 exchanged
 * wins, and the others get an answer.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// With his own three words he scares himself. Turned round they scare the crows.
class Level1053 : public LevelBase {
    PIECES(Node, tiles, 3);              // scare, me, crows
    PIECES(Node, boxes, 3);
    PIECES(Node, crows, 3);
    PIECE(Person, man);
    PIECE(Node, hat);
    using Words = std::vector<int>;
    Words said = {none, none, none};     // the tile in each box
    static constexpr int none = -1;
    int left = none;                     // the box from which the one in the hand comes
    Words fear = {0, 1, 2};              // as the words stand over his head, in the order of the player's language

    void Start() override {
        const float reading = boxes[1].position.x - boxes[0].position.x;          // Arabic begins on the right
        // If the boxes run leftwards, `reading` is negative and turns the sorting round. Tiles at
        // x = -100, 0 and 100 with reading = -120 get the keys 12000, 0 and -12000, so fear
        // becomes {2, 1, 0}.
        std::ranges::sort(fear, {}, [=, this](int tile) { return tiles[tile].position.x * reading; });
        for (int tile = 0; tile < tiles.size(); tile++) {
            WhenTaken(tiles[tile], [this, tile] { Take(tile); });
            WhenDropped(tiles[tile], [this, tile] { if (!std::ranges::count(said, tile)) SendHome(tiles[tile]); });
            WhenTapped(tiles[tile], [this, tile] { Choose(tile); });
            WhenBrought(tiles[tile], boxes, [=, this](int box) { Put(tile, box); });
        }
    }

    void Take(int tile) {
        auto box = std::ranges::find(said, tile);
        left = box == said.end() ? none : int(box - said.begin());
        // The box counts as empty while its tile is in the hand; `left` remembers it for an
        // exchange in Put.
        if (left != none) *box = none;
    }

    void Choose(int tile) {
        bool isHome = tiles[tile].FromHome() < 1;
        if (isHome) Put(tile, int(std::ranges::find(said, none) - said.begin()));
    }

    void Put(int tile, int box) {
        Play("snap");
        // Has to be read before Lay overwrites the entry. From {0, 1, 2}, tile 0 taken out and
        // dropped on box 1 gives {none, 0, 2}, and then word 1 goes to box 0: {1, 0, 2}. If the
        // tile came from no box, the displaced word goes home.
        int word = said[size_t(box)];
        Lay(tile, box);
        if (word != none && left != none) Lay(word, left);
        else if (word != none) SendHome(tiles[word]);
        if (!std::ranges::count(said, none)) Speak();
    }

    void Lay(int tile, int box) {
        // Clears the tile's former entry, so that it never stands in two boxes.
        std::ranges::replace(said, tile, none);
        said[size_t(box)] = tile;
        tiles[tile].MoveTo(boxes[box], 0.2f);
    }

    void Speak() {
        Words courage = fear;
        std::swap(*std::ranges::find(courage, 1), *std::ranges::find(courage, 2));
        // These two tests come first because they depend on the language and may coincide with a
        // fixed order below: if fear is {0, 1, 2}, then {0, 2, 1} wins and never reaches "Who?
        // You?".
        if (said == courage) Win(Scare());
        else if (said == fear) Say(crows[1], "We know.");
        else if (said == Words{0, 1, 2}) Startle();
        else if (said == Words{0, 2, 1}) Say(crows[1], "Who? You?");
        else if (said == Words{2, 1, 0}) Say(crows[1], "Is that a poem?");
        else Say(crows[1], "Gulp. Did he nearly say something?");
    }

    void Startle() {
        Play("scream");
        Say(crows[1], "With pleasure! BOO!");
        man->Nudge({0, -90}, 1);
    }

    Routine Scare() {
        man->StopPlaying();
        man->SetFace("face-with-steam-from-nose");
        man->SetPose("hips");
        Play("drum");
        Say(man, "ME SCARE CROWS!");
        co_await man->Punch(0.2f, 0.8f);
        Play("bird");
        for (Node& crow : crows) crow.MoveBy({crow.position.x * 2 + 60, 1300}, 1.2f, Ease::InQuad);
        co_await hat->MoveTo({-40, 500}, 0.6f);
        co_await hat->MoveTo({0, 45}, 0.7f, Ease::InQuad);
        man->SetFace("smiling-face-with-sunglasses");
    }
};
LEVEL(Level1053);
