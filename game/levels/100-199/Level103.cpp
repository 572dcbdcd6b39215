/*
 * Runs a puzzle in which three pairs of eyes are rubbed clear, after which the yeti gets his hug.
 * Start registers the rubbing, but the progress is kept in Step, which adds it up per hiker, thins
 * the blur and calls Clear when it is full. The third Clear wins through Hug.
 */
#include "game/levels/framework/Level.h"

// Who can't believe his eyes rubs them, and these three have no hand free.
class Level103 : public LevelBase {
    PIECES(Node, eyes, 3);
    PIECES(Node, blurs, 3);
    PIECES(Node, lids, 3);
    PIECES(Node, sticks, 6);
    PIECES(Person, hikers, 3);
    PIECE(Node, yeti, arms, middle);
    static constexpr float seconds = 2;
    float shares[3]{}, rubbed[3]{};
    int clear = 0;

    void Start() override {
        for (int i = 0; i < eyes.size(); i++) {
            // Does nothing itself: Step reads the progress through HeldShare and decides when an
            // eye is done.
            WhenRubbed(eyes[i], seconds, [] {});
            WhenTapped(eyes[i], [this, i] { Blink(i); });
        }
        WhenTapped(yeti, [this] { Call(); });
    }

    // What has been rubbed stays clear, however often the finger rests.
    void Step() override {
        for (int i = 0; i < eyes.size() && !IsOver(); i++) {
            float share = HeldShare(eyes[i]);
            // Only growth is added, so a share that falls back costs nothing: up to 0.6, back to 0
            // and up to 0.4 again makes a full 1.
            rubbed[i] += std::max(0.0f, share - shares[i]);
            shares[i] = share;
            blurs[i].opacity = std::max(0.0f, 1 - rubbed[i]);
            // Clear hides the lids, which keeps it from running again for the same eye in the next
            // frame.
            if (rubbed[i] >= 1 && lids[i].IsShown()) Clear(i);
        }
    }

    void Clear(int who) {
        static constexpr const char* words[] = {"Is that ...", "It can't be ...", "It's YOU!"};
        Play("sparkle");
        lids[who].Hide();
        eyes[who].SetTouchable(false);
        // The words follow the order of clearing, not the hiker, so "It's YOU!" is said last
        // whoever says it.
        Say(hikers[who], words[clear]);
        if (++clear == eyes.size()) Win(Hug());
    }

    Routine Blink(int who) {
        Say(hikers[who], "I keep blinking, and it's still there!");
        // Changes the colour's alpha and not opacity, which Step overwrites in every frame.
        blurs[who].colour.a = 0.4f;
        co_await Wait(0.7f);
        blurs[who].colour.a = 1;
    }

    Routine Call() {
        Say(yeti, "Yoo-hoo!");
        co_await Wait(1);
        Say(hikers[1], "Just the wind.");
    }

    Routine Hug() {
        co_await Wait(1);
        Play("fall");
        for (Node& stick : sticks) stick.TurnTo(80, 0.4f).Then([&stick] { stick.FadeOut(0.5f); });
        for (Person& hiker : hikers) {
            hiker.ToFront();
            hiker.SetFace("grinning-face-with-big-eyes");
            hiker.SetPose("hug");
            // They close up towards the middle: a hiker at x 200 goes to 124.
            hiker.MoveXTo(hiker.position.x * 0.62f, 0.6f);
        }
        yeti->ScaleTo(1.5f, 0.6f);
        co_await yeti->MoveTo(middle, 0.6f);
        Play("kiss");
        yeti->SetMood("in love");
        arms->SetParent(GetNode());
        // The negative height turns the arms upside down as they grow.
        arms->ScaleTo({2, -2.4f}, 0.4f);
        for (Node& part : Pieces{yeti, arms}) part.ColourTo("#ffc4d2", 1);
        co_await arms->MoveBy({0, -230}, 0.4f);
    }
};
LEVEL(Level103);
