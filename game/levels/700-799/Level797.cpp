/*
 * The camel is pulled through the needle's eye, but he has to be licked first. Lick sets wet, and
 * Pull then measures after each drop how far the two have passed each other. Beyond far it hands
 * Slip to Win; shorter pulls get a bounce and a remark.
 */
#include "game/levels/framework/Level.h"

// What won't go through a needle's eye is licked first. Grandma does that all day.
class Level797 : public LevelBase {
    PIECE(Node, camel, needle, drops, beyond);
    PIECE(Person, grandma, boy);
    static constexpr float touched = 20, far = 110;
    bool wet = false;

    void Start() override {
        WhenBrought(grandma, camel, [this] { Lick(); });
        WhenDropped(Pieces{camel, needle}, [this] { Pull(); });
    }

    // How far he is through, whichever of them was pulled.
    float Way() const { return needle->position.x - needle->Home().x - (camel->position.x - camel->Home().x); }

    Routine Lick() {
        if (wet && std::abs(Way()) < touched) Say(grandma, "He's wet enough. Pull!");
        if (wet) co_return;
        // Set before the first wait, so bringing Grandma again during the scene doesn't start it
        // twice.
        wet = true;
        Lock lock(camel, needle);
        Play("drink");
        grandma->SetFace("face-with-tongue");
        Say(grandma, "Sluuurp! Next, please!");
        camel->SetColour("#d9b8a8");
        drops->PopIn();
        co_await camel->ScaleTo({1.08f, 0.8f}, 0.6f);
        co_await Wait(0.6f);
        Say(boy, "He's as smooth as silk!");
        for (Node& piece : Pieces{camel, needle}) piece.Need<Drag>().fliesHome = false;      // short pulls add up
    }

    void Pull() {
        float way = Way();
        // Ignores a mere touch, and drops while Lick has the camel locked.
        if (std::abs(way) < touched || camel->IsLocked()) return;
        // No abs here: the wrong direction doesn't win, however far it goes.
        if (wet && way > far) return Win(Slip());
        Play("bounce");
        camel->Punch(0.15f);
        if (!wet) Say(boy, "Twang! His tummy's too fluffy.");
        else Say(boy, way > 0 ? "He's moving! Keep going!" : "How do I get him through?");
    }

    Routine Slip() {
        needle->GoHome();
        Play("slide");
        co_await camel->MoveTo(beyond, 0.7f, Ease::InQuad);
        Play("pop");
        camel->Punch(0.2f);
        boy->SetFace("star-struck");
        Say(boy, "He's through!");
        co_await Wait(1.4f);
        grandma->SetFace("grimacing-face");
        Say(grandma, "Pfft! Camel hair!");
    }
};
LEVEL(Level797);
