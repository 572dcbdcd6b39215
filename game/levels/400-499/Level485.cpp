/*
 * Lets the man walk towards whichever hider is nearest until he meets one and ShowPhotos follows
 * through Res. The lady or her album, brought to him or his photos, wins through ShowAlbum, and so
 * does his walking into the lady. Tapping the photos sends him home for a while. Step moves him
 * frame by frame, and walks tells it when to keep still.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Only who has even more to show can stop him.
class Level485 : public LevelBase {
    PIECE(Person, man, lady);
    PIECES(Person, hiders, 3);
    PIECE(Node, photos, album, hotel, potato);
    static constexpr float share = 0.48f;        // of the way to the nearest, in each second
    bool walks = false;

    void Start() override {
        WhenBrought(Pieces{lady, album}, Pieces{man, photos}, [this] { Win(ShowAlbum()); });
        WhenTaken(hiders, [this] { Play("hmm"); });
        WhenMeet(man, hiders, [this] { Res(ShowPhotos()); });
        WhenMeet(man, lady, [this] { Win(ShowAlbum()); });
        WhenTapped(photos, [this] { Scatter(); });
        After(reading, [this] { walks = true; });
    }

    void Step() override {
        // Keeps still once the level is over as well, or it would overwrite his fall in ShowAlbum.
        if (!walks || IsOver()) return;
        auto away = [this](const Person& hider) { return Distance(hider.position, man->position); };
        // Picked afresh in each frame, so moving the hiders can turn him round.
        const Person& nearest = *std::ranges::min_element(hiders, {}, away);
        // He slows down as he gets near: 200 away he makes 96 a second, 50 away 24.
        man->position = man->position + (nearest.position - man->position) * share * FrameSeconds();
    }

    Routine Scatter() {
        Play("paper");
        photos->Shake(30);
        Say(man, "Never mind! I'll start again from number one.");
        // Without this Step would pull against the way home.
        walks = false;
        co_await man->GoHome();
        co_await Wait(1);
        walks = true;
    }

    Routine ShowPhotos() {
        hotel->PopIn();
        Say(man, "And this is our hotel, from the left.");
        co_await Wait(1.5f);
        Play("snore");
        for (Person& hider : hiders) hider.SetFace("sleeping-face");
    }

    Routine ShowAlbum() {
        SendHome(album);
        Play("paper");
        lady->SetFace("smiling-face-with-hearts");
        potato->PopIn();
        Say(lady, "And this is Leo's first potato.");
        co_await Wait(2);
        Play("yawn");
        man->SetFace("face-with-spiral-eyes");
        co_await Wait(0.6f);
        Play("fall");
        photos->FadeOut(0.3f);
        man->MoveBy({0, -60}, 0.5f, Ease::InQuad);
        man->TurnTo(180, 0.5f, Ease::InQuad);
    }
};
LEVEL(Level485);
