#include "game/levels/framework/Level.h"

// Dogs don't sit still for cheese, but near a sausage.
class Level211 : public LevelBase {
    PIECES(Node, dogs, 4);
    PIECE(Node, sausage, flash);
    PIECE(Person, man);
    static constexpr float radius = 330, timerMax = 2;
    double restless = 0;                                     // when one of them last hopped

    void Step() override {
        double now = GetScene().waits.Now();
        for (Node& dog : dogs) {
            bool hops = Distance(dog.position, sausage->position) > radius;
            if (hops) restless = now;
            if (hops == dog.playing.IsLive()) continue;
            if (hops) dog.StartPlaying("bob", 24, 0.5f);
            else dog.StopPlaying();
        }
        if (now - restless >= timerMax && !IsOver()) TakePhoto();
    }

    void TakePhoto() {
        Win();
        Play("camera");
        flash->Show();
        flash->FadeOut(0.5f);
        man->SetFace("star-struck");
        Say(man, "Sausage!");
    }
};
LEVEL(Level211);
