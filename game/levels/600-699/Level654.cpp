/*
 * Bringing the map to the dog wins, and stretching it does not. Bite hides the whole map, lets the
 * dog chew for a second and sends half a map back to the loner.
 */
#include "game/levels/framework/Level.h"

// Whoever wants half a map gives the whole one to the dog.
class Level654 : public LevelBase {
    PIECE(Node, map, halfMap, dog, openMouth, chewing);
    PIECE(Person, loner);
    PIECES(Person, friends, 4);

    void Start() override {
        WhenBrought(map, dog, [this] { Win(Bite()); });
        // Only a map wider than normal snaps back, so a plain drag that misses the dog gets no
        // remark.
        WhenReleased(map, [this] { if (map->scale.x > 1) SnapBack(); });
    }

    void SnapBack() {
        Play("bounce");
        map->ScaleTo(1, 0.3f);
        Say(loner, "It's leather. It just stretches.");
    }

    Routine Bite() {
        SendHome(dog);
        Play("crack");
        map->SetPlace(dog->Place());
        map->Hide();
        openMouth->ReplaceWith(chewing);
        Say(dog, "CHOMP.");
        co_await Wait(1);
        chewing->ReplaceWith(openMouth);
        Play("slide");
        halfMap->Show();
        // The map itself was put at the dog, but its home is still the old spot, so the half lands
        // where the whole one used to be.
        co_await halfMap->MoveTo(map->Home(), 1);
        loner->SetFace("grinning-face");
        loner->SetPose("cheer");
        Say(loner, "Has anybody got the other half?");
        co_await Wait(1);
        Play("clap");
        for (Person& one : friends) {
            one.SetFace("star-struck");
            one.MoveBy({90, 0}, 0.6f);
        }
    }
};
LEVEL(Level654);
