#include "game/levels/framework/TypeAnswer.h"

// Five pairs are five guests. The single boot belongs to one with a wooden leg.
class Level101 : public TypeAnswer {
    PIECE(Node, door, cake);
    PIECES(Node, guests, 6);
    PIECE(Person, lady);

    void Missed(const std::string& typed) override {
        TypeAnswer::Missed(typed);
        After(1, [this] { entry->SetText(""); });
    }

    void Solved() override { Win(Serve()); }

    Routine Serve() {
        Play("door");
        co_await door->ScaleTo({0.08f, 1}, 0.5f);
        cake->Vanish();
        lady->SetFace("smiling-face-with-smiling-eyes");
        Play("music");
        for (Node& guest : guests) guest.StartPlaying("bob", 14, 0.5f);
        Say(guests[5], "Arrr! Not a crumb left!");
        co_await Wait(1.5f);
    }
};
LEVEL(Level101);
