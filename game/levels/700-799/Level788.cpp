/*
 * The nose has to reach the boy, but it can't be dragged until Uncover has drawn the blanket away.
 * Tapping or swiping the fist drops it on the floor, where it is easier to spot. Sneeze is the
 * winning scene.
 */
#include "game/levels/framework/Level.h"

// Grandpa's oldest trick: the nose is in his fist, under the blanket.
class Level788 : public LevelBase {
    PIECE(Node, blanket, grandpa, fist, nose, floor, boy, face, tear, frown, smile, dust);
    PIECES(Node, puffs, 3);
    static constexpr float pull = 55;

    void Start() override {
        SetDraggable(nose, false);
        WhenDropped(blanket, [this] { if (blanket->FromHome() >= pull) Uncover(); });
        WhenTapped(fist, [this] { Open(); });
        WhenSwiped(fist, [this] { Open(); });
        WhenBrought(nose, boy, [this] { Win(Sneeze()); });
    }

    void Uncover() {
        Play("slide");
        blanket->KillTweens();
        // Slides on in the direction of the pull by 0.6 of its length: dragged 100 to the right,
        // the blanket ends at 160. Older tweens are stopped first, since they would pull against
        // this.
        blanket->MoveBy((blanket->position - blanket->Home()) * 0.6f, 0.3f);
        blanket->FadeOut(0.3f);
        SetDraggable(nose, true);
        Say(grandpa, "Hee hee! Got your nose!");
    }

    Routine Open() {
        // The nose's home doubles as the flag: once it is the floor, the fist has been opened.
        if (nose->Home() == floor->position) co_return Say(grandpa, "All right, all right. You've got it!");
        Lock lock(nose);
        Play("pop");
        // From here on, going home means going to the floor, not back into the fist.
        nose->SetHome(floor->position);
        Say(grandpa, "Oh! Who gave the game away?");
        co_await nose->JumpTo(floor->position, 82, 0.5f);
    }

    Routine Sneeze() {
        Play("snap");
        co_await nose->SeatOn(face);
        tear->Hide();
        Say(boy, "Aah ... aaaah ...");
        co_await Wait(1.4f);
        Play("sneeze");
        boy->Shake(20);
        for (Node& puff : puffs) puff.Appear(1);
        dust->FadeOut(0.8f);
        Say(boy, "CHOOOO!");
        frown->ReplaceWith(smile);
        grandpa->SetMood("surprised");
    }
};
LEVEL(Level788);
