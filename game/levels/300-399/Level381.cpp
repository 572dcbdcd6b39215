/*
 * The bow sweeps by itself, Step shows the aim for whichever snowman it points at, and a tap
 * shoots at that one. Shooting at a nose that's already there splits it into two halves, which
 * must be picked up and go through the bag like whole arrows. The level is won when all four noses
 * are shown.
 */
#include "game/levels/framework/Level.h"

// He does what he is famous for: the second shot splits the first, and then there are four noses.
class Level381 : public LevelBase {
    PIECE(Node, button, bow, arrowInHand, quiver);
    PIECE(Person, robin);
    PIECES(Node, snowmen, 4);
    PIECES(Node, aims, 4);
    PIECES(Node, noses, 4);
    PIECES(Node, arrowsInBag, 4);        // the last two are halves
    PIECES(Node, halves, 2);
    static constexpr float ranges[] = {40, 23, 5, -17, -38};         // degrees, between which he aims at each of them
    static constexpr float rotateSpeed = 10;
    // Load counts up used and PutBack counts up inBag, so the bag is empty when they're equal. The
    // halves land in slots 2 and 3, and a third PutBack would overrun arrowsInBag.
    int used = 0, inBag = 2;
    bool splitted = false;

    void Start() override {
        // The whole span is 78 degrees, which takes 7.8 seconds at this speed.
        bow->TurnTo(ranges[4], (ranges[0] - ranges[4]) / rotateSpeed, Ease::Linear).Loop();
        WhenTapped(Pieces{button, bow}, [this] { arrowInHand->IsShown() ? Aim() : Excuse(); });
        for (Node& half : halves) {
            WhenTapped(half, [this, &half] { PutBack(half); });
            WhenBrought(half, Pieces{quiver, robin}, [this, &half] { PutBack(half); });
            WhenBrought(half, snowmen, [this, &half] {
                PutBack(half);
                Say(robin, "By hand? With my reputation?");
            });
        }
    }

    void Step() override {
        for (int i = 0; i < aims.size(); i++) aims[i].SetShown(!IsOver() && ranges[i + 1] < bow->angle && bow->angle < ranges[i]);
    }

    void Excuse() { Say(robin, used < inBag ? "Hang on! Carrots are slippery." : "Half a carrot's still a nose! Pick them up."); }

    void Aim() {
        for (int i = 0; i < aims.size(); i++)
            if (aims[i].IsShown()) return Shoot(noses[i]);
    }

    void Shoot(Node& nose) {
        // Must be read before Fly, which shows the nose.
        bool second = nose.IsShown();
        if (second && (splitted || used == 2)) return Say(robin, "He's already got one.");
        Play("shoot");
        arrowInHand->Hide();
        After(1, [this] { Load(); });
        // The halves start from where the nose sits, so this has to come before Fly moves the nose
        // to the bow.
        if (second) Split(nose);
        Fly(nose, bow);
        Node* left = nullptr;
        for (int i = 0; i < noses.size(); i++)
            if (!noses[i].IsShown()) left = &snowmen[i];
        if (!left) Sneeze();
        else if (used == 2 && !splitted) Res(Cry(*left));
    }

    void Split(Node& nose) {
        splitted = true;
        Play("crack");
        for (Node& half : halves) Fly(half, nose);
        After(2, [this] {
            Play("knock");
            quiver->Shake(12);
        });
    }

    void Fly(Node& carrot, const Node& from) {
        // The target is the carrot's own place, saved before SetPlace overwrites it.
        Vec2 place = carrot.position;
        carrot.SetPlace(from.Place());
        carrot.Show();
        carrot.MoveTo(place, 0.2f);
    }

    void PutBack(Node& half) {
        Play("snap");
        half.Hide();
        arrowsInBag[inBag++].Show();
        Load();
    }

    void Load() {
        // Both the timer in Shoot and PutBack come here, so a second arrow is never drawn while
        // one is in hand.
        if (arrowInHand->IsShown() || used == inBag) return;
        arrowsInBag[used++].Hide();
        arrowInHand->PopIn(0.2f);
    }

    Routine Cry(Node& snowman) {
        co_await Wait(0.3f);
        Play("cry");
        snowman.SetMood("sad");
        Say(snowman, "Dothing for be, then?");
    }

    void Sneeze() {
        Win(2);
        After(0.5f, [this] {
            Play("sneeze");
            for (Node& snowman : snowmen) snowman.Nudge({-30, 0});
        });
    }
};
LEVEL(Level381);
