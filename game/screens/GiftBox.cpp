/*
 * Bursts the box: the lid spins off and fades while twelve copies of the bulb fly out, each
 * destroyed when its jump ends.
 */
#include "game/screens/GiftBox.h"

void GiftBox::Open() {
    Play("pop");
    Play("konfeti");
    GetNode().StopPlaying();
    GetNode().Punch(0.2f, 0.5f);
    lid->TurnBy(Random(-260, 260), 0.9f);
    lid->JumpTo({Random(-260, 260), 60}, 420, 0.9f);
    lid->FadeOut(0.9f);
    for (int n = 0; n < 12; n++) Throw(bulb->Copy("flying"));
}

void GiftBox::Throw(Node& one) {
    // One duration for turn and jump, so that the bulb spins for its whole flight.
    float seconds = Random(0.7f, 1.1f);
    one.ToBack();
    one.PopIn(0.2f);
    one.TurnBy(Random(-200, 200), seconds);
    one.JumpTo({Random(-330, 330), Random(-260, 160)}, Random(260, 460), seconds).Then([&one] { one.Destroy(); });
}
SCRIPT(GiftBox);
