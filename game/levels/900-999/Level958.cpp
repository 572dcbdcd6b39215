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
    static constexpr float there = 120;                  // as near as that it has been led to the other one
    PIECE(Person, hairdresser);
    VALUE(std::vector<std::string>, sorries);    // what the couples say, in the order of the ends
    int pairs = 0, bumps = 0;

    void Start() override {
        WhenDropped(comb, [this] { PutAside(); });
        WhenDropped(ends, [this](int i) { Tug(i); });
        WhenPasses(ends, comb, [this](int i) { Catch(i); });
        WhenPasses(ends, ends, [this](int i, int other) { if (i / 2 != other / 2 && !ends[other].IsLocked()) Bump(i); });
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

    Vec2 Way(int i) const { return ends[i ^ 1].Home() - ends[i].Home(); }

    bool IsOnItsWay(int i) const {
        return std::abs(Signed(AngleOf(ends[i].position - ends[i].Home()) - AngleOf(Way(i)))) < nearEnough;
    }

    void Tug(int i) {
        Vec2 tugged = ends[i].position - ends[i].Home();
        if (Length(tugged - Way(i)) < there) return void(Meet(i));       // led there, round all the others
        if (Length(tugged) < tap || IsOnItsWay(i)) return void(Go(i));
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

    // While one is on its way the others wait: nobody slips past.
    Routine Go(int i) {
        const Node* inTheWay = InTheWay(i);
        {
            Lock lock(GetNode());
            Play("swish");
            ends[i ^ 1].GoHome();
            Vec2 goal = inTheWay ? inTheWay->position : ends[i ^ 1].Home();
            co_await ends[i].MoveTo(goal, speed);
        }
        if (!inTheWay) Meet(i);
        else if (inTheWay == &comb.Get()) Catch(i);
        else Collide(i);
    }

    void Tangle(Node& end) {
        Play("ouch");
        knot->position = end.position;
        knot->ToFront();
        knot->Appear(1.2f);
    }

    void Catch(int i) { Stop(i, comb, "Ouch! Pull me out first!"); }

    // Who has lost the way in the player's hand has only lost the way.
    void Bump(int i) { Stop(i, ends[i], "Mind the way!"); }

    // Whoever only sends them all off in turn has lost.
    void Collide(int i) {
        constexpr int mostBumps = 3;
        Bump(i);
        if (++bumps == mostBumps) Res();
    }

    Routine Stop(int i, Node& who, std::string text) {
        Lock lock(ends[i]);
        ends[i].LetGo();
        Tangle(ends[i]);
        Say(who, text);
        co_await Wait(0.8f);
        co_await ends[i].GoHome();
    }

    Routine Meet(int i) {
        Node &end = ends[i], &other = ends[i ^ 1];
        Lock lock(end, other);
        Play("kiss");
        heart->position = other.position + Vec2{0, 70};
        heart->ToFront();
        heart->Appear(1);
        Say(other, sorries[size_t(i / 2)]);
        co_await Wait(0.8f);
        curls[i / 2].position = other.position;
        curls[i / 2].PopIn();
        end.Vanish();
        co_await other.Vanish();
        if (++pairs < curls.size()) co_return;
        hairdresser->SetFace("smiling-face-with-tear");
        Win();
    }
};
LEVEL(Level958);
