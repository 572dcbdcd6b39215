#pragma once
#include "engine/base/Archive.h"
#include "engine/base/Colour.h"
#include "engine/draw/Drawing.h"
#include "engine/draw/PersonLook.h"

#include <optional>
#include <unordered_map>
#include <vector>

// What a scene is set in, and the height on the canvas below which it is ground; the sky and the sea have none.
struct Backdrop {
    PicturePtr picture;
    std::optional<float> ground;
};

// Makes the pictures that scenes ask for, each only once while somebody shows it.
class Pictures {
public:
    explicit Pictures(const Archive& set) : set(set) {}

    PicturePtr Named(const std::string& name, const Paint& = {});        // throws when the set has none
    Backdrop Background(const std::string& name, std::optional<float> ground = {});        // raised or lowered to there
    PicturePtr Drawn(const std::string& shapes, const Paint& = {});      // SVG shapes in a 32 x 32 box
    PicturePtr Person(const PersonLook&);                                // throws for an unknown head, face or pose

    // Plain white shapes, to be tinted. The polygon's points are units from the middle, y up.
    PicturePtr Box(Vec2 size, float cornerRadius, float edge = 0);       // the edge: a darker rim at its foot
    PicturePtr Ellipse(Vec2 size);
    PicturePtr Polygon(Vec2 size, const std::vector<Vec2>& points);

private:
    PicturePtr Once(const std::string& key, const std::function<PicturePtr()>& make);
    Drawing Find(const std::string& what, const std::string& name) const;

    const Archive& set;
    std::unordered_map<std::string, std::weak_ptr<const Picture>> made;
    std::unordered_map<std::string, Drawing> figures;            // how large people are, by what makes a difference
};
