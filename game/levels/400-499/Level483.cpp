/*
 * Races two wigs against a falling load. Two seconds after the reading time the parrot reaches the
 * balloon, or a tap comes sooner, and Drop lets the load fall for five more seconds into Bonk.
 * Meanwhile PutOn moves wigs to the man, brought directly or by way of Dodge, and the second one
 * wins through Bounce. The balloon and the judges' wigs serve as state: once hidden, each is used
 * up.
 */
#include "game/levels/framework/Level.h"

// The two clouds in this courtroom are on the judges' heads. On his they are soft enough for any charge.
class Level483 : public LevelBase {
    PIECE(Node, parrot, load, balloon, burst, leash, ball, bump, window);
    PIECE(Person, man);
    PIECES(Person, judges, 2);
    PIECES(Node, wigs, 2);
    PIECES(Node, curls, 2);              // the same wigs, on his head
    static constexpr float flight = 2, fall = 5, headHeight = 175;
    int soft = 0;                        // wigs on his head

    void Start() override {
        WhenBrought(wigs, man, [this](int wig) { PutOn(wig); });
        WhenBrought(judges, man, [this](int judge) { Dodge(judge); });
        WhenTapped(ball, [this] { man->Nudge({30, 0}); });
        WhenTapped(balloon, [this] { Drop(); });
        After(reading, [this] {
            Play("bird");
            parrot->MoveTo(balloon, flight, Ease::Linear).Then([this] { Drop(); });
        });
    }

    void Dodge(int which) {
        SendHome(judges[which]);
        // Chosen before PutOn, which hides the wig and would change the answer.
        Say(judges[which], wigs[which].IsShown() ? "Not my charges! But that IS my wig!" : "Not my charges!");
        PutOn(which);
    }

    void PutOn(int which) {
        if (!wigs[which].IsShown()) return;
        Play("plop");
        wigs[which].Hide();
        judges[which].SetPose("stand");
        judges[which].SetFace("flushed-face");
        // Filled in order of arrival, so the first wig is curls[0] whichever judge it came from.
        curls[soft].PopIn();
        if (++soft == curls.size()) Win(Bounce());
        else Say(man, "Like a cloud! A thin one, though.");
    }

    void Pop() {
        Play("pop");
        burst->Appear(0.6f);
        balloon->Hide();
        SetDraggable(load, false);
    }

    Routine Drop() {
        // Both the parrot and a tap come here; Pop hides the balloon, so the second call ends at
        // once.
        if (!balloon->IsShown()) co_return;
        Pop();
        Play("fall");
        man->SetFace("fearful-face");
        Say(man, soft ? "Wait! It's only one wig deep!" : "Wait! I've got nothing soft on!");
        // Each wig stops the load 40 higher: 175 above the leash with none, 215 with one.
        co_await load->MoveTo(leash->position + Vec2{0, headHeight + 40 * float(soft)}, fall, Ease::InQuad);
        Res(Bonk());
    }

    Routine Bonk() {
        Play("hit");
        bump->PopIn();
        load->JumpTo({210, -470}, 90, 0.5f);
        man->SetFace("face-with-spiral-eyes");
        Say(man, soft ? "Ouch! Well, half an ouch." : "Ouch! All of them at once!");
        co_await Wait(0.5f);
    }

    Routine Bounce() {
        co_await Wait(0.4f);
        // The second wig may come before the drop or during it.
        if (balloon->IsShown()) Pop();
        co_await load->MoveTo(leash->position + Vec2{0, headHeight + 120}, 0.6f, Ease::InQuad);
        Play("bounce");
        for (Node& wig : curls) wig.Punch(0.4f);
        man->SetFace("relieved-face");
        load->ScaleTo(0.3f, 0.9f);
        co_await load->JumpTo(window->position, 60, 0.9f);
        load->Hide();
        Play("hammer");
        for (Person& judge : judges) Say(judge, "Case dismissed!");
    }
};
LEVEL(Level483);
