/*
 * Hides a cake from three policemen in their own car. Bringing it to another car or to a policeman
 * ends in Find and a refusal; bringing the cake or the girl to the police car wins, and Hide plays
 * the search and the surprise.
 */
#include "game/levels/framework/Level.h"

// The one car that they never look into is their own.
class Level581 : public LevelBase {
    PIECE(Node, cake, policeCar, shut, open, boot);
    PIECES(Node, cars, 3);
    PIECES(Person, policemen, 3);
    PIECE(Person, girl);

    void Start() override {
        WhenBrought(Pieces{cake, girl}, policeCar, [this] { Win(Hide()); });
        WhenTapped(policeCar, [this] {
            Play("door");
            // Of shut and open one stands in for the other, so a tap swaps whichever is shown.
            shut->IsShown() ? shut->ReplaceWith(open) : open->ReplaceWith(shut);
        });
        // Car i is searched by policeman i, so the two lists have to be in the same order.
        WhenBrought(cake, cars, [this](int i) { Find(policemen[i], "astonished-face", "Hello, hello! What's all this, then?"); });
        WhenBrought(cake, policemen, [this](Person& one) { Find(one, "face-savoring-food", "Mmm. I never saw a thing!"); });
    }

    void Find(Person& policeman, std::string face, std::string comment) {
        policeman.SetFace(face, 2);
        Refuse(cake, policeman, comment);
    }

    Routine Hide() {
        // If it was the girl who was brought, she goes back to her place and the cake makes its
        // own way.
        SendHome(girl);
        shut->ReplaceWith(open);
        cake->SetParent(policeCar);
        co_await cake->SeatOn(boot, 0.4f);
        // Once it lies in the boot, the cake belongs to the open car. So it vanishes when that is
        // swapped for the shut one, and is there again for the surprise.
        cake->SetParent(open);
        co_await Wait(0.4f);
        Play("door");
        open->ReplaceWith(shut);
        for (Person& policeman : policemen) policeman.SetFace("disappointed-face");
        Say(policemen[1], "Nothing again.");
        co_await Wait(2);
        Play("steps");
        // The others stay where they are; the lid has to wait until he is there.
        co_await policemen[2].MoveTo(policeCar->position + Vec2{-190, 30}, 1);
        Play("door");
        shut->ReplaceWith(open);
        for (Person& policeman : policemen) {
            policeman.SetFace("star-struck");
            policeman.SetPose("cheer");
        }
        girl->SetFace("grinning-face");
        Say(girl, "Surprise!");
    }
};
LEVEL(Level581);
