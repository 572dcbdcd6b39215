#include "game/levels/framework/Level.h"

// Two of them have shut one ear each, on the side of the one between them. With the triangle he has to count.
class Level349 : public LevelBase {
    PIECES(Person, singers, 5);
    PIECES(Node, fingers, 2);
    PIECE(Node, triangle, dog, paws, target);
    static constexpr int outOfTune = 2;

    void Start() override {
        WhenPasses(triangle, singers, [this] { Play("bell"); });
        WhenBrought(triangle, singers, [this](int i) { Give(i); });
    }

    void Give(int singer) {
        triangle->MoveTo(singers[singer].Home() + Vec2{0, -30}, 0.2f);
        if (singer == outOfTune) return Win(Count());
        Say(singers[singer], "Ting!");
        dog->Shake(8);
    }

    Routine Count() {
        for (Person& singer : singers) singer.SetFace("smiling-face-with-smiling-eyes");
        singers[outOfTune].SetFace("face-with-monocle");
        Say(singers[outOfTune], "One, two, three, ting!");
        SendHome(singers[outOfTune]);
        for (Node& finger : fingers) finger.Hide();
        paws->Hide();
        co_await Wait(0.5f);
        Play("dog");
        co_await dog->MoveTo(target, 1);
    }
};
LEVEL(Level349);
