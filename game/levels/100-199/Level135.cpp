#include "game/levels/framework/Level.h"

// A whisper goes from ear to ear and passes by whoever hears nothing: only Dad may keep his earmuffs on.
class Level135 : public LevelBase {
    PIECE(Person, girl, grandma);
    PIECES(Person, queue, 4);
    PIECES(Node, earmuffs, 4);
    PIECE(Node, bubble, coat, goat);
    PIECES(Node, additions, 4);          // that each ear makes to the coat
    static constexpr int dad = 2;
    bool hears[4] = {};

    void Start() override {
        WhenTapped(queue, [this](int i) { Toggle(i); });
        WhenTapped(Pieces{girl, bubble}, [this] { Whisper(); });
        for (int i : {0, 1, 3}) WhenBrought(bubble, queue[i], [this] { Whisper(); });
    }

    // Off, they hang around the neck.
    void Toggle(int who) {
        Play("plop");
        bool off = hears[who] = !hears[who];
        earmuffs[who].MoveTo(earmuffs[who].Home() - Vec2{0, off ? 80.f : 0}, 0.15f);
    }

    Routine Whisper() {
        Lock lock(girl, bubble);
        for (int i = 0; i < queue.size(); i++) {
            if (i == dad && !hears[dad]) continue;
            co_await PassTo(queue[i]);
            if (i == dad || !hears[i]) co_return Fail(i);
            additions[i].PopIn();
        }
        co_await PassTo(grandma);
        Play("sheep");
        coat->ReplaceWith(goat);
        grandma->SetFace("astonished-face");
        Win(2);
    }

    Tween PassTo(const Node& ear) {
        Play("talk");
        return bubble->MoveTo(ear.position + Vec2{0, 235}, 0.7f);
    }

    void Fail(int who) {
        Say(queue[who], who == dad ? "A coat? For me?" : "Pardon?");
        queue[who].SetFace(who == dad ? "star-struck" : "face-with-raised-eyebrow", 2);
        Wrong(queue[who], [this] {
            for (Node& addition : additions) addition.Hide();
            bubble->GoHome();
        });
    }
};
LEVEL(Level135);
