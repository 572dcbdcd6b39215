/*
 * Passing the sponge over an ex, or swiping it, wipes it away and gives the woman her next face.
 * The third wipe wins, and Agree plays the end.
 */
#include "game/levels/framework/Level.h"

// His three exes stand on the blackboard.
class Level994 : public LevelBase {
    PIECE(Person, man, woman);
    PIECE(Node, sponge, beside);
    PIECES(Node, exes, 3);
    const std::vector<std::string> faces = {"unamused-face", "face-with-raised-eyebrow", "smiling-face-with-hearts"};
    int gone = 0;

    void Start() override {
        for (Node& ex : exes) {
            WhenPasses(sponge, ex, [&, this] { Wipe(ex); });
            WhenSwiped(ex, [&, this] { Wipe(ex); });
        }
    }

    void Wipe(Node& ex) {
        Play("brush");
        ex.Hide();
        // Gone serves as index before it is raised: 0, 1 and 2 pick the three faces, so there must
        // be a face for each ex.
        woman->SetFace(faces[size_t(gone++)]);
        if (gone == exes.size()) Win(Agree());
    }

    Routine Agree() {
        SendHome(sponge);
        woman->SetMood("in love");
        Say(woman, "One and one is two. That's us!");
        co_await woman->MoveTo(beside, 1);
        Play("kiss");
        man->SetFace("smiling-face-with-heart-eyes");
    }
};
LEVEL(Level994);
