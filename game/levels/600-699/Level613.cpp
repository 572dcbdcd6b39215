#include "game/levels/framework/Level.h"

// What one sees of him from behind is round, red and striped, and so is what lies on the floor.
class Level613 : public LevelBase {
    PIECES(Node, things, 3);
    PIECES(Node, parts, 3);              // of the second boy, which they become
    PIECE(Node, chair, broom, football, remains, coat);
    PIECE(Person, boy, girl, teacher);
    int placed = 0;

    void Start() override {
        WhenBrought(things, Pieces{broom, chair}, [this](int i) { Place(i); });
        WhenSwiped(teacher, [this] { PullCoat(); });
    }

    void Place(int thing) {
        Play("plop");
        things[thing].ReplaceWith(parts[thing]);
        parts[thing].Punch(0.3f);
        if (++placed == things.size()) Win(ClimbOut());
    }

    Routine PullCoat() {
        Lock lock(teacher);
        teacher->Shake(10);
        Say(teacher, "Seven eights are fifty-six.");
        co_await Wait(1.5f);
        Say(girl, "She said that yesterday, too.");
    }

    Routine ClimbOut() {
        co_await Wait(0.5f);
        Play("jump");
        boy->SetFace("partying-face");
        football->MoveBy({300, 60}, 0.7f);
        co_await boy->JumpTo(boy->position + Vec2{300, -40}, 120, 0.7f);
        Play("wind");
        co_await teacher->Shake(16, 0.8f);
        remains->Show();
        teacher->ReplaceWith(coat);
        co_await coat->MoveBy({0, -110}, 0.5f, Ease::InQuad);
        Say(remains, "Seven eights are fifty-six.");
        girl->SetFace("astonished-face");
    }
};
LEVEL(Level613);
