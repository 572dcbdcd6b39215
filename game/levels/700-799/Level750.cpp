/*
 * Gathers the bandits in the shadow and drops the hat on them. Cool() seats an arrival on the next
 * free spot and counts it in inside. Dropping the hat, by tap or swipe, wins with Arrest() when
 * the count is five and goes to Flop() otherwise. Both share Fall() for the drop itself.
 */
#include "game/levels/framework/Level.h"

// It's the only shade in town, so whoever is put there stays, and a hat has room for five.
class Level750 : public LevelBase {
    PIECES(Person, bandits, 5);
    PIECES(Node, spots, 5);
    PIECE(Node, hat, chain, shadow, dust, drink, top);
    PIECE(Person, sheriff);
    int inside = 0;

    void Start() override {
        WhenBrought(bandits, shadow, [this](Person& bandit) { Cool(bandit); });
        WhenTapped(Pieces{hat, chain}, [this] { Drop(); });
        WhenSwiped(Pieces{hat, chain}, [this] { Drop(); });
    }

    void Cool(Person& bandit) {
        bandit.SeatOn(spots[inside++]);
        bandit.SetFace("relieved-face");
        Say(bandit, "Aaah!");
    }

    void Drop() {
        if (inside == bandits.size()) Win(Arrest());
        else Res(Flop());
    }

    Routine Fall() {
        Play("fall");
        hat->ToFront();
        co_await hat->MoveTo(top, 0.3f, Ease::InQuad);
        Play("hit");
        dust->Appear(0.8f);
    }

    Routine Flop() {
        // Waits for the landing, so the remark comes after the crash.
        co_await Fall();
        Say(sheriff, inside ? "Wait! There's room for all five!" : "Nobody in there.");
    }

    Routine Arrest() {
        co_await Wait(0.3f);
        co_await Fall();
        // Hidden after the hat is down, so they disappear under it.
        for (Person& bandit : bandits) bandit.Hide();
        Say(hat, "Who turned the sun off?");
        co_await Wait(2);
        // Fall() put the hat in front, so he must come forward to be seen sitting on it.
        sheriff->ToFront();
        sheriff->SetPose("sit");
        sheriff->SetFace("relieved-face");
        co_await sheriff->JumpTo(hat->position + Vec2{0, 190}, 160, 0.7f);
        co_await drink->PopIn();
        co_await Wait(1);
    }
};
LEVEL(Level750);
