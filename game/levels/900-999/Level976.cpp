/*
 * Wins when the face is the right way up, but only after the mouth has been brought to it. Speak
 * seats the mouth and sets speaks; from then on turning the face to within the tolerance wins, and
 * so does turning the device upside down. Before that, releasing the face sends it back to 180
 * degrees through Mumble.
 */
#include "game/levels/framework/Level.h"

// He can't tell why he's red, for he has no mouth. With one he says that he's standing on his head.
class Level976 : public LevelBase {
    PIECE(Node, face, red, mouth, place, words);
    PIECES(Node, eyes, 2);
    PIECE(Person, baker);
    static constexpr float tolerance = 25;
    bool speaks = false;

    void Start() override {
        WhenBrought(mouth, face, [this] { Speak(); });
        WhenReleased(face, [this] { speaks ? Insist() : Mumble(); });
        WhenTurned(Device::Pose::UpsideDown, [this] { if (speaks) Win(Smile()); });
    }

    void Step() override {
        if (IsOver()) return;
        // Folds the angle into -180 to 180, so 350 and -10 both give 10, and whole turns don't
        // count.
        float turned = std::abs(std::remainder(face->angle, 360.f));
        red->opacity = turned / 180;
        if (!speaks || turned > tolerance) return;
        face->LetGo();
        face->TurnTo(0, 0.3f);
        Win(Smile());
    }

    void Mumble() {
        Play("hmm");
        face->TurnTo(180, 0.5f);
        Say(face, "Mmm! Mmm mmm!");
    }

    void Insist() {
        Play("hmm");
        words->Punch(0.15f);
    }

    Routine Speak() {
        Lock lock(face);
        face->LetGo();
        face->TurnTo(180, 0.2f);
        Play("snap");
        mouth->SetParent(face);
        co_await mouth->SeatOn(place, 0.5f);
        for (Node& part : Pieces{mouth, eyes[0], eyes[1]}) part.SetTouchable(false);     // a hand on them turns the face
        words->PopIn();
        baker->SetFace("astonished-face");
        speaks = true;
        // The device may have been turned before speaks was set, when the handler in Start ignored
        // it, so this looks once more.
        if (!IsUpsideDown(face)) Win(Smile());
    }

    Routine Smile() {
        words->Hide();
        red->FadeOut(0.5f);
        Play("laugh");
        baker->SetFace("grinning-face");
        co_await Wait(1.5f);
    }
};
LEVEL(Level976);
