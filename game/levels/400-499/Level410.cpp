/*
 * Clouds dragged down near the line are hung there, and the last one brings out the sun. A tap on
 * the sun or on the cloud that hid it then dries them all and wins.
 */
#include "game/levels/framework/Level.h"

// Wet things belong on the line, clouds too. Behind one of them the sun has been hiding.
class Level410 : public LevelBase {
    PIECES(Node, clouds, 4);
    PIECE(Node, line, sun);
    PIECE(Person, woman);
    static constexpr const char* wet = "#b4c0d0";
    static constexpr float reach = 80;
    static constexpr int hiding = 2;
    int hung = 0;

    void Start() override {
        for (Node& cloud : clouds) cloud.SetColour(wet);
    }

    void LateStep() override {
        // Hangs a cloud in the hand as soon as it is less than 80 above the line, without waiting
        // for the finger to lift.
        for (Node& cloud : clouds)
            if (cloud.IsHeld() && cloud.Get<Drag>()->IsOn() && cloud.position.y < line->position.y + reach) Hang(cloud);
    }

    void Hang(Node& cloud) {
        Play("plop");
        cloud.LetGo();
        // No longer draggable, it can't be held and counted again.
        SetDraggable(cloud, false);
        cloud.position.y = line->position.y;
        cloud.Find("drop")->Hide();
        if (++hung == clouds.size()) Peep();
    }

    void Peep() {
        // Taken only now, since the cloud hangs wherever along the line it was caught.
        sun->position = clouds[hiding].position;
        sun->Show();
        sun->MoveBy({0, 85}, 1, Ease::OutBack);
        WhenTapped(Pieces{sun, clouds[hiding]}, [this] { Dry(); });
    }

    void Dry() {
        for (Node& cloud : clouds) cloud.ColourTo("#ffffff", 0.5f);
        woman->SetFace("smiling-face-with-smiling-eyes");
        woman->SetPose("cheer");
        sun->MoveTo(sun->Home(), 1);
        Win();
    }
};
LEVEL(Level410);
