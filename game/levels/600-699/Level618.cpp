/*
 * Feeding the man a wing makes Eat swallow it and pop out the bone with the same number. The bones
 * can then win in two ways: Place seats them on the line one by one when they are brought to the
 * cook, or IsLaidOut finds them in a row after a drop. Both end in Forgive. Dip and Taste just
 * answer other attempts and send the piece home.
 */
#include "game/levels/framework/Level.h"

// He takes his words back where they came from, and what he can't swallow is an apology.
class Level618 : public LevelBase {
    PIECES(Node, wings, 3);              // his words
    PIECES(Node, bones, 3);              // what he leaves of each
    PIECES(Node, line, 3);
    PIECE(Node, mouth, soup, bread);
    PIECE(Person, man, cook);
    int placed = 0;

    void Start() override {
        WhenBrought(wings, man, [this](int i) { Eat(i); });
        WhenBrought(wings, soup, [this](Node& word) { Dip(word); });
        WhenBrought(bones, cook, [this](int i) { Place(i); });
        WhenDropped(bones, [this] { if (IsLaidOut()) Win(Forgive()); });
        WhenBrought(soup, man, [this] { Taste(); });
    }

    Routine Eat(int word) {
        Play("swallow");
        man->SetFace("face-with-open-mouth");
        // Not awaited, so the wing shrinks during the half second it takes to reach the mouth.
        wings[word].ScaleTo(0.3f, 0.5f);
        co_await wings[word].SeatOn(mouth, 0.5f);
        wings[word].Hide();
        Play("eat");
        man->SetFace("grimacing-face");
        man->Shake(6);
        co_await Wait(0.6f);
        man->SetFace("face-with-raised-eyebrow");
        Play("plop");
        Node& rest = bones[word];
        Lock lock(rest);
        // Must be read before SetPlace puts the bone at the mouth: this spot becomes its home and
        // is where the jump below ends.
        Vec2 place = rest.position;
        rest.SetHome(place);
        rest.SetPlace(mouth->Place());
        rest.PopIn();
        co_await rest.JumpTo(place, 80, 0.5f);
    }

    void Dip(Node& word) {
        SendHome(word);
        Play("plop");
        word.SetColour("#c4e08a");
        Say(cook, "And now it's gone green!");
    }

    void Taste() {
        SendHome(soup);
        Play("swallow");
        man->SetFace("face-with-open-mouth", 0.5f);
        Say(man, "Mm-mm!");
    }

    void Place(int part) {
        Play("pop");
        bones[part].SeatOn(line[part], 0.5f);
        bones[part].takesTouches = false;            // another one may lie below
        if (++placed == bones.size()) Win(Forgive());
    }

    // In one row, wherever.
    bool IsLaidOut() {
        constexpr float slope = 70;
        auto goesOn = [](Node& part, Node& next) {
            Vec2 way = next.position - part.position;
            return part.IsShown() && next.IsShown() && way.x > 0 && std::abs(way.y) < slope;
        };
        // The order goes by number, so x must grow from bone 0 to 1 to 2, and a bone not yet shown
        // fails. The slope is tested between neighbours: heights of 0, 60 and 120 pass, though the
        // ends are 120 apart.
        return goesOn(bones[0], bones[1]) && goesOn(bones[1], bones[2]);
    }

    Routine Forgive() {
        co_await Wait(0.6f);
        for (Node& part : bones) part.Punch(0.2f);
        Play("cry");
        cook->SetFace("face-holding-back-tears");
        Say(cook, "Oh ... Sniff!");
        co_await Wait(1);
        bread->PopIn();
        man->SetFace("smiling-face-with-smiling-eyes");
    }
};
LEVEL(Level618);
