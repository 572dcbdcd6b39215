/*
 * The player taps six pictures in the order of the story. Tell collects them in told, and Judge
 * compares them with story once all six are in, or sooner if the queen is tapped. A wrong order
 * gets a remark and is cleared for another try.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Numbering.h"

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
    // Has to stay below numbers, as members are built in the order of their declaration.
    Numbering told{numbers};

    void Start() override {
        WhenTapped(buttons, [this](int i) { Tell(i); });
        WhenTapped(queen, [this] { Judge(); });
        WhenTapped(Pieces{king, fly}, [this] { CatchFly(); });
    }

    void Tell(int picture) {
        question->SetText(andThen);
        Play("buttonClick");
        // A tap that Add turns down must not bring on a verdict.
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
        if (order == story) return Nod();
        // The remark needs the order, so it comes before Clear.
        Say(queen, Remark(order));
        Wrong(queen);
        question->SetText(asked);
        told.Clear();
    }

    std::string Remark(const std::vector<int>& order) const {
        // Has to come first, since back and front need at least one entry.
        if (order.empty()) return "I was there. Which picture comes first?";
        // True for a correct beginning, such as Spawn, Tadpole, Frog. The complete story never
        // gets here, as Judge has already accepted it.
        if (std::equal(order.begin(), order.end(), story.begin())) return "And who's that on the throne, then?";
        if (order.back() == Kiss) return "I'd never have kissed a king!";
        if (order.front() == Prince) return "You were much greener\nwhen we met.";
        return order.front() == Frog ? "And before that?" : "That's not how it happened.";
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
