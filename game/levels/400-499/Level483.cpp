#include "game/levels/framework/Level.h"

// The two clouds in this courtroom are on the judges' heads. On his they are soft enough for any charge.
class Level483 : public LevelBase {
    PIECE(Node, parrot, load, balloon, burst, leash, ball, bump, window);
    PIECE(Person, man);
    PIECES(Person, judges, 2);
    PIECES(Node, wigs, 2);
    PIECES(Node, curls, 2);              // the same wigs, on his head
    static constexpr float flight = 10, fall = 5, headHeight = 175;
    int soft = 0, warned = -1;           // wigs on his head, now and when he last asked us to wait

    void Start() override {
        for (int i : {0, 1}) {
            WhenBrought(wigs[i], man, [this, i] { PutOn(i); });
            WhenBrought(judges[i], man, [this, i] { Dodge(i); });
        }
        WhenTapped(ball, [this] { man->Nudge({30, 0}); });
        WhenTapped(parrot, [this] {
            Play("bird");
            parrot->KillTweens();
        });
        WhenTapped(balloon, [this] {
            std::exchange(warned, soft) == soft ? void(Drop()) : Beg();
        });
        WhenMeet(parrot, balloon, [this] {
            parrot->KillTweens();
            Beg();
        });
        Attack();
    }

    void Beg() { Say(man, soft ? "Wait! It's only one wig deep!" : "Wait! I've got nothing soft on!"); }

    // Shooed away, he comes back from the other side.
    Routine Attack() {
        co_await Wait(reading);
        while (balloon->IsShown()) {
            Play("bird");
            co_await parrot->MoveTo(balloon, flight, Ease::Linear);
            Play("bird");
            co_await parrot->MoveTo({parrot->position.x < 0 ? -520.0f : 520.0f, 330}, 0.8f);
            parrot->position.x = -parrot->position.x;
            parrot->scale.x = -parrot->scale.x;
        }
    }

    void Dodge(int which) {
        SendHome(judges[which]);
        Say(judges[which], wigs[which].IsShown() ? "Those are yours! And that's my wig!" : "Those are yours!");
        PutOn(which);
    }

    void PutOn(int which) {
        if (!wigs[which].IsShown()) return;
        Play("plop");
        wigs[which].Hide();
        judges[which].SetPose("stand");
        judges[which].SetFace("flushed-face");
        curls[soft].PopIn();
        if (++soft == curls.size()) Win(Bounce());
        else Say(man, "Like a cloud! Only a thin one.");
    }

    void Pop() {
        if (!balloon->IsShown()) return;
        Play("pop");
        burst->Appear(0.6f);
        balloon->Hide();
        SetDraggable(load, false);
    }

    Routine Drop() {
        Pop();
        Play("fall");
        man->SetFace("fearful-face");
        co_await load->MoveTo(leash->position + Vec2{0, headHeight + 40 * float(soft)}, fall, Ease::InQuad);
        Res(Bonk());
    }

    Routine Bonk() {
        Play("hit");
        bump->PopIn();
        load->JumpTo({210, -470}, 90, 0.5f);
        man->SetFace("face-with-spiral-eyes");
        Say(man, soft ? "Ouch! But only half as much." : "Ouch! All of them.");
        co_await Wait(0.5f);
    }

    Routine Bounce() {
        co_await Wait(0.4f);
        Pop();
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
