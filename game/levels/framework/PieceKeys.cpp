#include "game/levels/framework/PieceKeys.h"

#include "engine/input/Button.h"
#include "game/levels/framework/Answers.h"
#include "game/levels/framework/Drag.h"
#include "game/levels/framework/Pinch.h"
#include "game/levels/framework/Spin.h"
#include "game/levels/framework/Swipe.h"

using Json = SceneReader::Json;

static void ReadDrag(SceneReader& reader, Node& node, const Json& settings) {
    Drag& drag = node.Need<Drag>();
    node.Need<Collider>();
    for (auto& [key, value] : settings.items()) {
        if (key == "home") {
            drag.fliesHome = true;
            node.homeSeconds = value.get<float>();
        } else if (key == "axis" && (value == "x" || value == "y")) {
            drag.alongX = value == "x";
            drag.alongY = value == "y";
        } else if (key == "within") {
            reader.Later([&reader, &drag, name = value.get<std::string>()] { drag.within = &reader.Piece(name); });
        } else if (key == "sound") {
            drag.sound = value.get<std::string>();
        } else {
            throw std::runtime_error("drag can't have " + key + " " + value.dump());
        }
    }
}

static void ReadSwipe(SceneReader&, Node& node, const Json& settings) {
    Swipe& swipe = node.Need<Swipe>();
    for (auto& [way, length] : settings.items()) swipe.Towards(way, length.get<float>());
}

// What it answers to a tap or to a piece that is put on it: a text, or more than that.
static void ReadAnswers(SceneReader& reader, Node& node, const Json& settings) {
    Answers& answers = node.Need<Answers>();
    for (auto& [what, told] : settings.items()) {
        Answer& answer = answers.to[what];
        if (what == "tap") node.Need<Button>();
        if (told.is_string()) {
            answer.says = told;
            continue;
        }
        for (auto& [key, value] : told.items()) {
            if (key == "says") answer.says = value;
            else if (key == "face") answer.face = value;
            else if (key == "mood") answer.mood = value;
            else if (key == "sound") answer.sound = value;
            else if (key == "wrong") answer.wrong = value;
            else if (key == "by" || key == "shows")
                reader.Later([&reader, &piece = key == "by" ? answer.by : answer.shows, name = value.get<std::string>()] {
                    piece = &reader.Piece(name);
                });
            else throw std::runtime_error("an answer can't have " + key);
        }
    }
}

// The two ends of a range, either of which may be missing.
template <class Bound>
static void ReadRange(const char* name, const Json& settings, Bound& min, Bound& max) {
    for (auto& [key, value] : settings.items()) {
        if (key != "min" && key != "max") throw std::runtime_error(std::string(name) + " can't have " + key);
        (key == "min" ? min : max) = float(value);
    }
}

PieceKeys LevelPieceKeys() {
    return {
        {"drag", ReadDrag},
        {"swipe", ReadSwipe},
        {"answers", ReadAnswers},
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
