/*
 * Putting the cap, the pillow or the shade over the tail hides its glow and wins with Cover.
 * Pulling the blanket over it brings the same darkness and sleep, but Pull takes both back after
 * 1.6 seconds. The other taps only bring a remark, with a flicker, a cloud or the reading lamp.
 */
#include "game/levels/framework/Level.h"

// The lamp that keeps him awake is his own, and the nightcap is on the wrong end.
class Level673 : public LevelBase {
    PIECE(Node, head, awake, asleep, tail, glow, gleam, dark);
    PIECE(Node, cap, pillow, shade, lampLight, blanket, book, moon, cloud);

    void Start() override {
        WhenBrought(Pieces{cap, pillow, shade}, tail, [this](Node& cover) { Win(Cover(cover)); });
        WhenBrought(blanket, tail, [this] { Pull(); });
        WhenTapped(tail, [this] { Flicker(); });
        WhenTapped(moon, [this] {
            Play("swish");
            cloud->FadeIn(0.4f);
            Say(head, "That didn't help.");
        });
        WhenTapped(shade, [this] {
            Play("switch");
            lampLight->SetShown(!lampLight->IsShown());
            Say(book, "I can see perfectly well, thank you.");
        });
    }

    Routine Flicker() {
        Lock lock(tail);
        Play("electric");
        // The last value is true, so the glow is back on after four steps of 0.15 seconds.
        for (bool lit : {false, true, false, true}) {
            glow->SetShown(lit);
            co_await Wait(0.15f);
        }
        Say(head, "I can't find the switch.");
    }

    Routine Pull() {
        Lock lock(blanket, tail, cap);
        blanket->MoveXTo(blanket->Home().x + 130, 0.3f);
        dark->FadeIn(0.5f);
        awake->ReplaceWith(asleep);
        Play("snore");
        co_await Wait(1.6f);
        asleep->ReplaceWith(awake);
        dark->FadeOut(0.3f);
        SendHome(blanket);
        Say(head, "Brrr! My shoulders!");
    }

    Routine Cover(Node& cover) {
        Play("pop");
        glow->Hide();
        // The gleam comes second so that it ends up in front of the cover and shows through it.
        for (Node& piece : Pieces{cover, gleam}) piece.ToFront();
        // The cover is fitted to the tail's width: 60 for the tail and 120 for the cover give a
        // scale of 0.5.
        cover.ScaleTo(tail->size.x / cover.size.x, 0.25f);
        co_await cover.MoveTo(tail, 0.25f);
        dark->FadeIn(0.5f);
        awake->ReplaceWith(asleep);
        for (int snores = 3; snores > 0; snores--) {
            Play("snore");
            gleam->Appear(0.7f);
            co_await Wait(1);
        }
    }
};
LEVEL(Level673);
