/*
 * The pillow fight is won in two ways: both children are brought into the bedroom, or the nurse is
 * led to another room and one child goes in. GoIn and LookAway check each other's state, inside
 * and isAlone, so the steps work in either order, and both end in Fight. Leading the man to a room
 * ends in LieDown instead.
 */
#include "game/levels/framework/Level.h"

// Two children with two pillows, and no nurse who looks: that fills a bed with feathers.
class Level445 : public LevelBase {
    PIECE(Person, man, boy, girl, nurse);
    PIECE(Node, bathroom, bedroom, kitchen, boyPlace, girlPlace, doorway);
    PIECE(Node, boyPillow, girlPillow, feather, thump, feathers, bags);
    int inside = 0;
    bool isAlone = false;      // while the nurse is in another room

    void Start() override {
        WhenBrought(man, Pieces{bathroom, bedroom, kitchen}, [&, this](Node& room) {
            if (man->position == man->Home()) Say(man, "Ouch! My back!");      // it was pulled to him
            else Res(LieDown(room));
        });
        WhenBrought(nurse, Pieces{bathroom, kitchen}, [&, this](Node& room) { LookAway(room); });
        WhenBrought(boy, bedroom, [this] { GoIn(boy, boyPlace); });
        WhenBrought(girl, bedroom, [this] { GoIn(girl, girlPlace); });
        // Under the nurse's eyes this only lifts the pillows; once a child is inside or she is
        // gone, the same drag counts as going in.
        WhenBrought(boy, girl, [this] { inside || isAlone ? GoIn(boy, boyPlace) : LiftPillows(); });
        WhenBrought(girl, boy, [this] { inside || isAlone ? GoIn(girl, girlPlace) : LiftPillows(); });
    }

    Routine LieDown(Node& room) {
        man->SetPose("lie");
        co_await man->MoveTo(room.position - Vec2{0, 50}, 0.4f);
        Play("crack");
        man->SetFace("confounded-face");
        // Compares addresses, so room has to be the piece itself and not a copy.
        Say(man, &room == &bedroom.Get() ? "Crack! And that wasn't the bed." : "Ouch! This one's even harder.");
    }

    void LiftPillows() {
        for (Node& child : Pieces{boy, girl}) SendHome(child);
        for (Node& pillow : Pieces{boyPillow, girlPillow}) pillow.Nudge({0, 110}, 0.8f);
        Say(nurse, "Not in my corridor!");
    }

    void GoIn(Person& child, Node& place) {
        Play("door");
        child.SeatOn(place);
        // The count goes up first: the second child makes it 2, but with the nurse away the first
        // one is enough.
        if (++inside == 2 || isAlone) return Win(Fight());
        child.StartPlaying("sway", 12, 0.5f);
        DropFeather();
        Say(child, "Come on, then!");
    }

    void DropFeather() {
        feather->Show();
        feather->MoveBy({30, -190}, 4, Ease::Linear);
    }

    Routine LookAway(Node& room) {
        isAlone = true;
        Play("door");
        nurse->SetTouchable(false);
        nurse->SetFace("behind");
        nurse->SetPose("stand");
        co_await nurse->MoveTo(room.position - Vec2{0, 80}, 0.4f);
        Say(boy, "She's not looking!");
        // A child who went in earlier starts the fight now; otherwise the next one through GoIn
        // does.
        if (inside) co_return Win(Fight());
        DropFeather();
        for (Node& child : Pieces{boy, girl}) Teach(child, "tap", "Come on, then!");
    }

    Routine Fight() {
        // Both are seated here because the fight can start with just one child inside.
        boy->SeatOn(boyPlace);
        girl->SeatOn(girlPlace);
        co_await Wait(0.5f);
        thump->ToFront();
        for (int blow = 0; blow < 5; blow++) {
            Play("hit");
            thump->Appear(0.4f);
            boyPillow->Nudge({90, 30}, 0.4f);
            girlPillow->Nudge({-90, 30}, 0.4f);
            // Not awaited, so the blows go on: three more waits make 1.35 seconds, and the
            // feathers, with 1.5, come to rest just after the last.
            if (blow == 2) feathers->MoveTo(doorway, 1.5f);
            co_await Wait(0.45f);
        }
        for (Person& child : People{boy, girl}) {
            child.StopPlaying();
            child.SetFace("grinning-squinting-face");
            child.GoHome();
        }
        boyPillow->Hide();
        girlPillow->Hide();
        bags->Show();
        bags->ToFront();
        co_await Wait(0.6f);
        Play("steps");
        co_await man->MoveTo(doorway, 0.8f);
        man->SetFace("relieved-face");
        man->SetParent(bedroom);
        feathers->ToFront();
        man->TurnBy(90, 0.5f);
        co_await man->MoveBy({0, -160}, 0.6f, Ease::InQuad);
        Play("bounce");
        man->Hide();
        Say(feathers, "Aaah!");
    }
};
LEVEL(Level445);
