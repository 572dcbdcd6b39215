#include "game/levels/framework/Level.h"

// It isn't his kiss that hurts. His moustache is a hedgehog.
class Level188 : public LevelBase {
    PIECE(Node, moustache, roses, handkerchief, dots);
    PIECE(Person, groom, bride);
    PICTURE(awake);
    static constexpr float wakes = 50;           // that far from his face
    static constexpr Vec2 edge = {230, 676};     // from the middle

    void Start() override {
        WhenTapped(groom, [this] { Kiss(); });
        WhenBrought(roses, bride, [this] { Kiss(); });
        WhenBrought(handkerchief, bride, [this] { Kiss(); });
    }

    void Kiss() {
        Play("kiss");
        groom->Nudge({90, 0}, 0.6f);
        Say(bride, "Ouch!");
    }

    void Step() override {
        if (IsOver()) return;
        Vec2 place = moustache->position;
        if (!moustache->Shows(awake) && Distance(place, moustache->Home()) > wakes) {
            Play("yawn");
            moustache->SetPicture(awake);
        }
        if (moustache->IsHeld() && (std::abs(place.x) > edge.x || std::abs(place.y) > edge.y)) Win(Free());
    }

    Routine Free() {
        Vec2 place = moustache->position;
        moustache->MoveBy(std::abs(place.x) > edge.x ? Vec2{std::copysign(500.f, place.x), 0} : Vec2{0, std::copysign(500.f, place.y)}, 2);
        co_await Wait(0.6f);
        Play("kiss");
        groom->Nudge({90, 0}, 0.6f);
        dots->Hide();
        bride->SetFace("smiling-face-with-hearts");
        co_await Wait(0.8f);
        Say(bride, "And the other cheek?");
    }
};
LEVEL(Level188);
