/*
 * A tap on a pirate or his smile toggles him in caught, and the level is won once that list equals
 * thieves, with nobody missing and nobody extra. The camera plays no part in the check: it makes
 * them all smile and shows the photo. With all of them caught, one of them complains instead.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// The gold is in their teeth. Whoever smiles with it on the photo has to put his hands up.
class Level201 : public LevelBase {
    PIECES(Person, pirates, 16);
    PIECES(Node, smiles, 16);
    PIECE(Node, camera, flash, photo);
    const std::vector<int> thieves = {6, 9, 10, 12, 13, 14, 15};
    std::vector<int> caught;

    void Start() override {
        for (int i = 0; i < pirates.size(); i++)
            WhenTapped(Pieces{pirates[i], smiles[i]}, [this, i] { Point(i); });
        WhenTapped(camera, [this] { TakePhoto(); });
    }

    void Point(int pirate) {
        // std::erase returns how many it removed: 0 means he wasn't caught yet, so he is added.
        bool up = std::erase(caught, pirate) == 0;
        if (up) caught.push_back(pirate);
        Play(up ? "hmm" : "steps");
        pirates[pirate].SetPose(up ? "cheer" : "stand");
        // Vectors compare element by element, so the order of the taps must not matter; thieves
        // has to stay ascending for the same reason.
        std::ranges::sort(caught);
        if (caught == thieves) Catch();
        else if (int(caught.size()) == pirates.size()) Say(pirates[1], "And who's going to row?");
    }

    Routine TakePhoto() {
        Play("camera");
        Say(camera, "Say cheese!");
        flash->Appear(0.3f);
        for (Person& pirate : pirates) pirate.SetFace("beaming-face-with-smiling-eyes", 0.6f);
        co_await Wait(0.6f);
        photo->PopIn();
    }

    void Catch() {
        Win(1);
        Play("coin");
        for (int thief : thieves) pirates[thief].SetFace("grimacing-face");
    }
};
LEVEL(Level201);
