/*
 * Swapping the two words of a headline wins, by dragging one to the other or by tapping both in
 * turn. Swap puts out the new paper, and also straightens the photo, which may have been turned on
 * the way.
 */
#include "game/levels/framework/Level.h"

// Man bites dog: that's news.
class Level254 : public LevelBase {
    PIECES(Node, words, 2);
    PIECE(Node, photo, oldNews, news);
    PIECE(Person, boss);
    const Node* tapped = nullptr;

    void Start() override {
        WhenBrought(words[0], words[1], [this] { Win(Swap()); });
        WhenTapped(words, [&](Node& word) { Tap(word); });
        WhenTapped(photo, [this] { TurnPhoto(); });
    }

    void Tap(const Node& word) {
        Play("buttonClick");
        // Tapping the same word twice is no swap; it has to differ from the one before.
        if (tapped && tapped != &word) Win(Swap());
        tapped = &word;
    }

    // Now the man hangs on the dog, but that's not it.
    void TurnPhoto() {
        Play("paper");
        photo->TurnBy(180, 0.4f);
        boss->SetFace("winking-face", 1);
    }

    Routine Swap() {
        Play("slide");
        // Homes are used because a dragged word is no longer at its own place.
        Vec2 first = words[0].Home();
        words[0].MoveTo(words[1].Home(), 1);
        co_await words[1].MoveTo(first, 1);
        Play("dog");
        photo->TurnTo(0, 0.2f);
        oldNews->ReplaceWith(news);
        boss->SetFace("star-struck");
        boss->SetPose("cheer");
        Say(boss, "Stop the presses!");
    }
};
LEVEL(Level254);
