#include "game/levels/framework/Level.h"

// The crescent moon is a half-pipe: a comet that gets into it comes out the way it came.
class Level1047 : public LevelBase {
    PIECE(Node, sky, earth, ground, moon, comet, blast);
    PIECE(Node, way, track, catcher, rim);       // the way down; where the moon turns the comet round
    PIECES(Node, bends, 7);
    bool caught = false;

    void Start() override {
        WhenPasses(moon, Pieces{way, earth}, [this] { if (!caught) Catch(); });
        WhenDropped(moon, [this] { if (!caught && moon->position != moon->Home()) Say(moon, "I can't reach it from here!"); });
        After(reading / 2, [this] { Fall(); });              // it's a short question
    }

    Routine Fall() {
        co_await comet->MoveTo(rim, 3.8f, Ease::InQuad);
        if (!caught) co_await comet->MoveTo(ground, 1.2f, Ease::Linear);
        if (caught) SlingAway();
        else Strike();
    }

    // When the comet is past the place, the moon goes after it.
    void Catch() {
        Play("snap");
        caught = true;
        Vec2 past = comet->position - rim->position;
        if (past.y < 0) {
            track->position = past;
            comet->KillTweens();
        }
        moon->SeatOn(catcher, 0.18f);
        sky->MoveTo(Vec2{}, Speed{1600});
    }

    Routine SlingAway() {
        Play("swish");
        moon->Shake(6, 0.3f);
        std::vector<Vec2> round;
        for (Node& bend : bends) round.push_back(bend.PlaceIn(sky));
        comet->TurnBy(144, 0.42f, Ease::Linear);
        comet->ScaleTo(0, 1.9f, Ease::InQuad);
        co_await comet->MoveAlong(round, 1.9f, Ease::Linear);
        Say(moon, "Sorry, Mars!");
        Win(1.1f);
    }

    void Strike() {
        Play("explosion");
        blast->PopIn(0.22f);
        earth->Shake(14, 0.6f);
        Res(0.9f);
    }
};
LEVEL(Level1047);
