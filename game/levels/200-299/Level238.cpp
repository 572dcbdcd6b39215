/*
 * Keeps two knights galloping across a track in opposite directions, so that the page is blown
 * back whenever he tries to cross. The handkerchief on the track wins: Stop halts both riders and
 * sends the page over to the table.
 */
#include "game/levels/framework/Level.h"

// No true knight rides past a lady's handkerchief.
class Level238 : public LevelBase {
    PIECES(Node, knights, 2);
    PIECE(Node, handkerchief, track, page, table);
    static constexpr float edge = 760;
    const std::vector<float> seconds = {2.6f, 2.3f};
    const std::vector<float> stops = {250, -60};

    void Start() override {
        Loop("steps");
        for (int i = 0; i < knights.size(); i++) Gallop(i);
        WhenBrought(handkerchief, track, [this] { Win(Stop()); });
        WhenPasses(page, track, [this] { WhirlBack(); });
    }

    Routine Gallop(int knight) {
        Node& rider = knights[knight];
        float from = knight == 0 ? edge : -edge;
        while (!IsOver()) {
            // Each ride starts at the edge again: the first knight goes from 760 to -760, the
            // second the other way.
            rider.position.x = from;
            co_await rider.MoveXTo(-from, seconds[knight], Ease::Linear);
        }
    }

    void WhirlBack() {
        Refuse(page, page, "Whoosh!");
        page->Punch(0.2f, 0.8f);
    }

    Routine Stop() {
        StopSounds();
        Play("snap");
        Play("horse");
        handkerchief->MoveTo(track, 0.2f);
        for (int i = 0; i < knights.size(); i++) {
            // The gallop has to end first, or two tweens would pull at the same x.
            knights[i].KillTweens();
            knights[i].MoveXTo(stops[i], 0.4f);
        }
        co_await Wait(0.5f);
        Say(knights[0], "After you!");
        page->ToFront();
        // Not awaited, so the second knight speaks while the page is still on his way.
        page->MoveTo(table, 3, Ease::InOutSine);
        co_await Wait(1.3f);
        Say(knights[1], "No, after you!");
    }
};
LEVEL(Level238);
