/*
 * Tapping the performers numbers them in the order of the taps, and the gong passes judgement. A
 * full list of ascending indices wins and plays the storm; an empty, short or jumbled one gets its
 * own remark and counts as wrong. Each strike wipes the numbers, so another try starts from
 * nothing.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Numbering.h"

#include <algorithm>

// Lightning, thunder, rain. The weather forecast always comes last.
class Level409 : public LevelBase {
    PIECES(Person, performers, 4);       // in the right order
    PIECES(Node, numbers, 4);
    PIECE(Node, gong, cloud, bolt, drops);
    VALUE(std::vector<std::string>, blunders);
    Numbering chosen{numbers};

    void Start() override {
        WhenTapped(performers, [this](int i) { Number(i); });
        WhenTapped(gong, [this] { Begin(); });
    }

    void Number(int who) {
        Play("snap");
        if (!chosen.Add(who, performers[who])) return;
        if (int(chosen.Order().size()) == performers.size()) Say(cloud, "Everybody ready? Then strike the gong!");
    }

    void Begin() {
        Play("bell");
        gong->Shake(10);
        // Copied before the clearing, because the checks below still need the taps.
        std::vector<int> order = chosen.Order();
        chosen.Clear();
        if (order.empty()) Say(cloud, "And who goes first?");
        else if (int(order.size()) < performers.size()) Say(cloud, "And where are the others?");
        else if (std::ranges::is_sorted(order)) return Win(Storm());
        else Blunder(order);
        // Reached by the three failures alone; the sorted case has returned.
        Wrong();
    }

    // Whoever comes too early spoils it.
    void Blunder(const std::vector<int>& order) {
        // In 0, 2, 1, 3 the first misfit is performer 2 in second place, so 2 makes the remark.
        for (int i = 0; i < int(order.size()); i++)
            if (int early = order[i]; early != i) return Say(performers[early], blunders[early]);
    }

    Routine Storm() {
        Play("electric");
        bolt->Appear(0.7f);
        co_await Wait(0.9f);
        Play("thunder");
        performers[1].Shake(14);
        co_await Wait(0.9f);
        Play("rain");
        drops->FadeIn(0.3f);
        co_await Wait(1);
        performers[3].SetFace("grimacing-face");
        Say(performers[3], "There may be the odd shower.");
    }
};
LEVEL(Level409);
