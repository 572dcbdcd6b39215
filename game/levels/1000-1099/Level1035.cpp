/*
 * Tracks what is in a bowl and a cup, and wins when the cup is served with water that came from
 * ice. FillUp() gives tap water, which Serve() turns down even after it has settled, while Melt()
 * makes the accepted kind. The ice can melt in the cup itself, or in the bowl and then be passed
 * on by Share(). These methods meet in the fills array, which decides what a vessel may do next.
 */
#include "game/levels/framework/Level.h"

// Water from a tap always runs. Ice stands still, and so does what becomes of it.
class Level1035 : public LevelBase {
    PIECE(Node, fridge, openFridge, sink, tap, stream, ice, sign);
    PIECE(Person, man, child);
    PIECES(Node, vessels, 2);
    PIECES(Node, waters, 2);
    static constexpr float melting = 5;
    enum { Bowl, Cup };
    // The order counts: Start() and FillUp() compare with < and >, so the two tap states must stay
    // below Ice. Nothing must stay first, as fills starts out zeroed.
    enum Fill { Nothing, Running, Stood, Ice, Still };
    Fill fills[2] = {};

    void Start() override {
        WhenTapped(fridge, [this] { Open(); });
        WhenTapped(tap, [this] { Run(); });
        WhenTapped(sign, [this] { Tiptoe(); });
        for (int i : {0, 1}) {
            WhenBrought(vessels[i], Pieces{sink, tap}, [this, i] { FillUp(i); });
            WhenBrought(ice, vessels[i], [this, i] {
                // A vessel that holds ice or melted water passes by both tests, and nothing
                // happens.
                if (fills[i] == Nothing) Melt(i);
                else if (fills[i] < Ice) Refuse(ice, man, "Not in with running water!");
            });
        }
        WhenBrought(vessels[Bowl], vessels[Cup], [this] { Share(); });
        WhenBrought(vessels[Bowl], man, [this] { Refuse(vessels[Bowl], man, "I said a cup!"); });
        WhenBrought(vessels[Cup], man, [this] { Serve(); });
    }

    void Open() {
        Play("door");
        fridge->ReplaceWith(openFridge);
        ice->PopIn();
    }

    void Run() {
        Play("whistle");
        stream->Appear(1.2f);
        Say(man, "No running!");
    }

    void Tiptoe() {
        Play("steps");
        child->SetPose("walk");
        Say(man, "That's better.");
    }

    void FillUp(int i) {
        if (fills[i] > Stood) return Say(man, "There's some in there, behaving nicely!");
        Play("water");
        stream->Appear(1);
        // The tap works as a switch: an empty vessel is filled, one with tap water is emptied.
        bool full = fills[i] == Nothing;
        fills[i] = full ? Running : Nothing;
        waters[i].SetShown(full);
        // The water may have been poured away by the time this runs, hence the second look at the
        // state.
        After(melting, [this, i] { if (fills[i] == Running) fills[i] = Stood; });
    }

    Routine Melt(int i) {
        // Set before the first wait, so that FillUp() and Share() see the ice at once.
        fills[i] = Ice;
        Play("plop");
        ice->SetParent(vessels[i]);
        co_await ice->SeatOn(waters[i]);
        Say(man, "It's standing quite still. Don't rush it.");
        // The water fades in over the same five seconds in which the ice shrinks. The state turns
        // to Still after that, and serving the cup earlier is refused.
        waters[i].FadeIn(melting);
        co_await ice->ScaleTo(0.1f, melting, Ease::InQuad);
        ice->Hide();
        fills[i] = Still;
        Play("tick");
    }

    // The cup is dipped into the bowl, so that nothing runs.
    void Share() {
        if (fills[Bowl] == Ice || fills[Cup] == Ice) return Say(man, "No hurry.");
        // With the bowl Still and the cup Running this test lets them through, and the next one
        // asks for the cup to be emptied first.
        if (fills[Bowl] != Still || fills[Cup] == Still) return Say(man, "Clink. Quietly, please!");
        if (fills[Cup] != Nothing) return Say(man, "Pour away the running stuff first!");
        Play("plop");
        fills[Cup] = Still;
        waters[Cup].Show();
    }

    void Serve() {
        if (fills[Cup] == Still) Win(Sip());
        else if (fills[Cup] == Nothing) Refuse(vessels[Cup], man, "It's empty. Nice and quiet, though.");
        else if (fills[Cup] == Ice) Refuse(vessels[Cup], man, "It hasn't moved an inch! But I can't drink that yet.");
        else Res(Spit());
    }

    Routine Spit() {
        Play("whistle");
        man->SetFace("face-with-steam-from-nose");
        Say(man, fills[Cup] == Stood ? "It's standing now. But I saw it running!" : "This water's been running!");
        waters[Cup].Hide();
        vessels[Cup].TurnBy(400, 0.6f);
        co_await vessels[Cup].MoveBy({700, 300}, 0.6f);
    }

    Routine Sip() {
        co_await vessels[Cup].MoveTo(man, 0.3f);
        Play("drink");
        man->SetFace("relieved-face");
        co_await Wait(1.1f);
        vessels[Cup].GoHome();
        Say(man, "What well-behaved water!");
    }
};
LEVEL(Level1035);
