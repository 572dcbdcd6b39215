/*
 * Playing the flute raises the snake, and stopping once it has reached the dates wins. Pressing
 * the man switches between Blow and Pause, and Pause freezes the snake halfway so that Blow can
 * carry on from there. Waiting too long at the top leads to Tire and Res.
 */
#include "game/levels/framework/Level.h"

// The date he wants is a fruit, and the snake that dances to his flute can reach it.
class Level789 : public LevelBase {
    PIECE(Node, snake, head, open, dates, notes, basket, eyes);
    PIECE(Person, man, lady);
    static constexpr float low = -560, atDates = -40;
    bool playing = false, rising = false, held = false, ready = false;

    void Start() override {
        WhenPressed(man, [this] { playing ? Pause() : Blow(); });
        WhenTapped(Pieces{dates, open}, [this] { if (ready) Pause(); });
        // A press held for 0.8 seconds while he plays makes the release stop him. So both ways
        // work: tap on and tap off, or hold and let go.
        WhenHeld(man, 0.8f, [this] { held = playing; });
        WhenReleased(man, [this] { if (std::exchange(held, false) && playing) Pause(); });
    }

    void Blow() {
        playing = true;
        Loop("music");
        notes->Show();
        snake->ResumeTweens();
        // Rise is started once; later breaths just resume its paused tween.
        if (!std::exchange(rising, true)) Rise();
    }

    void Rest() {
        // Leaves the snake's tweens alone, because Tire needs them for the way down. Pause stops
        // them itself.
        playing = false;
        StopSounds();
        notes->Hide();
    }

    void Pause() {
        Rest();
        snake->PauseTweens();
        if (ready) Win(Bite());
        else Say(basket, "Sss? Go on!");
    }

    Routine Rise() {
        eyes->Hide();
        co_await snake->MoveYTo(atDates, 4, Ease::Linear);
        ready = true;
        head->ReplaceWith(open);
        open->StartPlaying("sway", 12, 0.5f);
        // In these 2 seconds Pause can win, before his breath gives out.
        co_await Wait(2);
        Res(Tire());
    }

    Routine Tire() {
        Rest();
        man->SetFace("face-exhaling");
        Say(man, "Phew! I'm out of breath!");
        co_await snake->MoveYTo(low, 1, Ease::InQuad);
    }

    Routine Bite() {
        Play("snap");
        open->ReplaceWith(head);
        co_await Wait(0.4f);
        snake->MoveYTo(low, 1);
        co_await dates->MoveTo({40, -340}, 1);
        man->SetFace("face-savoring-food");
        co_await dates->JumpTo({145, -335}, 120, 0.6f);
        Say(man, "Fancy a date?");
        co_await Wait(1.5f);
        lady->SetFace("smiling-face-with-heart-eyes");
        Say(lady, "So that's what you meant!");
    }
};
LEVEL(Level789);
