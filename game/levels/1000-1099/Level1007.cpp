/*
 * Works out in Step whether the woman should be looking and calls TurnRound or TurnBack when that
 * changes. She looks for a second after being picked up, and as long as she and the man touch with
 * one of them in the hand. The time they stay close colours his face and makes him tremble, and a
 * full breath ends in LetGo.
 */
#include "game/levels/framework/Level.h"

// He holds his breath as long as she looks, and nobody can do that for ever.
class Level1007 : public LevelBase {
    PIECE(Node, man, belly, red, tin);
    PIECE(Person, woman, figure);
    PIECES(Node, buttons, 6);
    static constexpr float breath = 3, glance = 1;       // how long he can hold it; how long she looks from her chair
    // Starting at minus one glance makes the difference a full second at time 0, so she doesn't
    // look before she is touched.
    double glanced = -glance, since = 0;                 // since when she has stood before him
    bool looks = false;

    void Start() override {
        WhenTaken(woman, [this] { glanced = GetScene().waits.Now(); });
    }

    void Step() override {
        // Once it's over, LetGo has the faces and the colour to itself, and no second win can
        // start here.
        if (IsOver()) return;
        double now = GetScene().waits.Now();
        bool isClose = (woman->IsHeld() || man->IsHeld()) && man->Meets(woman);
        // Moves along with the clock while they are apart, which keeps the held time at 0, and
        // stands still from the moment they meet.
        if (!isClose) since = now;
        // Acts on a change only, so sounds and faces come once per turn and not at each step.
        if (looks != (isClose || now - glanced < glance)) looks ? TurnBack() : TurnRound();
        float held = float(now - since), share = std::min(held / breath, 1.0f);
        red->opacity = share;
        // He sways by 2.5 units at first and 11 at the end, and faster too. After 1.5 seconds the
        // share is 0.5 and the width 6.75; with nothing held the sine is 0 and he stands still.
        figure->position.x = (2.5f + 8.5f * share) * std::sin(held * (45 + 45 * share));
        // The minimum above caps the share at exactly 1, so the comparison is sure to hit.
        if (share == 1) Win(LetGo());
    }

    void TurnRound() {
        looks = true;
        woman->SetFace("face-with-raised-eyebrow");
        Play("swallow");
        belly->ScaleTo(Vec2{0.45f, 0.9f}, 0.15f);
        figure->SetFace("grimacing-face");
    }

    void TurnBack() {
        looks = false;
        woman->SetFace("behind");
        Play("plop");
        belly->ScaleTo(Vec2{1, 1}, 0.25f, Ease::OutBack);
        figure->SetFace("relieved-face");
        Say(man, "Phew! One more second ...");
        if (woman->IsHeld()) Say(woman, "Ow, my neck! He's too far away.");
    }

    Routine LetGo() {
        Play("whoopee");
        Say(man, "PFFFFFFF!");
        red->FadeOut(0.5f);
        figure->SetFace("face-exhaling");
        woman->SetFace("astonished-face");
        woman->MoveTo({-110, -200}, 0.4f);
        belly->ScaleTo(Vec2{1.25f, 1.1f}, 0.4f, Ease::OutBack);
        for (int i = 0; i < buttons.size(); i++) {
            Node& button = buttons[i];
            button.SetParent(GetNode());
            bool toTin = i == buttons.size() - 1;
            Play("pop");
            // The last button is awaited, so the bell rings as it lands; the others fly on while
            // the next one pops.
            if (toTin) co_await button.JumpTo(tin->Place(), 260, 0.8f);
            else button.MoveTo({Random(-600.0f, 200.0f), 800}, 0.9f, Ease::Linear);
            co_await Wait(0.12f);
        }
        Play("bell");
        tin->Punch(0.2f);
        Say(tin, "Ding!");
        figure->SetFace("flushed-face");
        co_await Wait(0.5f);
    }
};
LEVEL(Level1007);
