/*
 * Where the car is left decides what walking away means. Tempt marks a forbidden spot and shows
 * the cap, Pay marks a proper space and needs 2.5 seconds to turn it into a paid one, and DriveOff
 * clears the mark. GetOut reads parked and hasPaid and wins with Meet unless he hasn't parked or
 * has paid.
 */
#include "game/levels/framework/Level.h"

// Wardens come by themselves, as soon as somebody parks where he mustn't and walks away.
class Level696 : public LevelBase {
    PIECE(Node, car, man, lunch, cross, pavement, lane, cap, hedge, pigeon, ticket);
    PIECE(Person, husband, warden);
    PIECES(Node, spaces, 2);
    static constexpr float paying = 2.5f, askew = 80;              // seconds, and how far beside a space it's wrong
    const Node* parked = nullptr;        // where
    bool hasPaid = false;

    void Start() override {
        WhenBrought(car, spaces, [this](Node& space) { Park(space); });
        WhenBrought(car, cross, [this] { Tempt(cross, cross->position); });
        WhenBrought(car, pavement, [this] { Tempt(pavement, {car->position.x, pavement->position.y}); });
        WhenBrought(car, lane, [this] { DriveOff(); });
        WhenTapped(car, [this] { parked ? GetOut() : Call(); });
        WhenDropped(man, [this] { GetOut(); });
        // Lunch brought to the hedge counts too, but only while the cap is showing.
        WhenBrought(lunch, Pieces{cap, hedge}, [this] { if (cap->IsShown()) Win(Meet()); });
    }

    void DriveOff() {
        parked = nullptr;
        cap->Hide();
        Say(man, "I've got to park somewhere first.");
    }

    void Call() {
        pigeon->scale.x = -pigeon->scale.x;
        Say(man, "Darling! ... No, not you.");
    }

    void Park(Node& space) {
        // The car may be up to 80 off to either side: at 60 he pays, at 100 he stands askew and it
        // counts as the cross.
        if (std::abs(car->position.x - space.position.x) > askew) Tempt(cross, car->position);
        else Pay(space);
    }

    Routine Pay(Node& space) {
        parked = &space;
        hasPaid = false;
        cap->Hide();
        car->MoveTo(space, 0.2f);
        co_await Wait(paying);
        // The car may have been taken elsewhere during the wait; parked then points to another
        // spot or is null, and this payment lapses.
        if (parked != &space || IsOver()) co_return;
        hasPaid = true;
        Play("coin");
        Say(man, "Right. All paid for. And nobody's come.");
    }

    void Tempt(const Node& spot, Vec2 place) {
        parked = &spot;
        hasPaid = false;
        Play("pop");
        car->MoveTo(place, 0.2f);
        cap->PopIn();
        Say(cap, "Go on, walk away. I dare you.");
    }

    void GetOut() {
        if (!parked) Say(man, "I've got to park somewhere first.");
        else if (hasPaid) Say(man, "I've paid. Who'd want to see me now?");
        else Win(Meet());
    }

    Routine Meet() {
        Play("door");
        cap->Hide();
        man->Hide();
        husband->PopIn();
        lunch->SeatOn(*husband->Find("hands"));
        co_await Wait(0.6f);
        Play("whistle");
        warden->Show();
        co_await warden->JumpTo(husband->position + Vec2{150, 0}, 120, 0.5f);
        Say(warden, "You can't just ...");
        co_await Wait(1.6f);
        husband->SetFace("smiling-face-with-heart-eyes");
        warden->SetFace("smiling-face-with-hearts");
        Say(warden, "Oh, darling!");
        Play("kiss");
        ticket->PopIn();
    }
};
LEVEL(Level696);
