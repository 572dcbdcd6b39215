/*
 * Every win runs through Cough, which silences the music and then sets off the outburst. A baton,
 * conductor or book dropped far from its home leads there, and so does a long hold on baton or
 * conductor. Shaking runs Powder, which jokes and doesn't win.
 */
#include "game/levels/framework/Level.h"

// One may cough when the music stops, and it stops when nobody conducts.
class Level722 : public LevelBase {
    PIECE(Node, baton, book);
    PIECE(Person, conductor);
    PIECES(Person, players, 3);
    PIECES(Node, wigs, 3);
    PIECES(Node, instruments, 3);
    PIECES(Person, listeners, 3);
    static constexpr float pulled = 150, stopped = 0.8f;

    void Start() override {
        Loop("music");
        for (Person& listener : listeners) listener.SetColour("#ff7c7c");
        for (Node& part : Pieces{baton, conductor, book})
            WhenDropped(part, [&, this] {
                // The limit itself is still too near: a drop at 150 sends the part home, one at
                // 151 wins.
                if (Length(part.position - part.Home()) > pulled) Win(Cough());
                else SendHome(part);
            });
        WhenHeld(Pieces{baton, conductor}, stopped, [this] { Win(Cough()); });
        WhenShaken([this] { Powder(); });
    }

    void Powder() {
        Play("sneeze");
        for (Node& wig : wigs) wig.Nudge({0, 60});
        Say(players[1], "Atchoo! Bang on the beat.");
    }

    Routine Cough() {
        StopSounds();
        conductor->StopPlaying();
        conductor->SetFace("astonished-face");
        for (Node& instrument : instruments) instrument.StopPlaying();
        co_await Wait(1.6f);
        Play("cough");
        Play("explosion");
        for (Person& listener : listeners) {
            listener.SetColour("#ffffff");
            listener.SetFace("face-with-open-mouth");
        }
        Say(listeners[1], "COUGH!");
        // Nothing here is awaited, so conductor, book and wigs fly off together, and the 1.4
        // seconds below outlast the longest of these moves.
        conductor->TurnBy(200, 1);
        conductor->MoveBy({-500, 500}, 1);
        book->MoveBy({-600, 300}, 0.8f);
        // Wigs and players share the index, so both need the same count. The paths fan out: wig 0
        // moves by {-200, 260}, wig 1 by {-360, 200}, wig 2 by {-520, 140}.
        for (int i = 0; i < wigs.size(); i++) {
            wigs[i].TurnBy(160, 1);
            wigs[i].MoveBy({-200.0f - 160 * float(i), 260.0f - 60 * float(i)}, 1);
            players[i].SetFace("face-screaming-in-fear");
        }
        co_await Wait(1.4f);
        for (Person& listener : listeners) listener.SetFace("relieved-face");
    }
};
LEVEL(Level722);
