/*
 * Sends whoever is brought to the doorman flying, and who it is decides the end. The guest lands
 * on deck and wins, a suitcase sinks the ship and goes to Res, and the debtor flies back to where
 * he began. Throw is the gesture they share: it does the doorman's part and lets go of the piece,
 * and the caller adds the flight.
 */
#include "game/levels/framework/Level.h"

// Whoever can't pay gets thrown out, and the doorman throws very far.
class Level496 : public LevelBase {
    PIECES(Node, suitcases, 2);
    PIECE(Node, ship, deck, juice, palm);
    PIECE(Person, doorman, guest, debtor);

    void Start() override {
        WhenBrought(guest, doorman, [this] { Win(ThrowOut()); });
        WhenBrought(suitcases, doorman, [this](Node& suitcase) { Res(Sink(suitcase)); });
        WhenBrought(debtor, doorman, [this] { Return(); });
        WhenSwiped(palm, [this] { Bend(); });
        WhenTapped(palm, [this] { Bend(); });
    }

    Routine Bend() {
        // Return locks the debtor too, but he needs it from here on, while the palm flings him to
        // the doorman.
        Lock lock(palm, debtor);
        co_await palm->TurnTo(-16, 0.4f);
        Play("spin");
        // Not awaited, so the palm springs back while he's in the air.
        palm->TurnTo(0, 0.3f);
        co_await debtor->JumpTo(doorman->position, 200, 0.8f);
        co_await Return();
    }

    Routine Return() {
        Lock lock(debtor);
        Throw(debtor, "You again? Out!");
        co_await debtor->JumpTo(debtor->Home(), 250, 1);
        Play("bounce");
    }

    void Throw(Node& thrown, const std::string& says) {
        Play("swish");
        Say(doorman, says);
        doorman->SetPose("cheer");
        After(1, [this] { doorman->SetPose("hips"); });
        // Brought to the front and out of the player's hand before the caller's jump moves it.
        thrown.ToFront();
        thrown.LetGo();
    }

    Routine ThrowOut() {
        guest->MoveTo(doorman->position + Vec2{120, 0}, 0.3f);
        doorman->SetFace("grinning-face");
        Say(doorman, "Not a single penny?");
        // Leaves time for the 0.3 second step and for the question before he's thrown.
        co_await Wait(1.6f);
        Throw(guest, "Out!");
        guest->SetPose("jump");
        guest->SetFace("face-screaming-in-fear");
        // Shrinks for the same 1.5 seconds as the jump, so he's smallest when he lands.
        guest->ScaleTo(0.38f, 1.5f);
        co_await guest->JumpTo(deck->Place(), 300, 1.5f);
        Play("plop");
        guest->SetPose("sit");
        guest->SetFace("smiling-face-with-sunglasses");
        co_await Wait(0.6f);
        juice->PopIn();
    }

    Routine Sink(Node& suitcase) {
        co_await Wait(0.5f);
        Throw(suitcase, "Out!");
        suitcase.ScaleTo(0.3f, 1.5f);
        co_await suitcase.JumpTo(deck->Place(), 300, 1.5f);
        suitcase.Hide();
        Play("crack");
        // Tilts for 1.2 seconds while the ship is already going down for 1.4.
        ship->TurnTo(20, 1.2f);
        co_await ship->MoveBy({0, -190}, 1.4f, Ease::InQuad);
        Play("splash");
        Say(guest, "My ship!");
    }
};
LEVEL(Level496);
