/*
 * Lets jumpers drop into an upturned umbrella to make a soft landing for a puppy. A dropped jumper
 * goes through Fall to the ground or into the bowl, where Gather stacks it and raises soft.
 * Tapping the cloud, the tail or the peeping puppy runs Call, which wins with Land if the jumpers
 * are in and the cloud is over the umbrella, and otherwise passes Bump to Res.
 */
#include "game/levels/framework/Level.h"

// He'd love to come down, if only it were soft below.
class Level1017 : public LevelBase {
    PIECES(Node, jumpers, 3);
    PIECES(Node, seats, 3);
    PIECE(Node, umbrella, pile, lap, bowl, cloud, tail, puppy, peek, kitten, coffee);
    PIECE(Person, girl, mum);
    static constexpr float ground = -420, reach = 130;
    int soft = 0;

    void Start() override {
        for (Node& jumper : jumpers) {
            WhenDropped(jumper, [&, this] { if (!Lies(jumper)) Fall(jumper); });
            WhenBrought(jumper, bowl, [&, this] { Gather(jumper); });
        }
        WhenTapped(Pieces{cloud, tail, peek}, [this] { Call(); });
    }

    bool Lies(const Node& jumper) const { return jumper.position.y <= ground; }
    bool IsIn(const Node& jumper) const { return jumper.Parent() == &pile.Get(); }
    // Looks at the sideways distance only, so Fall has to check the height itself.
    bool IsBelow(const Node& piece) const { return std::abs(piece.Place().x - umbrella->Place().x) < reach; }

    Routine Fall(Node& jumper) {
        Play("swish");
        // Let go beside the umbrella, or below its level, a jumper ends on the ground at -420.
        bool intoBowl = IsBelow(jumper) && jumper.position.y > umbrella->position.y;
        co_await jumper.MoveYTo(intoBowl ? umbrella->position.y : ground, 0.5f, Ease::InQuad);
        if (intoBowl) Gather(jumper);
    }

    void Gather(Node& jumper) {
        // One jumper can get here from its fall and from being brought to the bowl. Counted twice,
        // it would take a second seat and push soft past its real number.
        if (IsIn(jumper)) return;
        Play("plop");
        // A fall may still be running, and it would go on pulling the jumper down after it has its
        // seat.
        jumper.KillTweens();
        jumper.SetParent(pile);
        jumper.SeatOn(seats[soft++]);
        // The last value shrinks with the pile: 0.9, 0.6, then 0.3 for the third jumper.
        tail->StartPlaying("sway", 14, 1.2f - 0.3f * float(soft));
    }

    void Call() {
        tail->Hide();
        peek->Hide();
        puppy->Show();
        Play("fall");
        if (soft == jumpers.size() && IsBelow(cloud)) Win(Land());
        else Res(Bump());
    }

    Routine Bump() {
        // Call has already dealt with a full pile under the cloud, so caught here means that
        // jumpers are still lacking.
        bool isCaught = IsBelow(cloud);
        co_await puppy->MoveYTo(isCaught ? lap->Place().y : ground, 0.6f, Ease::InQuad);
        Play("dog");
        puppy->SetMood("dizzy");
        puppy->Shake(14, 0.8f);
        if (!isCaught) Say(girl, "He was aiming for me! I missed him.");
        else Say(girl, soft ? "Softer, he says! Just a bit more." : "He says it's too hard down here.");
    }

    Routine Land() {
        puppy->SetParent(pile);
        co_await puppy->SeatOn(lap, 0.6f);
        Play("plop");
        girl->SetFace("star-struck");
        co_await umbrella->Nudge({0, -20});
        Play("cat");
        co_await kitten->PopIn();
        Say(kitten, "Cats AND dogs, she said!");
        mum->SetFace("astonished-face");
        co_await coffee->MoveBy({-60, -170}, 0.5f, Ease::InQuad);
        Play("glass");
        co_await Wait(1);
    }
};
LEVEL(Level1017);
