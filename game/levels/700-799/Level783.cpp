/*
 * Bringing the champion to the mirror three times wins. Admire counts the visits in looks, which
 * picks the praise and sets how far the body grows, and on the third it hands Burst to Win.
 * Needle, taps and the mirror's own way home bring remarks and leave that count alone.
 */
#include "game/levels/framework/Level.h"

#include <utility>

// Nobody can make him smaller. But he can burst with pride.
class Level783 : public LevelBase {
    PIECE(Node, champion, body, mirror, needle, straight, bent, belt, bang);
    PIECE(Person, man, tailor);
    const std::vector<std::string> praise = {"What a man!", "What a chest!", "What arms! What a nose! What a ..."};
    int looks = 0;
    bool wasGone = false;                // the mirror

    void Start() override {
        WhenBrought(champion, mirror, [this] { Admire(); });
        WhenBrought(needle, champion, [this] { Prick(); });
        WhenTapped(champion, [this] { Swell("Look at me! Everybody look at me!"); });
        WhenDropped(mirror, [this] { wasGone = mirror->FromHome() > 20; });
        // Clearing wasGone here gives one remark per trip. While Admire holds the lock, it is the
        // one sending the mirror home, and its praise isn't talked over.
        WhenHome(mirror, [this] { if (std::exchange(wasGone, false) && !mirror->IsLocked()) Swell("There I am! Isn't he handsome?"); });
    }

    void Swell(const std::string& pride) {
        Say(champion, pride);
        Play("whoopee");
        body->Punch(0.12f, 1);
    }

    Routine Admire() {
        Lock lock(champion, mirror);
        SendHome(mirror);
        Say(champion, praise[size_t(looks)]);
        Play("whoopee");
        // looks rises after the praise is read, so the indices are 0, 1 and 2.
        bool bursts = ++looks == 3;
        // Burst first waits 2 seconds, so the last growth, to 1 + 0.17 * 3 = 1.51 in 1 second, can
        // finish before the body is hidden.
        if (bursts) Win(Burst());
        co_await body->ScaleTo(1 + 0.17f * float(looks), 1);
        if (!bursts) SendHome(champion);
    }

    void Prick() {
        Play("snap");
        straight->ReplaceWith(bent);
        Refuse(needle, champion, "Did somebody say something?");
    }

    Routine Burst() {
        co_await Wait(2);
        Play("explosion");
        body->Hide();
        bang->Appear(0.7f);
        belt->Show();
        co_await belt->MoveYTo(belt->position.y - 110, 0.4f, Ease::InQuad);
        man->PopIn();
        tailor->SetFace("astonished-face");
        Say(man, "Hello. Am I in your way?");
    }
};
LEVEL(Level783);
