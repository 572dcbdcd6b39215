/*
 * The ball goes round the children in a fixed order, and whatever gnome it meets while rolling
 * breaks. The player steers it by dragging the children who don't hold it, since a pass runs from
 * the holder's feet to the next child's. Pass, Give and Break share holder, rolling and broken,
 * and the last gnome wins with Comfort.
 */
#include "game/levels/framework/Level.h"

// With a hammer it's on purpose, with a ball it's an accident.
class Level1052 : public LevelBase {
    PIECES(Person, children, 3);
    PIECES(Node, gnomes, 4);
    PIECES(Node, shards, 4);
    PIECE(Node, lawn, ball, no);
    PIECE(Person, man, aunt);
    VALUE(std::vector<std::string>, sighs);
    static constexpr Vec2 feet{30, -84};
    static constexpr float roll = 1.5f;
    int holder = 0, broken = 0;
    bool rolling = false;

    void Start() override {
        // Both sides of ?: must have the same type, hence the cast of Pass's Routine to void.
        WhenTapped(children, [this](int i) { i == holder ? void(Pass()) : Say(children[i], "To me! To me!"); });
        WhenTapped(ball, [this] { Pass(); });
        WhenDropped(ball, [this] { Throw(); });
        WhenMeet(ball, gnomes, [this](int i) { if (rolling) Break(i); });
        WhenTapped(no, [this] { Allow(); });
        Give(0);
    }

    // After the last child comes the first: (2 + 1) % 3 = 0.
    int Next() { return (holder + 1) % children.size(); }
    Vec2 Feet(int child) { return children[child].position + feet; }

    void Give(int child) {
        holder = child;
        ball->SetHome(Feet(child));
        // The holder stays put, because the ball's home was worked out from his position just now
        // and wouldn't follow him.
        for (Person& one : children) SetDraggable(one, &one != &children[child]);
    }

    // Pulled to the next child it's a pass, too.
    void Throw() {
        if (ball->Meets(children[Next()])) return void(Pass());
        for (Node& gnome : gnomes)
            if (ball->Meets(gnome)) Say(aunt, "I saw that! That was on purpose!");
    }

    Routine Pass() {
        if (rolling) co_return;
        int child = Next();
        Lock lock(lawn);
        // If the count is the same after the roll, the pass hit nothing and the player gets a
        // hint.
        int before = broken;
        Play("hit");
        ball->position = Feet(holder);
        rolling = true;
        ball->TurnBy(-720, roll, Ease::Linear);
        co_await ball->MoveTo(Feet(child), roll, Ease::Linear);
        rolling = false;
        Give(child);
        if (broken == before) Say(children[Next()], "Nice pass! Shall I stand somewhere else?");
    }

    void Break(int gnome) {
        // A broken gnome met again mustn't count twice.
        if (!gnomes[gnome].IsShown()) return;
        Play("glass");
        gnomes[gnome].ReplaceWith(shards[gnome]);
        man->SetFace("face-with-hand-over-mouth");
        // Read before the increment, so the first gnome gets sighs[0] and the fourth sighs[3];
        // there must be a sigh for each gnome.
        Say(man, sighs[size_t(broken)]);
        if (++broken == gnomes.size()) Win(Comfort());
    }

    Routine Comfort() {
        co_await Wait(2.5f);
        Say(aunt, "You poor love! You adored them!");
    }

    void Allow() {
        Play("clap");
        no->Vanish();
        for (Person& child : children) child.SetFace("star-struck", 2);
        Say(children[holder], "BALL GAMES! Hooray!");
    }
};
LEVEL(Level1052);
