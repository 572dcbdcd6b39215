/*
 * Soup brought to a weeping woman catches three tears and is then served to the patient. Season
 * plays that ending, while a tap on her only runs Sob, which hints that tears are salty.
 */
#include "game/levels/framework/Level.h"

// Tears are salty.
class Level257 : public LevelBase {
    PIECE(Person, woman, patient);
    PIECE(Node, soup, table);
    PIECES(Node, tears, 3);

    void Start() override {
        Play("cry");
        WhenBrought(soup, woman, [this] { Win(Season()); });
        WhenTaken(soup, [this] { Play("glass"); });
        WhenTapped(woman, [this] { Sob(); });
    }

    // One tear lands on his hand.
    Routine Sob() {
        Lock lock(woman);
        Play("cry");
        Say(woman, "He doesn't like my soup!");
        co_await Wait(1.6f);
        Say(patient, "Mmm? Salty!");
        patient->SetFace("face-savoring-food", 1.5f);
    }

    Routine Season() {
        // The bowl and each tear aim at where she stands, so she must not be dragged about
        // meanwhile.
        SetDraggable(woman, false);
        soup->MoveTo(woman->position + Vec2{-20, -10}, 0.2f);
        for (Node& tear : tears) {
            tear.Show();
            // Each fall is awaited, so the tears drop one after the other, 0.9 s for all three.
            co_await tear.MoveTo(woman->position + Vec2{-20, 0}, 0.3f, Ease::InQuad);
            Play("plop");
            tear.Hide();
        }
        co_await soup->MoveTo(table, 0.4f);
        Play("drink");
        patient->SetFace("smiling-face-with-heart-eyes");
        Say(patient, "Wonderful!");
        woman->SetFace("beaming-face-with-smiling-eyes");
    }
};
LEVEL(Level257);
