#include "game/levels/framework/Level.h"

// The mountain is calling. One answers a call with the green button, and half of it is behind a cloud.
class Level16 : public LevelBase {
    PIECE(Node, mountain, green, lines);
    PIECES(Person, hikers, 3);
    VALUE(std::string, hello);
    Sound ringing;

    void Start() override {
        ringing = Repeat("phone", 2.5f);
        WhenTapped(green, [this] { Answer(); });
        WhenSwiped(green, [this] { Answer(); });
    }

    void Answer() {
        Win(1.8f);
        ringing.Stop();
        Play("buttonClick");
        lines->Hide();
        mountain->StopPlaying();
        for (Person& hiker : hikers) hiker.SetFace("astonished-face");
        After(0.4f, [this] { Say(mountain, hello); });
    }
};
LEVEL(Level16);
