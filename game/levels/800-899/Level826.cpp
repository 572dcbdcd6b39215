/*
 * Opening the door, by the handle or by bringing the boy to grandma, sends her towards the middle,
 * where she pinches him and the level fails. Bringing her the dog wins, and so does having it in
 * the middle when the handle is tapped. Come and Adore both open the door through Open, and the
 * door's visibility tells the handlers whether she is already in.
 */
#include "game/levels/framework/Level.h"

// Nobody has more cheek to pinch than a bulldog.
class Level826 : public LevelBase {
    PIECE(Node, door, handle, middle, dog);
    PIECE(Person, grandma, boy);
    PIECES(Node, cheeks, 2);
    PIECES(Node, jowls, 2);
    static constexpr float reach = 130, carried = 80;

    void Start() override {
        WhenTapped(handle, [this] {
            if (dog->Meets(middle)) Win(Adore());
            else Come();
        });
        WhenBrought(dog, grandma, [this] { Win(Adore()); });
        WhenBrought(dog, Pieces{boy, middle}, [this] {
            // Come hides the door before she starts walking, so this can still win during her one
            // second on the way, provided the dog is more than 80 from its home.
            if (!door->IsShown() && dog->FromHome() > carried) Win(Adore());
            else Say(boy, "Nobody ever pinches him. He'd love it.");
        });
        WhenBrought(boy, grandma, [this] { if (door->IsShown()) Come(); });
        WhenTapped(dog, [this] { Flap(1.3f); });
    }

    void Stretch(float wide, float seconds) {
        // Copying the sign keeps a mirrored jowl mirrored: with a scale of -1, a width of 3
        // becomes -3.
        for (Node& jowl : jowls) jowl.ScaleTo(Vec2{std::copysign(wide, jowl.scale.x), 1}, seconds);
    }

    Routine Flap(float wide) {
        Play("slide");
        for (int i = 0; i < 6; i++) {
            // Even steps stretch and odd ones let go, so the sixth and last leaves the jowls at
            // their normal width.
            Stretch(i % 2 ? 1 : wide, 0.12f);
            co_await Wait(0.12f);
        }
    }

    void Open() {
        Play("door");
        door->Hide();
        Say(grandma, "Where are those CHEEKS?");
    }

    // Until she is there, somebody with more cheek may still get between them.
    Routine Come() {
        Open();
        co_await grandma->MoveXTo(middle->position.x - reach, 1);
        Res(Pinch());
    }

    Routine Pinch() {
        co_await boy->MoveTo(middle->position + Vec2{80, -215}, 0.3f);
        Play("ouch");
        boy->SetFace("loudly-crying-face");
        for (Node& cheek : cheeks) cheek.ScaleTo(Vec2{1.2f, cheek.scale.y + 3}, 0.5f);
        Say(boy, "Not agaaain!");
        co_await Wait(1);
    }

    Routine Adore() {
        if (door->IsShown()) Open();
        dog->MoveTo(middle->position, 0.4f);
        co_await grandma->MoveXTo(middle->position.x - reach - 60, 0.7f);
        Say(grandma, "Oh, what CHEEKS!");
        Play("slide");
        Stretch(3, 1);
        boy->SetFace("grinning-squinting-face");
        // The stretch takes one second and isn't awaited, so the jowls stay wide for another 0.6
        // before they snap.
        co_await Wait(1.6f);
        Play("snap");
        co_await Flap(1.6f);
        dog->SetMood("in love");
    }
};
LEVEL(Level826);
