/*
 * Plays one small level with simulated taps and drags and checks what is said, heard and moved.
 * The fixture opens the level from the JSON text below and runs it for half a second before a test
 * touches it. Three sources can react to a touch: the rules set in Start, the "answers" written in
 * the JSON, and a plain sound when neither has anything to say. The tests read the outcome from
 * the speech bubble, from the number of sounds begun and from the level's two counters, which
 * start at zero in each test.
 */
#include "engine/draw/Renderer.h"
#include "game/levels/framework/Level.h"
#include "game/levels/framework/LevelBase.h"
#include "game/levels/framework/Speech.h"
#include "tests/TestGame.h"

#include <gtest/gtest.h>

// What players hear of a try, whether or not the level has a rule for it.
class TryLevel : public LevelBase {
public:
    PIECE(Node, boy, spoon, bell, plate);
    PIECE(Person, friendly);
    // Start's rules count in rings, and Tell counts in stories. The tests read both to learn how
    // often a rule or an ending really ran.
    int rings = 0, stories = 0;
    using LevelBase::IsThinking;

private:
    void Start() override {
        WhenClicked(bell, [this] {
            // The count goes up with each tap, but only the first one makes a sound. A second tap
            // runs this rule without any effect, and so the JSON answer "Broken." gets its turn.
            if (rings++ == 0) Play("bell");
        });
        WhenBrought(spoon, bell, [this] {
            rings++;
            Play("bell");
        });
        WhenBrought(spoon, plate, [this] { spoon->MoveTo(plate, 0.5f); });
        WhenTapped(friendly, [this] {
            // Both endings are requested by the same tap. Each telling raises stories, so a test
            // can see whether the second one was told as well.
            Win(Tell());
            Res(Tell());
        });
    }
    Routine Tell() {
        // Counted before the wait, so a telling that has begun but not yet spoken is included.
        stories++;
        co_await Wait(0.5f);
        Say(friendly, "And they lived happily ever after.");
    }
};
LEVEL(TryLevel);

// The tests depend on these places and sizes. The tree has neither a rule nor an answer, the plate
// has no "drag" entry, and the grip is a child of the spoon with its own answer to a tap.
static const char* const tryLevel = R"(a level to try things in
{"question": "?", "script": "TryLevel", "pieces": {
    "boy": {"fill": "#fff", "size": [100, 100], "at": [-250, 0], "answers": {"tap": "Hey!", "spoon": {"says": "Soup?", "by": "friendly"}}},
    "friendly": {"person": "boy", "at": [0, 0]},
    "plate": {"fill": "#fff", "size": [100, 100], "at": [250, -200]},
    "tree": {"fill": "#fff", "size": [100, 100], "at": [0, 250]},
    "bell": {"fill": "#fff", "size": [100, 100], "at": [250, 0], "answers": {"tap": "Broken.", "spoon": "No!"}},
    "spoon": {"fill": "#fff", "size": [60, 60], "at": [0, -300], "drag": {"stays": true}, "answers": {"elsewhere": "Not there!"}, "pieces": {
        "grip": {"fill": "#fff", "size": [60, 60], "at": [0, -60], "answers": {"tap": "Hihi!"}}}}}})";

class AnswersTest : public testing::Test {
protected:
    TestGame game;
    // Members are initialized in the order they are declared: Open needs game, and spoon needs the
    // opened level. It keeps the spoon's first place for later comparison.
    TryLevel& level = Open();
    Vec2 spoon = level.spoon->Place();

    TryLevel& Open() {
        game.app.scenes.Add("Level281", tryLevel);
        Scene& scene = game.app.Show("Level281");
        game.Run(0.5f);
        return *scene.root.Get<TryLevel>();
    }
    std::string Said() const {
        // Without a bubble there is no such node, so silence reads as an empty text.
        Node* words = level.GetNode().Find("speech/words");
        return words ? static_cast<Label*>(words)->Text() : "";
    }
    void Drag(Node& piece, Vec2 to) {
        game.Swipe(piece.Place(), to);
        game.Run(0.1f);
    }
    int Heard() const { return game.app.audio.Begun(); }
};

