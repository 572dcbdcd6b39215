/*
 * The level runs in three steps, and visible pieces serve as its memory. The pretzel brought to
 * the fork shows the ring; with the ring shown, the fork opens the door through Open; with the
 * passage shown, the clerk can be pulled to the frame, and Leave wins. Every handler asks ring or
 * passage which step has been reached, so the same gesture gets a different answer later on.
 */
#include "game/levels/framework/Level.h"

// A ring at one end and teeth at the other: with the pretzel on it, the fork is a key.
class Level900 : public LevelBase {
    PIECE(Node, pretzel, fork, ring, frame, door, lock, ground, passage, outside, bar, mouse);
    PIECE(Person, clerk);
    static constexpr float turned = 90;

    void Start() override {
        WhenBrought(pretzel, fork, [this] {
            Play("snap");
            pretzel->ReplaceWith(ring);
            Say(clerk, "That looks like a ... No. Or does it?");
        });
        WhenTapped(fork, [this] {
            Say(clerk, ring->IsShown() ? "A key! Lightly salted." : "It's so thin, it slips through my fingers.");
        });
        WhenBrought(fork, clerk, [this] {
            Refuse(fork, clerk, ring->IsShown() ? "I'm not the one who's locked!" : "How am I meant to turn it?");
        });
        WhenBrought(fork, door, [this] {
            if (ring->IsShown()) Open();
            else Refuse(fork, clerk, "It slips! There's nothing to hold it by.");
        });
        WhenTapped(clerk, [this] {
            Say(clerk, passage->IsShown() ? "Pull me! I can't let go on my own." : "I only wanted a quiet lunch.");
        });
        WhenBrought(clerk, frame, [this] {
            if (passage->IsShown()) return Win(Leave());
            Play("bounce");
            clerk->SetFace("face-with-spiral-eyes", 1.5f);
            Say(clerk, "Bonk! My nose!");
        });
    }

    Routine Open() {
        // Holds the clerk until the door has finished opening, although passage is shown, and
        // would let him win, before that. It isn't called lock because that name belongs to the
        // node the fork is seated on below.
        Lock hands(clerk);
        Play("snap");
        co_await fork->SeatOn(lock);
        Play("switch");
        co_await fork->TurnBy(turned, 0.5f);
        Play("door");
        fork->TurnTo(0, 0.4f);
        // Neither tween is awaited, so the fork straightens up and falls while the door is being
        // dealt with.
        fork->MoveTo(ground, 0.4f, Ease::InQuad);
        // Fork and door stay in the picture but have done their work. Without colliders and
        // touches, in all their parts, they no longer get in the way of pulling the clerk.
        for (Node& done : Pieces{fork, door}) {
            done.Need<Collider>().SetOn(false);
            done.ForEach([](Node& part) { part.takesTouches = false; });
        }
        passage->Show();
        Teach(door, "egg", "Crack! The egg's out. What about me?");
        co_await door->ScaleTo({0.14f, 1}, 0.6f);
        bar->PopIn();
        clerk->SetFace("pleading-face");
        Say(clerk, "But my gold will be lonely! Pull me out, or I'll stay.");
    }

    Routine Leave() {
        clerk->SetPose("walk");
        // Hung on the level's own node before he walks, so the bar stays behind and returns to its
        // place.
        bar->SetParent(GetNode());
        bar->GoHome();
        Play("steps");
        co_await clerk->MoveTo(outside, 0.8f);
        clerk->SetPose("wave");
        clerk->SetFace("grinning-face");
        Say(clerk, "Bye-bye, my darlings!");
        mouse->PopIn();
        co_await Wait(0.8f);
        Play("eat");
        ring->Vanish();
    }
};
LEVEL(Level900);
