/*
 * Two holes keep the castle flat until both are plugged. Bite makes the vampire lose his teeth to
 * the apple, and they, loose or still in the apple, go through Plug, which counts them and wins
 * with Bounce at the second. Cover, Pump and Patch never change that count, so what they achieve
 * doesn't last.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// The holes are a bite. The teeth that made them fit, and come out in a toffee apple.
class Level715 : public LevelBase {
    PIECE(Node, towers, count, forehead, apple, plaster, pump, high, fangs);
    PIECE(Person, vampire, boy, girl);
    PIECES(Node, holes, 2);
    PIECES(Node, teeth, 2);
    static constexpr float flat = 0.16f, half = 0.45f;
    bool hasBitten = false;
    int plugged = 0;

    void Start() override {
        WhenBrought(apple, count, [this] { Bite(); });
        // A tooth dropped on the towers takes hole 0 while that is open, and hole 1 after that.
        WhenBrought(teeth, towers, [this](Node& tooth) { Plug(tooth, holes[holes[0].IsShown() ? 0 : 1]); });
        WhenPressed(holes, [this] { Cover(); });
        WhenReleased(holes, [this] { Sink(); });
        WhenBrought(pump, Pieces{towers, holes[0], holes[1]}, [this] { Pump(); });
        WhenBrought(plaster, Pieces{towers, holes[0], holes[1]}, [this] { Patch(); });
        WhenBrought(apple, holes, [this](Node& hole) { Press(hole); });
        WhenBrought(teeth, holes, [this](Node& tooth, Node& hole) { Plug(tooth, hole); });
    }

    void Rise(float height) { towers->ScaleTo({1, height}, 0.6f); }
    // Falls back to 0.16, or to 0.45 with one hole plugged. Once the level is over it does
    // nothing, or a late release would let the air out during Bounce.
    void Sink() { if (!IsOver()) Rise(plugged ? half : flat); }

    void Cover() {
        Play("hiss");
        // A hidden hole is plugged and counts as shut, so with one filled it's enough to hold the
        // other.
        bool isTight = std::ranges::all_of(holes, [](Node& hole) { return hole.IsHeld() || !hole.IsShown(); });
        if (!isTight) return Say(girl, "Now the other one's hissing twice as loud!");
        Rise(0.8f);
        Say(girl, "It's going up! Don't let go! Ever!");
    }

    Routine Pump() {
        Play("wind");
        Rise(0.6f);
        co_await Wait(0.8f);
        // Looks at plugged only now, so a hole filled during the wait already counts.
        Sink();
        Say(boy, "It all comes straight out again!");
    }

    void Patch() {
        Play("pop");
        plaster->SeatOn(forehead, 0.4f);
        Say(girl, "It blew right off!");
    }

    void Bite() {
        if (hasBitten) return Say(vampire, "No, fank you. Look what it did!");
        hasBitten = true;
        fangs->Hide();
        Play("eat");
        vampire->SetFace("face-savoring-food");
        Say(vampire, "Mmmh! ... Oh. My teef!");
        for (Node& tooth : teeth) tooth.PopIn();
    }

    void Press(Node& hole) {
        if (!hasBitten) return Say(boy, "Sticky! But it doesn't fit.");
        // The apple serves as a tooth, too, but only the part called "teeth" is plugged in.
        Plug(*apple->Find("teeth"), hole);
    }

    void Plug(Node& tooth, Node& hole) {
        // Keeps a plugged hole from being counted twice.
        if (!hole.IsShown()) return;
        Play("plop");
        // Teeth that come out of the apple have to leave it, or they'd go along when it moves.
        tooth.SetParent(GetNode());
        tooth.SeatOn(hole);
        hole.Hide();
        if (++plugged == holes.size()) return Win(Bounce());
        Rise(half);
        Say(girl, "It fits! One hole left!");
    }

    Routine Bounce() {
        Play("wind");
        Rise(1);
        for (Person& guest : Refs<Person>{vampire, boy, girl}) guest.SetFace("grinning-face-with-smiling-eyes");
        Say(girl, "Hop on! But keep your mouth shut!");
        co_await count->JumpTo(high->position, 250, 0.7f);
        for (int jump = 0; jump < 4; jump++) {
            Play("bounce");
            // Jumping to where they stand means straight up and down. These take 0.6 and are over
            // before the awaited 0.7 of the count.
            boy->JumpTo(boy->position, 90, 0.6f);
            girl->JumpTo(girl->position, 120, 0.6f);
            co_await count->JumpTo(count->position, 230, 0.7f);
        }
    }
};
LEVEL(Level715);
