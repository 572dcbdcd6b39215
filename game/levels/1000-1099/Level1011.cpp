/*
 * Keeps three stamps in a clam until it is dropped on the rock, then lets them be stuck on the
 * fish. Open frees them and sets open, which Stick requires. The count in stuck picks the next
 * mark and the shark's answer, and the third stamp brings on Apologise.
 */
#include "game/levels/framework/Level.h"

// With three stamps on she is somebody else's post.
class Level1011 : public LevelBase {
    PIECE(Node, shark, fork, knife, fish, rock, clam, upper);
    PIECES(Node, letters, 3);
    PIECES(Node, stamps, 3);
    PIECES(Node, marks, 3);
    PIECES(Node, ground, 3);
    bool open = false;
    int stuck = 0;

    void Start() override {
        for (Node& stamp : stamps) {
            SetDraggable(stamp, false);
            // A closed clam answers a press on a stamp with a tug, as the stamp can't be dragged
            // yet.
            WhenPressed(stamp, [this] { if (!open) Tug(); });
            WhenBrought(stamp, fish, [&, this] { Stick(stamp); });
        }
        WhenTapped(clam, [this] { Say(clam, open ? "Phew! They tasted of glue." : "Mm-mm!"); });
        WhenBrought(clam, rock, [this] { Open(); });
        WhenBrought(fish, letters, [this] {
            Say(shark, stuck ? "Not enough stamps on this one!" : "This one hasn't got a stamp!");
        });
    }

    void Tug() {
        clam->Shake(10);
        Say(clam, "Mmmine!");
    }

    Routine Open() {
        // Reads the old value and sets the new one in one go, so a second knock returns even while
        // the stamps are still jumping.
        if (std::exchange(open, true)) co_return;
        Play("ouch");
        Say(clam, "Ouch!");
        upper->TurnTo(-28, 0.2f);
        for (int i = 0; i < stamps.size(); i++) {
            stamps[i].SetParent(GetNode());
            stamps[i].SetHome(ground[i].position);
            // Awaited one by one: the stamps leap out in turn, and each can be dragged only once
            // it has landed.
            co_await stamps[i].JumpTo(ground[i].position, 90, 0.4f);
            Play("pop");
            SetDraggable(stamps[i], true);
        }
    }

    void Stick(Node& stamp) {
        // The parent tells whether this stamp is on the fish already; without that test one stamp
        // could be counted three times.
        if (!open || stamp.Parent() == &fish.Get()) return;
        Play("snap");
        stamp.SetParent(fish);
        // Still the old count, so the first stamp goes to mark 0, whichever stamp it is.
        stamp.SeatOn(marks[stuck]);
        if (++stuck == stamps.size()) {
            Win(Apologise());
            return;
        }
        // The count is now 1 or 2, as 3 has returned above: first the fork goes, then the knife.
        Node& weapon = stuck == 1 ? fork : knife;
        weapon.MoveBy({0, -120}, 0.5f);
        weapon.FadeOut(0.5f);
        Say(shark, stuck == 1 ? "Hm. Is that a stamp?" : "Two stamps? Is that lunch or post?");
    }

    Routine Apologise() {
        co_await Wait(0.5f);
        Say(shark, "I beg your pardon!");
        shark->ColourTo("#dfe9ff", 0.5f);
        for (int bow = 0; bow < 2; bow++) {
            co_await shark->TurnTo(16, 0.4f);
            co_await shark->TurnTo(0, 0.4f);
        }
        Play("water");
        shark->MoveBy({600, 0}, 1.5f, Ease::InQuad);
        // Aims at its own position, so the fish hops for joy on the spot.
        co_await fish->JumpTo(fish->position, 60, 0.6f);
        co_await Wait(0.8f);
    }
};
LEVEL(Level1011);
