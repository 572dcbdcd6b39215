/*
 * Gives the sheriff a milk moustache, without which his arrest is laughed at. The glass goes to
 * the cow, where Fill() switches its picture, and then to the sheriff, where Drink() empties it
 * and shows milk. Arrest() looks at milk alone: shown, it wins with Surrender(); hidden, it leads
 * to Laugh().
 */
#include "game/levels/framework/Level.h"

// Who drinks milk gets a white moustache.
class Level753 : public LevelBase {
    PIECE(Node, glass, cow, milk);
    PIECE(Person, sheriff);
    PIECES(Person, bandits, 3);
    PIECES(Node, sacks, 3);
    PICTURE(full, empty);

    void Start() override {
        WhenBrought(glass, cow, [this] { Fill(); });
        // The glass's picture is the record of whether it is full, so no flag is kept.
        WhenBrought(glass, sheriff, [this] {
            if (glass->Shows(full)) Drink();
            else Refuse(glass, sheriff, "It's empty! I can see you through it!");
        });
        WhenBrought(sheriff, cow, [this] {           // she stands just below the bandits
            // A drop on the cow may be meant for the bandits, so with milk shown it counts as an
            // arrest.
            if (milk->IsShown()) Arrest();
            else Say(sheriff, "Straight from the cow? A sheriff drinks from a glass!");
        });
        WhenTapped(Pieces{sheriff, bandits[0], bandits[1], bandits[2]}, [this] { Arrest(); });
        WhenBrought(sheriff, bandits, [this] { Arrest(); });
    }

    void Fill() {
        Play("pour");
        glass->SetPicture(full);
        Say(cow, "Moo! Still warm!");
    }

    Routine Drink() {
        // Held on the level's own node until the routine ends. milk is shown late, so an arrest
        // begun in the middle of the drink would still be laughed at.
        Lock lock(GetNode());
        Play("drink");
        co_await glass->MoveTo(sheriff->Place() + Vec2{20, 40}, 0.2f);
        co_await Wait(0.8f);
        glass->SetPicture(empty);
        glass->GoHome();
        milk->PopIn();
        sheriff->SetFace("smirking-face");
        Say(sheriff, "Aah! Am I a proper sheriff now?");
    }

    void Arrest() {
        Say(sheriff, "You're under arrest!");
        if (milk->IsShown()) Win(Surrender());
        else Res(Laugh());
    }

    Routine Laugh() {
        Play("mouse");
        co_await Wait(1);
        Play("laugh");
        for (Person& bandit : bandits) {
            bandit.SetFace("face-with-tears-of-joy");
            bandit.Shake(10, 1);
        }
        co_await Wait(1);
    }

    Routine Surrender() {
        co_await Wait(1);
        Play("fall");
        for (Node& sack : sacks) sack.MoveBy({0, -50}, 0.3f, Ease::InQuad);
        for (Person& bandit : bandits) {
            bandit.SetPose("hang");
            bandit.SetFace("fearful-face");
        }
        Say(bandits[1], "A white one! He must be a hundred!");
    }
};
LEVEL(Level753);
