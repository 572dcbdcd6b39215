/*
 * Drops a lamp on the captain to get his patch, which then lets the teddy in at the pirates' door.
 * Arrive() starts after 4 seconds and sets isThere when the captain is under the lamp, 2.4 seconds
 * later. Swipes and the sabre lead to Cut(), which needs isThere to bring the lamp down. The patch
 * comes loose there, and bringing it to the teddy wins through Enter().
 */
#include "game/levels/framework/Level.h"

// The captain needs his eye patch less than the teddy does.
class Level1039 : public LevelBase {
    PIECE(Node, teddy, eye, lamp, ropes, worn, patch, sabre, under, hat, inside, bucket);
    PIECES(Node, doors, 2);
    PIECE(Person, captain);
    static constexpr float comes = 4, walk = 2.4f;
    bool isThere = false, tooEarly = false, cut = false;

    void Start() override {
        WhenBrought(teddy, doors, [&, this](Node& door) { Knock(door); });
        WhenSwiped(ropes, "left", [this] { Cut(); });
        WhenSwiped(ropes, "right", [this] { Cut(); });
        WhenSwiped(lamp, "down", [this] { Cut(); });
        WhenPasses(sabre, ropes, [this] { Cut(); });
        WhenBrought(patch, teddy, [this] { Win(Enter()); });
        After(comes, [this] { Arrive(); });
    }

    Routine Arrive() {
        if (IsOver()) co_return;
        Play("door");
        captain->PopIn();
        co_await captain->MoveTo(under, walk, Ease::Linear);
        isThere = true;
        if (tooEarly) Cut();
        else Say(captain, "Arr! What a nice warm lamp!");
    }

    // Once the captain is there, the doors stay shut.
    void Knock(Node& door) {
        Play("knock");
        door.Shake(10);
        bool pirates = &door == &doors[1];
        bucket->SetShown(!pirates);
        Say(door, pirates ? "Pirates only! Where's your patch?" : "Out! I'm sweeping!");
        // Once he is there the fall is played by itself, without going through Res().
        if (isThere) Fly();
        else Res(Fly());
    }

    Routine Fly() {
        Lock lock(teddy);
        teddy->LetGo();
        Play("fall");
        teddy->TurnBy(720, 0.85f);
        co_await teddy->JumpTo(teddy->Home(), 300, 0.85f);
    }

    Routine Cut() {
        if (cut) co_return;
        Play("swish");
        if (!isThere) {
            lamp->Shake(30, 1);
            // A cut while he is walking is remembered, and Arrive() repeats it: one at 5 seconds
            // brings the lamp down at about 6.4. Before he has appeared it is lost and must be
            // made again.
            tooEarly = captain->IsShown();
            if (!tooEarly) Say(teddy, "It's swinging. But nobody's under it yet.");
            co_return;
        }
        // Set before the first wait, so that a second swipe during the fall returns at the top.
        cut = true;
        ropes->Hide();
        co_await lamp->MoveTo(hat, 0.45f, Ease::InQuad);
        Play("hit");
        captain->SetFace("face-with-spiral-eyes");
        captain->SetPose("sit");
        lamp->MoveBy({-130, -210}, 0.4f);
        Play("snap");
        // The loose patch first takes the place of the worn one, so it seems to fly off his face.
        patch->SetPlace(worn->Place());
        worn->ReplaceWith(patch);
        co_await patch->JumpTo(patch->position + Vec2{130, -200}, 60, 0.5f);
        // Home is now where it landed, so sending it home won't put it back on the captain.
        patch->SetHome(patch->position);
        Say(captain, "I'm seeing stars! With both eyes!");
    }

    Routine Enter() {
        co_await patch->SeatOn(eye);
        // Hung on the teddy once it is seated, so it shrinks and travels with him through the
        // door.
        patch->SetParent(teddy);
        Play("door");
        doors[1].ScaleTo(Vec2{0.15f, 1}, 0.4f);
        Say(doors[1], "Captain!");
        Play("music");
        co_await Wait(1);
        teddy->ScaleTo(0.6f, 1);
        co_await teddy->MoveTo(inside, 1);
    }
};
LEVEL(Level1039);
