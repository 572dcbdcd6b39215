#include "game/levels/framework/Level.h"

// Who sees no moon doesn't howl. The hat covers the eyes of one, and his nappy those of the other.
class Level718 : public LevelBase {
    PIECES(Node, twins, 2);
    PIECE(Node, hat, moon, neighbour);
    PIECE(Person, mother);
    PICTURE(quiet, howling);
    Node* blind = nullptr;           // the one with the hat

    void Start() override {
        Howl();
        WhenPressed(moon, [this] {
            StopSounds();
            Look(quiet);
            Say(mother, "Quiet! Can you stay there till morning?");
        });
        WhenReleased(moon, [this] { if (!IsOver()) Howl(); });
        for (Node& twin : twins) {
            WhenBrought(hat, twin, [&, this] { Cover(twin); });
            WhenTaken(twin, [&, this] { if (&twin == blind) Say(mother, "Careful, his nappy's slipping!"); });
        }
        WhenBrought(twins[0], twins[1], [this] { Stack(); });
        WhenBrought(twins[1], twins[0], [this] { Stack(); });
    }

    void Howl() {
        Repeat("wolf", 5);
        Look(howling);
    }

    void Look(const Picture& face) {
        for (Node& twin : twins) twin.SetPicture(&twin == blind ? quiet : face);
    }

    void Cover(Node& twin) {
        Play("pop");
        blind = &twin;
        hat->SetParent(twin);
        hat->SetTouchable(false);
        hat->MoveTo({0, 70}, 0.2f);
        Look(howling);
        Say(Other(twin), "Howooo! Howooo!");
    }

    Node& Other(Node& twin) { return twins[1 - twins.IndexOf(twin)]; }

    void Stack() {
        if (blind) {
            Win(Silence());
            return;
        }
        for (Node& twin : twins) twin.GoHome();
        Say(twins[0], "Howooo! On two floors!");
    }

    Routine Silence() {
        StopSounds();
        Node& lower = Other(*blind);
        blind->ToFront();
        co_await blind->MoveTo(lower.position + Vec2{0, 168}, 0.4f);
        Play("plop");
        lower.SetPicture(quiet);
        co_await Wait(1);
        lower.Shake(5);
        mother->SetFace("relieved-face");
        Say(lower, "Sniff ... sniff?");
    }
};
LEVEL(Level718);
