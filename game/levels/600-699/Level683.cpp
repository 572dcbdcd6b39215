/*
 * Step lets a squatting man be pulled up between his home height and his full height, and Stand
 * fixes him there once he's near enough. Ask answers for everybody and is the only way to win: it
 * must be the tallest who is asked, with all three upright. The order in which they stand up
 * doesn't matter.
 */
#include "game/levels/framework/Level.h"

// They're all squatting. Once everybody stands upright, the tallest one has no excuse left.
class Level683 : public LevelBase {
    PIECES(Node, men, 3);
    PIECES(Node, knees, 3);
    PIECE(Node, bulb, caretaker, dead, light);
    static constexpr float rises[] = {130, 400, 210}, nearEnough = 100;
    static constexpr int tallest = 1;
    bool upright[3] = {};

    void Start() override {
        // An upright man can't be dragged any more, so the press itself asks him. One who squats
        // is asked when he's back home, since a press may be the start of a pull.
        WhenPressed(men, [this](int i) { if (upright[i]) Ask(i); });
        WhenHome(men, [this](int i) { Ask(i); });             // after a mere tap, too
        WhenBrought(Pieces{bulb, caretaker}, men[tallest], [this] { Ask(tallest); });
    }

    void Step() override {
        for (int i = 0; i < men.size(); i++) {
            float top = men[i].Home().y + rises[i];
            // Whoever stands is left to his own movement, and Stand isn't run for him again.
            if (upright[i]) continue;
            men[i].position.y = std::clamp(men[i].position.y, men[i].Home().y, top);
            // The last 100 units are done for the player: the first man needs a pull of 30, the
            // tallest 300 and the third 110.
            if (men[i].IsHeld() && men[i].position.y >= top - nearEnough) Stand(i, top);
        }
    }

    void Stand(int who, float top) {
        upright[who] = true;
        SetDraggable(men[who], false);
        men[who].MoveYTo(top, 0.2f);
        knees[who].Hide();
        Play("pop");
        Say(men[who], who == tallest ? "Oh. Is it that obvious?" : "Well ... what about him?");
    }

    void Ask(int who) {
        if (who == tallest && upright[0] && upright[1] && upright[2]) return Win(Screw());
        if (!upright[who]) men[who].Nudge({0, -20});
        Say(men[who], !upright[who] ? "Me? With my back?" : who == tallest ? "Only if they stand up, too!" : "I can't reach it. Look!");
    }

    Routine Screw() {
        co_await bulb->SeatOn(dead, 0.6f);
        Play("scratch");
        // Only now, with the new bulb in its place, can the old one go.
        dead->Hide();
        co_await Wait(0.5f);
        Play("switch");
        light->FadeIn(0.3f);
        Play("clap");
        Say(men[tallest], "Sigh. There you go.");
    }
};
LEVEL(Level683);
