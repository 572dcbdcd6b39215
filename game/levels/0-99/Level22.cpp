/*
 * Pressing a button shows its half and releasing it hides that half again, so winning takes two
 * buttons held at once. Buttons, halves, lovers and longings share one index.
 */
#include "game/levels/framework/Level.h"

// Each button lights one of the lovers, and only while it is held.
class Level22 : public LevelBase {
    PIECES(Node, buttons, 2);
    PIECES(Node, halves, 2);
    PIECES(Person, lovers, 2);
    PIECE(Node, kiss);
    const std::vector<std::string> longings = {"Darling? It's so dark over there!", "I can hear him. But I can't see him!"};

    void Start() override {
        WhenPressed(buttons, [this](int i) { Light(i); });
        WhenReleased(buttons, [this](int i) { halves[i].Hide(); });
    }

    void Light(int i) {
        Play("switch");
        halves[i].Show();
        // 1 - i is the other side: 0 looks at 1, and 1 at 0. The second press wins, whichever
        // comes first.
        if (halves[1 - i].IsShown()) Win(Kiss());
        else Say(lovers[i], longings[i]);
    }

    Routine Kiss() {
        Say(lovers[1], "There you are!");
        for (int i : {0, 1}) {
            lovers[i].SetFace("smiling-face-with-heart-eyes");
            lovers[i].MoveBy({i == 0 ? 50.f : -50.f, 0}, 1);
        }
        // Outlasts their move of one second, so they kiss when they have met.
        co_await Wait(1.2f);
        Play("kiss");
        for (Person& lover : lovers) lover.SetFace("kissing-face-with-closed-eyes");
        kiss->PopIn();
    }
};
LEVEL(Level22);
