/*
 * Ends once the question lies between the cats above and the dogs below, which LateStep checks
 * until the level is over. The drop handlers only talk and decide nothing. Larger y is higher up
 * here.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// The question itself is the fence.
class Level975 : public LevelBase {
    PIECE(Node, question);
    PIECES(Node, cats, 3);
    PIECES(Node, dogs, 3);
    static constexpr float lawn = 300;           // its upper end
    bool isDrawing = false;              // a fence, with a finger

    void Start() override {
        for (auto& animals : {cats, dogs})
            WhenDropped(animals, [this] { if (AreApart()) Say(cats[0], "Where's the fence?"); });
        WhenDropped(question, [this] {
            bool isOnLawn = question->Middle().y < lawn;
            if (isOnLawn && !AreApart()) Say(cats[0], "Nice fence! But some of us are on the wrong side.");
        });
        WhenLifted([this] { isDrawing = false; });
    }

    void LateStep() override {
        if (!IsOver() && IsBetweenThem()) Win(Celebrate());
        bool isLong = Drawn().size() > 10;
        // A short stroke never reaches the exchange. A long one sets the flag as it reads it, so
        // the remark comes once, until a lift clears the flag.
        if (isLong && !std::exchange(isDrawing, true)) Say(cats[0], "A finger's no fence. We need something long to read!");
    }

    bool AreApart() const {
        auto isAbove = [this](Node& cat) {
            return std::ranges::all_of(dogs, [&](Node& dog) { return dog.Bounds().high.y < cat.Middle().y; });
        };
        return std::ranges::all_of(cats, isAbove);
    }

    bool IsBetweenThem() const {
        // The question may overlap an animal by up to 30 units: with its upper edge at 100, a cat
        // whose lower edge is at 70 still counts as above it, one at 69 doesn't.
        constexpr float overlap = 30;
        Rect fence = question->Bounds();
        for (Node& cat : cats)
            if (cat.Bounds().low.y < fence.high.y - overlap) return false;
        for (Node& dog : dogs)
            if (dog.Bounds().high.y > fence.low.y + overlap) return false;
        return true;
    }

    Routine Celebrate() {
        Play("snap");
        std::vector<Node*> row;
        for (Node& cat : cats) row.push_back(&cat);
        row.push_back(&question.Get());
        for (Node& dog : dogs) row.push_back(&dog);
        for (Node* piece : row) {
            piece->Punch(0.15f, 0.45f);
            co_await Wait(0.06f);
        }
    }
};
LEVEL(Level975);
