/*
 * Two flags carry the level: gone once the wreath has been dropped far enough away, and dry once
 * the groom's eyes are wiped after that. Wipe copies gone into dry, so wiping too early stops the
 * tears only for a moment. Choose wins only when dry is set, whether the bride is tapped or
 * brought to the groom. As gone is never taken back, dry stays true as well.
 */
#include "game/levels/framework/Level.h"

// Her wreath is made of onions. Without it his eyes stay dry, and he can see whom he takes.
class Level992 : public LevelBase {
    PIECE(Node, wreath, handkerchief, eyes, tears, ground);
    PIECE(Person, groom, bride, bridesmaid, vicar);
    static constexpr float pull = 70;
    static constexpr const char* blind = "Who's there? I can't see for tears!";
    bool gone = false, dry = false;

    void Start() override {
        WhenBrought(wreath, bridesmaid, [this] { Cry(); });
        WhenDropped(wreath, [this] { if (wreath->FromHome() > pull) Drop(); });
        WhenBrought(handkerchief, eyes, [this] { Wipe(); });
        // Dry is asked first, because gone is still true by then.
        WhenTapped(groom, [this] { Say(groom, dry ? "I can see again! Which one's mine?" : gone ? blind : "I'm so ha... hap... waaah!"); });
        WhenTapped(bride, [this] { Choose(); });
        WhenBrought(bride, groom, [this] { Choose(); });
        // Until his eyes are dry she can only be tapped; Wipe makes her draggable.
        SetDraggable(bride, false);
        WhenTapped(bridesmaid, [this] {
            Say(bridesmaid, dry ? "Not me! The one who smells of soup." : "I never cry at weddings. Not from over here.");
        });
    }

    void Cry() {
        bridesmaid->SetFace("loudly-crying-face", 2);
        Refuse(wreath, bridesmaid, "Waaah! That makes two of us!");
    }

    void Drop() {
        // A drop that touches the bridesmaid is left to Cry, even if it is more than 70 from home.
        if (gone || wreath->Meets(bridesmaid)) return;
        gone = true;
        SetDraggable(wreath, false);
        Play("roll");
        wreath->TurnBy(-360, 0.8f);
        wreath->MoveTo(ground, 0.8f, Ease::InQuad);
        tears->ScaleTo(0.6f, 0.8f);
        bride->SetFace("slightly-smiling-face");
        Say(bride, "My onions!");
    }

    Routine Wipe() {
        Play("brush");
        tears->Hide();
        groom->SetFace("slightly-smiling-face");
        dry = gone;
        if (dry) {
            SetDraggable(bride, true);
            Teach(groom, "umbrella", "Thanks, it's stopped!");
            co_return Say(vicar, "And which one do you take?");
        }
        SendHome(handkerchief);
        // Lasts to the end of the routine, when the tears are back.
        Lock lock(handkerchief);
        Say(groom, "You look love... Sniff.");
        co_await Wait(1.5f);
        Play("cry");
        tears->Show();
        groom->SetFace("loudly-crying-face");
    }

    void Choose() {
        if (dry) Win(Marry());
        else Say(gone ? groom : bride, gone ? blind : "I d... I d... waaah!");
    }

    Routine Marry() {
        Play("bell");
        groom->SetFace("smiling-face-with-heart-eyes");
        bride->SetFace("smiling-face-with-heart-eyes");
        Say(groom, "I do!");
        co_await Wait(1.5f);
        // Marry needs dry and therefore gone, so the wreath has already been sent to the ground
        // and rolls on from there.
        wreath->TurnBy(-180, 0.8f);
        co_await wreath->MoveBy({300, 0}, 0.8f);
        bridesmaid->SetFace("loudly-crying-face");
        vicar->SetFace("loudly-crying-face");
        Play("cry");
        co_await Wait(1);
    }
};
LEVEL(Level992);
