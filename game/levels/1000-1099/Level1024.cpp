/*
 * Keeps two clouds apart with an umbrella, so that the sun can be pulled out. There are two
 * orders: open the clouds and bring the umbrella to the gap, or let Poise set it there first and
 * then open them. Both end in Hold, after which dropping the sun wins with Shine. Until then,
 * taking the sun snaps the clouds shut.
 */
#include "game/levels/framework/Level.h"

// Held high enough, an umbrella does stop the rain: it keeps the clouds apart, and the sun can come out.
class Level1024 : public LevelBase {
    PIECES(Node, clouds, 2);
    PIECES(Node, drops, 12);
    PIECE(Node, sun, umbrella, closed, opened, gap, tip, wedge, sky, dark);
    PIECE(Person, man, lady);
    static constexpr float width = 85, ground = -420;
    // The clouds are apart while isOpen is true. Hold is only reached then, and Shut refuses once
    // holds is set, so a wedged gap can't close.
    bool isOpen = false, holds = false, waits = false;           // the umbrella, with its tip in the crack

    void Start() override {
        Loop("rain");
        for (Node& drop : drops) Fall(drop);
        for (Node& cloud : clouds) {
            WhenTapped(cloud, [this] { isOpen ? Shut() : Open(); });
            WhenSwiped(cloud, [this] { Open(); });
        }
        WhenBrought(umbrella, Pieces{gap, clouds[0], clouds[1]}, [this] { isOpen ? Hold() : Poise(); });
        WhenTapped(umbrella, [this] {
            if (waits) return Open();
            closed->ReplaceWith(opened);
            // Checks again after the wait, because the umbrella may have been wedged meanwhile and
            // must then stay open.
            After(1.5f, [this] { if (!holds) opened->ReplaceWith(closed); });
            Say(man, "I'm dry. So? Has it stopped?");
        });
        WhenTaken(sun, [this] {
            if (holds) return;
            SendHome(sun);
            Shut();
            Say(sun, "Ow!");
        });
        WhenDropped(sun, [this] { if (holds) Win(Shine()); });
    }

    Routine Fall(Node& drop) {
        // A start of its own for each drop, up to a second late, or they would come down in one
        // row.
        co_await Wait(Random(0.f, 1.f));
        while (!IsOver()) {
            drop.position = drop.Home();
            drop.Show();
            co_await drop.MoveYTo(ground, 0.9f, Ease::InQuad);
        }
    }

    void Move(float way) {
        // Counts from home and not from where the cloud is, so repeated calls don't add up and
        // Move(0) closes the gap.
        clouds[0].MoveXTo(clouds[0].Home().x - way, 0.3f);
        clouds[1].MoveXTo(clouds[1].Home().x + way, 0.3f);
    }

    void Open() {
        if (isOpen) return Say(sun, holds ? "Can I come out now?" : "They never stay like that!");
        isOpen = true;
        Play("swish");
        Move(width);
        // An umbrella already standing in the crack catches at once.
        if (waits) Hold();
        else Say(sun, "Is it my turn?");
    }

    void Shut() {
        if (holds) return Say(lady, "They can't shut any more, sir!");
        isOpen = false;
        Play("clap");
        Move(0);
    }

    void Poise() {
        waits = true;
        // Its new home is the crack, so it no longer returns to where it began.
        umbrella->SetHome(tip->position);
        umbrella->GoHome();
        closed->TurnTo(135, 0.3f);
        Say(lady, "Much better, sir! If only they'd open ...");
    }

    void Hold() {
        holds = true;
        Play("snap");
        closed->ReplaceWith(opened);
        umbrella->SeatOn(wedge);
        Say(sun, "Can I come out now?");
    }

    Routine Shine() {
        StopSounds();
        // The drops stop in mid-air and hang there for a second, until they fly up below.
        for (Node& drop : drops) drop.KillTweens();
        dark->FadeOut(1);
        sun->ToFront();
        sun->MoveTo(sky, 0.6f);
        sun->ScaleTo(1.5f, 0.6f);
        man->SetFace("astonished-face");
        co_await Wait(1);
        Play("zip");
        // The captured reference means the drop itself, not the loop's variable, so it still holds
        // when the move ends after the loop.
        for (Node& drop : drops) drop.MoveYTo(drop.Home().y + 100, 0.8f, Ease::InQuad).Then([&drop] { drop.Hide(); });
        co_await Wait(1);
        Say(lady, "You see? It works.");
    }
};
LEVEL(Level1024);
