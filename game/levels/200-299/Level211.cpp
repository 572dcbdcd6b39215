/*
 * Step() lets each dog hop while it is more than radius from the sausage and sit otherwise. As
 * long as one hops, restless is moved up to now, so the photo needs timerMax seconds without a
 * hop. Dropping the sausage merely has the man count the dogs that sit.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Dogs don't sit still for cheese, but near a sausage.
class Level211 : public LevelBase {
    PIECES(Node, dogs, 4);
    PIECE(Node, sausage, flash);
    PIECE(Person, man);
    static constexpr float radius = 380, timerMax = 2;
    double restless = 0;                                     // when one of them last hopped

    void Start() override {
        WhenDropped(sausage, [this] { Count(); });
    }

    void Count() {
        // Indexed by the number of sitting dogs, 0 to 4, so it needs one entry more than there are
        // dogs. An empty one keeps him silent.
        const std::vector<std::string> says = {"", "One down, three to go!", "Two down, two to go!", "Three down! Just one more!", ""};
        auto hops = [](const Node& dog) { return dog.playing.IsLive(); };
        size_t still = size_t(dogs.size()) - size_t(std::ranges::count_if(dogs, hops));
        if (!says[still].empty()) Say(man, says[still]);
    }

    void Step() override {
        double now = GetScene().waits.Now();
        for (Node& dog : dogs) {
            bool hops = Distance(dog.position, sausage->position) > radius;
            if (hops) restless = now;
            // Acts on a change only, or the hopping would start anew at each step.
            if (hops == dog.playing.IsLive()) continue;
            if (hops) dog.StartPlaying("bob", 24, 0.5f);
            else dog.StopPlaying();
        }
        if (now - restless >= timerMax) Win(TakePhoto());
    }

    Routine TakePhoto() {
        Play("camera");
        flash->Show();
        man->SetFace("star-struck");
        Say(man, "Sausage!");
        co_await flash->FadeOut(0.5f);
    }
};
LEVEL(Level211);