TEST_F(AnswersTest, RulesComeFirstThenThePieceThenANudge) {
    game.Tap("boy");
    EXPECT_EQ(Said(), "Hey!");
    game.Run(4);
    EXPECT_EQ(Said(), "");

    game.Tap("bell");                            // a rule rings it
    game.Run(0.1f);
    EXPECT_EQ(Said(), "");
    game.Tap("bell");                            // the rule is silent now
    game.Run(0.1f);
    EXPECT_EQ(Said(), "Broken.");

    int before = Heard();
    Drag(level.spoon, {100, -400});
    EXPECT_GT(Heard(), before);
    before = Heard();
    // A swipe that ends where it began is a tap. Exactly one sound must follow, so the nudge may
    // not be doubled.
    game.Swipe({0, 250}, {0, 250});              // a tree, of which no rule and no answer speaks
    EXPECT_EQ(Heard(), before + 1);

    level.boy->MoveBy({300, 0}, 1);              // who is on the way answers, too
    game.Tap("boy");
    EXPECT_EQ(Said(), "Hey!");
}

TEST_F(AnswersTest, WhoOnlyAsksIsStillThinking) {
    for (auto& [piece, thinks] : {std::pair{"boy", true}, {"bell", false}}) {
        // Seven seconds without a touch leave the level in the thinking state. The boy's answer
        // must not end it, but ringing the bell must.
        game.Run(7);
        EXPECT_TRUE(level.IsThinking()) << piece;
        game.Tap(piece);
        game.Run(0.1f);
        EXPECT_EQ(level.IsThinking(), thinks) << piece;
    }
    game.Run(7);
    Drag(level.spoon, {0, -100});               // it stays there
    EXPECT_FALSE(level.IsThinking());
}

TEST_F(AnswersTest, WhatIsPutOnSomebodyIsRefused) {
    // The plate reaches from 200 to 300 and from -250 to -150, so this drop is inside it but off
    // its centre. The rule then moves the spoon to the centre.
    Drag(level.spoon, {230, -220});              // a rule leads it on, without a word
    EXPECT_EQ(Said(), "");
    Drag(level.spoon, {0, 100});
    EXPECT_EQ(Said(), "Not there!");
    game.Swipe(level.plate->Place(), level.spoon->Place());      // it can't be carried to the spoon
    EXPECT_EQ(level.spoon->Place(), level.plate->Place());
    Drag(level.spoon, level.boy->Place());
    EXPECT_EQ(Said(), "Soup?");
    // The second gives the refused spoon time to get back to the place it had when the level
    // opened.
    game.Run(1);
    EXPECT_EQ(level.spoon->Place(), spoon);
}

TEST_F(AnswersTest, WhoeverWasHeldThereHasHadHisAnswer) {
    Pointers& fingers = game.app.pointers;
    fingers.Press(1, spoon);
    game.Run(0.05f);
    fingers.Move(1, level.bell->Place());
    // Holding the spoon over the bell is enough to run the rule, before the finger is lifted. The
    // release must then neither ring again nor bring the bell's "No!".
    game.Run(0.5f);
    EXPECT_EQ(level.rings, 1);
    fingers.Release(1);
    game.Run(0.1f);
    EXPECT_EQ(Said(), "");
}

TEST_F(AnswersTest, APartIsTappedAloneAndDraggedWithTheWhole) {
    Vec2 grip = level.spoon->Find("grip")->Place();
    game.Tap("grip");
    EXPECT_EQ(Said(), "Hihi!");
    // The first bubble has to be gone, so that the words read at the end come from the drag.
    game.Run(4);
    game.Swipe(grip, grip - Vec2{150, 0});
    game.Run(0.5f);
    EXPECT_EQ(level.spoon->Place(), (spoon - Vec2{150, 0}));
    EXPECT_EQ(Said(), "Not there!");
}

