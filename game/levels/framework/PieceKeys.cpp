/*
 * Turns what a scene says of a piece into components on it. LevelPieceKeys hands out a table in
 * which a key has its reader, and the reader gets the component with Need and fills it. Plain
 * values are stored at once, while names of other pieces go through Later, since those pieces may
 * not have been read yet. An unknown setting of a drag, an answer or a range throws.
 */
#include "game/levels/framework/PieceKeys.h"

#include "engine/scene/Engine.h"
#include "engine/scene/Mood.h"
#include "engine/scene/Person.h"
#include "game/levels/framework/Answers.h"
#include "game/levels/framework/Drag.h"
#include "game/levels/framework/Handle.h"
#include "game/levels/framework/Hum.h"
#include "game/levels/framework/Pinch.h"
#include "game/levels/framework/Spin.h"
#include "game/levels/framework/Swipe.h"

#include <algorithm>
#include <set>

using Json = SceneReader::Json;

// Once all pieces are there. Errors name the one that asked.
static void Later(SceneReader& reader, const Node& node, Action action) {
    // The action runs when the reading of this piece is long over, so the name is put in front of
    // the message here. The node is held by reference and has to live until then.
    reader.Later([&node, action = std::move(action)] {
        try {
            action();
        } catch (const std::exception& error) {
            throw std::runtime_error(node.name + ": " + error.what());
        }
    });
}

// A name that the audio doesn't have fails while the scene is read, not when the sound is to be
// played.
static std::string SoundOf(const Node& node, const Json& name) {
    if (!node.scene.engine.audio.Has(name)) throw std::runtime_error("there is no sound " + name.dump());
    return name;
}

static void ReadDrag(SceneReader& reader, Node& node, const Json& settings) {
    Drag& drag = node.Need<Drag>();
    node.Need<Collider>();
    // These hold unless a setting below replaces them, so an empty drag flies home in 0.4 seconds.
    drag.fliesHome = true;
    node.homeSeconds = 0.4f;
    for (auto& [key, value] : settings.items()) {
        if (key == "home") {
            node.homeSeconds = value.get<float>();
        } else if (key == "stays") {
            // The scene says the opposite of the field: "stays": true makes fliesHome false.
            drag.fliesHome = !value.get<bool>();
        } else if (key == "axis" && (value == "x" || value == "y")) {
            // "x" sets alongX and clears alongY, so the piece has one axis left. Another word
            // fails the condition above and ends in the error.
            drag.alongX = value == "x";
            drag.alongY = value == "y";
        } else if (key == "within") {
            Later(reader, node, [&reader, &drag, name = value.get<std::string>()] { drag.within = &reader.Piece(name); });
        } else if (key == "sound") {
            drag.sound = SoundOf(node, value);
        } else {
            throw std::runtime_error("drag can't have " + key + " " + value.dump());
        }
    }
}

static void ReadSwipe(SceneReader&, Node& node, const Json& settings) {
    Swipe& swipe = node.Need<Swipe>();
    // The ways go to Towards as they are written. A length given as text throws in get.
    for (auto& [way, length] : settings.items()) swipe.Towards(way, length.get<float>());
}

// A piece that is put on it goes by its name, a copy as "copy falling", and what is typed has no small letters.
static std::string TryOf(SceneReader& reader, const Node& node, const std::string& what) {
    static const std::set<std::string> others = {"tap", "pinch", "anything", "elsewhere", "shake", "sideways", "upside-down", "face-down", "typed"};
    // The five characters of "copy " are cut off, so "copy falling" is kept as "falling", and no
    // piece of that name is looked for.
    if (what.starts_with("copy ")) return what.substr(5);
    // "tap" is in the list and "42" or "AB" has no small letter, so these are kept without a
    // check. "bus" has to be a piece, and one with a drag.
    bool isPiece = !others.contains(what) && std::ranges::any_of(what, [](char letter) { return letter >= 'a' && letter <= 'z'; });
    if (isPiece) Later(reader, node, [&reader, what] {
        if (!reader.Piece(what).Get<Drag>()) throw std::runtime_error("nobody can put " + what + " on it, which has no drag");
    });
    return what;
}

// The drawing alone isn't enough: who has to be a Person as well.
static void CheckFace(const Node& who, const std::string& face) {
    if (!dynamic_cast<const Person*>(&who)) throw std::runtime_error(who.name + " is nobody with a face, but may have a mood");
    if (!who.scene.engine.drawings.Has(face)) throw std::runtime_error("there is no face \"" + face + '"');
}

static void ReadAnswer(SceneReader& reader, const Node& node, const Json& told, Answer& answer) {
    // by and shows stay as they are until the delayed step fills them, so nothing may rely on them
    // while the keys are still being read.
    for (auto& [key, value] : told.items()) {
        if (key == "says") answer.says = value;
        else if (key == "face") answer.face = value;
        else if (key == "mood") SignOf(answer.mood = value);
        else if (key == "sound") answer.sound = SoundOf(node, value);
        else if (key == "wrong") answer.wrong = value;
        else if (key == "by" || key == "shows")
            Later(reader, node, [&reader, &piece = key == "by" ? answer.by : answer.shows, name = value.get<std::string>()] {
                piece = &reader.Piece(name);
            });
        else throw std::runtime_error("an answer can't have " + key);
    }
    // This is asked for after the loop, so it is queued behind the step that fills by, whatever
    // the order of the keys. The face is checked on the one who answers, or on the piece itself
    // when by is unset.
    if (!answer.face.empty()) Later(reader, node, [&] { CheckFace(answer.by ? *answer.by : node, answer.face); });
}

// What it answers to a tap or to a piece that is put on it: a text, or more than that.
static void ReadAnswers(SceneReader& reader, Node& node, const Json& settings) {
    for (auto& [what, told] : settings.items()) {
        // Delayed steps hold references into this answer, so it has to stay in its place while
        // more answers are added.
        Answer& answer = node.Need<Answers>().to[TryOf(reader, node, what)];
        // For a tap the piece gets a Handle; the other tries add none here.
        if (what == "tap") node.Need<Handle>();
        // "tap": "Hello" means the same as "tap": {"says": "Hello"}.
        if (told.is_string()) answer.says = told;
        else ReadAnswer(reader, node, told, answer);
    }
}

// The two ends of a range, either of which may be missing.
template <class Bound>
static void ReadRange(const char* name, const Json& settings, Bound& min, Bound& max) {
    // A bound that isn't mentioned keeps its value: {"max": 2} on a new Pinch leaves min at 0.4.
    // Values become float before they are assigned, so Bound may be whatever takes a float.
    for (auto& [key, value] : settings.items()) {
        if (key != "min" && key != "max") throw std::runtime_error(std::string(name) + " can't have " + key);
        (key == "min" ? min : max) = float(value);
    }
}

// A new key for pieces needs its entry here, with a reader that takes the scene reader, the node
// and the settings.
PieceKeys LevelPieceKeys() {
    return {
        {"drag", ReadDrag},
        {"swipe", ReadSwipe},
        {"answers", ReadAnswers},
        {"hums", [](SceneReader&, Node& node, const Json& sound) { node.Need<Hum>().sound = SoundOf(node, sound); }},
        {"pinch", [](SceneReader&, Node& node, const Json& settings) {
            Pinch& pinch = node.Need<Pinch>();
            ReadRange("pinch", settings, pinch.min, pinch.max);
        }},
        {"spin", [](SceneReader&, Node& node, const Json& settings) {
            Spin& spin = node.Need<Spin>();
            ReadRange("spin", settings, spin.min, spin.max);
        }},
    };
}
