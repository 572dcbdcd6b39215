/*
 * Makes a painted count stare at whatever watched points to. LateStep moves his pupils, while the
 * cleaner sweeps in an endless loop that stops when taken and starts again at home. Cover throws
 * the cloth over him and sets isSeen; only after that does bringing the lady win with Meet.
 * LookAway, LeanOut and Peep are jokes along the way.
 */
#include "game/levels/framework/Level.h"

// He only stares because he's got nothing better to look at. She's below the cloth.
class Level544 : public LevelBase {
    PIECE(Node, count, face, moustache, lady, blush, cloth, faded, wall, bucket);
    PIECE(Person, cleaner);
    PIECES(Node, eyes, 2);
    PIECES(Node, pupils, 2);
    static constexpr float squint = 11;          // how far his pupils go
    bool isSeen = false;                         // the lady, without her cloth
    Node* watched = nullptr;                     // without, he looks straight ahead

    void Start() override {
        watched = &cleaner.Get();
        WhenDropped(cloth, [this] { Cover(); });
        // Until she has been seen, bringing her sets off the cloth instead. The cast to void gives
        // both branches the same type.
        WhenBrought(lady, Pieces{wall, count}, [this] { isSeen ? Win(Meet()) : void(Cover()); });
        WhenBrought(bucket, count, [this] { Peep(); });
        WhenTapped(count, [this] { LookAway(); });
        WhenTaken(cleaner, [this] { cleaner->KillTweens(); });
        WhenDropped(cleaner, [this] { LeanOut(); });
        WhenHome(cleaner, [this] { Sweep(); });
        Sweep();
    }

    void Sweep() { cleaner->MoveXTo(60, 3, Ease::InOutSine).Loop(); }

    void LateStep() override {
        Vec2 way = watched ? watched->Place() - face->Place() : Vec2{};
        // Keeps the direction and caps the length at 11: 110 away gives a factor of 0.1 and so 11,
        // while 5 away keeps factor 1 and stays 5. A zero way doesn't divide by zero either.
        for (Node& pupil : pupils) pupil.position = way * (squint / std::max(squint, Length(way)));
    }

    Routine LookAway() {
        Lock lock(count);
        Play("whistle");
        watched = nullptr;
        co_await Wait(1.2f);
        watched = &cleaner.Get();
        Say(cleaner, "There! He's at it again.");
    }

    Routine LeanOut() {
        Lock lock(count);
        Play("hmm");
        co_await face->MoveBy({80, -70}, 0.4f);
        Say(cleaner, "He can see round corners!");
        co_await Wait(1.2f);
        face->MoveTo(face->Home(), 0.4f);
    }

    Routine Peep() {
        Lock lock(count, bucket);
        Play("bounce");
        co_await bucket->MoveTo(face, 0.2f);
        for (int side : {0, 1}) eyes[side].MoveTo(eyes[side].Home() * 3, 0.3f);
        Say(cleaner, "Now there's an eye on each side!");
        co_await Wait(1.5f);
        for (Node& eye : eyes) eye.MoveTo(eye.Home(), 0.3f);
        SendHome(bucket);
    }

    // Wherever it is put, it lands on his head, and stays there for one breath.
    Routine Cover() {
        Lock lock(cloth, count);
        isSeen = true;
        Play("swish");
        SendHome(count);
        cleaner->SetFace("relieved-face");
        {
            // She is held only during the flight. Once the cloth has landed she can be moved,
            // while cloth and count stay locked to the end.
            Lock still(lady);
            co_await cloth->MoveTo(count->Home(), 0.4f);
        }
        Say(cleaner, "Ah! Peace at last.");
        co_await Wait(1.5f);
        // Meet may have begun during the wait, and has hidden the cloth by then.
        if (IsOver()) co_return;
        Play("wind");
        cloth->TurnBy(200, 0.8f);
        cloth->FadeOut(0.8f);
        cloth->MoveTo(Vec2{-40, -560}, 0.8f, Ease::InQuad);
        cleaner->SetFace("worried-face");
        Say(cleaner, "He's blown it off!");
    }

    Routine Meet() {
        cloth->Hide();
        SendHome(count);
        watched = &lady.Get();
        Play("snap");
        lady->SeatOn(faded);
        // Ends the sweeping loop, which would otherwise go on driving x during the hops below.
        cleaner->KillTweens();
        co_await Wait(0.6f);
        blush->FadeIn(0.4f);
        moustache->Punch(0.3f);
        Say(count, "Madame!");
        co_await Wait(1.2f);
        Say(lady, "You're 300 years late.");
        Play("music");
        cleaner->SetFace("partying-face");
        cleaner->SetPose("cheer");
        for (Vec2 step : {Vec2{-50, 0}, Vec2{50, 0}, Vec2{-50, 0}, Vec2{50, 0}})
            co_await cleaner->JumpTo(cleaner->position + step, 40, 0.4f);
    }
};
LEVEL(Level544);
