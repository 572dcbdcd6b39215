#include "game/levels/framework/Level.h"

// What stands behind a child looks worn on a photo: pencils are a crown, a book is wings and twigs are antlers.
class Level320 : public LevelBase {
    PIECES(Person, children, 3);
    PIECES(Node, wishes, 3);
    PIECES(Node, places, 3);
    PIECE(Node, photo);
    PIECE(Person, photographer);
    int ready = 0, changes = 0;

    void Start() override {
        for (int i = 0; i < children.size(); i++) {
            WhenMeet(children[i], places[i], [this, i] { Pose(i, true); });
            WhenApart(children[i], places[i], [this, i] { Pose(i, false); });
        }
    }

    Routine Pose(int child, bool dressed) {
        ready += dressed ? 1 : -1;
        int now = ++changes;
        wishes[child].SetShown(!dressed);
        children[child].SetPose(dressed ? "wave" : "stand");
        children[child].SetFace(dressed ? "grinning-face" : "slightly-frowning-face");
        if (dressed) Play("pop");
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
