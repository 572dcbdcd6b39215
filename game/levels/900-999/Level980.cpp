/*
 * Applies four things, each usable once, to an amount in the order the player picks, and wins when
 * it comes to 10. The amount is kept in thirds so that dividing stays exact: 20 is stored as 60,
 * the goal as 30. Use takes a thing from the first check to the win or the remark, and EatNote
 * follows when all four are spent without a win.
 */
#include "game/levels/framework/Level.h"

#include <fmt/format.h>

// Nothing here takes away half, but thirty are ten for each of three.
class Level980 : public LevelBase {
    PIECES(Node, things, 4);             // +10, x2, -5 and :3
    PIECES(Person, boys, 2);
    PIECE(Node, box, fold);
    PIECE(Label, count, note);
    PIECE(Person, man);
    VALUE(std::vector<std::string>, remarks);
    static constexpr int thirds = 3, goal = 10 * thirds;      // only one thing divides
    int amount = 20 * thirds;
    std::vector<bool> used = std::vector<bool>(4);
    int eaten = 0;

    void Start() override {
        WhenTapped(things, [this](int thing) { Use(thing); });
        WhenBrought(things, Pieces{box, man}, [this](int thing) { Use(thing); });
    }

    void ShowAmount() {
        // Whole results show no decimals, others two: 60 gives 20, and 20 gives 6.67.
        count->SetText(amount % thirds ? fmt::format("{:.2f}", float(amount) / thirds) : std::to_string(amount / thirds));
        count->Punch(0.2f);
    }

    Routine Use(int thing) {
        if (used[size_t(thing)]) co_return Say(man, "I've used that already!");
        // Marked before the jump, so a second tap in the meantime can't apply the thing twice.
        used[size_t(thing)] = true;
        Lock lock(things[thing]);
        Play("swish");
        co_await things[thing].JumpTo(box->position, 90, 0.35f);
        // Another thing may have won while this one was in the air.
        if (IsOver()) co_return;
        Play(thing == 2 ? "burp" : "eat");
        if (thing == 0) amount += 10 * thirds;
        if (thing == 1) amount *= 2;
        if (thing == 2) amount -= 5 * thirds;
        if (thing == 3) amount /= 3;
        ShowAmount();
        things[thing].FadeTo(0.4f, 0.3f);
        eaten++;
        // Checked after each thing, so not all are needed: +10 and :3 take 60 to 90 and then to
        // 30.
        if (amount == goal) co_return Win(Share());
        Say(thing == 2 ? things[2] : man, remarks[size_t(thing)]);
        co_await things[thing].GoHome();
        if (eaten == things.size()) Res(EatNote());
    }

    Routine EatNote() {
        Say(man, "What note?");
        co_await note->MoveTo(man->position + Vec2{0, 110}, 0.5f);
        Play("swallow");
        co_await note->Vanish();
    }

    Routine Share() {
        for (Node& thing : things) thing.GoHome();
        things[3].FadeTo(1, 0.3f);
        Say(man, "Ten for me, ten for you, and ten for you!");
        for (int bite = 0; bite < 3; bite++) {
            Play("eat");
            co_await Wait(0.6f);
        }
        for (Person& boy : boys) boy.SetFace("face-savoring-food");
        Play("paper");
        co_await fold->PopIn();
        co_await Wait(0.8f);
        man->SetFace("astonished-face");
        Say(man, "Ten ... press-ups?");
    }
};
LEVEL(Level980);
