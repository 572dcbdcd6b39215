#include "game/levels/framework/Slots.h"

// What stands behind a child looks worn on a photo: pencils are a crown, a book is wings and twigs are antlers.
class Level320 : public LevelBase {
    PIECES(Person, children, 3);
    PIECES(Node, wishes, 3);
    PIECE(Node, photo);
    PIECE(Person, photographer);
    static constexpr int right[] = {2, 0, 1};                // the place of each child
    Slots* slots = nullptr;
    int changes = 0;

    void Start() override {
        slots = &SwapPlaces("children", [this] { Pose(); });
        slots->whenLetGo = true;
        WhenTaken(children, [this] { changes++; });
    }

    Routine Pose() {
        int now = ++changes, ready = 0;
        for (int i = 0; i < children.size(); i++) {
            bool dressed = slots->Of(i) == right[i];
            if (dressed && wishes[i].IsShown()) Play("pop");
            wishes[i].SetShown(!dressed);
            children[i].SetPose(dressed ? "wave" : "stand");
            children[i].SetFace(dressed ? "grinning-face" : "slightly-frowning-face");
            ready += dressed;
        }
        if (ready < children.size()) co_return;
        Say(photographer, "Don't move ...");
        co_await Wait(2);
        if (now == changes) TakePhoto();
    }

    void TakePhoto() {
        Play("camera");
        photo->PopIn();
        Win(2);
    }
};
LEVEL(Level320);
