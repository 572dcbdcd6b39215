/*
 * Gets three things out of the bag, one per tap or shake: hat, lunch, then phone. out counts them
 * and picks both the thing and its landing place. Tapping the phone or bringing it to the referee
 * opens the big one, and tapping call wins with Soup().
 */
#include "game/levels/framework/Level.h"

// Whoever has a knitted hat and a heart on his lunch box has a mother.
class Level746 : public LevelBase {
    PIECE(Node, bag, bobble, hat, lunch, phone, big, call, light, cloth, tunnel);
    PIECE(Person, referee, mum);
    PIECES(Person, team, 6);
    PIECES(Node, places, 3);
    int out = 0;

    void Start() override {
        WhenTapped(bag, [this] { Drop(); });
        // A shake isn't aimed at the bag, so the lock that Drop() holds has to be asked about
        // here.
        WhenShaken([this] { if (!bag->IsLocked()) Drop(); });
        WhenTapped(phone, [this] { phone->ReplaceWith(big); });
        WhenBrought(phone, referee, [this] { phone->ReplaceWith(big); });
        WhenTapped(call, [this] { Win(Soup()); });
    }

    Routine Drop() {
        if (out == places.size()) co_return Say(referee, "Don't you dare call her!");
        Node& thing = Pieces{hat, lunch, phone}[out];
        Lock lock(bag, thing);
        bobble->Hide();
        Play("pop");
        thing.Show();
        co_await thing.JumpTo(places[out++].position, 140, 0.5f);
        // Where it landed becomes its home, so a later trip home ends here.
        thing.SetHome(thing.position);
        // out has already gone up: it is 1 or 2 after hat and lunch, and 3 after the phone, which
        // brings no blush.
        if (out < places.size()) referee->SetFace("flushed-face", 2);
    }

    Routine Soup() {
        Play("phone");
        big->Hide();
        co_await Wait(1);
        light->FadeIn(0.3f);
        mum->PopIn();
        Say(mum, "Paul! Your tea's ready!");
        co_await Wait(1.5f);
        referee->SetFace("flushed-face");
        Say(referee, "Not now, Mum!");
        co_await Wait(1.5f);
        Play("whistle");
        cloth->PopIn();
        co_await Wait(1);
        referee->SetPose("walk");
        Play("steps");
        co_await referee->MoveTo(tunnel, 1.2f);
        referee->Vanish();
        for (Person& player : team) {
            player.SetPose("cheer");
            player.SetFace("star-struck");
        }
        Say(team[2], "Hooray. Shhh!");
    }
};
LEVEL(Level746);
