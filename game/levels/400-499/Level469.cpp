/*
 * Wiping a shield takes off one crest after another until the lion shows. Each wipe leaves paint
 * on the cloth, and Wipe refuses a cloth in that state, so TakeOne must bring a fresh one from the
 * box in between. wiped is the index of the crest on view, and the last one starts Roar and wins.
 */
#include "game/levels/framework/Level.h"

// Grandpa's lion is still on this shield, below what the others painted over it.
class Level469 : public LevelBase {
    PIECE(Node, shield, box, cloth, paint);
    PIECES(Node, crests, 4);                     // hamster, poodle, hen, lion
    PIECES(Node, helmets, 2);
    PIECES(Person, rivals, 2);
    PIECE(Person, knight);
    int wiped = 0;

    void Start() override {
        WhenPressed(box, [this] { TakeOne(); });
        WhenBrought(cloth, shield, [this] { Wipe(); });
        WhenSwiped(shield, [this] { LetAnswer(shield, "tap"); });
    }

    void TakeOne() {
        Play("paper");
        paint->Hide();
        // The old cloth is used again as the new one, so it has to be back at its place before it
        // pops in.
        cloth->position = cloth->Home();
        cloth->PopIn();
    }

    // Each cloth takes one coat of paint.
    void Wipe() {
        SendHome(cloth);
        if (paint->IsShown()) return Say(knight, "This one's had it.");
        Play("brush");
        paint->Show();
        crests[wiped].FadeOut(0.4f);
        // The first wipe fades out crest 0 and fades in crest 1, and the third brings crest 3, the
        // lion.
        crests[++wiped].FadeIn(0.4f);
        if (wiped + 1 == crests.size()) return Win(Roar());
        Play("laugh");
        for (Person& rival : rivals) {
            rival.SetFace("rolling-on-the-floor-laughing");
            if (wiped == 2) rival.SetPose("sit");
            rival.Nudge({0, 20});
        }
        // wiped is 1 or 2 here, as the third wipe has returned above, so both rivals get their
        // turn and the index stays in range.
        Say(rivals[wiped - 1], wiped == 1 ? "Ha ha! A poodle!" : "Stop it! Now it's a hen!");
    }

    Routine Roar() {
        co_await Wait(0.6f);
        Play("lion");
        shield->Shake(14);
        Say(knight, "ROAR!");
        for (Person& rival : rivals) {
            rival.SetFace("face-screaming-in-fear");
            rival.SetPose("run");
        }
        co_await Wait(0.7f);
        Play("steps");
        for (Node& helmet : helmets) helmet.Show();
        for (Person& rival : rivals) rival.MoveBy({500, 0}, 0.9f, Ease::InQuad);
        co_await Wait(1);
        knight->SetFace("smiling-face-with-sunglasses");
    }
};
LEVEL(Level469);
