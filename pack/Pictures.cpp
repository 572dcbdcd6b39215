#include "pack/Pack.h"

#include "engine/base/Files.h"
#include "engine/draw/Drawing.h"

#include <nlohmann/json.hpp>

// What is drawn is measured here, once, so the game can lay out a scene before it draws anything.
static std::string PackShapes(std::string shapes, Vec2 page) {
    return Pack(Crop(std::move(shapes), {{0, 0}, page}));
}

static std::string PackFile(const std::filesystem::path& file) {
    std::string text = ReadFile(file);
    size_t head = text.find("viewBox="), body = text.find('>', head) + 1, end = text.rfind("</svg>");
    Vec2 page;
    if (head == std::string::npos || end == std::string::npos ||
        sscanf(&text[head], "viewBox=\"0 0 %f %f\"", &page.x, &page.y) != 2)
        throw std::runtime_error("it has no viewBox=\"0 0 WIDTH HEIGHT\" or no </svg>");
    return PackShapes(text.substr(body, end - body), page);
}

// The game's own pictures hold over the set's.
std::map<std::string, std::string> PackPictures(const std::filesystem::path& set, const std::filesystem::path& own) {
    std::map<std::string, std::string> pictures;
    for (auto& entry : std::filesystem::recursive_directory_iterator(own)) {
        const std::filesystem::path& file = entry.path();
        if (file.extension() != ".svg") continue;
        std::string name = (file.parent_path().filename() == "backgrounds" ? "background-" : "") + file.stem().string();
        try {
            if (!pictures.emplace(name, PackFile(file)).second) throw std::runtime_error("another file has the same name");
        } catch (const std::exception& error) {
            throw std::runtime_error(file.string() + ": " + error.what());
        }
    }

    nlohmann::json all = nlohmann::json::parse(ReadFile(set));
    const nlohmann::json& drawings = all["icons"];
    for (auto& [name, drawing] : drawings.items())
        pictures.emplace(name, PackShapes(drawing["body"], {32, drawing.value("height", 32.f)}));
    for (auto& [name, other] : all["aliases"].items()) {
        std::string shapes = drawings.at(other["parent"])["body"];
        if (other.value("hFlip", false)) shapes = "<g transform='matrix(-1 0 0 1 32 0)'>" + shapes + "</g>";
        pictures.emplace(name, PackShapes(std::move(shapes), {32, 32}));
    }
    return pictures;
}
