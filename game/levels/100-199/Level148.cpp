/*
 * The bathtub and the bottle both wash the spider and the sock, by changing their pictures. The
 * witch flees from a washed spider, which wins, but merely startles at a washed sock.
 */
#include "game/levels/framework/Level.h"

// She likes everything that's dirty, so the spider is given a bath.
class Level148 : public LevelBase {
    PIECE(Node, spider, sock, bathtub, bottle, witch, broom, flying, window);
    PIECE(Person, boy);
    PICTURE(pinkSpider, cleanSock);

    void Start() override {
        for (Node& soap : Pieces{bathtub, bottle}) {
            WhenBrought(spider, soap, [this] { Wash(spider, pinkSpider); });
            WhenBrought(sock, soap, [this] { Wash(sock, cleanSock); });
        }
        // The picture is the only record of the washing; an unwashed spider does nothing here.
        WhenBrought(spider, witch, [this] { if (spider->Shows(pinkSpider)) Win(Flee()); });
        WhenBrought(sock, witch, [this] { if (sock->Shows(cleanSock)) Say(witch, "Eek! ... Oh. It's only a sock."); });
    }

    void Wash(Node& dirty, const Picture& clean) {
        if (dirty.Shows(clean)) return;
        Play("splash");
        dirty.SetPicture(clean);
        dirty.Punch(0.3f);
    }

    Routine Flee() {
        Play("scream");
        spider->Vanish();
        broom->Hide();
        witch->ReplaceWith(flying);
        boy->SetFace("grinning-face");
        boy->SetPose("cheer");
        // Not awaited: she shrinks to a fifth during the two seconds of flight, and is tiny when
        // she reaches the window.
        flying->ScaleTo(0.2f, 2);
        co_await flying->MoveTo(window, 2);
        flying->Hide();
    }
};
LEVEL(Level148);
