#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <algorithm>

// Each film had only one new idea: one more explosion.
class Level841 : public LevelBase {
    PIECES(Node, posters, 6);
    PIECES(Node, titles, 6);
    const std::vector<int> explosions = {5, 4, 6, 2, 1, 3}, ages = {0, 3, 1, 1, 2, 2};       // by his hair
    Slots* wall = nullptr;
    int tapped = 0;

    void Start() override {
        wall = &SwapPlaces("posters", [this] { Compare(); });
        wall->whenLetGo = true;
        for (int i = 0; i < posters.size(); i++) WhenTapped(posters[i], [this, i] { Choose(i); });
    }

    bool IsRight(int poster) const { return wall->Of(poster) == explosions[size_t(poster)] - 1; }

    void Compare() {
        std::vector<int> hair(6);
        int right = 0;
        for (int i = 0; i < posters.size(); i++) {
            titles[i].SetShown(IsRight(i));
            right += IsRight(i);
            hair[size_t(wall->Of(i))] = ages[size_t(i)];
        }
        if (right == posters.size()) Win(Explode());
        else if (std::ranges::is_sorted(hair)) Say(posters[1], "He was white in part four. Then he met a younger lady.");
    }

    // Whoever taps them from one to six has sorted them, too.
    void Choose(int poster) {
        if (explosions[size_t(poster)] != tapped + 1) {
            tapped = 0;
            Compare();
            return Say(posters[poster], "This time I'm REALLY angry!");
        }
        Play("boom");
        titles[poster].PopIn();
        if (++tapped == posters.size()) Win(Sort());
    }

    Routine Sort() {
        std::vector<Vec2> places(6);
        for (int i = 0; i < posters.size(); i++) places[size_t(wall->Of(i))] = posters[i].position;
        for (int i = 0; i < posters.size(); i++) posters[i].MoveTo(places[size_t(explosions[size_t(i)] - 1)], 0.5f);
        co_await Wait(0.6f);
        for (Node& title : titles) title.Show();
        co_await Explode();
    }

    Routine Explode() {
        for (int part = 1; part <= posters.size(); part++) {
            Play("explosion");
            posters[int(std::ranges::find(explosions, part) - explosions.begin())].Punch(0.03f * float(part));
            co_await Wait(0.35f);
        }
    }
};
LEVEL(Level841);
