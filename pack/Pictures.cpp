/*
 * Makes the picture archive's entries from the game's own SVG files and from a JSON icon set with
 * its aliases. Both ways end in PackShapes, which crops the shapes to their page and packs the
 * drawing under its name. The own files must be read first, because emplace keeps the entry that
 * is already there.
 */
#include "pack/Pack.h"

#include "engine/base/Files.h"
#include "engine/draw/Drawing.h"

#include <nlohmann/json.hpp>
#include <set>

// Nothing stands on the ground that flies, swims, lies flat or is only a sign, wherever it is seen.
static const std::set<std::string> footless = {
    "airplane", "anger-symbol", "balloon", "bat", "blowfish", "broken-heart", "butterfly", "check-mark", "cloud", "cloud-with-rain",
    "cloud-with-snow", "collision", "crescent-moon", "cross-mark", "cyclone", "dashing-away", "dizzy", "dolphin", "dove", "droplet",
    "eagle", "fish", "fly", "flying-saucer", "footprints", "full-moon", "full-moon-face", "glowing-star", "grey-cloud", "helicopter",
    "honeybee", "hummingbird", "jellyfish", "keyhole", "kite", "mosquito", "mouse-hole", "musical-note", "musical-notes", "octopus",
    "paper-plane", "parachute", "paw-prints", "pond", "puddle", "purple-heart", "rails", "red-exclamation-mark", "red-heart",
    "red-question-mark", "round-carpet", "rug", "satellite", "seahorse", "shark", "small-airplane", "smoke", "snowflake", "sparkles",
    "sparkling-heart", "spider-web", "spouting-whale", "squid", "star", "steam", "sun", "sun-with-face", "sweat-droplets",
    "thought-balloon", "tropical-fish", "two-hearts", "water-wave", "wave", "whale", "white-cloud", "zzz"};

// What is drawn is measured here, once, so the game can lay out a scene before it draws anything.
static std::string PackShapes(const std::string& name, std::string shapes, Vec2 page) {
    Drawing drawing = Crop(std::move(shapes), {{0, 0}, page});
    // The lookup goes by the final name, so an alias needs an entry of its own in the list,
    // whatever its parent has.
    if (footless.contains(name)) drawing.feet = {};
    return Pack(drawing);
}

static std::string PackFile(const std::string& name, const std::filesystem::path& file) {
    std::string text = ReadFile(file);
    // The search for '>' begins at viewBox, so that of an XML declaration before it isn't taken
    // for the end of the svg tag. Without a viewBox, body becomes 0 and the check below throws
    // before anything is cut out.
    size_t head = text.find("viewBox="), body = text.find('>', head) + 1, end = text.rfind("</svg>");
    Vec2 page;
    if (head == std::string::npos || end == std::string::npos ||
        sscanf(&text[head], "viewBox=\"0 0 %f %f\"", &page.x, &page.y) != 2)
        throw std::runtime_error("it has no viewBox=\"0 0 WIDTH HEIGHT\" or no </svg>");
    return PackShapes(name, text.substr(body, end - body), page);
}

// The game's own pictures hold over the set's.
std::map<std::string, std::string> PackPictures(const std::filesystem::path& set, const std::filesystem::path& own) {
    std::map<std::string, std::string> pictures;
    for (auto& entry : std::filesystem::recursive_directory_iterator(own)) {
        const std::filesystem::path& file = entry.path();
        if (file.extension() != ".svg") continue;
        // The prefix keeps backgrounds/night.svg, as "background-night", apart from a night.svg
        // elsewhere.
        std::string name = (file.parent_path().filename() == "backgrounds" ? "background-" : "") + file.stem().string();
        try {
            // Folders don't count in a name otherwise, so a/star.svg and b/star.svg clash, and
            // that is an error rather than a silent choice.
            if (!pictures.emplace(name, PackFile(name, file)).second) throw std::runtime_error("another file has the same name");
        } catch (const std::exception& error) {
            throw std::runtime_error(file.string() + ": " + error.what());
        }
    }

    nlohmann::json all = nlohmann::json::parse(ReadFile(set));
    const nlohmann::json& drawings = all["icons"];
    // Icons are 32 wide, and 32 high unless they say otherwise.
    for (auto& [name, drawing] : drawings.items())
        pictures.emplace(name, PackShapes(name, drawing["body"], {32, drawing.value("height", 32.f)}));
    for (auto& [name, other] : all["aliases"].items()) {
        // The parent is sought among the set's icons alone: an alias of an alias throws, and an
        // own picture that replaces the parent doesn't change the alias.
        std::string shapes = drawings.at(other["parent"])["body"];
        // The matrix turns x into 32 - x, so a point at 10 lands at 22 and the mirrored shapes
        // stay on the page.
        if (other.value("hFlip", false)) shapes = "<g transform='matrix(-1 0 0 1 32 0)'>" + shapes + "</g>";
        pictures.emplace(name, PackShapes(name, std::move(shapes), {32, 32}));
    }
    return pictures;
}
