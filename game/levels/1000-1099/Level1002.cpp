/*
 * Turns the wrong drops and the feather's taps into a feather flying back to the bulldog's nose or
 * a second one landing on a nose, and the pillow in the running fan into the win. Which of still
 * and running is shown is the fan's state; SwitchFan swaps them, and both it and the drop on
 * running can lead to Shred. Shred wins first and then plays the ending, where Snow keeps copying
 * the feather and hands the copies to Fly.
 */
#include "game/levels/framework/Level.h"

// One feather is evidence, a thousand are only weather: the pillow belongs into the running fan.
class Level1002 : public LevelBase {
    PIECE(Node, pillow, gloves, still, running, knob, feather);
    PIECE(Person, fox, daughter, bulldog);
    PIECES(Node, noses, 3);
    PIECES(Node, rags, 4);

    void Start() override {
        WhenTaken(pillow, [this] { pillow->Punch(0.07f); });
        WhenTapped(knob, [this] { SwitchFan(); });
        WhenTapped(feather, [this] { ComeBack(120); });
        WhenBrought(gloves, fox, [this] { ComeBack(120); });
        // SwitchFan swaps this picture for the running one, so a drop counts here only while the
        // still fan is shown.
        WhenBrought(pillow, still, [this] { if (still->IsShown()) LieOnFan(); });
        WhenBrought(pillow, daughter, [this] { LoseOne(1); });
        WhenBrought(pillow, bulldog, [this] { LoseOne(2); });
        WhenBrought(pillow, running, [this] { Shred(); });
    }

    void SwitchFan() {
        Play("buttonClick");
        knob->Punch(-0.1f, 0.16f);
        if (running->IsShown()) return running->ReplaceWith(still);
        still->ReplaceWith(running);
        // A pillow laid down by LieOnFan gets no second drop, so the contact is tested here, after
        // the swap.
        if (pillow->Meets(running)) Shred();
        else ComeBack(260);
    }

    // However far it flies, it lands on his nose again.
    Routine ComeBack(float height) {
        Play("swish");
        Lock lock(feather);
        // The path is built from the home, not from where the feather is now, so it ends on the
        // nose. With a height of 120 it runs through (-120, 60), (0, 120) and (60, 60) beside the
        // nose.
        Vec2 nose = feather->Home();
        feather->TurnBy(360, 1.6f);
        const std::vector<Vec2> round = {nose + Vec2{-height, height / 2}, nose + Vec2{0, height}, nose + Vec2{height / 2, height / 2}, nose};
        co_await feather->MoveAlong(round, 1.6f);
        Say(bulldog, "Aha!");
    }

    // It stays there until somebody switches on.
    void LieOnFan() {
        pillow->SeatOn(still);
        LoseOne(1);
    }

    void LoseOne(int nose) {
        Play("swish");
        Flake(noses[nose]);
        Say(bulldog, "Aha! Two of them!");
    }

    Node& Flake(const Node& nose) {
        Node& flake = feather->Copy("flake");
        flake.MoveTo(nose, 0.6f);
        return flake;
    }

    Routine Shred() {
        Win(3);                          // what follows only shows it
        co_await pillow->SeatOn(running, 0.2f);
        pillow->Vanish(0.18f);
        // Not awaited, because Snow never returns; the rags pop in while it blows.
        Snow();
        for (Node& rag : rags) {
            rag.PopIn();
            co_await Wait(0.09f);
        }
        fox->SetPose("cheer");
        daughter->SetPose("cheer");
        for (Node& nose : noses) Flake(nose);
        co_await Wait(0.7f);
        Say(bulldog, "Then I'll have to arrest ... me!");
    }

    Routine Snow() {
        Play("wind");
        // One burst of 54, then 4 more after each tenth of a second, about 40 a second.
        Blow(54);
        while (true) {
            co_await Wait(0.1f);
            Blow(4);
        }
    }

    void Blow(int feathers) {
        for (int i = 0; i < feathers; i++) Fly(feather->Copy("flake"));
    }

    // Away from the fan, swaying, and down in the end.
    Routine Fly(Node& flake) {
        float size = Random(0.55f, 1.25f), seconds = Random(1.9f, 4.2f);
        Vec2 start = RandomPoint(running), way = Turned({Random(-900.f, -320.f), 0}, Random(-60.f, 60.f));
        Vec2 sway{0, Random(-70.f, 70.f)}, sag{0, Random(-320.f, -90.f)};
        flake.position = start;
        flake.angle = Random(0.f, 360.f);
        flake.scale = {size, size};
        // The halfway point is shifted by the sway and the end is pulled down by the sag, which
        // bends the flight.
        flake.MoveAlong({start + way * 0.5f + sway, start + way + sag}, seconds, Ease::OutSine);
        flake.TurnBy(Random(-140.f, 140.f), seconds, Ease::Linear);
        // Waiting and fading add up to the flight time: of 2 seconds, 1.4 pass in full view and
        // 0.6 in fading, so the flake is gone as it arrives.
        co_await Wait(0.7f * seconds);
        co_await flake.FadeOut(0.3f * seconds);
        flake.Destroy();
    }
};
LEVEL(Level1002);
