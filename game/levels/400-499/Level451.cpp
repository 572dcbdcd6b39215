/*
 * Each door can be marked by tap, swipe or flowers, and there are two ways to win. Smearing both
 * doors wins at once in Touch. Otherwise Visit takes the man past one marked door per tap, with
 * passed counting the doors behind him, and wins at the second. An unmarked door in his way leads
 * to Bump.
 */
#include "game/levels/framework/Level.h"

// His glass doors are so clean that nobody sees them. So put your fingers on them.
class Level451 : public LevelBase {
    PIECES(Node, doors, 2);
    PIECES(Node, prints, 2);                     // one touch
    PIECES(Node, smears, 2);                     // two
    PIECES(Node, poses, 2);                      // in front of each door
    PIECE(Node, bedside, flowers);
    PIECE(Person, man, cleaner, woman);
    int passed = 0;

    void Start() override {
        WhenTapped(doors, [this](int door) { Touch(door); });
        WhenSwiped(doors, [this](int door) { Touch(door); });
        WhenBrought(flowers, doors, [this](int door) { Touch(door); });
        WhenTapped(man, [this] { Visit(); });
    }

    void Touch(int door) {
        Play("scratch");
        // The first touch shows a print; from the second on, the print is hidden and the smear
        // shown.
        bool isSmeared = prints[door].IsShown() || smears[door].IsShown();
        prints[door].SetShown(!isSmeared);
        if (isSmeared) {
            smears[door].PopIn();
            Say(cleaner, "Not with your whole hand!");
        } else Say(man, "Is that a cloud?");
        cleaner->SetFace("anguished-face");
        if (smears[0].IsShown() && smears[1].IsShown()) Win(Arrive());
    }

    // With one fingerprint he comes close enough to see the door.
    void Visit() {
        if (!prints[passed].IsShown() && !smears[passed].IsShown()) return Res(Bump());
        if (++passed == doors.size()) return Win(Arrive());
        // Only reached with passed at 1: he goes to poses[1], and Step fades doors[0], the one he
        // has just come through.
        Step(poses[passed], "Oh, a door!");
    }

    void Step(const Node& place, const std::string& words) {
        Play("door");
        doors[passed - 1].FadeTo(0.3f, 0.3f);
        man->MoveTo(place, 0.8f);
        Say(man, words);
    }

    Routine Bump() {
        Say(man, "Coming, darling! Nothing can stop me!");
        co_await Wait(1);
        Play("steps");
        co_await man->MoveTo(poses[passed].position + Vec2{45, 0}, 0.5f, Ease::InQuad);
        Play("glass");
        man->SetFace("face-with-spiral-eyes");
        co_await man->MoveBy({-10, -40}, 0.6f);
        Say(man, "Who put that air there?");
    }

    Routine Arrive() {
        // Fades both doors, one after the other, since a win by smears can come before he has
        // passed either.
        for (Node& door : doors) {
            Play("door");
            co_await door.FadeTo(0.3f, 0.3f);
        }
        co_await man->MoveTo(bedside, 1);
        man->SetFace("smiling-face-with-hearts");
        woman->SetMood("in love");
        Play("kiss");
        cleaner->TurnTo(90, 0.4f);
        cleaner->SetFace("face-with-spiral-eyes");
    }
};
LEVEL(Level451);