TEST_F(AnswersTest, WhatIsCaughtOnItsWayHomeMayBePutBack) {
    Vec2 bell = level.bell->Place();
    for (int times : {1, 2}) {
        game.Swipe(level.spoon->Place(), bell);
        EXPECT_EQ(level.rings, times);
        // With three seconds for the way home and only a tenth of them run, the spoon is still
        // moving when the second round picks it up. The rule has to count that as a new delivery.
        level.spoon->homeSeconds = 3;
        level.spoon->GoHome();
        game.Run(0.1f);
    }
}

TEST_F(AnswersTest, OneEndIsToldAndItsMarkComesAfterTheLastWord) {
    std::string marks;
    // The text grows with each mark, so a second mark or a second telling would both show in the
    // final comparison.
    level.marked.Add([&](bool correct) { marks += fmt::format("{} after {}", correct ? "correct" : "wrong", level.stories); });
    game.Tap("friendly");
    game.Run(2);
    EXPECT_EQ(marks, "") << "somebody still reads: " << Said();
    game.Run(3);
    EXPECT_EQ(marks, "correct after 1");
}

TEST_F(AnswersTest, WhatWasSaidBeforeDoesntCoverTheEnd) {
    Speech::Say(level.boy, "Once upon a time there was a boy who told a story that was longer than any end.");
    game.Run(2);
    game.Tap("friendly");
    EXPECT_EQ(Said(), "And they lived happily ever after.");
}

TEST_F(AnswersTest, ABubbleStaysWithItsSpeakerAndOnTheScreen) {
    level.friendly->Hide();
    for (float x : {-390.f, 0.f, 390.f}) {
        // The boy is 100 wide: at 390 he covers 340 to 440 and sticks out past the edge at 400.
        // The bubble has to stay within the screen and still overlap him sideways.
        level.boy->position = {x, 0};
        game.Tap("boy");
        game.Run(0.5f);
        Rect bubble = level.GetNode().Find("speech")->Bounds(), boy = level.boy->Bounds();
        EXPECT_TRUE(bubble.low.x >= -400 && bubble.high.x <= 400) << x;
        EXPECT_TRUE(bubble.low.x < boy.high.x && bubble.high.x > boy.low.x) << x;
        EXPECT_NEAR(bubble.low.y, boy.high.y, 60) << x;
    }
}

TEST_F(AnswersTest, WhatStandsBesideItsGoalHasToBeLedThere) {
    for (Vec2 way : {Vec2{60, 0}, Vec2{0, 60}, Vec2{0, -60}, Vec2{-60, 0}}) {
        // The spoon's left edge is 20 from the bell's right edge. Of the four ways only the last,
        // to the left, leads to the bell, so rings stays 0 for three rounds and then becomes 1.
        // That way must come last, as the count is not reset.
        level.spoon->position = level.bell->position + Vec2{100, 0};
        Drag(level.spoon, level.spoon->Place() + way);
        EXPECT_EQ(level.rings, way.x < 0) << way.x << ", " << way.y;
    }
}

TEST_F(AnswersTest, MomentsEnd) {
    auto looks = [&] {
        std::vector<DrawItem> items;
        level.friendly->Draw(items, {});
        return items.at(0).picture;
    };
    auto usual = looks();
    level.friendly->SetFace("kissing-face", 1);
    EXPECT_NE(looks(), usual);
    game.Run(1.2f);
    EXPECT_EQ(looks(), usual);

    PicturePtr bell = game.app.pictures.Named("bell");
    const Picture& other = *bell;
    level.boy->SetPicture(other, 1);
    EXPECT_TRUE(level.boy->Shows(other));
    game.Run(1.2f);
    EXPECT_FALSE(level.boy->Shows(other));

    level.boy->SetPicture(other, 1);
    // A picture set without a time must also cancel the running end of the one before, or the boy
    // would change back after a second.
    level.boy->SetPicture(other);                // for good
    game.Run(1.2f);
    EXPECT_TRUE(level.boy->Shows(other));

    {
        // The piece can't be seen for as long as the lock lives, and the closing brace ends that.
        Lock lock(level.boy);
        EXPECT_EQ(game.Seen("boy"), nullptr);
    }
    EXPECT_NE(game.Seen("boy"), nullptr);
}
