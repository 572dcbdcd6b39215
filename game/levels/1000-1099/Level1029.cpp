/*
 * Calms a bull by darkening two red lamps, with fingers or with a snowball. Cover and Hit record
 * what is over a lamp and then call Look, which shows the lid while at least one is dark and wins
 * with Wake if both stay dark for a moment.
 */
#include "game/levels/framework/Level.h"

// He only sees red as long as there is something red to see.
class Level1029 : public LevelBase {
    PIECES(Node, lamps, 2);
    PIECES(Node, snow, 2);
    PIECES(Person, hikers, 2);
    PIECE(Node, snowball, hay, bull, lid, steam);
    bool covered[2] = {};                // by a finger

    void Start() override {
        for (int i = 0; i < lamps.size(); i++) {
            WhenPressed(lamps[i], [this, i] { Cover(i, true); });
            WhenReleased(lamps[i], [this, i] { Cover(i, false); });
            WhenBrought(snowball, lamps[i], [this, i] { Hit(i); });
        }
    }

    void Cover(int lamp, bool on) {
        covered[lamp] = on;
        Look();
    }

    Routine Hit(int lamp) {
        // Held until the ball is home again, so one throw can't run into the next.
        Lock lock(snowball);
        Play("plop");
        snow[lamp].PopIn(0.15f);
        bull->StartPlaying("shake", 5, 0.9f);
        Look();
        snowball->LetGo();
        co_await snowball->GoHome();
    }

    // Counts lamps, not covers: a finger on a snowed-up lamp still makes one.
    int Dark() const { return (covered[0] || snow[0].IsShown()) + (covered[1] || snow[1].IsShown()); }

    void Look() {
        lid->SetShown(Dark() > 0);
        // Asks again after 0.6 seconds, so a finger lifted in between calls off the win.
        if (Dark() == 2) After(0.6f, [this] { if (Dark() == 2) Win(Wake()); });
    }

    Routine Wake() {
        // Fingers may have done it, and they will let go. Snow on both lamps keeps them dark for
        // the ending.
        for (Node& one : snow) one.Show();
        steam->Hide();
        lid->Hide();
        bull->StopPlaying();
        bull->SetMood("puzzled", 2);
        Say(bull, "What are you two doing up that tree?");
        co_await Wait(2);
        Play("cow");
        co_await hay->MoveTo({-60, -130}, 0.4f);
        // Only once the hay has arrived does it become part of the bull, and then it leaves with
        // him.
        hay->SetParent(bull);
        bull->MoveXTo(-700, 2.5f, Ease::InQuad);
        for (Person& one : hikers) {
            one.SetPose("walk");
            one.SetFace("shushing-face");
            one.MoveTo({one.position.x - 120, -190}, 0.8f);
        }
        co_await Wait(1);
        Play("steps");
        for (Person& one : hikers) one.MoveBy({-180, 0}, 1.5f, Ease::Linear);
        co_await Wait(1.2f);
    }
};
LEVEL(Level1029);
