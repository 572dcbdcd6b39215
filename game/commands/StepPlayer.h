#pragma once
#include "engine/base/Routine.h"
#include "engine/scene/Layers.h"

#include <map>

// Plays a list of steps with real pointer, key and motion events, as a player's hands would.
class StepPlayer : public RoutineOwner {
public:
    static constexpr float frame = 1 / 60.f;

    // Values are what steps may name in braces. In a hurry nothing is waited for.
    StepPlayer(Layers& layers, Scene& level, std::map<std::string, std::string> values, bool hurry)
        : layers(layers), level(level), engine(level.engine), values(std::move(values)), hurry(hurry) {}

    void Begin(std::vector<std::string> steps) { Play(std::move(steps)); }
    void Frame();                                // before each frame of the game
    bool IsDone() const { return done; }
    const std::string& Failure() const { return failure; }       // of a step that can't be done

private:
    class Words;
    struct Spot {                                // a piece, or a point of it
        std::string name;
        std::optional<Vec2> point;
    };
    struct NextFrame {
        StepPlayer& player;
        bool await_ready() const { return false; }
        template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle) const { player.sleeper.emplace(handle); }
        void await_resume() const {}
    };

    Routine Play(std::vector<std::string> steps);
    Routine Do(std::string step);
    Routine Press(Spot);
    Routine Glide(int finger, Vec2 to, float seconds);
    Routine Spread(Spot, float factor);
    Routine Lead(Spot, float degrees);
    Routine Rub(Spot, float seconds);
    Routine Pass(float seconds);
    void Release(const std::string& name);
    void RoutineFailed(std::exception_ptr) override;

    Node* Seek(const std::string& name) const;       // none: a script may make it later
    Node& Find(const std::string& name) const;
    Vec2 PlaceOf(const Spot&) const;             // on the canvas
    std::optional<Vec2> Reach(const Spot&, const Node&) const;      // where a press would get to it
    int FingerOn(const std::string& name) const;

    Layers& layers;
    Scene& level;
    Engine& engine;
    std::map<std::string, std::string> values;
    bool hurry;

    std::optional<Sleeper> sleeper;
    bool done = false;
    std::string failure;
    struct Finger {
        int id;
        std::string piece;
        Vec2 place, grip;                        // on the canvas; from the piece's middle to the finger
    };
    std::vector<Finger> fingers;
};

// The texts among a level's values, for steps that name them.
std::map<std::string, std::string> NamedValues(const Scene& level);
