#include "game/levels/framework/Level.h"

// Rapunzel's hair is short, but four dwarfs' beards are as long as the tower.
class Level179 : public LevelBase {
    PIECES(Node, dwarfs, 3);
    PIECES(Node, places, 3);             // above the one on the lantern, and two below him
    PIECE(Node, holder, sill, hay);
    PIECE(Person, prince, rapunzel);
    Node* hanging[3] = {};

    void Start() override {
        WhenBrought(dwarfs, places, [this](Node& dwarf, int i) { Hang(dwarf, i); });
        WhenBrought(dwarfs, dwarfs, [this](Node& dwarf, Node& other) { Join(dwarf, other); });
        WhenBrought(prince, Pieces{places[0], places[1], places[2], holder}, [this] { Res(Pull()); });
        WhenTapped(prince, [this] { Res(Pull()); });
    }

    // On the ground one holds the other's beard, and wherever he is then taken he brings him along.
    void Join(Node& dwarf, Node& other) {
        for (int place : {0, 1, 2})
            if (hanging[place] == &other) return Hang(dwarf, place);
        Play("snap");
        Say(dwarf, "Ow! My beard!");
        dwarf.SetParent(other);
        dwarf.MoveTo(Vec2{0, 110}, 0.2f);
        dwarf.takesTouches = false;
    }

    // At the bottom he needs a beard to hold on to. Who finds his place taken hangs on below.
    void Hang(Node& dwarf, int place) {
        if (place == 2 && !hanging[1]) place = 1;
        while (place < places.size() && hanging[place]) place++;
        if (place == places.size()) return Refuse(dwarf, holder, "There's still room ABOVE me!");
        hanging[place] = &dwarf;
        dwarf.SeatOn(places[place]);
        Play("snap");
        for (Node& rider : dwarfs)
            if (rider.Parent() == &dwarf) {
                rider.SetParent(GetNode());
                Hang(rider, 0);
            }
        if (hanging[0] && hanging[1] && hanging[2]) Win(Climb());
        else if (!place) Say(dwarf, "I've got the window!");
        else Say(holder, hanging[0] ? "Ow! My beard!" : "Ow! And who's holding me?");
    }

    Routine Climb() {
        co_await Wait(0.5f);
        prince->ToFront();
        Node* chain[] = {hanging[2], hanging[1], &holder.Get(), hanging[0]};
        for (Node* dwarf : chain) {
            prince->MoveTo(*dwarf, 0.6f);
            Say(*dwarf, "Ow!");
            co_await Wait(0.6f);
        }
        prince->MoveTo(sill->position - Vec2{0, 120}, 0.5f);      // so that they can look at each other
        prince->SetFace("grinning-squinting-face");
        rapunzel->SetFace("smiling-face-with-heart-eyes");
    }

    // With nobody at the window to hold on to, they all fall.
    Routine Pull() {
        bool reaches = hanging[1] && !hanging[0];
        Say(prince, reaches ? "Heave!" : "I can't reach!");
        co_await prince->JumpTo(prince->position, 150, 0.6f);
        Play("fall");
        if (!reaches) co_return;
        for (Node* dwarf : {&holder.Get(), hanging[1], hanging[2]})
            if (dwarf) dwarf->MoveTo(hay, 0.7f, Ease::InQuad);
    }
};
LEVEL(Level179);
