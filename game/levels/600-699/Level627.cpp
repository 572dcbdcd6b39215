/*
 * Both arms have to be turned in before the ships turn back. Letting go of an arm runs Test, which
 * reads its angle and passes it to Fold once it is far enough in. Fold fixes the arm and counts,
 * and the second one wins through TurnBack. Tapping the arms or the cannon just gets an answer.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Her open arms say: come here, all of you. Turn them in, until they're folded.
class Level627 : public LevelBase {
    PIECES(Node, arms, 2);
    PIECES(Node, ships, 3);
    PIECE(Node, smile, frown, cannon, flowers);
    PIECE(Person, mayor);
    static constexpr float folded = 140, waving = 20;        // degrees, from wide open
    std::vector<bool> isFolded = {false, false};

    void Start() override {
        WhenReleased(arms, [this](int arm) { Test(arm); });
        WhenTapped(arms, [this] { Say(mayor, "Her arms move? Since when?"); });
        WhenTapped(cannon, [this] {
            Play("boom");
            Say(ships[0], "Fireworks, too!");
        });
    }

    void Test(int arm) {
        // The arms mirror each other, so the second one's sign is flipped: at -140 it counts as
        // 140 and folds. Between -20 and 20 nobody says anything.
        float lowered = arm ? -arms[arm].angle : arms[arm].angle;
        if (lowered >= folded) Fold(arm);
        else if (lowered > waving) Say(ships[0], "Hm. She was friendlier before.");
        else if (lowered < -waving) Say(ships[0], "Look, now she's waving!");
    }

    void Fold(int arm) {
        if (isFolded[arm]) return;
        // Set before the count below, which must include this arm.
        isFolded[arm] = true;
        arms[arm].SetTouchable(false);
        // Past the limit of 140, so an arm let go just there still ends up fully turned in.
        arms[arm].TurnTo(arm ? -150.f : 150.f, 0.3f);
        Play("slide");
        if (std::ranges::count(isFolded, true) == 2) return Win(TurnBack());
        Say(ships[0], "Hm? Was it something we said?");
        for (Node& ship : ships) ship.Nudge({30, 0}, 0.5f);
    }

    Routine TurnBack() {
        smile->ReplaceWith(frown);
        Play("hmm");
        co_await Wait(0.8f);
        for (Node& ship : ships) ship.scale.x *= -1;
        Say(ships[0], "I think we'd better go.");
        // Done before the ships leave: hanging on the level itself, the flowers don't travel with
        // any of them.
        flowers->SetParent(GetNode());
        Play("splash");
        mayor->SetFace("star-struck");
        mayor->SetPose("cheer");
        for (Node& ship : ships) ship.MoveBy({-1000, 0}, 2.2f, Ease::InQuad);
        co_await Wait(2);
    }
};
LEVEL(Level627);
