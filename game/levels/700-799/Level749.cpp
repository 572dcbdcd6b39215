/*
 * Gives the horse a second head so that both brothers can sit in front. Open() brings out the
 * hobby, bringing that to the horse sets twoHeads, and from then on Mount() seats a brother; the
 * second one seated wins. Without twoHeads, Mount() ends in Sulk(). The coin in Toss() changes
 * nothing that the win depends on.
 */
#include "game/levels/framework/Level.h"

// With a second head the horse has two fronts.
class Level749 : public LevelBase {
    PIECE(Node, horse, tail, chest, openChest, hobby, lawn, coin);
    PIECES(Person, brothers, 2);
    PIECES(Node, seats, 2);
    bool twoHeads = false;
    int riders = 0;

    void Start() override {
        WhenTapped(chest, [this] { Open(); });
        WhenTapped(coin, [this] { Toss(); });
        WhenBrought(hobby, horse, [this] {
            Play("snap");
            twoHeads = true;
            hobby->SeatOn(tail);
        });
        WhenBrought(brothers, horse, [this](int i) { Mount(i); });
        // Once on the tail the hobby is part of the horse, so a brother brought to it mounts just
        // the same.
        WhenBrought(brothers, hobby, [this](int i) {
            if (twoHeads) Mount(i);
            else Refuse(brothers[i], brothers[i], "A front with no legs! I'd have to do the running.");
        });
    }

    Routine Open() {
        Play("jump");
        chest->ReplaceWith(openChest);
        hobby->Show();
        Lock lock(hobby);
        co_await hobby->JumpTo(lawn->position, 160, 0.7f);
        // Set after the landing, so from now on the hobby goes back to the lawn when sent home.
        hobby->SetHome(lawn->position);
    }

    Routine Toss() {
        Lock lock(coin);
        Play("coin");
        co_await coin->JumpTo(coin->position, 130, 0.7f);
        Say(brothers[0], "Heads! I've got one!");
        co_await Wait(1.2f);
        Say(brothers[1], "Me, too!");
    }

    void Mount(int who) {
        // 1 - who is the other brother: 0 gives 1 and 1 gives 0.
        Person &rider = brothers[who], &other = brothers[1 - who];
        if (!twoHeads) return Res(Sulk(rider, other));
        Play("horse");
        rider.SeatOn(seats[riders]);
        // The first rider is mirrored and the second isn't, so they face opposite ways. std::abs
        // makes this hold whichever sign the scale had before.
        rider.scale.x = riders == 0 ? -std::abs(rider.scale.x) : std::abs(rider.scale.x);
        rider.SetPose("sit");
        rider.SetFace("grinning-face");
        if (++riders == brothers.size()) Win(Ride());
    }

    Routine Sulk(Person& rider, Person& other) {
        co_await rider.MoveTo(seats[0], 0.2f);
        rider.SetFace("grinning-face");
        Play("cry");
        other.SetFace("loudly-crying-face");
        other.TurnTo(90, 0.3f);
        Say(other, "But I want to sit in front!");
        co_await Wait(0.6f);
        co_await other.Shake(20, 1.4f);
    }

    Routine Ride() {
        co_await Wait(0.5f);
        for (Person& rider : brothers) {
            Say(rider, "Gee up!");
            co_await Wait(0.5f);
        }
        Play("horse");
        horse->SetMood("puzzled");
    }
};
LEVEL(Level749);
