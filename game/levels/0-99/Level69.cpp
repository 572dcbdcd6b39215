/*
 * Secrets make a bump grow in the wall, tearing it open brings out an ear, and the ear has to be
 * made to laugh. The dog, the pillow or a second tickle will do it. Lick and Muffle play their own
 * beginning and then await Laugh, so the ear vanishes and the picture appears in the same way each
 * time.
 */
#include "game/levels/framework/Level.h"

// The walls have ears, and one of them is ticklish.
class Level69 : public LevelBase {
    PIECE(Node, bump, hole, ear, scraper, pillow, dog, picture, leaf, shut);
    PIECE(Person, boy);
    PIECES(Person, neighbours, 3);
    static constexpr float largest = 1.4f, arm = 110;
    int tickles = 0;

    void Start() override {
        WhenTapped(boy, [this] { Whisper("Psst! I ..."); });
        WhenBrought(boy, bump, [this] { Gossip(); });
        WhenBrought(boy, ear, [this] { Gossip(); });
        WhenTapped(leaf, [this] { Shut(); });
        WhenSwiped(leaf, [this] { Shut(); });
        WhenBrought(scraper, bump, [this] { Tear(); });
        WhenSwiped(bump, [this] { Tear(); });
        WhenBrought(dog, ear, [this] { Win(Lick()); });
        WhenBrought(pillow, ear, [this] { Win(Muffle()); });
        // Let go less than 110 from its home, the ear counts as tickled; pulled further, it
        // doesn't.
        WhenDropped(ear, [this] { if (ear->FromHome() < arm) Tickle(); });
    }

    void Whisper(const std::string& secret) {
        Say(boy, secret);
        // Starting from a scale of 1, the bump would grow to 1.15, 1.3 and then 1.4, where the
        // limit holds it.
        bump->ScaleTo(std::min(bump->scale.x + 0.15f, largest), 0.5f, Ease::OutBack);
    }

    Routine Gossip() {
        Whisper("Leave us alone!");
        co_await Wait(1.5f);
        Say(neighbours[2], "They want to be alone!");
        co_await Wait(1.5f);
        Say(neighbours[0], "They want to buy a loan!");
    }

    Routine Shut() {
        Lock lock(leaf);
        Play("door");
        shut->Show();
        Say(shut, "Hee hee hee! Has he kissed her yet?");
        co_await Wait(2.5f);
        Play("door");
        shut->Hide();
    }

    void Tear() {
        // The scraper and a swipe both lead here, and an ear that is already out must not come out
        // again.
        if (ear->IsShown()) return;
        Play("scratch");
        bump->ReplaceWith(hole);
        ear->PopIn();
        boy->SetFace("astonished-face");
        Say(ear, "Oh! Er ... good evening.");
    }

    void Tickle() {
        // Raised before it is compared, so the first tickle gets the remark and the second one
        // wins.
        if (++tickles == 2) Win(Laugh());
        else Say(ear, "Hee hee! Don't! That tickles!");
    }

    Routine Lick() {
        ear->GoHome();
        // The walk takes 0.4 seconds and isn't awaited; the 0.5 second wait covers it, so the dog
        // is there before he licks.
        dog->MoveTo(hole->position + Vec2{130, -60}, 0.4f);
        co_await Wait(0.5f);
        Play("drink");
        Say(dog, "Sluuurp!");
        co_await Laugh();
    }

    Routine Muffle() {
        ear->GoHome();
        co_await pillow->MoveTo(hole, 0.3f);
        Say(ear, "Mmpf? I can't hear a ... Hee hee! Feathers!");
        co_await Wait(2);
        pillow->GoHome();
        co_await Laugh();
    }

    Routine Laugh() {
        ear->Shake(16, 1.2f);
        Play("laugh");
        Say(ear, "Hee hee hee! Stop it!");
        co_await Wait(1.4f);
        Play("plop");
        co_await ear->Vanish();
        boy->SetFace("grinning-squinting-face");
        picture->PopIn();
        Play("hammer");
        // Matters after Lick, which left the dog beside the hole.
        dog->GoHome();
    }
};
LEVEL(Level69);
