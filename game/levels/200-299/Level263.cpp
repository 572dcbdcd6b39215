#include "game/levels/framework/Level.h"

// The last cloud is his own: he lies in the shadow of his thought.
class Level263 : public LevelBase {
    PIECES(Node, clouds, 17);
    PIECES(Node, friends, 2);
    PIECE(Node, dream, shade, sheep);
    PIECE(Person, man);
    static constexpr int early[] = {3, 8};       // so many are gone when the next ones come
    int gone = 0, came = 0;

    void Start() override {
        WhenTapped(clouds, [this](Node& cloud) { Pop(cloud); });
        WhenTapped(dream, [this] { Pop(dream); });
        WhenTapped(sheep, [this] {
            Res();
            Say(sheep, "Do I look like rain?");
        });
    }

    void Pop(Node& cloud) {
        Play("pop");
        cloud.Hide();
        if (&cloud != &dream.Get()) gone++;
        if (came < friends.size() && gone == early[came]) {
            friends[came++].Show();
            Say(man, "Oh, lovely. They've brought friends.");
        }
        if (gone < clouds.size()) return;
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
