/*
 * Keeping a visor pressed raises it by 40 in a second and a half, and then Open shows who is
 * inside. Letting go earlier stops the sound and the climb and drops the visor again. Opening the
 * singer's helmet wins and starts Throw; the others just give their line.
 */
#include "game/levels/framework/Level.h"

// The third knight isn't wearing a plume but a geranium, and she threw it.
class Level433 : public LevelBase {
    PIECES(Node, visors, 4);
    PIECES(Node, helmets, 4);
    PIECE(Node, pot);
    PIECE(Person, lady);
    // An index into visors and helmets, so 2 is the third knight. The lines in found go by the
    // same index.
    static constexpr int singer = 2;
    static constexpr float seconds = 1.5f;
    const std::vector<const char*> found = {"Zzz ...", "Another visor!", "LA, LA, LAAAA!", "Nobody home."};
    Sound humming;

    void Start() override {
        for (int i = 0; i < visors.size(); i++) {
            WhenPressed(visors[i], [this, i] {
                humming = Play(i == singer ? "sing" : "hmm");
                visors[i].MoveYTo(visors[i].Home().y + 40, seconds).Then([this, i] { Open(i); });
            });
            WhenReleased(visors[i], [this, i] {
                humming.Stop();
                // The climb has to be stopped before the way home starts, or two tweens would pull
                // at the same visor.
                visors[i].KillTweens();
                visors[i].GoHome();
                if (i != singer) return;
                Say(helmets[i], "La ...");
                Say(lady, "All the way up! I want to see his face.");
            });
        }
    }

    void Open(int knight) {
        humming.Stop();
        Play("pop");
        visors[knight].Hide();
        Say(helmets[knight], found[knight]);
        if (knight == singer) Win(Throw());
    }

    Routine Throw() {
        // This is a loop and not the humming of before, which Open has stopped already.
        Loop("sing");
        lady->SetFace("face-with-steam-from-nose");
        co_await Wait(0.9f);
        co_await pot->JumpTo(helmets[singer].Place() + Vec2{0, 130}, 60, 0.6f);
        Play("crack");
    }
};
LEVEL(Level433);
