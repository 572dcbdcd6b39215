/*
 * The hamster swallows three pieces of furniture, one Swallow for each, and his cheeks grow with
 * the count. Leave begins through Win once none of the three is shown any more. Visit lets him
 * swallow the man as well, but spits him out again and leaves the count alone, and Yawn is only a
 * hint.
 */
#include "game/levels/framework/Level.h"

// A hamster needs no boxes, he's got cheeks.
class Level808 : public LevelBase {
    PIECE(Node, piano, bed, lamp, hamster, mouth, hat, door);
    PIECE(Person, man);
    PIECES(Node, cheeks, 2);
    static constexpr float chew = 1;
    int count = 0;

    void Start() override {
        WhenBrought(Pieces{piano, bed, lamp}, hamster, [&, this](Node& piece) { Swallow(piece); });
        WhenBrought(man, hamster, [this] { Visit(); });
        WhenTapped(hamster, [this] { Yawn(); });
    }

    void Yawn() {
        Play("yawn");
        mouth->Appear(chew);
        Say(hamster, "Yaaaaawn.");
    }

    Routine Swallow(Node& piece) {
        Lock lock(piece);
        Play("swallow");
        hamster->GoHome();
        mouth->Appear(chew);
        // Aims at the hamster's home, not at where he is now, because he may still be on his way
        // back.
        piece.MoveTo(hamster->Home() + Vec2{0, 60}, 0.3f);
        co_await piece.Vanish();
        count++;
        // From the count, not from the present size: 1.6, then 2.2, then 2.8.
        for (Node& cheek : cheeks) cheek.ScaleTo(1 + 0.6f * float(count), 0.5f, Ease::OutBack);
        if (count == 1) Say(man, "Where did that go?");
        co_await Wait(chew - 0.3f);
        // Looks at the pieces themselves, so the order in which they went in doesn't matter.
        if (!piano->IsShown() && !bed->IsShown() && !lamp->IsShown()) Win(Leave());
    }

    Routine Visit() {
        Lock lock(man, hamster);
        Play("swallow");
        mouth->Appear(1.5f);
        man->MoveTo(hamster->Home() + Vec2{0, 60}, 0.3f);
        co_await man->ScaleTo(0.1f, 0.3f);
        man->Hide();
        co_await Wait(0.8f);
        Play("pop");
        man->Show();
        man->ScaleTo(1, 0.3f);
        man->SetFace("astonished-face", 3);
        co_await man->GoHome();
        Say(man, "There's plenty of room in there!");
    }

    Routine Leave() {
        co_await hat->MoveBy({0, 50}, 0.3f);
        co_await hat->MoveBy({0, -50}, 0.3f);
        man->SetFace("star-struck");
        // A quarter of the way, worked out once before he moves; four jumps bring him to {275,
        // -212}.
        Vec2 step = (Vec2{275, -212} - hamster->position) * 0.25f;
        for (int i = 0; i < 4; i++) {
            Play("piano");
            if (i % 2 == 0) Say(hamster, i ? "Plonk." : "Plink.");
            co_await hamster->JumpTo(hamster->position + step, 30, 0.6f);
        }
    }
};
LEVEL(Level808);
