/*
 * The haunt index drives the round: Turn sets eyes, fur and the swaying thing from the matching
 * entry in looks, and Hiss compares the tapped cat with that entry. The right cat leads to Chase,
 * which moves on to the next haunt or wins with Flee; a wrong one goes to Res with Laugh. Knock
 * only gives a hint and leaves the index alone.
 */
#include "game/levels/framework/Level.h"

// Something moves, and one cat looks straight at it. She has to hiss.
class Level805 : public LevelBase {
    PIECES(Node, cats, 4);               // top, left, right, bottom
    PIECES(Node, eyes, 4);
    PIECES(Node, fur, 4);                // on end
    PIECES(Node, haunts, 4);             // lamp, curtain, chair, wool
    PIECE(Node, rug, ghost, window);
    PIECE(Person, woman);
    struct Look {
        int scared;                      // the only cat that looks at the haunt
        std::vector<Vec2> ways;
    };
    const Vec2 up{0, 1}, left{-1, 0}, right{1, 0}, down{0, -1};
    // One entry for each haunt, its ways in the order of the cats. For the lamp, entry 0, the top
    // cat looks up and is the scared one, while the left cat looks left.
    const std::vector<Look> looks = {
        {0, {up, left, right, down}}, {1, {right, left, down, up}}, {2, {down, up, right, left}}, {1, {left, down, up, right}}};
    int haunt = 0;

    void Start() override {
        WhenTapped(cats, [this](Node& cat) { Hiss(cat); });
        WhenTapped(haunts, [this](Node& thing) { Knock(thing); });
        Turn();
    }

    void Knock(Node& thing) {
        // Things that keep still give no hint about the cats.
        if (haunts.IndexOf(thing) != haunt) return Say(woman, "It isn't moving. Very suspicious.");
        Play("ghost");
        Say(thing, "Hee hee! You don't scare me!");
        Node& cat = cats[looks[size_t(haunt)].scared];
        cat.Shake(8);
        Say(cat, "Grrr ...");
    }

    void Turn() {
        constexpr float far = 9;
        const Look& look = looks[size_t(haunt)];
        for (int i = 0; i < cats.size(); i++) {
            // A direction times 9 is the offset of the eyes: left gives {-9, 0}.
            eyes[i].MoveTo(look.ways[size_t(i)] * far, 0.25f);
            fur[i].SetShown(i == look.scared);
        }
        haunts[haunt].StartPlaying("sway", 9, 0.7f);
    }

    Routine Hiss(Node& cat) {
        Lock lock(rug);                  // one cat after the other
        Play("hiss");
        cat.Punch(0.2f);
        Say(cat, "Hisss!");
        if (cats.IndexOf(cat) == looks[size_t(haunt)].scared) Chase();
        else Res(Laugh());
        // As long as the eyes take to turn, so the rug stays locked until they have settled.
        co_await Wait(0.25f);
    }

    void Chase() {
        // Stopped before the index moves on, or the next thing would be stopped instead.
        haunts[haunt].StopPlaying();
        if (++haunt == haunts.size()) Win(Flee());
        else Turn();
    }

    Routine Laugh() {
        co_await Wait(0.8f);
        Play("ghost");
        Say(haunts[haunt], "Hee hee! She isn't even looking at me!");
        co_await Wait(1);
    }

    Routine Flee() {
        ghost->SetPlace(haunts[3].Place());
        co_await ghost->PopIn();
        Play("sneeze");
        Say(ghost, "Aaah ... tishoo!");
        co_await Wait(1.2f);
        ghost->ScaleTo(0.3f, 0.8f);
        co_await ghost->MoveTo(window, 0.8f, Ease::InQuad);
        ghost->Hide();
        woman->SetFace("relieved-face");
    }
};
LEVEL(Level805);
