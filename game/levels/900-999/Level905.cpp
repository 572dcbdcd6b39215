/*
 * Number keys are put into three places by dragging, tapping or typing, and every way ends in Put.
 * The array said holds the key in each place, or -1 for an empty one. Once no -1 is left, Listen
 * compares the number with the answer and either wins or comments on it. A key's home moves with
 * it, so GoHome sends it to its place or back to the shelf.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <fmt/ranges.h>

// He says each word with the number of its letters.
class Level905 : public LevelBase {
    PIECES(Node, keys, 10);              // by their number
    PIECES(Node, places, 3);
    PIECES(Node, cheeks, 2);
    PIECE(Node, hisHead, herHead, help, reply);
    VALUE(std::string, answer);
    // Kept apart because Put changes a key's home.
    std::vector<Vec2> shelf;             // where the keys lie
    int said[3] = {-1, -1, -1};
    int hint = 0;
    bool wasSaid = false;                // the key in the hand comes from his tummy

    void Start() override {
        for (int key = 0; key < keys.size(); key++) {
            shelf.push_back(keys[key].position);
            WhenTaken(keys[key], [this, key] { TakeBack(key); });
            WhenBrought(keys[key], places, [this, key](int place) { Put(key, place); });
            // TakeBack has just freed the place of a key taken from there. Without the check, the
            // tap would put it straight back.
            WhenTapped(keys[key], [this, key] { if (!wasSaid) Type(key); });
        }
        GetScene().typed.Add([this](const std::string& character) {
            int key = character[0] - '0';
            // Other characters give numbers outside 0 to 9, and a digit already in a place can't
            // be used twice.
            if (GetScene().takesInput && key >= 0 && key <= 9 && !std::ranges::count(said, key)) Type(key);
        });
        WhenTapped(help, [this] {
            Play("buttonClick");
            // Every press points to the next digit of the answer and begins again after the last.
            keys[answer[size_t(hint++) % answer.size()] - '0'].Punch(0.4f, 0.7f);
        });
    }

    void Type(int key) {
        auto* free = std::ranges::find(said, -1);
        // With all places taken, find returns the end and the key is ignored.
        if (free != std::end(said)) Put(key, int(free - said));
    }

    void TakeBack(int key) {
        auto* place = std::ranges::find(said, key);
        wasSaid = place != std::end(said);
        if (wasSaid) *place = -1;
        keys[key].SetHome(shelf[size_t(key)]);
    }

    void Put(int key, int place) {
        // Puts the new key in and gets the old one out in one step. -1 means the place was empty;
        // otherwise the old key goes back to its shelf.
        if (int other = std::exchange(said[place], key); other >= 0) {
            keys[other].SetHome(shelf[size_t(other)]);
            keys[other].GoHome();
        }
        Play("snap");
        keys[key].SetHome(places[place].Place());
        keys[key].GoHome();
        if (!std::ranges::count(said, -1)) Listen();
    }

    void Listen() {
        const std::string number = fmt::format("{}", fmt::join(said, ""));
        if (number == answer) return Win(Reply());
        herHead->Shake(8);
        // The right digits with the first two swapped.
        if (number == std::string{answer[1], answer[0], answer[2]}) return Say(herHead, "\"Love I you\"?");
        if (number == "123") return Say(herHead, "I can count, too.");
        // Keys 1, 2 and 4 give "1 + 2 + 4 = 7. And?"
        Say(herHead, fmt::format("{} = {}. And?", fmt::join(said, " + "), said[0] + said[1] + said[2]));
    }

    Routine Reply() {
        Play("robot");
        co_await Wait(0.8f);
        for (Node& cheek : cheeks) cheek.PopIn();
        Play("switch");
        reply->PopIn();
        co_await Wait(0.8f);
        Say(herHead, "I love you too.");
        hisHead->SetMood("in love");
    }
};
LEVEL(Level905);
