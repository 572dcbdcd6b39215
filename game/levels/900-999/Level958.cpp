#include "game/levels/framework/Level.h"

// They have split up, and the colours tell who misses whom. One has to go first, and needs a free way.
class Level958 : public LevelBase {
    PIECES(Node, ends, 8);               // of each colour two, one after the other
    PIECES(Node, strands, 8);
    PIECES(Node, curls, 4);
    PIECE(Node, root, comb, aside, heart, knot);
    static constexpr Speed speed{650};
    static constexpr float room = 74;       // that an end needs on both sides of its way
    static constexpr float tap = 20, nearEnough = 45;    // how far, and how many degrees off the other one
    PIECE(Person, hairdresser);
    int pairs = 0;

    void Start() override {
        WhenDropped(comb, [this] { PutAside(); });
        WhenDropped(ends, [this](int i) { Tug(i); });
    }

    // The hair grows from the head to its ends.
    void Step() override {
        for (int i = 0; i < ends.size(); i++) {
            Vec2 way = ends[i].position - root->position;
            strands[i].angle = AngleOf(way);
            strands[i].scale.x = Length(way) / strands[i].size.x;
        }
    }

    Routine PutAside() {
        Lock lock(comb);                    // so nobody bumps into it
        co_await comb->MoveTo(aside, 0.4f);
        Say(comb, "Phew! What a quarrel.");
    }

    void Tug(int i) {
        Vec2 tugged = ends[i].position - ends[i].Home(), way = ends[i ^ 1].Home() - ends[i].Home();
        if (Length(tugged) < tap || std::abs(Signed(AngleOf(tugged) - AngleOf(way))) < nearEnough) return void(Go(i));
        Say(ends[i], "I'm not making the first step! ... Is she looking?");
        ends[i].GoHome();
    }

    Node* InTheWay(int i) {
        Vec2 from = ends[i].Home(), way = ends[i ^ 1].Home() - from;
        float nearest = Length(way);
        Node* found = nullptr;
        auto look = [&](Node& piece) {
            Vec2 place = Turned(piece.position - from, -AngleOf(way));
            if (!piece.IsShown() || piece.IsLocked() || place.x <= 0 || place.x >= nearest || std::abs(place.y) > room) return;
            nearest = place.x;
            found = &piece;
        };
        look(comb);
        for (int other = 0; other < ends.size(); other++)
            if (other / 2 != i / 2) look(ends[other]);
        return found;
    }

    Routine Go(int i) {
        Node &end = ends[i], &other = ends[i ^ 1], *inTheWay = InTheWay(i);
        Lock lock(end, other);
        Play("swish");
        other.GoHome();
        Vec2 goal = inTheWay ? inTheWay->position : other.Home();
        co_await end.MoveTo(goal, speed);
        if (inTheWay) {
            Play("ouch");
            knot->position = goal;
            knot->ToFront();
            knot->Appear(1.2f);
            if (inTheWay == &comb.Get()) Say(comb, "Ouch! Pull me out first!");
            else Say(end, "Mind the way!");
            co_await Wait(1.2f);
            co_await end.GoHome();
            co_return;
        }
        Play("kiss");
        heart->position = goal + Vec2{0, 70};
        heart->ToFront();
        heart->Appear(1);
        Say(other, "\"Sorry.\" \"No, I'm sorry.\"");
        co_await Wait(0.8f);
        curls[i / 2].position = goal;
        curls[i / 2].PopIn();
        end.Vanish();
        co_await other.Vanish();
        if (++pairs < curls.size()) co_return;
        hairdresser->SetFace("smiling-face-with-tear");
        Win();
    }
};
LEVEL(Level958);
