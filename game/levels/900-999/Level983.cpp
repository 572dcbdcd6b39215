/*
 * Gives away the tiers from the top down, one to each mother, and wins when only the lowest is
 * left. Tiers brought to a plate or a mother and plates brought to the sugar all end in Serve,
 * which makes the checks. top is the index of the highest tier still on the cake, and goes down
 * with each one served.
 */
#include "game/levels/framework/Level.h"

// When the top tier has gone, the next one is the top tier.
class Level983 : public LevelBase {
    PIECES(Node, tiers, 3);              // from the lowest to the top one
    PIECES(Node, plates, 2);
    PIECES(Person, mothers, 2);
    PIECE(Node, sugar, cake);
    PIECE(Person, bride, groom);
    static constexpr float height = 96;
    int top = 2;

    void Start() override {
        for (int i = 0; i < plates.size(); i++) {
            WhenBrought(tiers, Pieces{plates[i], mothers[i]}, [this, i](int tier) { Serve(i, tier); });
            // top is read when the plate arrives, so this asks for whichever tier is the highest
            // by then.
            WhenBrought(plates[i], sugar, [this, i] { Serve(i, top); });
        }
    }

    void Serve(int who, int tier) {
        Node &plate = plates[who], &piece = tiers[tier];
        SendHome(plate);
        if (piece.Parent() == &plate) return;
        // Comes before the check of the tier, so a mother who has one is refused whatever is
        // brought.
        if (!plate.Children().empty()) return Refuse(piece, mothers[1 - who], "She's got one! That one's mine!");
        if (tier != top) return Refuse(piece, mothers[who], "That's not the top tier!");
        Play("plop");
        SetDraggable(piece, false);
        SetDraggable(plate, false);
        piece.SetParent(plate);
        piece.MoveTo({0, 52}, 0.3f);
        sugar->SetHome(sugar->Home() - Vec2{0, height});
        sugar->JumpTo(sugar->Home(), 60, 0.5f);
        mothers[who].SetFace("smiling-face-with-heart-eyes");
        mothers[who].SetPose("cheer");
        Say(mothers[who], "The top tier!");
        if (--top == 0) Win(Rest());
    }

    Routine Rest() {
        cake->StopPlaying();
        co_await Wait(1);
        Play("clap");
        for (Person& mother : mothers) mother.Nudge({0, -20});
        for (Person& one : People{bride, groom}) {
            one.SetFace("relieved-face");
            one.SetPose("stand");
        }
        co_await Wait(1);
    }
};
LEVEL(Level983);
