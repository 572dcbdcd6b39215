/*
 * Any animal can meet any tray, and Offer compares the eaters inside with the sandwiches. If they
 * agree, Serve settles the pair and the last of four wins with Eat. If not, the matter waits in
 * `mistake` until the drop, and then Complain ends the try. Talk and Blink are hints that change
 * nothing in the count.
 */
#include "game/levels/framework/Level.h"

// Two eyes look out for each person in a costume. Nobody looks out of the lion: it's one.
class Level846 : public LevelBase {
    PIECE(Node, bear, horse, dragon, lion);
    PIECE(Person, cook);
    PIECES(Node, trays, 4);
    PIECES(Node, eyes, 12);
    PIECES(Node, palms, 2);
    PIECES(Person, crew, 6);
    VALUE(std::vector<int>, people, sandwiches);
    int served = 0;
    Action mistake;                          // while a wrong tray is only held there

    void Start() override {
        Pieces animals{bear, horse, dragon, lion};
        // One handler for each of the 16 pairs. Both numbers are captured by value, as they change
        // while the loops run.
        for (int i = 0; i < animals.size(); i++)
            for (int tray = 0; tray < trays.size(); tray++)
                WhenBrought(animals[i], trays[tray], [this, &animal = animals[i], i, tray] {
                    Offer(animal, people[i], trays[tray], sandwiches[tray]);
                });
        WhenDropped(Pieces{bear, horse, dragon, lion, trays[0], trays[1], trays[2], trays[3]}, [this] {
            // Emptied before it is run, so a mistake counts once and a later drop can't repeat it.
            if (Action then = std::exchange(mistake, nullptr)) then();
        });
        WhenTapped(horse, [this] { Talk(horse, "Neigh, neigh!", horse, "... Is it lunchtime?"); });
        WhenTapped(lion, [this] { Talk(lion, "ROAAAR!", horse, "Very lifelike!"); });
        Blink();
    }

    // The texts are taken by value because the second is needed after the wait, when a reference
    // to the caller's temporary string would no longer hold.
    Routine Talk(Node& one, std::string first, Node& other, std::string second) {
        Say(one, first);
        co_await Wait(1.2f);
        Say(other, second);
    }

    Routine Blink() {
        while (true) {
            co_await Wait(3);
            for (Node& eye : eyes) eye.ScaleTo(Vec2{1, 0.1f}, 0.1f);
            co_await Wait(0.15f);
            for (Node& eye : eyes) eye.ScaleTo(Vec2{1, 1}, 0.1f);
        }
    }

    void Offer(Node& animal, int eaters, Node& tray, int food) {
        // For two eaters, three sandwiches burst the zip, one starts a quarrel, and none makes
        // them ask for lunch.
        if (eaters == food) return Serve(animal, tray);
        if (animal.IsHeld() || tray.IsHeld()) {
            // Whether the two still meet is asked at the drop, so dragging a tray across the wrong
            // animal costs nothing.
            mistake = [=, this, &animal, &tray] { if (animal.Meets(tray)) Offer(animal, eaters, tray, food); };
        } else if (food > eaters) Res(Complain(animal, tray, "Too much! ... Burp. My zip!"));
        else Res(Complain(animal, tray, food ? "That's mine! No, mine! ... Rrrip." : "Very funny. Where's lunch?"));
    }

    void Serve(Node& animal, Node& tray) {
        Play("snap");
        for (Node* piece : {&animal, &tray}) SetDraggable(*piece, false);
        animal.GoHome();
        // Goes by the animal's home, not its position, since it may still be on its way there.
        tray.MoveTo(animal.Home() + Vec2{0, -90}, 0.4f);
        if (++served == trays.size()) Win(Eat());
    }

    Routine Complain(Node& animal, Node& tray, std::string words) {
        animal.GoHome();
        co_await tray.MoveTo(animal.Home() + Vec2{0, -60}, 0.4f);
        // The lion swallows the tray whole, so the cook complains instead and `words` goes unused.
        if (&animal == &lion.Get()) {
            Play("eat");
            tray.Vanish();
            Say(cook, "My tray! And where's my hat?");
        } else {
            Play("scratch");
            animal.Shake(20, 1);
            Say(animal, words);
        }
        co_await Wait(1);
    }

    Routine Eat() {
        co_await Wait(0.6f);
        Play("zip");
        for (Person& member : crew) {
            member.ToFront();
            member.PopIn();
        }
        Say(crew[1], "Mmm! And who's in the lion?");
        co_await Wait(2.4f);
        Play("lion");
        Say(lion, "ROAR?");
        for (int i = 0; i < crew.size(); i++) {
            crew[i].SetFace("face-screaming-in-fear");
            // Two rows of three on the first palm: crew 0 to 2 land 60 higher at -70, 0 and 70,
            // and crew 3 to 5 below them at the same widths.
            crew[i].JumpTo(palms[0].position + Vec2{-70 + 70.f * float(i % 3), i < 3 ? 60.f : 0}, 60, 0.8f);
        }
    }
};
LEVEL(Level846);
