/*
 * The player drags three desks up and down until hers is above the other man's and his above the
 * boss's. Step watches the heights in every frame and lets Bury end the level once the order has
 * lasted a second. PutDown only comments on a dropped desk, while Work keeps folders sliding from
 * the higher desk to the lower as a hint.
 */
#include "game/levels/framework/Level.h"

// Work slides downhill: she has to sit above both men, and the boss below them.
class Level331 : public LevelBase {
    PIECES(Node, desks, 3);              // the other man's, hers and the boss's
    PIECES(Person, people, 3);
    PIECES(Node, piles, 3);
    PIECES(Node, folders, 2);            // between her and either man
    static constexpr float minHeightDiff = 100, winning = 1;
    bool ordered = false;
    int changes = 0;

    void Start() override {
        for (Node& desk : desks) {
            WhenTaken(desk, [this] { Play("slide"); });
            WhenDropped(desk, [this] { PutDown(); });
        }
        Work();
    }

    // Desks within 100 of each other count as level: IsAbove is then false both ways round.
    bool IsAbove(int one, int other) { return desks[one].position.y - desks[other].position.y > minHeightDiff; }

    void PutDown() {
        bool passesOn = IsAbove(1, 0) || IsAbove(1, 2);
        people[1].SetFace(passesOn ? "thinking-face" : "weary-face");
        piles[1].ScaleTo(passesOn ? 0.5f : 1, 0.3f);
        if (IsAbove(1, 0) && IsAbove(2, 0)) Say(people[0], "Now it all ends up with me!");
        else if (!IsAbove(2, 1) && !IsAbove(1, 2)) Say(people[2], "You and me on the same level? Never!");
        else if (IsAbove(0, 2) && !IsAbove(1, 0)) Say(people[0], "I just pass it on.");
    }

    void Step() override {
        bool right = IsAbove(1, 0) && IsAbove(0, 2);
        if (right == ordered) return;
        ordered = right;
        // The number tells an old timer from the current one. Right at 0 s (1), wrong at 0.5 s (2)
        // and right again at 0.8 s (3): the first timer finds 3 instead of 1 and does nothing, and
        // the third wins at 1.8 s.
        After(winning, [this, now = ++changes] { if (ordered && now == changes) Bury(); });
    }

    Routine Work() {
        for (;;) {
            Slide(folders[0], 0);
            Slide(folders[1], 2);
            co_await Wait(1.3f);
        }
    }

    void Slide(Node& folder, int man) {
        // The man passes work on if he sits above her, otherwise she does. If they are level, the
        // next line sends nothing.
        int from = IsAbove(man, 1) ? man : 1, to = from == 1 ? man : 1;
        if (!IsAbove(from, to)) return;
        const Vec2 onTop{0, 60};
        folder.position = desks[from].position + onTop;
        folder.Show();
        folder.MoveTo(desks[to].position + onTop, 0.7f, Ease::InQuad).Then([&folder] { folder.Hide(); });
    }

    void Bury() {
        Win(2);
        Play("paper");
        piles[1].Vanish();
        piles[2].PopIn();
        people[1].SetFace("relieved-face");
        people[2].SetFace("astonished-face");
        Say(people[2], "Hello? Who's in charge here?");
    }
};
LEVEL(Level331);
