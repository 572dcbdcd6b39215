#include "game/levels/framework/Level.h"

// The flags don't mean the meat, they mean the guests.
class Level890 : public LevelBase {
    PIECES(Node, steaks, 4);
    PIECES(Node, guests, 4);             // the last one is the cook
    PIECES(Node, plates, 4);
    VALUE(std::vector<std::string>, thanks, sorry);       // all guests to one steak, then all to the next
    VALUE(std::string, cast);            // who sits there: whom the flags suit differs by language
    PIECE(Node, unicorn, vampire, medium, flamingo, winner, ninth, bear, ball, cup);
    int served = 0;

    void Start() override {
        for (Node& one : Pieces{unicorn, vampire, medium, flamingo, winner, ninth, bear}) one.SetShown(cast.find(one.name) != cast.npos);
        ball->SetShown(medium->IsShown());
        cup->SetShown(winner->IsShown());
        WhenBrought(steaks, guests, [=, this](int steak, int guest) { steak == guest ? Serve(steak) : Mix(steak, guest); });
    }

    void Serve(int guest) {
        Play("snap");
        steaks[guest].SeatOn(plates[guest]);
        plates[guest].Hide();
        guests[guest].SetMood("happy");
        Say(guests[guest], thanks[size_t(guest)]);
        if (guest < 3 && ++served == 3) Win(Clear());
    }

    void Mix(int steak, int guest) {
        if (!plates[guest].IsShown()) return Say(guests[guest], "I've got mine, thank you!");
        Say(guests[guest], sorry[size_t(steak * guests.size() + guest)]);
        Res();
    }

    // The cook takes what is left.
    Routine Clear() {
        co_await Wait(2.5f);
        if (plates[3].IsShown()) Serve(3);
    }
};
LEVEL(Level890);
