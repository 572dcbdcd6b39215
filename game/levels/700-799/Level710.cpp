#include "game/levels/framework/Level.h"

// Who loves the ground she walks on can be the ground.
class Level710 : public LevelBase {
    PIECE(Node, lady, swamp, house);
    PIECES(Node, trolls, 2);
    PIECES(Node, places, 2);
    PIECES(Node, ripples, 2);
    int lying = 0;

    void Start() override {
        WhenBrought(trolls, swamp, [&, this](Node& troll) { Lie(troll); });
        WhenBrought(lady, Pieces{swamp, house}, [this] {
            if (lying) Say(lady, "One step, and then? I'd sink!");
            else Res(Sink());
        });
    }

    void Lie(Node& troll) {
        Play("splash");
        troll.SeatOn(places[lying]);
        ripples[lying].FadeIn(0.4f);
        if (++lying == places.size()) Win(Cross());
        else Say(troll, "Walk on me, my lady!");
    }

    Routine Cross() {
        co_await Wait(0.5f);
        for (Node& place : places) {
            co_await lady->JumpTo(place.position + Vec2{0, 150}, 90, 0.6f);
            Play("bounce");
            Say(trolls[places.IndexOf(place)], "Aaah!");
            co_await Wait(0.5f);
        }
        co_await lady->JumpTo({290, 0}, 90, 0.6f);
        Play("music");
        lady->SetMood("happy");
    }

    Routine Sink() {
        co_await lady->JumpTo(places[0].position + Vec2{0, 80}, 90, 0.6f);
        Play("plop");
        Say(lady, "My shoes!");
        lady->SetParent(swamp);
        co_await lady->MoveBy({0, -150}, 1);
    }
};
LEVEL(Level710);
