/*
 * Each biscuit starts a round that only a slap can end. Feed keeps the monster's mouth full for a
 * second and then sends a paw to the page's corner, and Slap has to hit that paw before it
 * arrives. Otherwise TurnTooSoon follows. After the fourth slap TurnOver wins, and Wonder makes
 * the monster ask again and again in between.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

// With his mouth full he can't ask. But then a paw goes for the page.
class Level657 : public LevelBase {
    PIECE(Node, monster, lips, plate, page, corner, finger);
    PIECE(Person, girl);
    PIECES(Node, biscuits, 4);
    PIECES(Node, shoulders, 2);
    PIECES(Node, arms, 2);
    PIECES(Node, paws, 2);
    PICTURE(quiet, full, gasp);
    static constexpr float chewing = 1, reach = 2, lineHeight = 48;
    bool isEating = false;               // from a bite to the slap that follows it
    // Null while he chews as well, so a slap at that moment doesn't count although isEating is
    // already true.
    Node* reaching = nullptr;
    int count = 0;

    void Start() override {
        for (int i : {0, 1}) {
            Line& arm = arms[i].Need<Line>();
            arm.startTarget = &shoulders[i];
            arm.endTarget = &paws[i];
            WhenPressed(paws[i], [this, i] { Slap(paws[i]); });
        }
        WhenBrought(biscuits, monster, [this](Node& biscuit) { Feed(biscuit); });
        // The plate gives the first biscuit that still shows, and an empty plate does nothing.
        WhenBrought(plate, monster, [this] {
            for (Node& biscuit : biscuits)
                if (biscuit.IsShown()) return void(Feed(biscuit));
        });
        WhenTapped(monster, [this] { Ask(); });
        WhenPressed(page, [this] {
            if (reaching) Slap(*reaching);
            else Say(girl, "Yes, right there! That's where his paw always goes.");
        });
        Wonder();
    }

    Routine Wonder() {
        // The first wait lasts as long as reading, and each later one 8 seconds.
        for (float pause = reading; !IsOver(); pause = 8) {
            co_await Wait(pause);
            if (!IsOver()) Ask();
        }
    }

    Routine Ask() {
        if (isEating) co_return Say(monster, "Mmmph!");
        Say(monster, "Finished? I'm hungry!");
        co_await Wait(1);
        // A biscuit may have gone in during that second, and then there's no question left to
        // answer.
        if (isEating) co_return;
        Say(girl, "No!");
        finger->Nudge({-100, 0}, 1);
    }

    Routine Feed(Node& biscuit) {
        if (isEating) co_return Say(monster, "Mmmph!");
        // Set before the first wait, so a second biscuit is turned away until Slap clears it.
        isEating = true;
        biscuit.Vanish(0.1f);
        Play("eat");
        lips->SetPicture(full);
        // While he chews, her finger moves down by one line of the page.
        finger->MoveBy({0, -lineHeight}, chewing);
        co_await Wait(chewing);
        Play("slide");
        lips->SetPicture(quiet);
        // Counts 0, 1, 2 and 3 give paws 0, 1, 0 and 1, so they take turns.
        reaching = &paws[count % 2];
        Say(girl, "Not yet! His paw!");
        reaching->MoveTo(corner, reach, Ease::Linear).Then([this] { Res(TurnTooSoon()); });
    }

    void Slap(Node& paw) {
        if (&paw != reaching) return Say(monster, isEating ? "Mmmph!" : "Hee hee! Finished?");
        Play("hit");
        // Stops the reach first. If it ran on, its arrival would still call TurnTooSoon.
        paw.KillTweens();
        paw.GoHome();
        reaching = nullptr;
        isEating = false;
        if (++count == biscuits.size()) Win(TurnOver());
        else Say(monster, "Ouch!");
    }

    Routine TurnTooSoon() {
        Play("paper");
        finger->Hide();
        // Going from 1 to -1 in x turns the page over like a leaf.
        co_await page->ScaleTo(Vec2{-1, 1}, 0.5f);
        girl->SetFace("loudly-crying-face");
        Say(girl, "But who was behind the door?");
    }

    Routine TurnOver() {
        Say(girl, "Now!");
        co_await paws[1].MoveTo(corner, 1);
        Play("paper");
        finger->Hide();
        paws[1].MoveBy({-450, 0}, 2);
        co_await page->ScaleTo(Vec2{-1, 1}, 2);
        Play("wow");
        lips->SetPicture(gasp);
        girl->SetFace("astonished-face");
    }
};
LEVEL(Level657);
