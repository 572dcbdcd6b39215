/*
 * Each tap on the bag hands out the next sheet until all five are out. A sheet brought to the dog
 * or to the bowl ends up in Feed, which tells by its index whether it was lunch, Lisa's or
 * homework. Three pieces of homework win, and Lisa's fails at once.
 */
#include "game/levels/framework/Level.h"

// What he has said isn't true yet. It will be as soon as the dog has eaten all three sheets.
class Level823 : public LevelBase {
    PIECE(Node, bag, dog, bowl, mark, glass);
    PIECE(Person, boy, teacher);
    PIECES(Node, papers, 5);
    static constexpr int lunch = 1, lisas = 3, homework = 3;
    int out = 0, eaten = 0;

    void Start() override {
        WhenTapped(bag, [this] { Unpack(); });
        for (int i = 0; i < papers.size(); i++) {
            // The index is captured by value, since the handler runs long after the loop variable
            // is gone.
            WhenBrought(papers[i], dog, [=, this] { Feed(i); });
            WhenBrought(papers[i], bowl, [=, this] { Feed(i); });
        }
    }

    Routine Unpack() {
        if (out == papers.size()) {
            Say(boy, "Only my trainers left. Don't smell them!");
            co_return;
        }
        Node& paper = papers[out++];
        Lock lock(paper);
        Play("bounce");
        // The landing spot must be read before the sheet is put at the bag.
        Vec2 place = paper.position;
        paper.SetPlace(bag->Place());
        paper.PopIn(0.5f);
        co_await paper.JumpTo(place, 150, 1);
    }

    void Feed(int which) {
        Play("eat");
        dog->Punch(0.1f);
        papers[which].Vanish();
        if (which == lisas) Res(Scream());
        else if (which == lunch) Say(boy, "That was my lunch. I said homework!");
        else if (++eaten == homework) Win(Prove());
        else Say(teacher, eaten == 1 ? "One page? There were three!" : "And page three?");
    }

    Routine Scream() {
        Play("scream");
        boy->SetFace("face-screaming-in-fear");
        Say(boy, "That was Lisa's! She's coming downstairs!");
        // Nothing is awaited here, so this is what makes the function a coroutine.
        co_return;
    }

    Routine Prove() {
        dog->StopPlaying();
        Play("door");
        glass->FadeOut(0.4f);
        co_await teacher->MoveBy({40, -60}, 0.8f);
        Play("burp");
        mark->Show();
        co_await mark->MoveBy({-40, 120}, 1);
        teacher->SetFace("astonished-face");
        Say(boy, "Well? Did I lie?");
    }
};
LEVEL(Level823);
