/*
 * Sends both bottles through one drop handler, where Offer chooses between Enjoy, Burn and a
 * refusal. The garlic wins only after CutOff has freed the label and Stick has put it on the
 * garlic, which sets isDisguised. Enjoy and Burn share Pour and differ in what follows the bite.
 */
#include "game/levels/framework/Level.h"

// Garlic would drive him away, if he couldn't read what's on the bottle.
class Level1003 : public LevelBase {
    PIECE(Node, tomato, garlic, label, old, corner, knife, slice, sauce, mouth, window, bat);
    PIECE(Person, vampire, woman);
    PIECES(Node, smoke, 2);
    bool isOff = false, isDisguised = false;

    void Start() override {
        // The label can't be dragged until CutOff allows it, so the knife has to come first.
        SetDraggable(label, false);
        WhenBrought(knife, label, [this] { if (!isOff) CutOff(); });
        WhenBrought(label, garlic, [this] { Stick(); });
        WhenBrought(Pieces{tomato, garlic}, Pieces{slice, vampire}, [&, this](Node& bottle) { Offer(bottle); });
        WhenTapped(woman, [this] { Yawn(); });
    }

    Routine CutOff() {
        // Set before the label starts to move, so a second stroke of the knife doesn't run this
        // again.
        isOff = true;
        Play("paper");
        label->SetParent(GetNode());
        corner->Hide();
        label->SetHome({-110, -270});
        SetDraggable(label, true);
        Teach(label, "tap", "It's still sticky.");
        Lock lock(label);
        co_await label->GoHome();
    }

    void Stick() {
        Play("snap");
        // As a child of the garlic the label goes along when Pour moves and tilts the bottle.
        label->SetParent(garlic);
        label->SeatOn(old);
        isDisguised = true;
        Say(woman, "Psst! Now he'll never know!");
    }

    void Offer(Node& bottle) {
        // Both bottles arrive as a plain Node, so they are told apart by address. The tomato is
        // tested first, and the disguise makes no difference to it.
        bool isTomato = &bottle == &tomato.Get();
        if (isTomato) Res(Enjoy());
        else if (isDisguised) Win(Burn());
        else {
            Play("hiss");
            Refuse(garlic, vampire, "Is that ... GARLIC? Hiss! Take it away!");
            After(1, [this] { corner->Punch(0.6f, 0.8f); });
        }
    }

    Routine Pour(Node& bottle) {
        // Stops whatever movement the drop has left running, which would pull against the turn and
        // the move below.
        bottle.KillTweens();
        bottle.ToFront();
        bottle.TurnTo(125, 0.5f);
        co_await bottle.MoveTo(slice->Place() + Vec2{75, 120}, 0.5f);
        Play("pour");
        co_await sauce->PopIn(0.8f);
        bottle.TurnTo(0, 0.4f);
        // Not awaited: the bottle travels back while the slice is already on its way to the mouth.
        bottle.GoHome();
        co_await slice->MoveTo(mouth, 0.6f);
        Play("eat");
        co_await slice->Vanish(0.5f);
    }

    Routine Enjoy() {
        co_await Pour(tomato);
        vampire->SetFace("smiling-face-with-heart-eyes");
        Say(vampire, "What a beautiful red! One more slice, please.");
    }

    Routine Burn() {
        co_await Pour(garlic);
        vampire->SetFace("hot-face");
        Play("boil");
        for (Node& cloud : smoke) cloud.PopIn();
        co_await Wait(1.2f);
        Play("pop");
        // The bat takes its place before the swap, so it appears at the mouth and not where it was
        // laid out.
        bat->SetPlace(mouth->Place());
        vampire->ReplaceWith(bat);
        woman->SetFace("relieved-face");
        Say(woman, "Good night! At last.");
        co_await bat->MoveTo(window, 1.5f, Ease::InOutSine);
        co_await bat->Vanish(0.6f);
    }

    Routine Yawn() {
        Play("yawn");
        woman->SetFace("yawning-face", 2);
        co_await Wait(0.8f);
        vampire->SetFace("grinning-face", 2);
        Say(vampire, "Yaaawn! Sorry. It's catching.");
    }
};
LEVEL(Level1003);
