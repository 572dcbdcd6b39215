/*
 * Builds one pile out of four hats. Dropping a hat on a hat, a dwarf on a dwarf, or a second hat
 * on the broom leads to Stack, which keeps one hat as the bottom and makes the others its
 * children. The third hat added wins and starts Sing, which hangs star and lights on that same
 * bottom. So bottom has to be set before anything gets it as a parent.
 */
#include "game/levels/framework/Level.h"

// Four green, pointed hats on top of each other are a fir tree.
class Level567 : public LevelBase {
    PIECES(Node, hats, 4);
    PIECES(Person, dwarfs, 4);
    PIECE(Node, star, lights, cactus, broom);
    static constexpr float height = 62;
    Node* bottom = nullptr;
    int count = 0;

    void Start() override {
        for (int i = 0; i < hats.size(); i++)
            for (int j = 0; j < hats.size(); j++) {
                if (i == j) continue;
                WhenBrought(hats[i], hats[j], [=, this] { Stack(hats[i], hats[j]); });
                WhenBrought(dwarfs[i], dwarfs[j], [=, this] {
                    SendHome(dwarfs[i]);
                    Stack(hats[i], hats[j]);
                });
            }
        WhenBrought(hats, broom, [this](Node& hat) { Plant(hat); });
        WhenBrought(star, hats, [this] { Refuse(star, dwarfs[1], "Lovely. Bit short, though."); });
    }

    // A tree may have a trunk.
    void Plant(Node& hat) {
        if (bottom && bottom != &hat) return Stack(hat, *bottom);
        bottom = &hat;
        broom->TurnTo(30, 0.3f);
        hat.SetHome(broom->Home() + Vec2{0, 130});
        SendHome(hat);
        Say(dwarfs[2], "O Christmas tr...");
    }

    // The first one that gets another hat on top stays the lowest.
    void Stack(Node& hat, Node& below) {
        // The target of the first drop becomes the bottom, unless Plant has already chosen one.
        if (!bottom) bottom = &below;
        // The bottom can't sit on its own pile, so the two change roles. That can't repeat, as the
        // other hat isn't the bottom.
        if (&hat == bottom) {
            SendHome(hat);
            return Stack(below, hat);
        }
        // A hat that is already in the pile isn't counted twice.
        if (hat.Parent() == bottom) return;
        Play("plop");
        hat.SetParent(*bottom);
        // The hats go to 62, 124 and 186 above the bottom, with scales of 0.82, 0.64 and 0.46.
        hat.MoveTo(Vec2{0, height * float(++count)}, 0.25f);
        hat.ScaleTo(1 - 0.18f * float(count), 0.25f);
        hat.SetTouchable(false);
        if (count == 3) Win(Sing());
        else Say(dwarfs[2], "O Christmas tr...");
    }

    Routine Sing() {
        co_await Wait(0.4f);
        star->SetParent(*bottom);
        co_await star->JumpTo({0, height * 4.4f}, 90, 0.6f);
        lights->SetParent(*bottom);
        lights->position = {0, height * 1.4f};
        lights->PopIn();
        Play("sing");
        for (Person& dwarf : dwarfs) dwarf.SetFace("face-with-open-mouth");
        Say(dwarfs[0], "O Christmas tree!");
        co_await Wait(1.5f);
    }
};
LEVEL(Level567);
