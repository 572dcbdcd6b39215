/*
 * Lets a scene's scripts hook actions to buttons, wait, play sounds and find pieces, and makes
 * scripts by class name. ScriptClass objects put makers into one shared map, from which Make
 * builds a script and gives it its name; declared fields are filled later by Bind. Sounds that go
 * on are kept in a list, which Stopped and the destructor both empty.
 */
#include "engine/scene/Script.h"

#include "engine/scene/Engine.h"

#include <utility>

Script::Script() = default;
Script::~Script() { StopSounds(); }

// The action goes through the virtual ByHand before the button gets it, so an override there
// reaches presses, releases and clicks alike.
void Script::WhenPressed(Each pieces, EachAction action) {
    action.Tell(pieces, [this](Node& piece, Action then) { piece.Need<Button>().pressed.Add(ByHand(std::move(then))); });
}

void Script::WhenReleased(Each pieces, EachAction action) {
    action.Tell(pieces, [this](Node& piece, Action then) { piece.Need<Button>().released.Add(ByHand(std::move(then))); });
}

void Script::WhenClicked(Each pieces, EachAction action) {
    action.Tell(pieces, [this](Node& piece, Action then) { piece.Need<Button>().clicked.Add(ByHand(std::move(then))); });
}

// The wait is filed under this script, which is how Stopped can end it.
void Script::After(float seconds, Action action) {
    GetScene().waits.Add(this, seconds, std::move(action));
}

float Script::Random(float from, float to) {
    return GetScene().engine.random.Between(from, to);
}

int Script::Random(int count) {
    return GetScene().engine.random.Below(count);
}

void Script::Declare(Field field) {
    fields.push_back(std::move(field));
}

void Script::Bind(const SceneValues& values) {
    for (const Field& field : fields) field.fill(*this, values);
}

// In the order in which the scene tells them, wherever they stand below this script's own piece.
std::vector<Node*> Script::Named(const std::string& name) const {
    // The climb starts at the parent, so the script's own piece is left out. An ancestor is met
    // once on the way up, so a match is added once.
    std::vector<Node*> found;
    for (Node* node : GetScene().Named(name)) {
        for (const Node* above = node->Parent(); above; above = above->Parent())
            if (above == &GetNode()) found.push_back(node);
    }
    return found;
}

void Script::Miss(const std::string& field, const std::string& what) const {
    throw std::runtime_error(className + ": " + field + " " + what);
}

std::unique_ptr<Component> Script::Copy() const {
    throw std::runtime_error(className + ": a piece with a script of its own can't be copied");
}

// A repeated sound comes back through After, so its wait has to end as well as the sound itself.
void Script::Stopped() {
    GetScene().waits.End(this);
    StopSounds();
}

Sound Script::Play(const std::string& name) {
    Audio& audio = GetScene().engine.audio;
    return {audio, audio.Play(name)};
}

Sound Script::Loop(const std::string& name) {
    Audio& audio = GetScene().engine.audio;
    return lasting.emplace_back(audio, audio.Loop(name));
}

Sound Script::Repeat(const std::string& name, float seconds) {
    lasting.push_back(Play(name));
    PlayAgain(lasting.back(), name, seconds);
    return lasting.back();
}

// One wait is pending per repeated sound, and each sets up the next. With 2 seconds the sound
// starts at 0, 2, 4; once it is stopped, the next wait finds it off and the chain ends.
void Script::PlayAgain(Sound sound, const std::string& name, float seconds) {
    // The name is captured as a copy, because the reference is gone by the time the wait is over.
    After(seconds, [=, this] {
        if (!sound.IsOn()) return;
        sound.Again(name);
        PlayAgain(sound, name, seconds);
    });
}

void Script::StopSounds() {
    // The list is emptied before the sounds are stopped, so a second call finds nothing left to
    // do.
    for (const Sound& sound : std::exchange(lasting, {})) sound.Stop();
}

// Built at its first use, so that static ScriptClass objects can register in whatever order they
// are initialised.
static std::map<std::string, ScriptClass::Maker>& Classes() {
    static std::map<std::string, ScriptClass::Maker> classes;
    return classes;
}

ScriptClass::ScriptClass(const char* name, Maker maker) {
    // For a name that is already there, emplace keeps the first maker.
    Classes().emplace(name, maker);
}

std::unique_ptr<Script> ScriptClass::Make(const std::string& name) {
    auto found = Classes().find(name);
    if (found == Classes().end()) throw std::runtime_error("there is no script " + name);
    std::unique_ptr<Script> script = found->second();
    // Set after the constructor has run, so the constructor itself still sees an empty className.
    script->className = name;
    return script;
}

bool ScriptClass::Has(const std::string& name) {
    return Classes().contains(name);
}
