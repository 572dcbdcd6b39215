/*
 * Pours out a bucket to relieve someone shy. It can be brought to king, basin or sculptor, tapped
 * twice, or emptied by turning the phone face down while the curtain is drawn, and these ways all
 * win with Pour. Draw moves the curtain and keeps isDrawn, which Pour reads to put the curtain
 * back at the end.
 */
#include "game/levels/framework/Level.h"

// Whoever can't needs to hear running water, and the curtain hides a bucket of it.
class Level542 : public LevelBase {
    PIECE(Node, king, shy, relieved, basin, pool, arc, bucket, tipped, gush, curtain, drop);
    PIECE(Person, sculptor);
    PIECES(Person, people, 4);
    static constexpr float width = 4.9f;         // of the curtain when it is drawn, and where it is then
    static constexpr float middle = -75;
    bool isDrawn = false, hasSplashed = false;

    void Start() override {
        WhenBrought(bucket, Pieces{king, basin, sculptor}, [this] { Win(Pour()); });
        WhenSwiped(curtain, "left", [this] { Draw(true); });
        WhenSwiped(curtain, "right", [this] { Draw(false); });
        WhenTapped(curtain, [this] { Draw(!isDrawn); });
        WhenTapped(bucket, [this] { Splash(); });
        WhenTurned(Device::Pose::FaceDown, [this] { if (isDrawn) Win(Pour()); });
    }

    Routine Draw(bool draws) {
        if (isDrawn == draws) co_return;
        // Set before the move, so a tap on the half-moved curtain already turns it back.
        isDrawn = draws;
        Play("slide");
        if (draws) bucket->Show();
        curtain->ScaleTo(Vec2{draws ? width : 1, 1}, 1);
        co_await curtain->MoveXTo(draws ? middle : curtain->Home().x, 1);
        bucket->ToFront();
        // The level may have been won during the second of waiting, and then no drop or giggle
        // should come in between.
        if (!draws || IsOver()) co_return;
        drop->Appear(1);
        Play("plop");
        Say(curtain, "Hee hee hee!");
    }

    void Splash() {
        // The first tap only splashes; the second finds the flag set and pours.
        if (std::exchange(hasSplashed, true)) return Win(Pour());
        Play("splash");
        drop->Appear(1);
        Say(shy, "Ooh! Do that again!");
    }

    Routine Pour() {
        co_await bucket->SeatOn(tipped, 0.5f);
        Play("pour");
        gush->FadeIn(0.2f);
        co_await Wait(1.2f);
        gush->FadeOut(0.3f);
        bucket->Vanish();
        shy->ReplaceWith(relieved);
        sculptor->SetFace("relieved-face");
        Play("water");
        arc->FadeIn(0.4f);
        pool->FadeIn(2);
        Say(relieved, "Aaah ...");
        co_await Wait(1);
        Play("music");
        if (isDrawn) Draw(false);
        for (Person& guest : people) guest.SetFace("star-struck");
    }
};
LEVEL(Level542);
