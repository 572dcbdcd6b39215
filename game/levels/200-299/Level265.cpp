/*
 * Keeps track of which plug is in which of four sockets, and wins when all are taken without the
 * candle's plug. plugIn is the shared state: taking a plug clears its entry, bringing or dropping
 * it fills one, and LateStep() lights the devices from it. A plug held to the nose is sneezed back
 * home.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

#include <algorithm>

// A candle needs no power, and a pig's nose has none. Any other plug fits any socket.
class Level265 : public LevelBase {
    PIECE(Node, background, nose, pig, night, candle);
    PIECE(Person, woman);
    PIECES(Node, devices, 4);
    PIECES(Node, dots, 5);               // their plugs, last that of the candle
    PIECES(Node, lines, 5);
    PIECES(Node, items, 4);              // the sockets
    static constexpr float loose = 25;
    // Null means the socket is empty. The pointers go to elements of dots, and their index tells
    // which device is meant.
    Node* plugIn[4] = {};                // in each socket

    void Start() override {
        for (int i = 0; i < 5; i++) {
            Line& line = lines[i].Need<Line>();
            line.start = lines[i].Place();
            line.endTarget = &dots[i];
        }
        WhenBrought(dots, items, [this](Node& dot, int item) { Plug(dot, item); });
        WhenBrought(dots, nose, [this](Node& dot) { Sneeze(dot); });
        WhenTaken(dots, [this](Node& dot) { Unplug(dot); });
        WhenDropped(dots, [this](Node& dot) { PlugAgain(dot); });
    }

    void LateStep() override {
        // Device i belongs to dot i, whichever socket that is in. The candle's dot has index 4 and
        // so no device here.
        for (int i = 0; i < 4; i++) devices[i].opacity = std::ranges::count(plugIn, &dots[i]) ? 1 : 0.4f;
    }

    void Sneeze(Node& dot) {
        Play("sneeze");
        nose->Punch(0.3f);
        Say(nose, "Atishoo!");
        SendHome(dot);
    }

    void Plug(Node& dot, int item) {
        Play("snap");
        // The plug that was there goes home, and its entry is overwritten below.
        if (plugIn[item]) SendHome(*plugIn[item]);
        dot.MoveTo(items[item], 0.1f);
        plugIn[item] = &dot;
        // There are five plugs for four sockets, so once all are full, the candle is either among
        // them or all four devices have power.
        if (std::ranges::count(plugIn, nullptr)) return;
        if (std::ranges::count(plugIn, &dots[4])) {
            Res();
            return Say(candle, "No, thanks. I'm already on fire!");
        }
        Play("switch");
        background->ColourTo("#fff1c2", 0.5f);
        night->FadeOut(0.5f);
        pig->FadeIn(0.5f);
        woman->SetFace("astonished-face");
        Win(2);
    }

    // It has only been touched, and is still in its socket.
    void PlugAgain(Node& dot) {
        // If WhenBrought has already plugged it in, there is nothing left to do.
        if (std::ranges::count(plugIn, &dot)) return;
        for (int k = 0; k < 4; k++)
            if (!plugIn[k] && Distance(dot.Place(), items[k].Place()) < loose) return Plug(dot, k);
    }

    // Runs as soon as a plug is touched, even if it isn't moved then. That's why PlugAgain() is
    // needed on letting go.
    void Unplug(Node& dot) { std::ranges::replace(plugIn, &dot, nullptr); }
};
LEVEL(Level265);
