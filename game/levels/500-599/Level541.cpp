/*
 * Lets a painter catch an idea that he can only reach from the bath. Tapping the idea, or passing
 * it with painter or net, calls Reach: it flutters away until Bathe has set bathing, and from then
 * on Shine wins. Sleep is a detour in which the idea comes to him and is lost again.
 */
#include "game/levels/framework/Level.h"

// Good ideas come in the bath, where nobody can write them down.
class Level541 : public LevelBase {
    PIECE(Node, idea, dark, lit, wardrobe, lamp, bathtub, seat, overHead, bed, pillow, nose, duck, net, foam, prints, door);
    PIECE(Person, painter);
    bool atLamp = false, bathing = false;

    void Start() override {
        WhenTapped(idea, [this] { Reach(); });
        WhenPasses(Pieces{painter, net}, idea, [this] { Reach(); });
        WhenBrought(painter, bathtub, [this] { Bathe(); });
        WhenBrought(duck, painter, [this] { Bathe(); });
        WhenBrought(painter, bed, [this] { Sleep(); });
    }

    void Reach() { bathing ? Win(Shine()) : Flutter(); }

    void Flutter() {
        Play("fly");
        atLamp = !atLamp;
        idea->MoveTo(atLamp ? lamp : wardrobe, 1);
    }

    void Bathe() {
        // Sleep holds a lock on him, so the duck can't put him in the bath meanwhile.
        if (painter->IsLocked()) return;
        Play("splash");
        bathing = true;
        for (Node& piece : Pieces{bathtub, duck}) SendHome(piece);
        painter->SetPose("sit");
        painter->SetFace("relieved-face");
        painter->SeatOn(seat);
        // Later ones end up further in front: the tub covers the painter, and the idea floats
        // above both.
        for (Node& piece : Pieces{bathtub, duck, idea}) piece.ToFront();
        idea->MoveTo(overHead, 1);
        dark->StartPlaying("blink", 0.5f, 0.6f);
    }

    Routine Sleep() {
        Lock lock(painter, idea);
        painter->SetPose("lie");
        painter->SetFace("sleeping-face");
        painter->MoveTo(pillow, 0.3f);
        Play("snore");
        co_await idea->MoveTo(nose, 1);
        dark->ReplaceWith(lit);
        co_await Wait(1.5f);
        lit->ReplaceWith(dark);
        // Sleep leaves atLamp alone, so the idea goes back to its latest perch.
        idea->MoveTo(atLamp ? lamp : wardrobe, 1);
        painter->SetPose("think");
        painter->SetFace("confused-face");
        painter->GoHome();
        Say(painter, "It was brilliant! What was it?");
    }

    Routine Shine() {
        Play("bell");
        SendHome(net);
        dark->ReplaceWith(lit);
        painter->SetFace("star-struck");
        Say(painter, "I've got it!");
        co_await Wait(1);
        Play("steps");
        foam->Show();
        painter->SetPose("run");
        painter->ToFront();
        prints->FadeIn(1.5f);
        idea->MoveTo(door, 1.5f);
        // As long as the idea's flight, which isn't waited for, so both reach the door together.
        co_await painter->MoveTo(door, 1.5f);
        painter->FadeOut(0.2f);
        idea->FadeOut(0.2f);
    }
};
LEVEL(Level541);
