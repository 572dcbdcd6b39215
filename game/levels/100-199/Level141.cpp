/*
 * Turning the device to the left landscape pose wins and slides the eggs onto the eyes. Tapping
 * the plate flips the eggs and moving the sun draws a remark, but neither gets any further.
 */
#include "game/levels/framework/Level.h"

// It's the room that has a sunny side: the phone is turned until that side is up.
class Level141 : public LevelBase {
    PIECES(Node, eggs, 2);
    PIECES(Node, eyes, 2);
    PIECE(Node, sun, plate, cook);
    PIECE(Person, guest);
    PICTURE(yolkUp, yolkDown);

    void Start() override {
        WhenTurned(Device::Pose::LandscapeLeft, [this] { Win(Slide()); });
        WhenTapped(plate, [this] { TurnEggs(); });
        WhenTaken(sun, [this] { guest->SetFace("slightly-smiling-face", 1.5f); });
        WhenDropped(sun, [this] { Say(guest, "The sun's up. Now its SIDE!"); });
    }

    void TurnEggs() {
        Play("plop");
        for (Node& egg : eggs) egg.SetPicture(egg.Shows(yolkUp) ? yolkDown : yolkUp);
        Say(guest, "No!");
    }

    Routine Slide() {
        Play("slide");
        for (Node& piece : Pieces{cook, plate}) piece.MoveBy({-70, 0}, 0.6f, Ease::InQuad);
        // Slightly longer than the slide of 0.6, so the eggs set off once the plate has stopped.
        co_await Wait(0.7f);
        for (int i = 0; i < eggs.size(); i++) {
            // Taps on the plate may have left the yolks down.
            eggs[i].SetPicture(yolkUp);
            eggs[i].ScaleTo(0.6f, 0.4f);
            // Egg and eye are paired by index.
            eggs[i].SeatOn(eyes[i], 0.4f);
        }
        co_await Wait(0.5f);
        Play("plop");
        Say(guest, "At last!");
    }
};
LEVEL(Level141);
