/*
 * Something cold has to reach the drops at the vampire's mouth: a piece from the fridge, or the
 * open fridge itself when he is carried there. Open brings out both, and either way Freeze wins.
 * The napkin only wipes the drops off for a moment.
 */
#include "game/levels/framework/Level.h"

// What drips from both corners of his mouth only has to freeze.
class Level721 : public LevelBase {
    PIECE(Node, vampire, fridge, openFridge, cat, curtainTop, cloud, napkin, mouth);
    PIECES(Node, cold, 3);
    PIECES(Node, drops, 2);
    PIECES(Node, fangs, 2);

    void Start() override {
        WhenTapped(fridge, [this] { Open(); });
        WhenBrought(vampire, fridge, [this] { Open(); });
        WhenBrought(vampire, openFridge, [this] { Win(Freeze()); });
        WhenBrought(cold, mouth, [this] { Win(Freeze()); });
        WhenBrought(napkin, mouth, [this] { Wipe(); });
    }

    void Open() {
        Play("door");
        fridge->ReplaceWith(openFridge);
        for (Node& piece : cold) piece.PopIn();
    }

    Routine Wipe() {
        SendHome(napkin);
        for (Node& drop : drops) drop.Hide();
        Say(vampire, "Fank you!");
        co_await Wait(2);
        // The level can be won during the wait, and then no drops may come back where Freeze has
        // put fangs.
        if (IsOver()) co_return;
        Play("water");
        for (Node& drop : drops) drop.PopIn();
    }

    Routine Freeze() {
        Play("glass");
        for (Node& piece : cold) piece.GoHome();
        // Drop and fang with the same index belong together.
        for (int i = 0; i < drops.size(); i++) drops[i].ReplaceWith(fangs[i]);
        vampire->GoHome();
        co_await Wait(1);
        Say(vampire, "FFFF!");
        Play("wind");
        cloud->PopIn();
        cat->SetMood("scared");
        co_await cat->MoveTo(curtainTop, 0.4f);
        Play("cat");
    }
};
LEVEL(Level721);
