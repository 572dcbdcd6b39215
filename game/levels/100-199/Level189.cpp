#include "game/levels/framework/Level.h"

#include <utility>

// With his mouth full he can only shake his head, and the apples are in his curls.
class Level189 : public LevelBase {
    PIECES(Node, apples, 3);
    PIECES(Node, inBasket, 3);
    PIECE(Node, boy);
    PIECE(Person, woman);
    int fallen = 0;
    bool isShaking = false, goesOn = false;

    void Start() override {
        WhenShaken([this] { ShakeHead(); });
        for (const char* way : {"left", "right"}) WhenSwiped(boy, way, [this] { ShakeHead(); });
        for (const char* way : {"up", "down"}) WhenSwiped(boy, way, [this] { Nod(); });
    }

    // A shake that comes too soon counts afterwards, and who keeps hold of his head shakes on.
    void ShakeHead() {
        if (isShaking) goesOn = true;
        else SayNo();
    }

    void Nod() {
        boy->Nudge({0, -40}, 0.5f);
        Say(woman, "Was that a yes or a hiccup?");
    }

    Routine SayNo() {
        isShaking = true;
        Node& apple = apples[fallen];
        Node& place = inBasket[fallen++];
        if (fallen == apples.size()) Win(2.5f);
        Say(boy, "Mm-mm!");
        boy->Shake(35, 0.8f);
        apple.Show();
        co_await apple.MoveTo(place, 0.8f, Ease::InQuad);
        Play("plop");
        woman->SetFace(fallen < apples.size() ? "face-with-raised-eyebrow" : "pouting-face");
        co_await Wait(0.7f);
        isShaking = false;
        if ((std::exchange(goesOn, false) || boy->IsHeld()) && !IsOver()) SayNo();
    }
};
LEVEL(Level189);
