/*
 * Marches two soldiers off so that the teddy can eat, and wins when both are gone. WindUp() does
 * the work and counts them in marched; the second one starts Feast(). Tapping them, tickling them
 * and offering food just play short scenes, after which they are watching again. LookAway() counts
 * the soldiers turned round at the moment, which changes the teddy's line and nothing else.
 */
#include "game/levels/framework/Level.h"

// Toys only eat when nobody is looking, and tin soldiers march off when somebody winds them up.
class Level1038 : public LevelBase {
    PIECE(Node, key, mouse, teddy, feather);
    PIECES(Person, soldiers, 2);
    PIECES(Node, holes, 2);
    PIECES(Node, meal, 3);
    static constexpr float turn = 360;
    int marched = 0, lookingAway = 0;

    void Start() override {
        for (int i : {0, 1}) {
            WhenBrought(key, soldiers[i], [this, i] { WindUp(i); });
            WhenTapped(soldiers[i], [this, i] { LookAway(i); });
            WhenBrought(feather, soldiers[i], [this, i] { Sneeze(i); });
        }
        WhenBrought(meal, teddy, [&, this](Node& dish) { Stare(dish); });
        WhenTapped(mouse, [this] { Run(); });
    }

    Routine WindUp(int i) {
        Person& soldier = soldiers[i];
        // Key and soldier stay locked until he has fallen out of view, as the lock lives as long
        // as the routine.
        Lock lock(key, soldier);
        Play("snap");
        soldier.GoHome();
        co_await key->MoveTo(holes[i], 0.25f);
        Loop("scratch");
        co_await key->TurnBy(turn, 0.9f, Ease::Linear);
        StopSounds();
        // Not awaited, so the key travels home while he starts to march.
        key->GoHome();
        Play("steps");
        soldier.SetPose("walk");
        soldier.SetFace("beaming-face-with-smiling-eyes");
        Say(soldier, "Left, right, left, right!");
        // Soldier 0 leaves to the left and soldier 1 to the right, and then he drops.
        co_await soldier.MoveBy({i == 0 ? -230.f : 230.f, 0}, 1.2f, Ease::Linear);
        Play("fall");
        co_await soldier.MoveBy({0, -900}, 0.6f, Ease::InQuad);
        soldier.Hide();
        // Counted after the fall, so the feast waits until the last one is hidden.
        if (++marched == soldiers.size()) Win(Feast());
    }

    Routine LookAway(int i) {
        Lock lock(soldiers[i]);
        soldiers[i].SetFace("behind");
        Play("eat");
        // Reaches 2 when the second soldier is tapped within the 1.2 seconds that the first is
        // turned away.
        if (++lookingAway == 2) Say(teddy, "Chomp, chomp! If only they'd go for a walk!");
        else Say(teddy, marched == 0 ? "Chomp! One quick bite. But the other one's watching!" : "Chomp! One quick bite.");
        co_await Wait(1.2f);
        lookingAway--;
        Play("scratch");
        soldiers[i].SetFace("neutral-face");
    }

    void Sneeze(int i) {
        Play("sneeze");
        soldiers[i].SetFace("sneezing-face", 1.2f);
        Say(teddy, "Chomp! And he's looking again.");
        SendHome(feather);
    }

    void Stare(Node& dish) {
        Play("scratch");
        for (Person& soldier : soldiers) soldier.SetFace("face-with-monocle", 1.2f);
        Refuse(dish, teddy, "Not while they're looking!");
    }

    Routine Run() {
        Lock lock(mouse);
        Play("zip");
        co_await mouse->MoveBy({260, 0}, 0.5f);
        co_await mouse->GoHome();
    }

    Routine Feast() {
        for (Node& dish : meal) {
            Play("eat");
            co_await dish.MoveTo(teddy, 0.3f);
            dish.Vanish(0.2f);
            teddy->Punch(0.1f);
            co_await Wait(0.4f);
        }
        Play("burp");
        Say(teddy, "Buuurp! Pardon.");
    }
};
LEVEL(Level1038);
