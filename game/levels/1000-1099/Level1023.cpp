/*
 * Lets a thirsty man drink a cloud once it has a hole in it. Whether hole is shown is the state
 * that counts: Prick shows it when the spine reaches the cloud, and Suck, called for the straw or
 * the hat, then wins with Drink. Without a hole, Suck sends both home and says the refusal it was
 * given.
 */
#include "game/levels/framework/Level.h"

// A cloud is drunk like a packet of juice: a hole first, and then a straw, of which his hat is full.
class Level1023 : public LevelBase {
    PIECE(Node, cloud, hole, spine, cactus, hat, straw, sip);
    PIECE(Person, man);
    static constexpr float rooted = 90;          // so far the cactus holds on to its spine

    void Start() override {
        WhenBrought(spine, cloud, [this] { Prick(); });
        WhenDropped(spine, [this] {
            // Dropped 60 from home, the spine goes back; at 120 it is out and stays where it lies.
            // Once there's a hole it may lie anywhere.
            if (spine->FromHome() > rooted || hole->IsShown()) return;
            SendHome(spine);
            Say(man, "What a long spine! Won't it come out?");
        });
        WhenBrought(straw, cloud, [this] { Suck("It only bends. There's no hole!"); });
        WhenBrought(hat, cloud, [this] { Suck("Not a drop! It's shut tight as a drum."); });
        WhenTapped(straw, [this] { Suck("It's just a straw. What do I stick it in?"); });
    }

    void Prick() {
        if (hole->IsShown()) return Say(cactus, "One hole is enough. But how do you drink from it?");
        Play("pop");
        hole->PopIn();
        cloud->Shake(14);
        SendHome(spine);
        Say(cactus, "There's your hole. Now, how do you drink from it?");
    }

    void Suck(const std::string& refusal) {
        if (hole->IsShown()) return Win(Drink());
        SendHome(straw);
        SendHome(hat);
        Say(man, refusal);
    }

    Routine Drink() {
        hat->GoHome();
        // On the level's own node it no longer moves with what carried it, so the hat can go home
        // without it.
        straw->SetParent(GetNode());
        straw->SeatOn(sip);
        man->SetFace("kissing-face");
        co_await cloud->MoveTo({sip->position.x - 8, sip->position.y + 190}, 0.6f);
        Play("drink");
        // Runs beside the cloud's shrinking, both for two seconds, so he swells as it empties.
        man->ScaleTo({man->scale.x * 1.5f, man->scale.y}, 2);
        co_await cloud->ScaleTo({0.3f, 0.5f}, 2);
        straw->Vanish();
        man->SetFace("relieved-face");
        Play("burp");
        Say(man, "Burp!");
        co_await Wait(0.6f);
        Play("thunder");
        man->Shake(16);
    }
};
LEVEL(Level1023);
