/*
 * Gives the ghost one of three balls as a head. Dropping the ghost lines it up with the ball that
 * Lane() finds nearest, and the lever rolls that one to the neck; balls[head] can also be brought
 * by hand, which runs PutOn(). Both right ways go through TurnRound(), while a wrong ball rolled
 * ends in FallOver().
 */
#include "game/levels/framework/Level.h"

// Bowling balls have three holes. The one without any is the ghost's head, seen from behind.
class Level178 : public LevelBase {
    PIECES(Node, balls, 3);
    PIECES(Node, pins, 3);
    PIECE(Node, ghost, neck, lever);
    PICTURE(headInFront);
    static constexpr const char* tooMany = "Three eyes? That isn't me.";
    static constexpr int head = 2;
    static constexpr float pinX = 290;

    void Start() override {
        WhenDropped(ghost, [this] { ghost->MoveYTo(balls[Lane()].position.y, 0.15f); });
        WhenTapped(lever, [this] {
            int lane = Lane();
            lane == head ? Win(Roll(lane)) : Res(Roll(lane));
        });
        WhenBrought(balls[head], ghost, [this] { Win(PutOn()); });
        WhenBrought(Pieces{balls[0], balls[1]}, ghost, [this](Node& ball) { Refuse(ball, ghost, tooMany); });
    }

    int Lane() {
        int nearest = 0;
        auto away = [this](int lane) { return std::abs(ghost->position.y - balls[lane].position.y); };
        // On a tie the lower number stays, since only a shorter distance replaces it.
        for (int lane : {1, 2})
            if (away(lane) < away(nearest)) nearest = lane;
        return nearest;
    }

    Routine PutOn() {
        balls[head].SeatOn(neck);
        co_await TurnRound();
    }

    Routine Roll(int lane) {
        lever->TurnTo(-35, 0.2f);
        Play("roll");
        for (int i = 0; i < balls.size(); i++) {
            balls[i].TurnBy(-360, 1, Ease::Linear);
            // These take 1.2 seconds and the chosen ball 1, so if that is a wrong one, FallOver()
            // stops them short of the pins.
            if (i != lane) balls[i].MoveXTo(pinX, 1.2f, Ease::Linear).Then([this, i] { Strike(i); });
        }
        co_await balls[lane].MoveTo(neck, 1, Ease::Linear);
        Play("plop");
        if (lane == head) co_await TurnRound();
        else co_await FallOver(balls[lane]);
    }

    void Strike(int lane) {
        Play("boom");
        pins[lane].TurnBy(-80, 0.3f);
    }

    Routine TurnRound() {
        co_await Wait(0.5f);
        // Squeezed to no width, it can change its picture unseen.
        co_await balls[head].ScaleTo(Vec2{0, 1}, 0.15f);
        balls[head].SetPicture(headInFront);
        balls[head].ScaleTo(Vec2{1, 1}, 0.15f);
        Play("laugh");
    }

    Routine FallOver(Node& ball) {
        for (Node& other : balls) other.KillTweens();
        // As the ghost's child the ball tips over with it.
        ball.SetParent(ghost);
        Play("ouch");
        Say(ghost, tooMany);
        co_await ghost->TurnBy(-80, 0.5f);
    }
};
LEVEL(Level178);
