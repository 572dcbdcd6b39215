/*
 * Reads a number from the keypad and has the boy take off that many things. The answer 2 wins
 * through Obey(); other numbers go by way of Wrong() to Overdo(), which plays a scene for the
 * count and then dresses him again. Taps on the boy or the teacher run ShowBoots(), which hints at
 * the two boots.
 */
#include "game/levels/framework/Level.h"

// He takes off one thing each time that he's told, and he has two boots.
class Level1034 : public LevelBase {
    PIECE(Label, entry);
    PIECE(Node, submit, keypad, wallpaper, mud);
    PIECE(Person, teacher, boy, swimmer);
    PIECES(Node, boots, 2);
    PIECES(Node, socks, 2);

    void Start() override {
        WhenClicked(submit, [this] {
            Play("buttonClick");
            // std::stoi throws on an empty string, so an empty entry has to stop here.
            if (entry->Text().empty()) return;
            int times = std::stoi(entry->Text());
            if (times == 2) Win(Obey());
            else Wrong(entry, [this, times] { Overdo(times); });
        });
        WhenTapped(boy, [this] { ShowBoots(); });
        WhenTapped(teacher, [this] {
            Say(teacher, "Boots! Off!");
            ShowBoots();
        });
    }

    Routine ShowBoots() {
        Lock lock(teacher, boy);
        for (Node& boot : boots) {
            Play("tick");
            co_await boot.Nudge({0, 40});
        }
        Say(boy, "This one? Or that one?");
    }

    void TakeOff(Node& piece) {
        Play("plop");
        piece.Hide();
    }

    Routine Obey() {
        for (Node& boot : boots) {
            Say(teacher, "Boots off!");
            co_await Wait(1);
            Play("plop");
            // Twice its own x sends a boot outward on its own side: one at -40 moves by -80 and
            // ends at -120.
            co_await boot.MoveBy({boot.position.x * 2, 0}, 0.4f);
        }
        teacher->SetFace("relieved-face");
        Say(boy, "Well, why didn't you say so?");
    }

    Routine Overdo(int times) {
        Lock lock(keypad, boy);
        entry->SetText("");
        if (times == 0) co_await Hug();
        // The tests add up instead of excluding each other: 3 takes both boots and a sock, 4 to 9
        // also swap the boy for the swimmer, and 10 or more bring down the wallpaper as well.
        if (times > 0) TakeOff(boots[0]);
        if (times == 1) Say(boy, "Hop! Hop! What about the other one?");
        if (times > 2) {
            TakeOff(boots[1]);
            TakeOff(socks[0]);
        }
        if (times == 3) Say(boy, "Brr! The other sock, too?");
        if (times > 3) boy->ReplaceWith(swimmer);
        if (times > 3 && times < 10) Say(swimmer, "Are we going swimming?");
        if (times > 9) {
            Say(swimmer, "There's only the wallpaper left!");
            co_await wallpaper->MoveBy({0, -700}, 0.8f, Ease::InQuad);
        }
        co_await Wait(2.5f);
        // Undoes whatever the count has hidden. The second sock isn't in the list because
        // TakeOff() isn't called on it.
        for (Node& piece : Pieces{boots[0], boots[1], socks[0], boy}) piece.Show();
        swimmer->Hide();
        wallpaper->GoHome();
    }

    Routine Hug() {
        Say(boy, "You're not telling me off? I love you!");
        boy->SetPose("hug");
        co_await boy->MoveBy({-170, 0}, 0.4f);
        Play("squirt");
        mud->Show();
        teacher->SetFace("grimacing-face", 2);
        co_await Wait(1);
        boy->SetPose("stand");
        co_await boy->GoHome();
    }
};
LEVEL(Level1034);
