/*
 * The wardrobe has to be moved far enough to the left to uncover the web, which can then be
 * brought to the bride to win. It moves by being dragged or by Tug, and Step watches its position,
 * so both ways count. The flag revealed switches the handlers over from the wardrobe to the web.
 */
#include "game/levels/framework/Level.h"

// Forty years of cobweb behind the wardrobe make the finest lace.
class Level672 : public LevelBase {
    PIECE(Node, wardrobe, shut, open, web, bride, angry, happy, veil, groom, spider);
    static constexpr float wayToWeb = 180, shove = 60;
    bool revealed = false;

    void Start() override {
        SetDraggable(web, false);
        WhenTapped(wardrobe, [this] { Open(); });
        WhenDropped(wardrobe, [this] { if (!revealed) Creak(); });
        WhenPressed(web, [this] { if (!revealed) Tug(); });
        WhenBrought(web, bride, [this] {
            if (revealed) Win(Dress());
            else Say(bride, "What's that white thing?");
        });
    }

    void Step() override {
        if (wardrobe->position.x > wardrobe->Home().x + shove) Refuse(wardrobe, bride, "It won't go that way!");
        // It can't stay to the right of its home. Pushes of up to 60 are undone without a word,
        // and longer ones are refused first.
        wardrobe->position.x = std::min(wardrobe->position.x, wardrobe->Home().x);
        // With its home at 500, the web is uncovered at 320 or less. The flag makes sure that this
        // happens only once.
        if (revealed || wardrobe->position.x > wardrobe->Home().x - wayToWeb) return;
        revealed = true;
        Play("sparkle");
        SetDraggable(web, true);
        SetDraggable(wardrobe, false);
        wardrobe->SetIndex(web->Index() + 1);
        wardrobe->MoveXTo(wardrobe->Home().x - 270, 0.4f);
    }

    // The web is stuck behind it. Whoever goes on pulling brings the wardrobe along.
    Routine Tug() {
        // A short press still moves it once, by 65. From home, holding on reaches 65, 130 and 195,
        // so the third pull passes the 180 needed.
        do {
            Play("slide");
            web->Nudge({14, 0});
            co_await wardrobe->MoveBy({-65, 0}, 0.6f);
        } while (web->IsHeld() && !revealed);
    }

    void Creak() {
        Play("slide");
        if (wardrobe->position.x < wardrobe->Home().x) Say(bride, "Further! There's something behind it!");
        wardrobe->GoHome();
    }

    Routine Open() {
        Play("door");
        shut->ReplaceWith(open);
        Say(groom, "Mmm ... coat hangers!");
        co_await Wait(1.6f);
        Play("door");
        open->ReplaceWith(shut);
    }

    Routine Dress() {
        Play("magic");
        bride->GoHome();
        web->Hide();
        veil->FadeIn(0.5f);
        angry->ReplaceWith(happy);
        groom->SetMood("in love");
        co_await Wait(1.2f);
        spider->PopIn();
        Say(spider, "Sniff! My best work!");
        co_await Wait(1);
    }
};
LEVEL(Level672);
