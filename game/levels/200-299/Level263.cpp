#include "game/levels/framework/Level.h"

// The last cloud is his own: he lies in the shadow of his thought.
class Level263 : public LevelBase {
    PIECES(Node, clouds, 12);
    PIECE(Node, friends, dream, shade, sheep);
    PIECE(Person, man);
    static constexpr int early = 3;      // in the sky before the others come
    int left = 0;

    void Start() override {
        left = clouds.size();
        WhenTapped(clouds, [this](Node& cloud) { Pop(cloud); });
        WhenTapped(dream, [this] { Pop(dream); });
    }

    void Pop(Node& cloud) {
        Play("pop");
        cloud.Hide();
        if (&cloud != &dream.Get()) left--;
        if (left == clouds.size() - early && !friends->IsShown()) {
            friends->Show();
            Say(man, "Lovely. They've fetched their friends.");
        }
        if (left > 0) return;
        if (dream->IsShown()) Say(sheep, "All gone? So whose shade is that?");
        else Win(Shine());
    }

    Routine Shine() {
        shade->Hide();
        man->SetFace("smiling-face-with-sunglasses");
        co_await Wait(0.5f);
    }
};
LEVEL(Level263);
