/*
 * Groups brought past the castle are counted down from 75, and a group that has passed can be
 * fetched back and sent round again. Pass does the counting and picks what follows: Collapse if
 * the group is too big, Meet when nothing is missing, otherwise March. The list of passed groups
 * is what Return draws on, and fetching one back doesn't undo its count.
 */
#include "engine/scene/Label.h"
#include "game/levels/framework/Level.h"

#include <algorithm>

// Behind the castle nobody sees them go round: the same 25 ride past three times.
class Level853 : public LevelBase {
    PIECES(Node, groups, 3);
    PIECE(Node, castle, stage, behind, camera);
    PIECE(Label, counter);
    PIECE(Person, director);
    const std::vector<int> heads = {10, 25, 100};
    std::vector<Node*> passed;                   // who stands behind the castle, the last one at the end
    int missing = 75;

    void Start() override {
        for (Node& group : groups) {
            // Stage, castle and camera all count as the way past, so a roughly aimed drop works
            // too.
            for (Node* place : {&stage.Get(), &castle.Get(), &camera.Get()}) WhenBrought(group, *place, [&, this] { Pass(group); });
            WhenDropped(group, [&, this] { if (!IsBehind(group)) group.GoHome(); });
            WhenTapped(group, [&, this] { if (IsBehind(group)) Return(); });
        }
        WhenTapped(castle, [this] { Return(); });
    }

    bool IsBehind(const Node& group) const { return std::ranges::find(passed, &group) != passed.end(); }

    void Pass(Node& group) {
        int number = heads[groups.IndexOf(group)];
        // A hundred is always too many, and ten is as well once five are missing. Three rounds of
        // the 25 go 75, 50, 25, 0.
        if (number > missing) return Res(Collapse());
        missing -= number;
        counter->SetText(std::to_string(missing));
        // Taken out before it is added, so a group stands in the list once, at the end if it
        // passed last.
        std::erase(passed, &group);
        passed.push_back(&group);
        if (missing == 0) Win(Meet(group));
        else March(group);
    }

    Routine March(Node& group) {
        // The castle and all groups are held still during the march, so no second pass or return
        // can cut in.
        Lock lock(castle, groups[0], groups[1], groups[2]);
        Play("steps");
        group.KillTweens();
        co_await group.MoveTo({470, -60}, 0.5f);
        co_await group.MoveTo(behind, 0.5f);
        Say(group, "Yaaawn. What now?");
    }

    Routine Return() {
        if (passed.empty()) co_return Say(director, "Nobody ever looks behind it.");
        // The last to go behind comes out first.
        Node& group = *passed.back();
        passed.pop_back();
        Lock lock(castle, groups[0], groups[1], groups[2]);
        Play("steps");
        co_await group.MoveTo({-200, 110}, 0.5f);
        co_await group.GoHome();
    }

    Routine Collapse() {
        Play("fall");
        castle->MoveYTo(-60, 0.6f, Ease::InQuad);
        co_await castle->ScaleTo(Vec2{1.1f, 0.1f}, 0.6f, Ease::InQuad);
        Play("boom");
        Say(director, "Too many! My castle's only cardboard!");
    }

    Routine Meet(Node& group) {
        Play("horn");
        group.MoveTo(stage, 0.5f);
        // The winning group meets a copy of itself, as it can't stand in two places.
        Node& again = group.Copy("again");
        again.MoveTo(stage->position + Vec2{-230, 0}, 0.8f);
        co_await Wait(1);
        Say(again, "Haven't we met?");
        co_await Wait(1.8f);
        director->SetFace("star-struck");
        Play("clap");
        Say(director, "Cut!");
    }
};
LEVEL(Level853);
