#include "game/levels/framework/Level.h"

#include <fmt/format.h>

// Everybody is asleep, and so is he: he's talking in his sleep, behind the map.
class Level615 : public LevelBase {
    PIECES(Person, sleepers, 6);                 // the first one is the teacher
    PIECE(Node, map, bubble);
    PIECE(Label, words);
    PIECE(Person, caretaker);
    static constexpr float clear = 190;          // that far aside the map uncovers him
    int count = 0, year = 1742;
    std::vector<bool> awake = std::vector<bool>(6);

    void Start() override {
        WhenTapped(sleepers, [this](int i) { Tap(i); });
        WhenTapped(map, [this] { GoOn(); });
        WhenDropped(bubble, [this] { GoOn(); });           // tapped or carried off
        for (const char* way : {"up", "down"}) WhenSwiped(map, way, [this] { RollUp(); });      // a tug lets it snap up
        WhenShaken([this] { for (int i = IsUncovered() ? 0 : 1; i < sleepers.size(); i++) Wake(i); });
    }

    bool IsUncovered() const { return std::abs(map->position.x - map->Home().x) > clear || map->scale.y < 1; }

    void RollUp() {
        Play("zip");
        map->ScaleTo({1, 0.12f}, 0.3f);
    }

    void GoOn() {
        Play("talk");
        words->SetText(fmt::format("... and in {} ...", ++year));
    }

    void Tap(int who) {
        if (who == 0 && !IsUncovered()) GoOn();            // only his shoes are to be seen
        else if (awake[who]) Say(sleepers[who], "I'm listening! I'm listening!");
        else Wake(who);
    }

    void Wake(int who) {
        if (!awake[who]) {
            awake[who] = true;
            count++;
            Play("bell");
            sleepers[who].SetFace("astonished-face");
            sleepers[who].SetPose("stand");
        }
        if (count == sleepers.size()) Win(GoHome());
        else if (count == 5 && !awake[0]) Say(sleepers[3], "We can't go yet. He's still talking.");
    }

    Routine GoHome() {
        Play("steps");
        for (int i = 1; i < sleepers.size(); i++) sleepers[i].MoveBy({1000, 0}, 1.2f, Ease::InQuad);
        bubble->Vanish();
        co_await Wait(1.2f);
        sleepers[0].SetFace("face-with-raised-eyebrow");
        Say(sleepers[0], "... any questions?");
    }
};
LEVEL(Level615);
