/*
 * The number of the round decides what happens to whoever boxes the bear. In rounds 0 and 1 Box
 * has the boxer knocked dizzy, in round 2 it wins with Fall, and so does shaking the phone. Begin
 * moves between rounds: the bell leads to 1 and the card to 2, and the picture, gloves, loot and
 * question follow.
 */
#include "game/levels/framework/Level.h"

// A bell ends a round, a card begins the next one, and a bear who holds on to both has no paw free.
class Level79 : public LevelBase {
    PIECE(Label, question);
    PIECES(Node, rounds, 3);
    PIECES(Node, gloves, 2);
    PIECE(Node, bell, card, bear, loot, muffled, nurse, stretcher);
    PIECE(Person, boxer);
    VALUE(std::vector<std::string>, questions);
    int round = 0;

    void Start() override {
        // The opening question goes in front, so that the index is the round. Two more must follow
        // for rounds 1 and 2.
        questions.insert(questions.begin(), question->Text());
        WhenTapped(bell, [this] { Begin(1); });
        WhenTapped(card, [this] { Begin(2); });
        WhenSwiped(card, [this] { Begin(2); });
        WhenTapped(bear, [this] { Box(); });
        WhenBrought(boxer, bell, [this] { Begin(1); });
        WhenBrought(boxer, card, [this] { Begin(2); });
        WhenBrought(boxer, bear, [this] { Box(); });
        WhenTapped(Pieces{muffled, nurse, stretcher}, [this](Node& wrong) {
            LetAnswer(wrong, "tap");
            Res();
        });
        WhenShaken([this] { if (round == 2) Win(Fall()); });
    }

    Routine Begin(int next) {
        Play("bell");
        // Hiding comes before showing, so a round that is begun again while it is on stays
        // visible.
        rounds[round].Hide();
        rounds[next].Show();
        round = next;
        // Gloves in rounds 0 and 1, loot in round 2 instead. Ringing the bell after that brings
        // the gloves back.
        for (Node& glove : gloves) glove.SetShown(round < 2);
        loot->SetShown(round == 2);
        question->SetText(questions[round]);
        Lock lock(rounds[round]);                // where the bell was, there's another one
        co_await Wait(0.4f);
    }

    void Box() {
        if (round == 2) return Win(Fall());
        Say(bear, round == 0 ? "I box till the bell goes." : "It says round two. So I'm boxing.");
        Play("punch");
        bear->Nudge({-70, 0});
        boxer->SetFace("face-with-spiral-eyes");
        boxer->Shake(20);
        Res();
    }

    Routine Fall() {
        Say(bear, "Hee hee! Stop it!");
        // Three awaited tilts of 0.35 seconds, so he sways for about a second before he goes down.
        for (float way : {6.f, -6.f, 8.f}) co_await bear->TurnTo(way, 0.35f);
        Play("fall");
        co_await bear->TurnTo(-90, 0.6f, Ease::InQuad);
        Play("bell");
        boxer->SetPose("cheer");
        boxer->SetFace("star-struck");
        Say(boxer, "I've won? I've won!");
    }
};
LEVEL(Level79);
