/*
 * Turning the device face down wins through Lie. Swiping the man only makes him roll over and
 * back, and bringing him an item earns a growl.
 */
#include "game/levels/framework/Level.h"

// We see him from above. When the phone lies on its face, he lies on his tummy.
class Level294 : public LevelBase {
    PIECE(Node, man, guyHappy, moustache);
    PIECE(Person, head);
    PIECES(Node, items, 3);
    static constexpr const char* growls[] = {
        "Grrr! Now there are\ntwo of us awake.", "Grrr! Now I just get\na softer landing.", "Grrr! Milk turns. I don't!"};

    void Start() override {
        // The index picks the line, so growls has to keep the order of items. The last item has a
        // second handler below, which adds the moustache to its growl.
        WhenBrought(items, man, [this](int i) { Growl(growls[i]); });
        WhenBrought(items[2], man, [this] { moustache->Show(); });
        WhenSwiped(man, [this] { Roll(); });
        WhenTurned(Device::Pose::FaceDown, [this] { Lie(); });
    }

    void Growl(const char* why) {
        Play("lion");
        Say(head, why);
        head->SetFace("pouting-face", 1.5f);
    }

    Routine Roll() {
        Lock lock(man);
        Play("roll");
        head->SetFace("relieved-face", 0.7f);
        man->MoveBy({60, 0}, 0.5f);
        co_await man->TurnTo(-25, 0.5f);
        // Not awaited, so he slides back while he turns upright again.
        man->GoHome();
        co_await man->TurnTo(0, 0.3f);
        Play("no");
    }

    void Lie() {
        Win(1.6f);
        Play("fall");
        man->ReplaceWith(guyHappy);
        After(0.6f, [this] { Play("snore"); });
    }
};
LEVEL(Level294);
