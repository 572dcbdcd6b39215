/*
 * Signs three paintings with crosses. A stroke laid on a painting waits in begun until a second
 * one crosses it, two strokes may also be crossed elsewhere and the cross brought along, and
 * swiping a painting twice signs it without strokes. These ways meet in Sign, which counts and
 * wins with Buy at the third.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// Whoever can't write signs with a cross, and two strokes make one.
class Level545 : public LevelBase {
    PIECES(Node, strokes, 5);            // the last one has run into another already
    PIECES(Node, paintings, 3);
    PIECES(Node, lines, 3);
    PIECES(Node, scribbles, 3);
    PIECES(Node, signatures, 3);
    PIECES(Node, coins, 3);
    PIECE(Node, purse, hat);
    PIECE(Person, lady, shepherd);
    PICTURE(cross);
    Node* begun[3] = {};                 // the stroke that waits on the line for another
    int signedOnes = 0;

    void Start() override {
        for (Node& stroke : strokes) {
            // A stroke picked up again no longer waits. If its pointer stayed, the next stroke
            // would cross one that has left the line.
            WhenTaken(stroke, [&, this] { std::ranges::replace(begun, &stroke, static_cast<Node*>(nullptr)); });
            for (Node& other : strokes)
                if (&other != &stroke) WhenBrought(stroke, other, [&, this] { PutAcross(stroke, other); });
            WhenBrought(stroke, paintings, [&, this](int i) { PutOn(i, stroke); });
        }
        WhenSwiped(paintings, [this](int i) { DrawOn(i); });
    }

    void PutAcross(Node& stroke, Node& other) {
        if (stroke.Shows(cross) || other.Shows(cross)) return Refuse(stroke, lady, "Mr Star?");
        Play("brush");
        stroke.Hide();
        other.SetPicture(cross);
        other.angle = 0;
        other.Punch(0.3f);
        // If the crossed stroke was waiting on a line, that painting is signed at once; otherwise
        // the cross stays where it is until it is brought to one.
        for (int i = 0; i < paintings.size(); i++)
            if (begun[i] == &other) Sign(i, other);
    }

    void PutOn(int painting, Node& stroke) {
        if (signatures[painting].IsShown()) return Refuse(stroke, lady, "That one's got a name.");
        if (stroke.Shows(cross)) return Sign(painting, stroke);
        if (begun[painting]) return PutAcross(stroke, *begun[painting]);
        begun[painting] = &stroke;
        stroke.MoveTo(lines[painting], 0.2f);
        Say(lady, "Mr Dash?");
    }

    // He isn't the only one with paint on his fingers.
    void DrawOn(int painting) {
        if (signatures[painting].IsShown()) return Say(lady, "That one's got a name.");
        Play("brush");
        if (scribbles[painting].IsShown()) return Sign(painting, scribbles[painting]);
        scribbles[painting].Show();
        Say(lady, "And who's that?");
    }

    void Sign(int painting, Node& stroke) {
        Play("plop");
        stroke.Hide();
        scribbles[painting].Hide();
        // A stroke may still be waiting here when a ready cross or a scribble signs instead. It
        // goes home and can serve for another painting.
        if (Node* waiting = std::exchange(begun[painting], nullptr)) waiting->GoHome();
        signatures[painting].PopIn();
        if (++signedOnes == paintings.size()) Win(Buy());
        else Say(lady, "Ah! Mr X!");
    }

    Routine Buy() {
        lady->SetFace("star-struck");
        shepherd->SetFace("grinning-face-with-smiling-eyes");
        Say(lady, "Ah! All three by the same master!");
        co_await Wait(1);
        purse->TurnTo(120, 0.4f);
        for (Node& coin : coins) {
            coin.SetPlace(purse->Place());
            coin.Show();
            // Awaited one by one, so the three coins take 1.5 seconds and land with a sound each.
            co_await coin.JumpTo(hat->Place(), 120, 0.5f);
            Play("coin");
        }
    }
};
LEVEL(Level545);
