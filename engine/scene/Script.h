#pragma once
#include "engine/audio/Sound.h"
#include "engine/base/Routine.h"
#include "engine/input/Button.h"
#include "engine/scene/Each.h"
#include "engine/scene/Scene.h"

class Script;
struct SceneValues;

// A field of a script that is filled by its name when the scene is read.
struct Field {
    std::string name;
    std::function<void(Script&, const SceneValues&)> fill;
};

// A script tells what happens in a scene. Its fields are bound by name to the pieces below its own object.
class Script : public Component, public RoutineOwner {
public:
    Script();
    ~Script() override;

protected:
    // Of one piece or of several, see Each.h.
    void WhenPressed(Each, EachAction);          // touched
    void WhenReleased(Each, EachAction);
    void WhenClicked(Each, EachAction);          // and let go on it
    virtual Action ByHand(Action rule) const { return rule; }            // what follows on them, for as long as it does

    // It ends when the script's piece is hidden or goes, and the routine with it.
    auto Wait(float seconds) { return GetScene().waits.Wait(this, seconds); }
    void After(float seconds, Action);
    float FrameSeconds() const { return GetScene().waits.FrameSeconds(); }       // for what moves a little in each Step

    // A sound ends by itself, or when it is stopped. One that goes on also ends with its script, and when the mark of
    // the end appears.
    Sound Play(const std::string& sound);                    // once
    Sound Loop(const std::string& sound);                    // without a pause
    Sound Repeat(const std::string& sound, float seconds);   // now, and again each time that many seconds have gone

    float Random(float from, float to);
    int Random(int count);                       // 0 to count - 1

public:
    Scene& GetScene() const { return GetNode().scene; }
    std::vector<Node*> Named(const std::string& name) const;                     // all pieces of that name

    std::string className;
    void Declare(Field);
    void Bind(const SceneValues&);               // throws when a field finds nothing
    [[noreturn]] void Miss(const std::string& field, const std::string& what) const;

    void StopSounds();                           // those that go on

    Order GetOrder() const override { return Order::Script; }
    std::unique_ptr<Component> Copy() const override;
    void Stopped() override;

private:
    void PlayAgain(Sound, const std::string& name, float seconds);

    std::vector<Field> fields;
    std::vector<Sound> lasting;
};

// The classes of scripts, by name. Each opening of a scene gets a new object.
class ScriptClass {
public:
    using Maker = std::unique_ptr<Script> (*)();
    ScriptClass(const char* name, Maker maker);
    static std::unique_ptr<Script> Make(const std::string& name);        // throws when there is none
    static bool Has(const std::string& name);
};
