/*
 * All seven items have to be served on the tray before the tray is brought to the face. Serve
 * counts them, and Offer chooses its answer by that count: none, one to six, or all, which wins
 * through Eat. An item brought straight to the face is declined, and a tap on the face just shakes
 * it and the items as a hint.
 */
#include "game/levels/framework/Level.h"

// He eats his words, all seven of them, but with good manners: from a tray.
class Level300 : public LevelBase {
    PIECES(Node, items, 7);
    PIECES(Node, places, 7);
    PIECE(Node, tray, mouthPlace);
    PIECE(Person, face, girl);
    int count = 0;

    void Start() override {
        WhenBrought(items, tray, [this](int i) { Serve(i); });
        WhenBrought(items, face, [this](Node& item) { Decline(item, "Not with your fingers!"); });
        WhenBrought(tray, face, [this] { Offer(); });
        WhenTapped(face, [this] { Insist(); });
    }

    void Serve(int i) {
        Play("snap");
        // The item itself doesn't move: it is hidden and the place with the same index appears, so
        // both lists need the same order and length.
        items[i].Hide();
        places[i].PopIn(0.2f);
        count++;
    }

    void Decline(Node& food, const std::string& answer) {
        Play("no");
        Refuse(food, face, answer);
    }

    void Insist() {
        Play("no");
        face->Shake(12);
        for (Node& item : items) item.Shake(12);
    }

    void Offer() {
        if (count == 0) Decline(tray, "It's empty!");
        else if (count < items.size()) Decline(tray, "Is that all I said?");
        else Win(Eat());
    }

    Routine Eat() {
        Play("eat");
        face->SetFace("face-savoring-food");
        // Runs alongside the move below, and both take one second, so the tray has shrunk to
        // nothing as it reaches the mouth.
        tray->ScaleTo(0, 1);
        co_await tray->MoveTo(mouthPlace, 1);
        co_await Wait(0.5f);
        Play("burp");
        face->SetFace("flushed-face");
        Say(face, "Yes!");
        co_await Wait(0.7f);
        Play("splash");
        girl->SetFace("star-struck");
        girl->SetPose("cheer");
    }
};
LEVEL(Level300);
