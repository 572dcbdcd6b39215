#pragma once
#include "engine/base/Signal.h"
#include "engine/input/Touchable.h"

#include <string>

// The player can take its piece and put it elsewhere.
class Drag : public Copyable<Drag, Touchable> {
public:
    bool fliesHome = false;              // when it is let go
    bool alongX = true, alongY = true;
    Node* within = nullptr;              // keeps the piece's place in that rectangle, which may be turned
    std::string sound;                   // of the flight home
    Signal<> taken, dropped, cameHome;

    bool IsHeld() const { return !Held().empty(); }
    void SendHome();                     // out of the player's hand, too

    Order GetOrder() const override { return Order::Input; }
    void Start() override;
    void Pressed(Pointer&) override;
    void Released(Pointer&) override;
    void Step() override;
    void Stopped() override;

private:
    Vec2 Finger() const;                 // as a position of the piece

    // While it is held and until it is home again it stands in front of its siblings.
    void StepForward();
    void StepBack();
    void StayForward();
    std::vector<Drag*> Forward() const;  // those that do

    Vec2 grip;                           // from the finger to the piece
    int index = -1;                      // its place if none of them did
};
