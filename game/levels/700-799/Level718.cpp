#include "game/levels/framework/Level.h"

// Who sees no moon doesn't howl. The hat covers the eyes of one, and his nappy those of the other.
class Level718 : public LevelBase {
    PIECES(Node, twins, 2);
    PIECES(Node, above, 2);
    PIECE(Node, hat, moon);
    PIECE(Person, mother);
    PICTURE(quiet, howling);
    static constexpr Vec2 shoulders = {0, 168};
    Node *blind = nullptr, *upper = nullptr;         // the one with the hat, and the one who sits on his brother

    void Start() override {
        Howl();
        WhenPressed(moon, [this] {
            StopSounds();
            Look(quiet);
            Say(mother, "Quiet! Can you stay there till morning?");
        });
        WhenReleased(moon, [this] { if (!IsOver()) Howl(); });
        for (Node& twin : twins) {
            WhenBrought(hat, twin, [&, this] { blind ? Stack(twin) : Cover(upper ? *upper : twin); });
            WhenBrought(twin, Pieces{Other(twin), above[1 - twins.IndexOf(twin)]}, [&, this] { Stack(twin); });
            WhenTaken(twin, [&, this] {
                if (&twin == blind) Say(mother, "Careful, his nappy's slipping!");
                if (std::exchange(upper, nullptr)) Other(twin).GoHome();
                Look(howling);
            });
        }
    }

    void Howl() {
        Repeat("wolf", 5);
        Look(howling);
    }

    void Look(const Picture& face) {
        for (Node& twin : twins) twin.SetPicture(&twin == blind || &Other(twin) == upper ? quiet : face);
    }

    void Cover(Node& twin) {
        Play("pop");
        blind = &twin;
        hat->SetParent(twin);
        hat->SetTouchable(false);
        hat->MoveTo({0, 70}, 0.2f);
        Look(howling);
        if (upper) Win(Silence());
        else Say(mother, "Two eyes to go! But I've only got nappies left.");
    }

    Node& Other(Node& twin) { return twins[1 - twins.IndexOf(twin)]; }

    Tween Climb(Node& twin) {
        Node& lower = Other(twin);
        lower.GoHome();
        twin.ToFront();
        return twin.MoveTo(lower.Home() + shoulders, 0.4f);
    }

    void Stack(Node& twin) {
        if (blind) return Win(Silence());
        upper = &twin;
        Climb(twin);
        Look(howling);
        Say(twin, "Howooo! Now I'm nearer to it!");
    }

    Routine Silence() {
        StopSounds();
        co_await Climb(*blind);
        Play("plop");
        Node& lower = Other(*blind);
        lower.SetPicture(quiet);
        co_await Wait(1);
        lower.Shake(5);
        mother->SetFace("relieved-face");
        Say(lower, "Sniff ... sniff?");
    }
};
LEVEL(Level718);
