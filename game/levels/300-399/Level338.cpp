#include "game/levels/framework/Level.h"

// Whoever gives the singer his high note hears it until morning. He gives up when he is out of breath.
class Level338 : public LevelBase {
    PIECE(Node, note);
    PIECES(Person, neighbours, 3);
    PIECE(Person, singer);
    static constexpr float speed = 65, tired = 3, givesUp = 4, teased = 20;
    static constexpr float ground = -250;            // he can't fly up to a note that is held high
    Sound song;
    float sung = 0;

    void Start() override {
        WhenMeet(note, singer, [this] { Reach(); });
        WhenSwiped(singer, "up", [this] {
            singer->Nudge({0, 90});
            Say(neighbours[0], "Don't lift him! He nearly had it!");
        });
    }

    void PhysicsStep() override {
        if (IsOver() || Distance(note->position, note->Home()) < teased) return;
        if (!song.IsOn()) song = Repeat("sing", 1.2f);
        Vec2 way = note->position - singer->position;
        if (Length(way) > 1) singer->position += way * (speed * Scene::physicsStep / Length(way));
        singer->position.y = std::min(singer->position.y, ground);
        singer->scale.x = way.x < 0 ? -1 : 1;
        sung += Scene::physicsStep;
        if (sung >= givesUp) GiveUp();
        else if (sung >= tired) singer->SetFace("hot-face");
    }

    void Reach() {
        if (IsFirstSlip()) return Refuse(note, neighbours[0], "No! Don't GIVE it to him!");
        Res(0.5f);
        singer->SetFace("grinning-face-with-big-eyes");
        singer->SetPose("cheer");
    }

    void GiveUp() {
        song.Stop();
        Play("clap");
        for (Person& neighbour : neighbours) neighbour.SetFace("grinning-face");
        singer->StopPlaying();
        singer->SetPose("sit");
        singer->SetFace("face-with-spiral-eyes");
        Say(singer, lastWords);
        Win(1);
    }
    VALUE(std::string, lastWords);
};
LEVEL(Level338);
