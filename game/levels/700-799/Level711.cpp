/*
 * Each of the three mourners has a loss of their own: Charge takes the money, Drop the strawberry
 * and Pull the hairs. All three end in Cry, which counts the mourners and wins with Sob at the
 * last one. Cry doesn't check who is crying, so each way there has to make sure it gets through
 * only once.
 */
#include "game/levels/framework/Level.h"

// They won't cry for him, but each of them cries for something.
class Level711 : public LevelBase {
    PIECE(Node, bill, scoop, purse, coffin, lid, cape);
    PIECE(Person, vampire);
    PIECES(Person, mourners, 3);
    PIECES(Node, hairs, 5);
    static constexpr int enough = 4;
    int pulled = 0, crying = 0;
    bool charged = false;

    void Start() override {
        WhenBrought(bill, mourners, [this] { Charge(); });
        WhenBrought(bill, purse, [this] { Charge(); });
        WhenBrought(purse, Pieces{vampire, coffin}, [this] { Charge(); });
        WhenPressed(scoop, [this] { Drop(); });
        WhenSwiped(hairs, [this](Node& hair) { Pull(hair); });
        WhenTapped(vampire, [this] {
            vampire->Nudge({0, -24}, 1.5f);
            Say(vampire, "Did anybody cry? ... Nobody.");
        });
    }

    Routine Charge() {
        // exchange sets the flag and returns the old value, so only the first call goes on.
        // Several gestures lead here, and a second run would count the same mourner twice.
        if (std::exchange(charged, true)) co_return;
        co_await bill->SeatOn(purse);
        Play("coin");
        bill->Vanish();
        purse->Vanish();
        Cry(mourners[0], "All my money!");
    }

    Routine Drop() {
        // Has to come before the first await, or another press during the fall could start a
        // second Drop and a second Cry.
        scoop->SetTouchable(false);
        Play("fall");
        co_await scoop->MoveYTo(-500, 0.5f, Ease::InQuad);
        Play("splash");
        scoop->ScaleTo({1.4f, 0.4f}, 0.1f);
        Cry(mourners[1], "My strawberry!");
    }

    void Pull(Node& hair) {
        // With four of the five gone, the last hair stays where it is.
        if (pulled == enough) return;
        Play("snap");
        hair.SetTouchable(false);
        hair.MoveBy({0, 120}, 0.5f);
        hair.FadeOut(0.5f);
        // Pull 1 gives the worried face, pulls 2 and 3 the crying one. Pull 4 makes this false and
        // goes on to Cry.
        if (++pulled < enough) {
            mourners[2].SetFace(pulled == 1 ? "worried-face" : "crying-face");
            Say(mourners[2], pulled == 1 ? "Ouch! I'll comb the rest over." : "Not that one as well!");
            return;
        }
        for (Node& last : hairs) last.StartPlaying("shake", 4, 0.3f);
        Cry(mourners[2], "Only one left!");
    }

    void Cry(Person& mourner, const std::string& loss) {
        Play("cry");
        mourner.SetFace("loudly-crying-face");
        Say(mourner, loss);
        if (++crying == mourners.size()) Win(Sob());
    }

    Routine Sob() {
        co_await Wait(1.5f);
        vampire->SetFace("face-holding-back-tears");
        Say(vampire, "So they do love me!");
        Play("music");
        co_await Wait(2);
        // The fading and the turning lid run alongside the lid's move. Only that one is awaited,
        // so the door sounds when the lid has arrived.
        for (Node& inside : Pieces{vampire, cape}) inside.FadeOut(0.6f);
        lid->TurnTo(90, 0.8f);
        co_await lid->MoveTo(coffin->position + Vec2{0, 90}, 0.8f);
        Play("door");
    }
};
LEVEL(Level711);
