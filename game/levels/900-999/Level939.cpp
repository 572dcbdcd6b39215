#include "game/levels/framework/Level.h"

// Nobody can read that. Whoever is honest says so.
class Level939 : public LevelBase {
    PIECE(Label, entry);
    PIECE(Node, submit, gate, stern, beaming);
    VALUE(std::string, answer, yes);

    void Start() override {
        WhenClicked(submit, [this] { Judge(entry->Text()); });
    }

    void Judge(const std::string& word) {
        Play("buttonClick");
        // Comes before the comparison, so that an empty entry gets a hint and costs nothing.
        if (word.empty()) return Say(gate, "Silence is honest, too. But I'd like an answer.");
        if (word == answer) return Win(Open());
        gate->Shake(6);
        LetAnswer(word == yes ? "YES" : "typed");
        Res();
    }

    Routine Open() {
        Play("laugh");
        stern->ReplaceWith(beaming);
        Say(gate, "Neither can I!");
        co_await Wait(1.8f);
        Play("door");
        co_await gate->ScaleTo({0.18f, 1}, 0.8f);
    }
};
LEVEL(Level939);
