/*
 * Coal makes the engine hot and wins through Heat, whether it is brought by itself or with the
 * snowman. Cool, Shut and Cover are short scenes that lock their piece while they play. Cheer has
 * a lasting effect, as the gift stays on its wagon. Heat is one long scene, from the fire to the
 * train's departure.
 */
#include "game/levels/framework/Level.h"

// A steam engine of 37 degrees is ice-cold, and what the snowman wears as a button is coal.
class Level456 : public LevelBase {
    PIECE(Node, bed, engine, face, flame, blanket, snowman, pane, closed, ice, mum, tears, handkerchief);
    PIECE(Label, thermometer);
    PIECES(Node, coals, 3);
    PIECES(Node, gifts, 2);
    PIECES(Node, wagons, 2);
    PIECE(Person, doctor);
    PICTURE(warm, happyWagon);

    void Start() override {
        WhenBrought(coals, engine, [&, this](Node& coal) { Win(Heat(coal)); });
        WhenBrought(snowman, engine, [this] {
            SendHome(snowman);
            Win(Heat(coals[0]));
        });
        WhenBrought(gifts, wagons, [&, this](Node& gift, Node& wagon) { Cheer(wagon, gift); });
        WhenBrought(ice, engine, [this] { Cool(); });
        WhenTapped(pane, [this] { Shut(); });
        WhenSwiped(blanket, "up", [this] { Cover(); });
    }

    // Each takes one.
    void Cheer(Node& wagon, Node& gift) {
        // The picture is the only record that a wagon has its gift, so this test must come before
        // SetPicture.
        if (wagon.Shows(happyWagon)) return Refuse(gift, wagon, "I've got one already!");
        Play("snap");
        wagon.SetPicture(happyWagon);
        // As a child of the wagon, the gift rides along when Heat moves it.
        gift.SetParent(wagon);
        gift.SeatOn(*wagon.Find("load"));
    }

    Routine Cool() {
        Lock lock(ice);
        thermometer->SetText("36");
        engine->Shake(10, 1);
        Say(doctor, "36! Even better!");
        co_await Wait(2);
        thermometer->SetText("37");
    }

    Routine Shut() {
        Lock lock(pane);
        Play("door");
        closed->Appear(2);
        co_await Wait(0.6f);
        Play("knock");
        coals[0].Punch(0.6f);
        // With the 0.6 above this makes 2 seconds, the time given to closed, so pane stays locked
        // for all of it.
        co_await Wait(1.4f);
    }

    Routine Cover() {
        Lock lock(blanket);
        Play("slide");
        co_await blanket->MoveBy({0, 110}, 0.4f);
        engine->Shake(10, 1);
        co_await Wait(1);
        co_await blanket->GoHome();
    }

    Routine Heat(Node& coal) {
        // Taken from its parent first, so that a snowman on his way home can't carry the coal
        // along.
        coal.SetParent(GetNode());
        co_await coal.SeatOn(flame);
        coal.Hide();
        Play("fire");
        flame->ScaleTo(2.6f, 0.5f);
        face->SetPicture(warm);
        co_await Wait(0.6f);
        Play("pop");
        thermometer->Vanish();
        doctor->SetFace("face-screaming-in-fear");
        Say(doctor, "400 degrees!");
        co_await Wait(1.4f);
        handkerchief->Hide();
        tears->SetPicture(warm);
        Say(mum, "At last!");
        co_await Wait(1.2f);
        Play("train");
        Say(engine, "TOOOT!");
        co_await Wait(0.5f);
        // Not awaited, so the wagons set off together with the bed, which covers the same 900 in
        // 1.6 seconds instead of 2.
        for (Node& wagon : wagons) wagon.MoveBy({900, 0}, 2, Ease::InQuad);
        co_await bed->MoveBy({900, 0}, 1.6f, Ease::InQuad);
    }
};
LEVEL(Level456);
