/*
 * The sentence has to be written a hundred times, and there are two ways to Leave(): the patient
 * one counts every Write() up to 100, and the quick one brings the times sign or the whole sum to
 * the sentence. The sponge and the sun only get hints and remarks.
 */
#include "game/levels/framework/Level.h"

// The sum on the blackboard knows how a thing is written a hundred times.
class Level28 : public LevelBase {
    PIECE(Node, sum, seven, times, result, sentence, gap, chalk, sponge, board, sun, curtain);
    PIECES(Node, copies, 2);
    PIECE(Person, boy, teacher);
    int written = 1;

    void Start() override {
        WhenTapped(boy, [this] { Write(); });
        WhenBrought(chalk, board, [this] { Write(); });
        WhenBrought(sponge, sentence, [this] { WipeSentence(); });
        WhenBrought(sponge, sum, [this] { WipeSum(); });
        WhenTapped(sun, [this] { DrawCurtain(); });
        WhenBrought(times, sentence, [this] { Multiply(); });
        WhenBrought(sum, sentence, [this] { Multiply(); });
    }

    void Write() {
        Play("scratch");
        // Two copies take turns: with 1 written it is copy 0, with 2 copy 1, then 0 again.
        copies[(written + 1) % copies.size()].PopIn();
        // Counts before it speaks, so the first tap says 2 and the 99th says 100.
        Say(boy, std::to_string(++written) + "!");
        if (written == 100) Win(Leave());
    }

    void WipeSentence() {
        Play("cough");
        // Only the picture goes. The count stays, so wiping costs no progress.
        sentence->FadeOut(0.3f).Then([this] { sentence->FadeIn(1); });
        Say(teacher, "Ahem. Once more, please.");
    }

    void WipeSum() {
        Play("brush");
        // The times sign is left standing, as a hint at what to take.
        seven->FadeOut(0.4f);
        result->FadeOut(0.4f);
        boy->SetFace("thinking-face");
        boy->SetMood("clever", 2);
    }

    void DrawCurtain() {
        Play("slide");
        curtain->FadeIn(0.3f);
        Say(teacher, "The board is over there.");
    }

    void Multiply() {
        SendHome(sentence);
        seven->FadeOut(0.4f);
        result->FadeOut(0.4f);
        times->SeatOn(gap);
        times->ScaleTo(0.75f, 0.25f);
        Win(Leave());
    }

    Routine Leave() {
        Play("sparkle");
        teacher->SetFace("face-with-monocle");
        co_await Wait(0.8f);
        Say(teacher, "Hm. That's correct!");
        Play("steps");
        chalk->Hide();
        boy->SetFace("grinning-squinting-face");
        boy->SetPose("run");
        // Mirrored, because he runs off to the left.
        boy->scale.x = -1;
        boy->MoveBy({-500, 0}, 1.2f, Ease::InQuad);
    }
};
LEVEL(Level28);
