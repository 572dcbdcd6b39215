#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

// Three right sentences in the wrong mouths: each bubble belongs to another one.
class Level317 : public LevelBase {
    PIECES(Person, speakers, 3);
    PIECES(Person, passengers, 4);
    VALUE(std::vector<std::string>, replies);                // to each sentence, when the captain says it
    static constexpr int captain = 0, landing = 1;
    static constexpr int right[] = {2, captain, 1};          // the speaker of each sentence
    Slots* slots = nullptr;
    int heard = 0;                                           // from the captain

    void Start() override {
        slots = &SwapPlaces("sentences", [this] { Listen(); });
        slots->whenLetGo = true;
    }

    void Listen() {
        int fitting = 0;
        for (int i = 0; i < speakers.size(); i++) {
            if (slots->Of(i) == right[i]) fitting++;
            if (slots->Of(i) == captain && std::exchange(heard, i) != i) Hear();
        }
        if (fitting == speakers.size()) Land();
    }

    // His own sentence calms the front rows. The others have heard the next one.
    void Hear() {
        bool calm = heard == landing;
        speakers[captain].SetFace(calm ? "grinning-face" : "face-with-raised-eyebrow");
        for (int i : {0, 1}) {
            passengers[i].SetPose(calm ? "stand" : "scared");
            passengers[i].SetFace(calm ? "relieved-face" : "face-screaming-in-fear");
            Teach(passengers[i], "tap", calm ? "Phew!" : "Aaaah!");
        }
        Say(passengers[2], replies[size_t(heard)]);
    }

    void Land() {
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
