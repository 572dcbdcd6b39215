/*
 * The man and his paper can be dragged, but only through the lanes of a spiral wall. LateStep
 * gives both to Keep, which lets a held piece follow the finger in small steps while PushOut holds
 * it off the wall. The offsets manAt and paperAt last from one step to the next and tell which
 * side of the wall a piece is on. Whichever gets into the calm middle first wins, and CalmDown
 * fetches the other.
 */
#include "game/levels/framework/Level.h"

// It's calm in the eye of the storm. The only way there leads round and round.
class Level948 : public LevelBase {
    PIECE(Node, storm, eye, lid, paper, umbrella, cow, tie);
    PIECE(Person, man);
    PIECES(Stroke, clouds, 2);
    // The walls are 88 apart and clear takes 40 from either side, so a lane 8 wide is left. After
    // 900 degrees, two and a half turns, the wall is at 85 + 220 = 305, just within outer.
    static constexpr float inner = 85, pitch = 88, length = 900, outer = 330;    // the spiral's: its length in degrees
    static constexpr float clear = 40, calm = 60, step = 6, gust = 130;
    Vec2 manAt, paperAt;                 // where they were last, from the middle
    bool hasPageTwo = true;

    void Start() override {
        std::vector<Vec2> wall;
        for (float angle = 0; angle <= length; angle += 10) wall.push_back(Turned({WallAt(angle), 0}, angle));
        for (Stroke& cloud : clouds) cloud.SetPoints(wall);
        WhenDropped(Pieces{man, paper}, [&, this](Node& piece) { Rest(piece); });
        WhenTapped(eye, [this] { Wink(); });
        WhenTapped(clouds, [this] { Wink(); });
        WhenTapped(umbrella, [this] { FlyOff(); });
        WhenDropped(umbrella, [this] { FlyOff(); });
    }

    static float WallAt(float angle) { return inner + pitch * angle / 360; }

    void LateStep() override {
        Keep(man, manAt);
        Keep(paper, paperAt);
    }

    // Whoever is held slides along the clouds.
    void Keep(Node& piece, Vec2& at) {
        Vec2 wanted = piece.position - storm->position;
        // While nobody holds it, the offset follows the piece, so the next drag starts from where
        // it lies.
        if (!piece.IsHeld()) return void(at = wanted);
        // Steps of 6 are far smaller than clear, so a fast finger can't carry a piece across a
        // wall.
        while (Distance(at, wanted) > step) {
            Vec2 next = PushOut(at + (wanted - at) * (step / Distance(at, wanted)), at);
            // A step that gets no nearer ends the loop, which would otherwise push against the
            // wall forever.
            if (Distance(next, wanted) >= Distance(at, wanted)) break;
            at = next;
        }
        piece.position = storm->position + at;
        if (Length(at) < calm) Win(CalmDown());
        else if (Distance(at, wanted) > gust && std::exchange(hasPageTwo, false)) Say(man, "There goes page 2!");
    }

    static Vec2 PushOut(Vec2 point, Vec2 from) {
        // Looks at every winding in this direction: 90, 450 and 810 degrees, for instance.
        for (float angle = std::fmod(AngleOf(point) + 360, 360.f); angle <= length; angle += 360) {
            float wall = WallAt(angle), far = Length(point);
            // The old point decides the side. With the wall at 173, a point at 150 that came from
            // 130 is put back to 133.
            if (std::abs(far - wall) < clear) point = point * ((Length(from) < wall ? wall - clear : wall + clear) / far);
        }
        return point;
    }

    // In the storm he stays where he is, outside it blows him back.
    void Rest(Node& piece) {
        if (piece.position == piece.Home()) return;
        Play("wind");
        Vec2 at = piece.position - storm->position;
        if (Length(at) > outer) {
            Say(man, "Whoa! It's even windier out here!");
            piece.GoHome();
        } else Say(man, IsInside(at) ? "Is it me, or is it getting quieter?" : "No way through! So where does this cloud start?");
    }

    static bool IsInside(Vec2 point) {
        // Climbs to the outermost winding in this direction: 90 becomes 810, where the wall is at
        // 283.
        float angle = std::fmod(AngleOf(point) + 360, 360.f);
        while (angle + 360 <= length) angle += 360;
        return Length(point) < WallAt(angle);
    }

    Routine Wink() {
        Lock lock(eye);
        Play("pop");
        lid->Show();
        co_await Wait(0.3f);
        // A wink still running at the win mustn't hide the lid that CalmDown fades in.
        if (!IsOver()) lid->Hide();
    }

    Routine FlyOff() {
        Lock lock(umbrella);
        Play("wind");
        std::vector<Vec2> round;
        for (float angle : {-60.f, 0.f, 60.f, 120.f, 180.f}) round.push_back(storm->position + Turned({340, 0}, angle));
        umbrella->TurnBy(360, 2.4f);
        After(1, [this] { cow->Show(); });
        co_await umbrella->MoveAlong(round, 2.4f, Ease::Linear);
        Play("cow");
        co_await umbrella->GoHome();
        co_await Wait(1);
        cow->Hide();
    }

    Routine CalmDown() {
        StopSounds();
        Play("magic");
        man->SetFace("relieved-face");
        tie->StopPlaying();
        tie->TurnTo(0, 0.5f);
        paper->MoveTo(storm->position + Vec2{34, -108}, 0.5f);
        // He's still out there if the paper won.
        if (Length(manAt) > calm) co_await RunIn();
        co_await man->MoveTo(storm->position + Vec2{-34, -95}, 0.3f);
        Say(man, "Aah. Page 1.");
        co_await Wait(1.2f);
        lid->FadeIn(1.2f);
        Play("snore");
        for (Stroke& cloud : clouds) {
            cloud.MoveBy({0, -90}, 2, Ease::InOutSine);
            cloud.FadeTo(0.35f, 2);
        }
        co_await Wait(2);
    }

    // After his paper.
    Routine RunIn() {
        Play("steps");
        std::vector<Vec2> way;
        // Half a pitch inside the wall is the middle of the lane: 261 at the start, between walls
        // at 305 and 217. Below 360 degrees there's no inner wall left to steer by.
        for (float angle = length; angle >= 360; angle -= 45)
            way.push_back(storm->position + Turned({WallAt(angle) - pitch / 2, 0}, angle));
        co_await man->MoveAlong(way, 2);
    }
};
LEVEL(Level948);
