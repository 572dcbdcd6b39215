/*
 * Throw sends one snowball after another at the man until Slide sets slided and moves the view
 * aside. A tap on the snowman then wins with Finish, which brings the view back while the head
 * flies.
 */
#include "game/levels/framework/Level.h"

// The penguins are innocent: the snowballs come from beyond the edge of the picture.
class Level44 : public LevelBase {
    PIECE(Node, view, edge, snowball, snowman, headless, head);
    PIECES(Node, penguins, 3);
    PIECE(Person, man);
    static constexpr float slideAmount = 1700, pause = 2, flight = 1.6f;
    bool slided = false;

    void Start() override {
        WhenSwiped(Pieces{view, man, penguins[0], penguins[1], penguins[2]}, "left", [this] { Slide(); });
        WhenSwiped(view, "right", [this] { Say(man, "Nobody there! They're coming from the other side!"); });
        WhenSwiped(penguins, "-130..130", [this](Node& penguin) { Say(penguin, "Nobody behind me! Try further along."); });
        WhenSwiped(snowball, [this] { ThrowBack(); });
        WhenTapped(edge, [this] { Slide(); });
        WhenTapped(snowman, [this] { Win(Finish()); });
        Throw();
    }

    Routine Throw() {
        // The flag is read between rounds, and a round takes 1.6 seconds of flight and 2 of pause,
        // so one already begun still runs to its end.
        while (!slided) {
            snowball->position = snowball->Home();
            snowball->Show();
            co_await snowball->JumpTo(man->position + Vec2{0, 90}, 120, flight);
            snowball->Hide();
            Play("plop");
            man->SetFace("face-with-steam-from-nose", 1.5f);
            co_await Wait(pause);
        }
    }

    Routine ThrowBack() {
        Play("swish");
        co_await snowball->MoveTo(snowball->Home(), 0.4f);
        snowball->Hide();
        Say(edge, "Thank you!");
    }

    void Slide() {
        // The view moves by an amount, not to a place, so a second slide would push it 1700
        // further.
        if (slided) return;
        slided = true;
        Play("slide");
        snowball->Hide();
        view->MoveBy({-slideAmount, 0}, 1);
    }

    Routine Finish() {
        Play("pop");
        co_await snowman->Nudge({0, 20}, 0.4f);
        snowman->ReplaceWith(headless);
        Play("swish");
        headless->ToFront();
        // View, turning and jump share the same time, so the picture is back just as the head
        // lands. The turn of 720 is two full rounds, which leaves the head upright.
        view->MoveBy({slideAmount, 0}, flight);
        head->TurnBy(720, flight);
        // Taking off the position of headless makes the target relative to it.
        co_await head->JumpTo(man->position + Vec2{0, 190} - headless->position, 200, flight);
        Play("plop");
        man->SetFace("astonished-face");
        Say(head, "Got you!");
    }
};
LEVEL(Level44);
