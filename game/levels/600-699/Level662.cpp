#include "game/levels/framework/Level.h"

#include <algorithm>

// Only an answer puts out a burning question, and any will do.
class Level662 : public LevelBase {
    PIECES(Node, questions, 4);
    PIECES(Node, replies, 4);
    PIECES(Node, smoke, 4);
    PIECE(Person, father, son);
    PIECE(Node, book);
    int answered = 0;

    void Start() override {
        for (Node& reply : replies) {
            for (Node& question : questions) WhenBrought(reply, question, [&, this] { Answer(question, reply); });
            WhenBrought(reply, son, [&, this] { Answer(*std::ranges::find_if(questions, &Node::IsShown), reply); });
        }
        WhenTapped(son, [this] { Ask(); });
    }

    void Ask() {
        Play("fire");
        for (Node& question : questions) question.Punch(0.5f, 0.8f);
        Say(son, "WHY?");
    }

    void Answer(Node& question, Node& reply) {
        Play("hiss");
        reply.Vanish();
        question.ReplaceWith(smoke[questions.IndexOf(question)]);
        if (++answered == questions.size()) Win(ReadOn());
    }

    Routine ReadOn() {
        son->SetFace("smiling-face");
        co_await Wait(1.5f);
        Play("paper");
        book->Nudge({0, 20});
        Say(father, "Page two.");
        co_await Wait(1);
        son->SetFace("thinking-face");
    }
};
LEVEL(Level662);
