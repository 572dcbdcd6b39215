/*
 * Call lets a penguin in or out of a hole and updates the tourists who look at it. Surplus
 * compares what a tourist sees with his wish, and everything else builds on it: the faces, the
 * cameras and the guide's question. Winning still takes a tap on the guide, whose TakePhotos
 * checks them all again.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <fmt/format.h>

// Each penguin gets into two photos: one from the side, and one from the front.
class Level53 : public LevelBase {
    PIECES(Node, holes, 25);             // row by row
    PIECES(Node, penguins, 25);
    PIECES(Person, tourists, 10);        // beside the rows, then below the columns
    PIECES(Label, wishes, 10);           // how many penguins each has paid for
    PIECES(Node, cameras, 10);
    PIECE(Node, flash);
    PIECE(Person, guide);
    PICTURE(camera, purse);
    static constexpr int side = 5, all = 14;

    void Start() override {
        WhenDrawn(holes, [this](int i) { Call(i); });
        WhenTapped(guide, [this] { TakePhotos(); });
    }

    // Tourists 0 to 4 look along the rows and 5 to 9 along the columns. Hole 13 is in row 13 / 5 =
    // 2 and column 13 % 5 = 3, so tourists 2 and 8 see it.
    bool Sees(int tourist, int hole) { return tourist < side ? hole / side == tourist : hole % side == tourist - side; }

    int CountOut() { return int(std::ranges::count_if(penguins, [](Node& penguin) { return penguin.IsShown(); })); }

    // How many too many he sees.
    int Surplus(int tourist) {
        int seen = 0;
        for (int i = 0; i < penguins.size(); i++) seen += Sees(tourist, i) && penguins[i].IsShown();
        // The label must begin with a number, since stoi throws otherwise.
        return seen - std::stoi(wishes[tourist].Text());
    }

    bool AreAllPleased() {
        for (int i = 0; i < tourists.size(); i++)
            if (Surplus(i) != 0) return false;
        return true;
    }

    void Call(int hole) {
        // Remembered before anything changes, because hiding the penguin would turn the answer
        // round.
        bool dives = penguins[hole].IsShown();
        Play(dives ? "plop" : CountOut() < all ? "pop" : "boil");
        if (dives) penguins[hole].Hide();
        else if (CountOut() < all) penguins[hole].PopIn(0.2f);
        else return Say(guide, "That was the last one!");
        // This comes after the penguin has moved, so the surplus is the new one. A refused
        // fifteenth penguin never gets here.
        for (int i = 0; i < tourists.size(); i++) {
            if (!Sees(i, hole)) continue;
            cameras[i].Nudge({0, 24});
            int surplus = Surplus(i);
            cameras[i].SetPicture(surplus > 0 ? purse : camera);
            tourists[i].SetFace(surplus == 0 ? "grinning-face" : surplus < 0 ? "confused-face" : "angry-face");
        }
        if (AreAllPleased()) Say(guide, "Everybody's ready! Shall I whistle?");
    }

    void TakePhotos() {
        for (Node& any : cameras) any.Nudge({0, 24});
        for (int i = 0; i < tourists.size(); i++) {
            // The first tourist with a surplus other than 0 speaks for all, and the return keeps
            // the level from being won.
            int surplus = Surplus(i);
            if (surplus == 0) continue;
            Play("camera");
            if (CountOut() == 0) Say(tourists[i], "Very nice holes.");
            else Say(tourists[i], surplus < 0 ? fmt::format("I paid for {}!", wishes[i].Text()) : "I'm not paying for that one!");
            return Wrong(guide);
        }
        Win(Smile());
    }

    Routine Smile() {
        Say(guide, "Smile!");
        co_await Wait(1);
        for (Node& any : cameras) {
            Play("camera");
            flash->SetPlace(any.Place());
            flash->Appear(0.2f);
            co_await Wait(0.2f);
        }
        Say(tourists[side - 1], "Funny. Yours looks just like mine!");
    }
};
LEVEL(Level53);
