#include "game/levels/framework/Level.h"

#include <algorithm>

// Dogs don't sit still for cheese, but near a sausage.
class Level211 : public LevelBase {
    PIECES(Node, dogs, 4);
    PIECE(Node, sausage, camera, overhead, flash);
    PIECE(Person, man);
    static constexpr float radius = 380, timerMax = 2;
    double restless = 0;                                     // when one of them last hopped

    void Start() override {
        WhenBrought(sausage, Pieces{camera, man, overhead}, [this] { Win(Look()); });
        WhenDropped(sausage, [this] { if (!IsOver()) Count(); });
    }

    void Count() {
        const std::vector<std::string> says = {"", "One! And three to go.", "Two! And two to go.", "Three! Just one more!", ""};
        auto hops = [](const Node& dog) { return dog.playing.IsLive(); };
        size_t still = size_t(dogs.size()) - size_t(std::ranges::count_if(dogs, hops));
        if (!says[still].empty()) Say(man, says[still]);
    }

    // That's how photographers do it.
    Routine Look() {
        for (Node& dog : dogs) dog.StopPlaying();
        co_await Wait(0.7f);
        TakePhoto();
    }

    void Step() override {
        if (IsOver()) return;
        double now = GetScene().waits.Now();
        for (Node& dog : dogs) {
            bool hops = Distance(dog.position, sausage->position) > radius;
            if (hops) restless = now;
            if (hops == dog.playing.IsLive()) continue;
            if (hops) dog.StartPlaying("bob", 24, 0.5f);
            else dog.StopPlaying();
        }
        if (now - restless < timerMax) return;
        Win();
        TakePhoto();
    }

    void TakePhoto() {
        Play("camera");
        flash->Show();
        flash->FadeOut(0.5f);
        man->SetFace("star-struck");
        Say(man, "Sausage!");
    }
};
LEVEL(Level211);
