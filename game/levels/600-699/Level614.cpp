/*
 * The arm is a pointer: letting it go makes Complain look for the pupil it points at, and turning
 * it down to 5.01 degrees or less wins with Calculate. Bringing the headmaster to board, atBoard
 * or teacher wins the same way.
 */
#include "game/levels/framework/Level.h"

// Three have an excuse. The fourth is the headmaster.
class Level614 : public LevelBase {
    PIECE(Node, arm, board, ladder, atBoard);
    PIECES(Person, pupils, 3);
    PIECE(Person, teacher, headmaster);
    static constexpr float reached = 5.01f;
    // In step with pupils and excuses; all three share one index.
    const std::vector<float> angles = {48, 34, 11};              // at which the arm points at each
    const std::vector<const char*> excuses = {"I'm not even here!", "I went yesterday!", "I've lost my voice!"};
    int pointedAt = 0;

    void Start() override {
        WhenReleased(arm, [this] { Complain(); });
        When([this] { return Signed(arm->angle) <= reached; }, [this] { Win(Calculate()); });
        WhenBrought(headmaster, Pieces{board, atBoard, teacher}, [this] { Win(Calculate()); });
    }

    void Complain() {
        // The first pupil within 9 degrees answers: 30 is 4 off the second one's 34. At 22 nobody
        // is near enough, and the teacher speaks.
        for (int i = 0; i < pupils.size(); i++)
            if (std::abs(arm->angle - angles[i]) < 9) return Say(pupils[i], excuses[i]);
        Say(teacher, "Who was that whispering?");
    }

    Routine Calculate() {
        Say(teacher, "Up you come, please!");
        headmaster->SetFace("astonished-face");
        headmaster->SetPose("walk");
        Play("steps");
        ladder->FadeIn(0.4f);
        co_await headmaster->MoveTo(atBoard, 1.4f);
        headmaster->SetPose("think");
        co_await Wait(1);
        Say(headmaster, "Oh! Is that the time?");
        Play("bell");
        for (Person& pupil : pupils) pupil.SetPose("cheer");
    }
};
LEVEL(Level614);
