/*
 * Swiping the head up brings it out of the water, and the covered flag decides how that ends:
 * Breathe wins, Surface only gets him photographed. Cover sets the flag when the glasses reach
 * head or neck. Both endings begin with Lift, and Shoot serves Surface as well as the towel's
 * Haunt.
 */
#include "game/levels/framework/Level.h"

// Who wears sunglasses is only somebody tall.
class Level708 : public LevelBase {
    PIECE(Node, head, neck, column, nose, mouth, towel, glasses, flash);
    PIECES(Node, cheeks, 2);
    PIECES(Node, cameras, 3);
    PIECES(Node, spares, 3);
    PIECES(Person, photographers, 3);
    static constexpr float above = 290, rise = 0.9f;
    bool covered = false;

    void Start() override {
        WhenBrought(glasses, Pieces{head, neck}, [this] { Cover(); });
        WhenBrought(towel, head, [this] { Haunt(); });
        WhenSwiped(head, "up", [this] { covered ? Win(Breathe()) : Res(Surface()); });
        for (const char* way : {"left", "right", "down"}) WhenSwiped(head, way, [this] { Say(head, "Mmmh! Air's up there!"); });
    }

    void Cover() {
        covered = true;
        Play("snap");
        // As a child of the head, the glasses go up with it when Lift moves it.
        glasses->SetParent(head);
        glasses->SeatOn(nose);
        glasses->ScaleTo(1.3f, 0.25f);
        // Nobody can drag them off again, which matters because covered is never set back to
        // false.
        glasses->takesTouches = false;
        Say(head, "Mmmh? Mmmh!");
        head->Nudge({0, 40}, 0.8f);
    }

    Routine Haunt() {
        SendHome(towel);
        Say(photographers[0], "A ghost!");
        co_await Shoot();
    }

    // One camera after another: three turns of 0.35 make a volley of 1.05, and callers that await
    // it go on after the last.
    Routine Shoot() {
        for (int i = 0; i < cameras.size(); i++) {
            Play("camera");
            flash->Appear(0.12f);
            cameras[i].Punch(0.2f);
            co_await Wait(0.35f);
        }
    }

    // Hands back the head's tween for the caller to await. The column grows from half to full
    // height over the same 0.9, so neck and head arrive together.
    Tween Lift() {
        Play("splash");
        neck->ReplaceWith(column);
        column->scale.y = 0.5f;
        column->ScaleTo(Vec2{1, 1}, rise);
        return head->MoveYTo(above, rise);
    }

    Routine Surface() {
        co_await Lift();
        Say(photographers[1], "It's Nessie!");
        co_await Shoot();
        head->SetMood("dizzy");
    }

    Routine Breathe() {
        co_await Lift();
        for (Node& cheek : cheeks) cheek.Hide();
        mouth->PopIn();
        Say(head, "Aaaah! Air!");
        co_await Wait(1.6f);
        // Nothing is awaited in here, so cameras and spares all sink at the same time.
        for (Pieces lowered : {Pieces{cameras[0], cameras[1], cameras[2]}, Pieces{spares[0], spares[1], spares[2]}})
            for (Node& camera : lowered) camera.MoveBy({0, -50}, 0.5f);
        for (Person& photographer : photographers) photographer.SetFace("unamused-face");
        Say(photographers[1], "Just some tourist. Morning!");
        co_await Wait(2);
        Say(head, "Morning.");
    }
};
LEVEL(Level708);
