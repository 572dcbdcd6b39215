#include "game/levels/framework/Level.h"

// White, cold, and he hums: he's the fridge.
class Level928 : public LevelBase {
    PIECE(Node, bear, door, inside, ice, bowl, penguin, seat, tail, hum, drops, tongue);

    void Start() override {
        WhenTapped(bear, [this] { Open(); });
        WhenSwiped(bear, [this] { Open(); });
        WhenTapped(tail, [this] { Unplug(); });
        WhenSwiped(tail, [this] { Unplug(); });
        WhenBrought(bowl, penguin, [this] { Burn(); });
        WhenBrought(ice, penguin, [this] { Win(Cool()); });
        WhenBrought(penguin, bear, [this] { Lean(); });
    }

    void Open() {
        // Whether the inside is shown is the only record that the door is open; Lean asks it too.
        if (inside->IsShown()) return Say(penguin, "Look at all that ice!");
        Play("door");
        inside->Show();
        // The negative width mirrors the door and leaves a quarter of it, so it looks swung open.
        // ClimbIn brings it back to 1.
        door->ScaleTo({-0.25f, 1}, 0.4f);
        Say(penguin, "There's a light on in his tummy!");
    }

    void Lean() {
        if (inside->IsShown()) return Win(ClimbIn());
        Say(penguin, "Aah, cold! Doesn't say much, though.");
        SendHome(penguin);
    }

    void Burn() {
        Play("ouch");
        Say(penguin, "Ouch! That's soup!");
        Res();
    }

    Routine Unplug() {
        // Lives as long as the routine, across its waits, until the plug is back in.
        Lock lock(tail, bear);
        Play("plop");
        hum->Hide();
        drops->Show();
        co_await tail->TurnTo(-30, 0.3f);
        Say(penguin, "He's melting! Plug him back in!");
        co_await Wait(1.5f);
        Play("snap");
        drops->Hide();
        co_await tail->TurnTo(0, 0.3f);
        hum->Show();
    }

    Routine Cool() {
        // Walks over a copy, because giving a cube another parent changes the list of the ice's
        // children.
        for (Node* cube : std::vector(ice->Children())) {
            Play("crack");
            cube->SetParent(GetNode());
            co_await cube->MoveTo(penguin, 0.3f);
            co_await cube->Vanish(0.1f);
        }
        co_await ClimbIn();
    }

    Routine ClimbIn() {
        tongue->Hide();
        penguin->SetParent(inside);
        penguin->ScaleTo(0.75f, 0.5f);
        co_await penguin->MoveTo(seat, 0.5f);
        Say(penguin, "Shut the door! You're letting the heat in!");
        co_await Wait(1.5f);
        Play("door");
        co_await door->ScaleTo({1, 1}, 0.4f);
    }
};
LEVEL(Level928);
