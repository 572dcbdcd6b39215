/*
 * The joke works once the barman has the tumbleweed for hair. PutOn() sets curly, and Tell(), run
 * when joke or comic is brought to a cowboy, reads it: Laugh() wins if it is set, otherwise
 * RollBy() sends passing across the scene.
 */
#include "game/levels/framework/Level.h"

// The tumbleweed is just what the bald barman needs, and the cowboys laugh at last.
class Level747 : public LevelBase {
    PIECE(Node, tumbleweed, comb, joke, comic, crown, passing);
    PIECE(Person, barman);
    PIECES(Person, cowboys, 3);
    bool curly = false;

    void Start() override {
        WhenBrought(tumbleweed, barman, [this] { if (!curly) PutOn(); });
        WhenBrought(Pieces{joke, comic}, cowboys, [this] { Tell(); });
    }

    void PutOn() {
        curly = true;
        Play("tada");
        SendHome(barman);
        // As his child the tumbleweed moves with the barman, who may still be on his way home.
        tumbleweed->SetParent(barman);
        tumbleweed->SeatOn(crown);
        comb->Vanish();
        barman->SetFace("star-struck");
        Say(comic, "He's got hair! And I've got a joke!");
    }

    void Tell() {
        if (curly) Win(Laugh());
        else Res(RollBy());
    }

    Routine RollBy() {
        Play("wind");
        passing->Show();
        // Turn and move share 2.5 seconds and linear easing, so it rolls evenly.
        passing->TurnBy(-720, 2.5f, Ease::Linear);
        co_await passing->MoveXTo(480, 2.5f, Ease::Linear);
        Play("cough");
        Say(cowboys[1], "Ahem.");
    }

    Routine Laugh() {
        for (Person& cowboy : cowboys) cowboy.SetFace("smirking-face");
        co_await Wait(1);
        Play("laugh");
        Say(cowboys[1], "HA HA HA! His hair!");
        for (Person& cowboy : cowboys) {
            cowboy.SetFace("rolling-on-the-floor-laughing");
            cowboy.TurnTo(80, 0.5f, Ease::InQuad);
            cowboy.MoveBy({0, -70}, 0.5f, Ease::InQuad);
            // The wait sits inside the loop, so the three topple 0.25 seconds apart.
            co_await Wait(0.25f);
        }
    }
};
LEVEL(Level747);
