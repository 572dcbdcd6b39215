/*
 * Three dogs circle the robber until the level is over, while the player finds two things: the
 * hedgehog on his head and the swipe that raises his hands. Crown sets prickly, which Raise reads
 * to choose between winning with Flee and the hint in Puzzle. The hedgehog therefore has to come
 * before the swipe that counts.
 */
#include "game/levels/framework/Level.h"

// Dogs like no plant with prickles: with a hedgehog on his head and both hands up, as the police want them, he's a cactus.
class Level894 : public LevelBase {
    PIECE(Person, robber, policeman);
    PIECE(Node, hedgehog, crown, friendly);
    PIECES(Node, dogs, 3);
    static constexpr float lap = 7;
    bool prickly = false;

    void Start() override {
        WhenBrought(hedgehog, robber, [this] { Crown(); });
        WhenTapped(robber, [this] {
            prickly ? Say(policeman, "That's no tree! Hands up!") : Say(robber, "I'm a tree. Trees don't talk.");
        });
        WhenSwiped(robber, "up", [this] { Raise(); });
        for (int i = 0; i < dogs.size(); i++) {
            LookAhead(dogs[i]);
            Trot(dogs[i], i);
        }
    }

    // The dog begins at corner number first, so dogs 0, 1 and 2 head for different corners and
    // follow one another round. A leg takes 7 / 4 = 1.75 s, and IsOver is asked between legs, not
    // during one.
    Routine Trot(Node& dog, int first) {
        const std::vector<Vec2> round = {{-190, -330}, {0, -390}, {190, -330}, {0, -290}};
        for (int i = first; !IsOver(); i++) co_await dog.MoveTo(round[size_t(i) % round.size()], lap / 4, Ease::Linear);
    }

    void Crown() {
        prickly = true;
        Play("snap");
        robber->GoHome();
        hedgehog->SetParent(robber);
        hedgehog->SeatOn(crown);
        robber->SetFace("grimacing-face");
        policeman->SetFace("face-with-raised-eyebrow");
        Say(policeman, "That's no tree! Hands up!");
    }

    void Raise() {
        robber->SetPose("cheer");
        // Both branches of ?: need the same type, so the Routine from Puzzle is cast to void.
        prickly ? Win(Flee()) : void(Puzzle());
    }

    Routine Puzzle() {
        // Held until the routine ends, so it also covers the two seconds before his arms come down
        // again.
        Lock lock(robber, hedgehog);
        Say(policeman, "Why is that tree giving itself up?");
        co_await Wait(2);
        Say(dogs[0], "Arms like a cactus. But no prickles!");
        robber->SetPose("stand");
    }

    Routine Flee() {
        robber->GoHome();
        co_await dogs[0].MoveTo(Vec2{110, -330}, 0.5f);
        Play("dog");
        Say(dogs[0], "Yow!");
        co_await Wait(0.6f);
        // The middle dog leaves to the left, the other two to the right.
        for (int i = 0; i < dogs.size(); i++) dogs[i].MoveBy({i == 1 ? -900.0f : 900.0f, 0}, 1.2f, Ease::InQuad);
        robber->SetFace("relieved-face");
        co_await Wait(1.2f);
        policeman->SetFace("flushed-face");
        Say(policeman, "Oh. A cactus. I do beg your pardon!");
    }
};
LEVEL(Level894);
