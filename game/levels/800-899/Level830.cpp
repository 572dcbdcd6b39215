/*
 * Towels hung in the windows colour the light, and switching on a window with the red one stops
 * the van and wins, while any other light fails. hung links the parts: Hang writes which towel is
 * in which window, and Light and the taps on towels read it. Meanwhile Drive sends the van past
 * again and again until the level is over.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Everybody stops at a red light.
class Level830 : public LevelBase {
    PIECES(Node, windows, 3);
    PIECES(Node, switches, 3);
    PIECES(Node, towels, 3);             // red, yellow, blue
    PIECE(Node, van, queue);
    PIECES(Person, children, 2);
    static constexpr float end = 620, seconds = 5;
    const std::vector<std::string> lights = {"#fff3a0", "#ff5a4f", "#ffd34d", "#5f9fff"};
    const std::vector<std::string> calls = {"Good night!", "Red! What can I get you?", "Amber! Foot down!", "Police! Both hands on the wheel!"};
    // One entry for each window: the index of its towel, or -1 while it is bare.
    std::vector<int> hung = {-1, -1, -1};
    // Hanging a towel overwrites its home, so the first places are kept here for sending it back.
    std::vector<Vec2> line;

    void Start() override {
        for (Node& towel : towels) line.push_back(towel.position);
        WhenTapped(towels, [this](int t) {
            auto window = std::ranges::find(hung, t);
            if (window != hung.end()) Light(int(window - hung.begin()));
        });
        for (int w = 0; w < windows.size(); w++) {
            WhenTapped(switches[w], [this, w] { Light(w); });
            WhenBrought(towels, windows[w], [this, w](int t) { Hang(t, w); });
        }
        Drive();
    }

    Routine Drive() {
        while (!IsOver()) {
            van->position.x = end;
            co_await van->MoveXTo(-end, seconds, Ease::Linear);
        }
    }

    void Hang(int towel, int window) {
        Play("paper");
        // Freeing the old window first keeps a towel from being in two at once. It also means that
        // a towel hung again in its own window finds it bare and isn't sent back to the line.
        for (int& other : hung) if (other == towel) other = -1;
        int& here = hung[window];
        if (here >= 0) {
            towels[here].SetHome(line[here]);
            towels[here].GoHome();
        }
        here = towel;
        Say(children[0], "It's too dark. He can't see it!");
        towels[towel].LetGo();
        towels[towel].SetHome(windows[window].position);
        towels[towel].GoHome();
    }

    void Light(int window) {
        Node& glow = *windows[window].Find("glow");
        // Bare windows hold -1 and so pick entry 0, and the blue towel, 2, picks entry 3, in the
        // colours and the calls alike.
        int towel = hung[window];
        auto light = size_t(towel + 1);          // the first is that of white curtains
        Play("switch");
        glow.SetColour(lights[light]);
        glow.Show();
        Say(van, calls[light]);
        if (towel == 0) Win(Stop());
        else Res();
    }

    Routine Stop() {
        van->KillTweens();
        Play("car");
        // The van must come to its stop from the right: at -300 it is first put at 250, while at
        // 500 it stays where it is.
        van->position.x = std::max(van->position.x, 250.f);
        co_await van->MoveXTo(40, 0.8f);
        co_await queue->MoveXTo(330, 0.8f);
        Play("car");
        for (Person& child : children) {
            child.SetPose("cheer");
            child.SetFace("star-struck");
            child.Find("ice")->PopIn();
        }
    }
};
LEVEL(Level830);
