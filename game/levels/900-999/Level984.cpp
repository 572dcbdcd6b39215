/*
 * Gets the folder to the uncle inside the cake. Fill shows the corner, and that alone records that
 * the folder is in: Serve reads it to choose between Free, which wins, and a plain meal. Steel
 * goes to the magnet whether it's brought to the cake, the cell or the guard, and a folder without
 * a cake is confiscated.
 */
#include "game/levels/framework/Level.h"

// He didn't do it, so he needs the other sort of file: the one with the real thief in it.
class Level984 : public LevelBase {
    PIECE(Node, folder, cake, corner, steel, magnet, cell, bars, proof);
    PIECE(Person, uncle, guard);

    void Start() override {
        WhenBrought(folder, cake, [this] { Fill(); });
        WhenBrought(steel, cake, [this] { Catch(); });
        for (Node& eater : Pieces{cell, guard}) {
            WhenBrought(cake, eater, [this] { Serve(); });
            WhenBrought(steel, eater, [this] { Catch(); });
            WhenBrought(folder, eater, [this] { Res(Confiscate()); });
        }
    }

    void Fill() {
        Play("plop");
        folder->Vanish();
        corner->Show();
        cake->Punch(0.1f);
    }

    Routine Catch() {
        // A local of the routine, so it lasts through the waits, until the steel has been sent
        // home.
        Lock lock(steel);
        Play("swish");
        steel->LetGo();
        co_await steel->MoveTo(magnet, 0.25f, Ease::InQuad);
        Play("hit");
        magnet->Shake(8);
        Say(guard, "Clank! Same thing every Friday.");
        co_await Wait(1);
        steel->GoHome();
    }

    Routine Confiscate() {
        Say(guard, "No post in here! Only cake.");
        co_await folder->MoveTo(guard, 0.3f);
        Play("paper");
        co_await folder->Vanish();
    }

    void Serve() {
        if (corner->IsShown()) return Win(Free());
        Play("eat");
        SendHome(cake);
        uncle->SetFace("face-savoring-food", 1.5f);
        Say(uncle, "Mmm! Where's the file?");
    }

    Routine Free() {
        Play("eat");
        co_await cake->MoveTo(uncle, 0.3f);
        // Not waited for, so the proof already pops in while the cake vanishes.
        cake->Vanish();
        proof->PopIn();
        uncle->SetFace("grinning-face");
        Say(uncle, "Mmm! Look who's in it!");
        co_await Wait(1.6f);
        guard->SetFace("astonished-face");
        Say(guard, "But ... that isn't you at all!");
        co_await Wait(1.4f);
        Play("switch");
        co_await bars->MoveBy({0, 270}, 0.6f);
        uncle->SetPose("cheer");
    }
};
LEVEL(Level984);
