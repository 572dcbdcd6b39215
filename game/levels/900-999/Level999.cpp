/*
 * The typing is left to TypeAnswer; here a solved answer wins with Hug and a rejected one loses.
 * Start also shows the boards of those labels whose text has a line break.
 */
#include "game/levels/framework/TypeAnswer.h"

// L, O, V and E are love letters.
class Level999 : public TypeAnswer {
    PIECE(Person, girl, boy);
    PIECE(Node, lawn);
    PIECES(Node, hearts, 4);
    PIECES(Label, wood, 4);
    PIECES(Node, boards, 4);

    void Start() override {
        // This override hides the base's Start, so it has to be called by name.
        TypeAnswer::Start();
        for (int i = 0; i < wood.size(); i++) boards[i].SetShown(wood[i].Read().find('\n') != std::string::npos);       // playing cards
    }

    void Solved() override { Win(Hug()); }
    void Reject() override { Res(); }

    Routine Hug() {
        Play("steps");
        girl->SetParent(lawn);
        girl->SetFace("smiling-face-with-heart-eyes");
        girl->SetPose("hug");
        for (Node& heart : hearts) {
            // She stops below or above each heart at the boy's height, 0.4 seconds apiece, 1.6 for
            // all four.
            co_await girl->MoveTo(Vec2{heart.position.x, boy->position.y}, 0.4f);
            Play("kiss");
            heart.PopIn();
        }
        boy->SetFace("smiling-face-with-hearts");
        Say(girl, "And they're so heavy!");
    }
};
LEVEL(Level999);
