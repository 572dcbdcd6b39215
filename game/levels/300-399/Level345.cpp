#include "game/levels/framework/Level.h"
#include "game/levels/framework/Numbering.h"

#include <map>

// Princes come from frogs, and frogs from spawn. The queen was there and judges.
class Level345 : public LevelBase {
    PIECE(Label, question);
    PIECES(Node, buttons, 6);
    PIECES(Node, numbers, 6);
    PIECE(Node, tongue, fly);
    PIECE(Person, king, queen, boy);
    VALUE(std::string, asked, andThen);
    enum { Frog, King, Spawn, Tadpole, Kiss, Prince };
    const std::vector<int> story = {Spawn, Tadpole, Frog, Kiss, Prince, King};
    Numbering told{numbers};

    void Start() override {
        WhenTapped(buttons, [this](int i) { Tell(i); });
        WhenTapped(queen, [this] { Judge(); });
        WhenTapped(Pieces{king, fly}, [this] { CatchFly(); });
    }

    void Tell(int picture) {
        question->SetText(andThen);
        Play("buttonClick");
        if (!told.Add(picture, buttons[picture])) return;
        if (int(told.Order().size()) == buttons.size()) Judge();
    }

    void CatchFly() {
        Play("swallow");
        tongue->Appear(0.5f);
        fly->Vanish(0.2f);
    }

    void Judge() {
        const std::vector<int>& order = told.Order();
        if (order.empty()) return Say(queen, "I was there. Which picture comes first?");
        if (order == story) return Nod();
        if (std::equal(order.begin(), order.end(), story.begin())) return Say(queen, "Yes, that's how it began.");
        const std::map<int, const char*> remarks = {{Prince, "You were much greener\nwhen we met."}, {Frog, "And before that?"}};
        auto remark = remarks.find(order.front());
        bool kissedLast = order.back() == Kiss;
        Say(queen, kissedLast ? "I'd never have kissed a king!" : remark != remarks.end() ? remark->second : "That's not how it was.");
        Wrong(queen);
        question->SetText(asked);
        told.Clear();
    }

    void Nod() {
        Win(2.2f);
        Play("kiss");
        queen->SetFace("smiling-face-with-hearts");
        boy->SetFace("astonished-face");
        Say(boy, "Have I got webbed feet, too?");
    }
};
LEVEL(Level345);
