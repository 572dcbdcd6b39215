/*
 * The runner has to be left standing on hot sand until he can't bear it. Moving the cloud or the
 * sun runs Clear, which uncovers the hot sand; before that, StepIn finds the place cool. From then
 * on the time his feet spend there counts: a remark on contact, another after 1 second, and after
 * 2 the win with Hop. Dropped off the sand, he is merely sent home by LiftLeg.
 */
#include "game/levels/framework/Level.h"

// Nobody stands still on hot sand, and it is hot as soon as the cloud is gone.
class Level80 : public LevelBase {
    PIECE(Node, sun, cloud, lizard, feet, sand, hotSand, finish);
    PIECE(Person, runner, coach);
    static constexpr float warm = 1, hot = 2;

    void Start() override {
        Repeat("yawn", 6);
        WhenPressed(cloud, [this] { Clear(); });
        WhenTaken(sun, [this] { Clear(); });
        WhenTapped(coach, [this] { Strain(); });
        WhenDropped(runner, [this] { feet->Meets(sand) ? StepIn() : LiftLeg(); });
        WhenMeet(feet, hotSand, [this] { if (!IsOver()) Say(runner, "Mmm, warm."); });
        WhenStays(feet, hotSand, warm, [this] { if (!IsOver()) Say(runner, "Warmer ..."); });
        WhenStays(feet, hotSand, hot, [this] { Win(Hop()); });
    }

    Routine Clear() {
        // The visible hot sand is the mark that the cloud has gone. Cloud and sun both lead here,
        // and the second one must not start it all again.
        if (hotSand->IsShown()) co_return;
        Play("wind");
        cloud->SetTouchable(false);
        cloud->MoveXTo(-700, 1.5f, Ease::InQuad);
        hotSand->FadeIn(0.5f);
        Say(lizard, "Ooh! Ah! Ooh!");
        // Each jump starts from where the last one ended, 570 to the right in all.
        for (int step = 0; step < 6; step++) co_await lizard->JumpTo(lizard->position + Vec2{95, 0}, 40, 0.3f);
    }

    void Strain() {
        Play("crack");
        coach->TurnTo(-20, 0.2f);
        Say(coach, "Knees up, like th... Ow! My back!");
    }

    void LiftLeg() {
        // Less than 20 from home doesn't count as lifting a leg.
        if (runner->FromHome() < 20) return;
        runner->GoHome();
        if (!runner->Meets(sun)) Say(coach, "One! ... And down he comes again.");
    }

    void StepIn() {
        // Only the height is corrected; he stays at the x where he was dropped.
        runner->MoveYTo(sand->position.y + 170, 0.2f);
        if (!hotSand->IsShown()) Say(runner, "Nice and cool here, in the shade.");
    }

    Routine Hop() {
        StopSounds();
        runner->Find("toes")->Hide();
        runner->SetFace("hot-face");
        Say(runner, "HOT!");
        for (int knee = 0; knee < 10; knee++) {
            Play("jump");
            runner->SetPose(knee % 2 ? "kneel" : "jump");
            // Jumping on the spot, faster and faster: the first jump takes 0.32 seconds, the tenth
            // 0.14.
            co_await runner->JumpTo(runner->position, 70, 0.32f - 0.02f * float(knee));
        }
        Say(coach, "That's more like it!");
        Play("shoot");
        runner->ToFront();
        runner->SetPose("run");
        runner->ScaleTo(0.5f, 0.5f);
        co_await runner->MoveTo(finish, 0.5f);
        Play("tada");
        runner->SetPose("cheer");
        runner->SetFace("relieved-face");
    }
};
LEVEL(Level80);
