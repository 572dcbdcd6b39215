#include "game/levels/framework/Level.h"

// With a cup that full one can only walk where it's level.
class Level935 : public LevelBase {
    PIECES(Node, pillars, 6);
    PIECE(Node, table, cup, web);
    PIECE(Person, butler, professor);
    static constexpr float level = 40, nearly = 90;
    Vec2 perch;                          // of the butler, on a pillar
    int at = 0;
    bool walks = false;

    void Start() override {
        perch = butler->Place() - pillars[0].Place();
        // They ride on the last pillar when it's dragged.
        for (Node& one : Pieces{table, professor}) one.SetParent(pillars[5]);
        WhenDropped(pillars, [this](int i) { Settle(i); });
        WhenTapped(Pieces{butler, cup}, [this] { Send(); });
    }

    void LateStep() override {
        // Walk changes "at" before he sets off, so without the flag he would jump to the next
        // pillar at once.
        if (!walks) butler->SetPlace(pillars[at].Place() + perch);
    }

    float StepFrom(int pillar, int next) const { return pillars[next].position.y - pillars[pillar].position.y; }

    bool IsLevel(int next) const { return next >= 0 && next < pillars.size() && std::abs(StepFrom(at, next)) < level; }

    // Forwards, if he can.
    void Send() {
        // From pillar 0 the second try is -1, which IsLevel turns down.
        for (int next : {at + 1, at - 1})
            if (IsLevel(next)) return void(Walk(next));
        Hesitate();
    }

    Routine Settle(int pillar) {
        // The smaller step of the two wins, and 90 or more counts as none. Steps of 60 and -25
        // move the pillar by -25; a lone 60 only gets "Nearly".
        float least = nearly;
        for (int next : {pillar - 1, pillar + 1})
            if (next >= 0 && next < pillars.size() && std::abs(StepFrom(pillar, next)) < std::abs(least)) least = StepFrom(pillar, next);
        if (least == nearly || least == 0) co_return;
        if (std::abs(least) >= level) co_return Say(butler, "Nearly, sir.");
        Play("snap");
        co_await pillars[pillar].MoveBy({0, least}, 0.1f);
        if (IsLevel(at + 1)) Say(butler, "Shall I, sir?");
    }

    void Hesitate() {
        Play("splash");
        cup->Shake(5);
        butler->Nudge({16, 0});
        Say(butler, "One might spill, sir!");
    }

    Routine Walk(int next) {
        Lock lock(GetNode());
        walks = true;
        Play("slide");
        at = next;
        bool arrives = at == pillars.size() - 1;
        // On the last pillar he stops 60 short, and LateStep keeps him there, as it uses the same
        // perch.
        if (arrives) perch.x -= 60;
        co_await butler->MoveTo(pillars[at].Place() + perch, 0.6f, Ease::InOutSine);
        walks = false;
        if (arrives) Win(Serve());
    }

    Routine Serve() {
        Say(butler, "Your tea, sir. Not a drop spilt!");
        cup->SetParent(GetNode());
        co_await cup->MoveTo(table->Place() + Vec2{0, 50}, 0.5f);
        web->Hide();
        professor->SetFace("smiling-face-with-tear");
        Play("drink");
        co_await Wait(1);
    }
};
LEVEL(Level935);
