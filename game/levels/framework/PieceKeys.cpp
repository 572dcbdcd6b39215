#include "game/levels/framework/PieceKeys.h"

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
