/*
 * One hen out of five is too heavy, and bringing it to the stool wins. The player can find it out
 * by three tests that cost nothing: the stool holds the others, a shake makes only the others
 * flutter, and the heavy one lands with a thud that makes everybody hop.
 */
#include "game/levels/framework/Level.h"

// One of five hens is the elephant, and no stool can hold an elephant.
class Level323 : public LevelBase {
    PIECES(Node, hens, 5);
    PIECE(Node, stool, brokenStool, elephant);
    PIECE(Person, boy);
    static constexpr int heavy = 3, lifted = 20;

    void Start() override {
        WhenBrought(hens, stool, [this](int i) { i == heavy ? Crack() : Hold(); });
        // Hardly moved, it makes no sound: it must be let go more than 20 from its home.
        WhenDropped(hens[heavy], [this] { if (hens[heavy].FromHome() > lifted) Thud(); });
        WhenShaken([this] { Flutter(); });
    }

    void Hold() {
        Play("chicken");
        Say(boy, "Not a creak. That's a hen!");
    }

    void Flutter() {
        Play("chicken");
        for (int i = 0; i < hens.size(); i++)
            if (i != heavy) hens[i].Nudge({0, 60}, 0.5f);
    }

    void Thud() {
        Play("boom");
        for (Node& hen : hens) hen.Nudge({0, 40});
        boy->Nudge({0, 30});
        boy->SetFace("thinking-face", 2);
        Say(boy, "Do take a seat!");
    }

    void Crack() {
        Win();
        Play("crack");
        stool->ReplaceWith(brokenStool);
        // The elephant gets its place first, since the broken stool is set 110 below it: an
        // elephant at height 200 puts the stool at 90.
        elephant->SetPlace(hens[heavy].Place());
        brokenStool->SetPlace(elephant->Place() - Vec2{0, 110});
        hens[heavy].ReplaceWith(elephant);
        elephant->PopIn();
        After(0.3f, [this] { Play("elephant"); });
        Say(elephant, "I laid an egg and everything!");
        boy->SetPose("cheer");
        boy->SetFace("grinning-face-with-big-eyes");
    }
};
LEVEL(Level323);
