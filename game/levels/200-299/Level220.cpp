/*
 * Drops things one by one onto a head, where each hit ages the boy by one step and the third wins.
 * Taps and shakes both end in Fall, and its last call hands Hire to Win as the closing scene.
 */
#include "game/levels/framework/Level.h"

// Fifty years of dust look like experience, once they are on his head.
class Level220 : public LevelBase {
    PIECES(Node, files, 3);
    PIECES(Person, boys, 4);             // each looks older than the one before
    PIECE(Node, boss, door, dust, head);
    int fallen = 0;

    void Start() override {
        WhenTapped(files, [&](Node& file) { Fall(file); });
        WhenShaken([this] {
            // A shake drops just the first file that is shown and not already falling.
            for (Node& file : files)
                if (file.IsShown() && !file.IsLocked()) return void(Fall(file));
        });
    }

    Routine Fall(Node& file) {
        Lock lock(file);
        Play("fall");
        file.TurnBy(80, 1);
        co_await file.MoveTo(head, 1, Ease::InCubic);
        Play("hit");
        dust->Appear(0.5f);
        file.Hide();
        // The count is read at the hit, not at the tap, so two files in the air still age him one
        // step each.
        boys[fallen].ReplaceWith(boys[fallen + 1]);
        if (++fallen == files.size()) Win(Hire());
    }

    Routine Hire() {
        co_await Wait(0.6f);
        Play("door");
        door->Hide();
        boss->Show();
        boss->ToFront();
        co_await boss->MoveTo(boys[fallen].position - Vec2{140, 40}, 1);
        Say(boss, "At last!");
    }
};
LEVEL(Level220);
