#include "game/levels/framework/Level.h"

#include <algorithm>

// Lightning, thunder, rain. The weather forecast always comes last.
class Level409 : public LevelBase {
    PIECES(Person, performers, 4);       // in the right order
    PIECES(Label, badges, 4);
    PIECE(Node, gong, cloud, bolt, drops);
    VALUE(std::vector<std::string>, blunders);
    std::vector<int> chosen;

    void Start() override {
        for (int i = 0; i < performers.size(); i++) WhenPressed(performers[i], [this, i] { Number(i); });
        WhenClicked(gong, [this] { Begin(); });
    }

    void Number(int who) {
        if (std::ranges::count(chosen, who)) return;
        Play("snap");
        chosen.push_back(who);
        badges[who].SetText(std::to_string(chosen.size()));
        badges[who].PopIn(0.2f);
    }

    void Begin() {
        Play("bell");
        gong->Shake(10);
        for (Node& badge : badges) badge.Hide();
        if (std::ranges::is_sorted(chosen) && int(chosen.size()) == performers.size()) return void(Storm());
        if (chosen.empty()) Say(cloud, "And who begins?");
        else Blunder();
        chosen.clear();
        Wrong();
    }

    // Whoever comes too early spoils it.
    void Blunder() {
        for (int i = 0; i < int(chosen.size()); i++)
            if (chosen[size_t(i)] != i) return Say(performers[chosen[size_t(i)]], blunders[size_t(chosen[size_t(i)])]);
        Say(cloud, "And where are the others?");
    }

    Routine Storm() {
        Win(4.6f);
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
        Say(performers[3], "There may be a shower.");
    }
};
LEVEL(Level409);
