#include "game/levels/framework/Level.h"

// The last cloud is his own: he lies in the shadow of his thought.
class Level263 : public LevelBase {
    PIECES(Node, stages, 3);
    PIECES(Node, clouds, 18);
    PIECES(Node, others, 5);             // white and fluffy, but no clouds
    PIECE(Node, shade);
    PIECE(Person, man);
    int count = 0;

    void Start() override {
        WhenTapped(clouds, [this](Node& cloud) { Pop(cloud); });
        WhenTapped(others, [this](int i) { Protest(i); });
    }

    void Pop(Node& cloud) {
        Play("pop");
        cloud.Hide();
        count++;
        if (count == 3) Gather(1, man, "Lovely. They've fetched their friends.");
        if (count == 8) Gather(2, others[4], "He's dreaming of the sun, poor thing.");
        if (count == clouds.size()) Win(Shine());
    }

    void Gather(int stage, Node& witness, const char* sigh) {
        stages[stage - 1].ReplaceWith(stages[stage]);
        Say(witness, sigh);
    }

    void Protest(int other) {
        const char* words[] = {"Do I look like rain?", "Baa!", "I've just been to the hairdresser!", "Baa!", "Young man!"};
        Say(others[other], words[other]);
        Wrong(others[other], [this] { Reset(); });
    }

    // Only this sky begins again.
    void Reset() {
        count = count < 3 ? 0 : count < 8 ? 3 : 8;
        for (int i = count; i < clouds.size(); i++) clouds[i].Show();
    }

    Routine Shine() {
        shade->Hide();
        man->SetFace("smiling-face-with-sunglasses");
        co_await Wait(0.5f);
    }
};
LEVEL(Level263);
