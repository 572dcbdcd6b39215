/*
 * The twins howl from the start, and holding the moon only hushes them until it's released. Cover
 * gives one of them the hat and remembers him as blind; when he is then brought to his brother or
 * above him, Stack wins with Silence. Look sets both faces and has to run again whenever blind
 * changes.
 */
#include "game/levels/framework/Level.h"

// Who sees no moon doesn't howl. The hat covers the eyes of one, and his nappy those of the other.
class Level718 : public LevelBase {
    PIECES(Node, twins, 2);
    PIECES(Node, above, 2);
    PIECE(Node, hat, moon);
    PIECE(Person, mother);
    PICTURE(quiet, howling);
    static constexpr Vec2 shoulders = {0, 168};
    // Null until then, which equals neither twin, so stacking without the hat only gets a howl.
    Node* blind = nullptr;               // the one with the hat

    void Start() override {
        Howl();
        WhenPressed(moon, [this] {
            StopSounds();
            Look(quiet);
            Say(mother, "Peace! Can you stay like that till morning?");
        });
        WhenReleased(moon, [this] { Howl(); });
        WhenBrought(hat, twins, [this](Node& twin) { Cover(twin); });
        WhenTaken(twins, [this](Node& twin) { if (&twin == blind) Say(mother, "Careful, his nappy's slipping!"); });
        for (Node& twin : twins)
            WhenBrought(twin, Pieces{Other(twin), above[1 - twins.IndexOf(twin)]}, [&, this] { Stack(twin); });
    }

    void Howl() {
        Repeat("wolf", 5);
        Look(howling);
    }

    void Look(const Picture& face) {
        // The one with the hat stays quiet whatever face is asked for.
        for (Node& twin : twins) twin.SetPicture(&twin == blind ? quiet : face);
    }

    void Cover(Node& twin) {
        Play("pop");
        blind = &twin;
        hat->SetParent(twin);
        // The hat stays on, so blind is settled for good.
        hat->SetTouchable(false);
        hat->MoveTo({0, 70}, 0.2f);
        Look(howling);
        Say(mother, "Two eyes to go! But I've only got nappies left.");
    }

    Node& Other(Node& twin) { return twins[1 - twins.IndexOf(twin)]; }

    void Stack(Node& twin) {
        if (&twin == blind) Win(Silence());
        else Say(twin, "Howooo! I'm even closer now!");
    }

    Routine Silence() {
        StopSounds();
        Node& lower = Other(*blind);
        blind->ToFront();
        // Goes by the brother's home, not by where he happens to be.
        co_await blind->MoveTo(lower.Home() + shoulders, 0.4f);
        Play("plop");
        lower.SetPicture(quiet);
        co_await Wait(1);
        lower.Shake(5);
        mother->SetFace("relieved-face");
        Say(lower, "Sniff ... sniff?");
    }
};
LEVEL(Level718);
