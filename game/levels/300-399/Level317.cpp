#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

// Three right sentences in the wrong mouths: each bubble belongs to another one.
class Level317 : public LevelBase {
    PIECES(Person, speakers, 3);
    PIECES(Person, passengers, 4);
    const std::vector<int> right = {2, 0, 1};                // the speaker of each sentence
    Slots* slots = nullptr;

    void Start() override {
        slots = &SwapPlaces("sentences", [this] { CheckWin(); });
    }

    void CheckWin() {
        for (int i = 0; i < speakers.size(); i++)
            if (slots->Of(i) != right[size_t(i)]) return;
        Win();
        Play("clap");
        for (Person& speaker : speakers) speaker.SetFace("grinning-face");
        for (Person& passenger : passengers) {
            passenger.SetPose("stand");
            passenger.SetFace("relieved-face");
        }
    }
};
LEVEL(Level317);
