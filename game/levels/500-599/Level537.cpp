/*
 * Fetches a club out of a chest and lets the wolves run after it. Open reveals the club, and
 * bringing it to a wolf or to the field wins with Fetch. The chief and the branch lead to wrong
 * tries: Swing and Threaten send the piece home, so that it can be used again.
 */
#include "game/levels/framework/Level.h"

// "Somebody fetch my club!" There are four who love to fetch a stick.
class Level537 : public LevelBase {
    PIECE(Node, lid, lidOpen, club, chest, fire, branch);
    PIECES(Node, wolves, 4);
    PIECES(Node, field, 2);              // beside and above the fire
    PIECE(Person, chief);

    void Start() override {
        WhenTapped(Pieces{chest, lid}, [this] { Open(); });
        WhenBrought(club, chief, [this] { Swing(); });
        for (Node& wolf : wolves) WhenBrought(branch, wolf, [this, &wolf] { Threaten(wolf); });
        for (const Pieces& there : {wolves, field}) WhenBrought(club, there, [this] { Win(Fetch()); });
    }

    void Open() {
        Play("door");
        // A later tap only makes the sound, as the lid was replaced the first time.
        if (!lid->IsShown()) return;
        lid->ReplaceWith(lidOpen);
        club->PopIn();
        for (Node& wolf : wolves) wolf.SetMood("surprised", 1.5f);
    }

    void Swing() {
        SendHome(club);
        Play("swish");
        chief->SetFace("astonished-face", 2);
        Say(chief, "They're ... wagging?");
        for (Node& wolf : wolves) wolf.SetMood("happy", 2);
    }

    void Threaten(Node& wolf) {
        SendHome(branch);
        Play("fire");
        wolf.Nudge({40, 0}, 1);
        Say(wolf, "A stick! Ow! ... Got one that doesn't bite?");
    }

    Routine Fetch() {
        Play("dog");
        club->JumpTo({700, 200}, 200, 0.8f);
        club->TurnBy(720, 0.8f);
        for (Node& wolf : wolves) {
            wolf.scale.x = -1;
            wolf.MoveBy({800, 40}, 1, Ease::InQuad);
            co_await Wait(0.12f);
        }
        chief->SetPose("walk");
        chief->SetFace("relieved-face");
        co_await Wait(1.2f);
        // By now 4 * 0.12 + 1.2 = 1.68 seconds have gone by. The club's 0.8 and the last wolf's
        // 0.36 + 1 are over, so wolf 0 can be placed anew for its way back.
        Node& friendly = wolves[0];
        friendly.scale.x = 1;
        friendly.position = {420, -200};
        // Position and angle below count from the wolf once it is the parent, so no old tween may
        // still write to them.
        club->KillTweens();
        club->SetParent(friendly);
        club->position = {-70, 20};
        club->angle = 0;
        Say(friendly, "Woof!");
        co_await friendly.MoveTo(chief->position + Vec2{270, -260}, 1.2f);
    }
};
LEVEL(Level537);
