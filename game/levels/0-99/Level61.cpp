#include "game/levels/framework/Level.h"

// The long cow in the haystack is two cows, if both ends are pulled at the same time.
class Level61 : public LevelBase {
    PIECES(Node, halves, 2);
    PIECE(Node, stack);
    PIECES(Person, friends, 2);
    static constexpr const char* protest[] = {"Hey! That's where my milk comes out!", "Hey! My end's just gone in!"};

    void Start() override {
        WhenTaken(halves, [this](int i) { Pull(i); });
        WhenDropped(halves, [this](int i) { if (!halves[1 - i].IsHeld()) Say(friends[1 - i], protest[i]); });
    }

    // No cow answers herself: at the other end there is somebody else.
    void Pull(int i) {
        stack->ToFront();
        Play("cow");
        Say(halves[i], "Moo!");
        After(0.5f, [this, i] {
            if (IsOver() || halves[1 - i].IsHeld()) return;
            Play("cow");
            Say(halves[1 - i], "Moo?");
        });
    }

    void LateStep() override {
        if (IsOver()) return;
        if (halves[0].IsHeld() != halves[1].IsHeld()) Slide(halves[halves[0].IsHeld() ? 0 : 1]);
        else if (!halves[0].IsHeld()) Slide(halves[0], 0);
        else if (IsOut(0) && IsOut(1)) Share();
    }

    // To her side of the stack, or down to whoever stands there.
    bool IsOut(int i) {
        constexpr float clear = 60;
        Vec2 way = halves[i].position - halves[i].Home();
        return std::max(i == 0 ? -way.x : way.x, -way.y / 2) > clear;
    }

    // What is pulled out at one end goes in at the other.
    void Slide(const Node& pulled, float most = 50) {
        Vec2 way{std::clamp(pulled.position.x - pulled.Home().x, -most, most), 0};
        for (Node& half : halves) half.position = half.Home() + way;
    }

    void Share() {
        Play("pop");
        for (int i = 0; i < halves.size(); i++) {
            halves[i].ToFront();
            halves[i].Find("end")->Hide();
            halves[i].Find("whole")->PopIn();
            halves[i].MoveTo({friends[i].position.x, 20}, 0.5f);
        }
        for (Person& one : friends) one.SetFace("astonished-face");
        Win(1);
    }
};
LEVEL(Level61);
