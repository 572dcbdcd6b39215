#include "game/levels/framework/Level.h"

// They have split up, and the colours tell who misses whom. One has to go first, and needs a free way.
class Level958 : public LevelBase {
    PIECES(Node, ends, 8);               // of each colour two, one after the other
    PIECES(Node, strands, 8);
    PIECES(Node, curls, 4);
    PIECE(Node, root, comb, heart, knot);
    static constexpr Speed speed{650};
    static constexpr float room = 74;       // that an end needs on both sides of its way
    PIECE(Person, hairdresser);
    VALUE(std::vector<std::string>, sorries);    // what the couples say, in the order of the ends
    int pairs = 0;

    void Start() override {
        WhenTapped(ends, [this](int i) { Go(i); });
        WhenSwiped(ends, [this](int i) { Go(i); });
    }

    // The hair grows from the head to its ends.
    void Step() override {
        for (int i = 0; i < ends.size(); i++) {
            Vec2 way = ends[i].position - root->position;
            strands[i].angle = AngleOf(way);
            strands[i].scale.x = Length(way) / strands[i].size.x;
        }
    }

    Node* InTheWay(int i) {
        Vec2 from = ends[i].Home(), way = ends[i ^ 1].Home() - from;
        float nearest = Length(way);
        Node* found = nullptr;
        auto look = [&](Node& piece, float wide = 0) {           // from left to right, as the comb lies
            float free = room + wide / 2 * std::abs(way.y) / Length(way);
            Vec2 place = Turned(piece.position - from, -AngleOf(way));
            if (!piece.IsShown() || piece.IsLocked() || place.x <= 0 || place.x >= nearest || std::abs(place.y) > free) return;
            nearest = place.x;
            found = &piece;
        };
        look(comb, comb->size.x);
        for (int other = 0; other < ends.size(); other++)
            if (other / 2 != i / 2) look(ends[other]);
        return found;
    }

    // While one is on its way the others wait: nobody slips past.
    Routine Go(int i) {
        Node* inTheWay = InTheWay(i);
        Lock lock(GetNode());
        Play("swish");
        co_await ends[i].MoveTo(inTheWay ? *inTheWay : ends[i ^ 1], speed);
        if (inTheWay) Tangle(ends[i], *inTheWay);
        else Meet(i);
    }

    void Tangle(Node& end, Node& other) {
        Play("ouch");
        knot->position = end.position;
        knot->ToFront();
        knot->PopIn();
        if (&other == &comb.Get()) Say(comb, "Ouch! Pull me out first!");
        else Say(other, "Mind out!");
        Res();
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
