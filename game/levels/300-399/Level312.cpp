#include "game/levels/framework/Level.h"

// With his eyes shut he sees ghosts, with his eyes open jars. So the jars must wait where the ghosts will be.
class Level312 : public LevelBase {
    PIECE(Person, uncle);
    PIECE(Node, dark);
    PIECES(Node, ghosts, 4);
    PIECES(Node, ghostEnds, 4);
    PIECES(Node, jars, 4);
    PIECES(Node, lids, 4);               // with the ghost that is shut in
    static constexpr float transition = 1, ghostSpeed = 150;
    bool eyesShut = false;
    int count = 0;

    void Start() override {
        for (int i = 0; i < ghosts.size(); i++) {
            float seconds = Distance(ghosts[i].position, ghostEnds[i].position) / ghostSpeed;
            ghosts[i].MoveTo(ghostEnds[i], seconds, Ease::InOutQuad).Loop();
        }
        WhenTapped(uncle, [this] { Blink(); });
    }

    Routine Blink() {
        uncle->SetTouchable(false);
        eyesShut = !eyesShut;
        uncle->SetFace(eyesShut ? "relieved-face" : "worried-face");
        if (eyesShut) Play("ghost");
        dark->FadeTo(eyesShut, transition);
        for (Node& ghost : ghosts) eyesShut ? ghost.FadeIn(transition) : ghost.FadeOut(transition);
        for (int i = 0; i < jars.size(); i++) {
            jars[i].SetTouchable(!eyesShut);
            jars[i].FadeTo(!eyesShut || lids[i].IsShown(), transition);
        }
        co_await Wait(transition / 2);
        for (int i = 0; i < jars.size(); i++)
            for (Node& ghost : ghosts)
                if (ghost.Meets(jars[i])) Catch(ghost, i);
        co_await Wait(transition / 2);
        uncle->SetTouchable(true);
    }

    // Halfway between his two worlds a jar holds a ghost. From now on neither of them meets anybody else.
    Routine Catch(Node& ghost, int jar) {
        Play("swallow");
        jars[jar].Get<Collider>()->SetOn(false);
        ghost.Get<Collider>()->SetOn(false);
        ghost.KillTweens();
        ghost.opacity = 1;
        ghost.MoveTo(jars[jar], 0.5f);
        jars[jar].FadeTo(1, 0.5f);
        co_await ghost.ScaleTo(0, 0.5f);
        lids[jar].PopIn();
        if (++count == ghosts.size()) Win(Wake());
    }

    Routine Wake() {
        co_await Wait(0.6f);
        if (eyesShut) co_await Blink();
        Say(uncle, "Oh dear. Now I can see them with my eyes open, too.");
    }
};
LEVEL(Level312);
