#pragma once
#include "engine/base/Routine.h"
#include "engine/input/Device.h"
#include "engine/scene/Layers.h"

#include <map>

// Plays a list of steps with real pointer, key and motion events, as a player's hands would.
class StepPlayer : public RoutineOwner {
public:
    static constexpr float frame = 1 / 60.f;
    static bool IsWait(const std::string& step) { return step.starts_with("wait"); }

    // Values are what steps may name in braces. In a hurry nothing is waited for.
    StepPlayer(Layers& layers, Scene& level, std::map<std::string, std::string> values, bool hurry)
        : layers(layers), level(level), engine(level.engine), values(std::move(values)), hurry(hurry) {}
    virtual ~StepPlayer() = default;

    void Begin(std::vector<std::string> steps);
    void Frame();                                // before each frame of the game
    bool IsDone() const { return done; }
    const std::string& Failure() const { return failure; }       // of a step that can't be done
    Signal<const std::string&> did;              // a step
    Node& Find(const std::string& piece) const;
    const Node* Hearer(const Node& piece) const;         // who hears a press on it; none while it is covered

protected:
    static constexpr float patience = 10;        // seconds
    struct Spot {                                // a piece, or a point of it
        std::string name;
        std::optional<Vec2> point;
    };
    struct Finger {
        int id;
        std::string piece;
        Vec2 place, grip;                        // on the canvas; from the piece's middle to the finger
    };
    struct NextFrame {
        StepPlayer& player;
        bool await_ready() const { return false; }
        template <class Promise> void await_suspend(std::coroutine_handle<Promise> handle) const { player.sleeper.emplace(handle); }
        void await_resume() const {}
    };

    // What hands do directly and a mouse in other ways.
    virtual Routine Touch(Finger);
    virtual Routine Stay(Finger);                // it does so beyond the present step
    virtual Routine Glide(int finger, Vec2 to, float seconds);
    virtual void Move(const Finger&);
    virtual void Lift(const Finger&);
    virtual Routine Spread(Spot, float factor);
    virtual Routine Hold(Device::Pose);
    virtual Routine Tilt(float degrees);
    virtual Routine Shake();

    Routine Press(Spot);
    Routine Put(std::string piece, Vec2 place);          // a finger
    Routine Pass(float seconds);
    void Release(const std::string& name);

    Layers& layers;
    Scene& level;
    Engine& engine;
    std::vector<std::string> later;              // the steps after the present one
    std::vector<Finger> fingers;

private:
    class Words;
    Routine Play(std::vector<std::string> steps);
    Routine Do(std::string step);
    Routine DoTap(Words&), DoHold(Words&), DoPress(Words&), DoRelease(Words&), DoDrag(Words&), DoMove(Words&), DoSwipe(Words&),
        DoDraw(Words&), DoSweep(Words&), DoRub(Words&), DoPinch(Words&), DoTurn(Words&), DoDevice(Words&), DoTilt(Words&), DoShake(Words&),
        DoType(Words&), DoSpell(Words&), DoWait(Words&);
    Routine Carry(std::string piece, Words&);
    Routine SpreadBeside(Spot, float factor);
    void RoutineFailed(std::exception_ptr) override;

    Node* Seek(const std::string& name) const;       // none: a script may make it later
    Vec2 PlaceOf(const Spot&) const;             // on the canvas
    Vec2 WayOf(Vec2 inLevel) const { return level.view.Out(inLevel) - level.view.place; }
    std::optional<Vec2> Reach(const Spot&, const Node&) const;      // where a press would get to it
    int FingerOn(const std::string& name) const;

    std::map<std::string, std::string> values;
    bool hurry;

    std::optional<Sleeper> sleeper;
    bool done = false;
    std::string failure;
};

// The texts among a level's values, for steps that name them.
std::map<std::string, std::string> NamedValues(const Scene& level);
