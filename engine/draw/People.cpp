#include "engine/draw/Pictures.h"

#include <fmt/format.h>
#include <stdexcept>

// A limb goes from the hip over the knee to the foot, or from the shoulder over the elbow to the hand.
// The neck is at 0, 0.
struct Limb {
    Vec2 top, bend, end;
};
struct Pose {
    Limb leftLeg, rightLeg, backArm, frontArm;
};
static const std::map<std::string, Pose> poses = {
    {"stand", {{{-4, 22}, {-4.5, 31}, {-4.5, 40}}, {{4, 22}, {4.5, 31}, {4.5, 40}},
               {{-9, 4}, {-12, 12}, {-12, 20}}, {{9, 4}, {12, 12}, {12, 20}}}},
    {"wave", {{{-4, 22}, {-4.5, 31}, {-4.5, 40}}, {{4, 22}, {4.5, 31}, {4.5, 40}},
              {{-9, 4}, {-12, 12}, {-12, 20}}, {{9, 4}, {16, 0}, {18, -9}}}},
    {"cheer", {{{-4, 22}, {-6, 31}, {-7, 40}}, {{4, 22}, {6, 31}, {7, 40}},
               {{-9, 4}, {-16, 0}, {-18, -9}}, {{9, 4}, {16, 0}, {18, -9}}}},
    {"run", {{{-3, 22}, {-10, 28}, {-17, 25}}, {{3, 22}, {9, 28}, {6, 38}},
             {{-8, 5}, {-15, 8}, {-18, 1}}, {{8, 5}, {14, 11}, {20, 7}}}},
    {"sit", {{{-4, 22}, {4, 25}, {4, 36}}, {{4, 22}, {12, 25}, {12, 36}},
             {{-9, 4}, {-8, 13}, {0, 17}}, {{9, 4}, {11, 13}, {12, 19}}}},
};
static constexpr const char* skin = "#ffc83d";

static std::string Line(std::initializer_list<Vec2> points, const std::string& colour, float width) {
    std::string places;
    for (Vec2 point : points) places += fmt::format("{},{} ", point.x, point.y);
    return fmt::format("<polyline points='{}' fill='none' stroke='{}' stroke-width='{}' "
                       "stroke-linecap='round' stroke-linejoin='round'/>", places, colour, width);
}

static std::string Leg(const Limb& leg, const std::string& trousers) {
    return Line({leg.top, leg.bend, leg.end}, trousers, 7) +
           fmt::format("<ellipse cx='{}' cy='{}' rx='5' ry='2.8' fill='#4b3b4e'/>", leg.end.x + 1.5, leg.end.y + 2);
}

static std::string Arm(const Limb& arm, const std::string& shirt) {
    return Line({arm.top, arm.bend, arm.end}, skin, 4.6f) + Line({arm.top, arm.bend}, shirt, 5.6f) +
           fmt::format("<circle cx='{}' cy='{}' r='3' fill='{}'/>", arm.end.x, arm.end.y, skin);
}

static std::string Body(const Pose& pose, const PersonLook& look) {
    return Arm(pose.backArm, look.shirt) + Leg(pose.leftLeg, look.trousers) + Leg(pose.rightLeg, look.trousers) +
           fmt::format("<path d='M-9 2 Q0 -3 9 2 L8 24 Q0 27 -8 24 Z' fill='{}'/>", look.shirt) +
           Arm(pose.frontArm, look.shirt);
}

// A head is a person's drawing without eyes, brows, nose and mouth; a face is a smiley's drawing without its disc,
// which comes first in it.
static std::string Head(const std::string& who, std::string smiley) {
    static const Paint features = {{"#990839", "none"}, {"#fff", "none"}, {"#7d4533", "none"},
                                   {"#000", "none"}, {"#d37034", "none"}, {"#ed9200", "none"}};
    size_t disc = smiley.find("<path");
    smiley.erase(disc, smiley.find('>', disc) + 1 - disc);
    return Recoloured(who, features) + "<g transform='translate(16 19.3) scale(.62) translate(-16 -16.5)'>" + smiley + "</g>";
}

static std::string OnShoulders(const std::string& head) {
    return "<g transform='translate(-15 -29) scale(.94)'>" + head + "</g>";
}

PicturePtr Pictures::Person(const PersonLook& look) {
    std::string key = fmt::format("person {} {} {} {} {} {}", look.who, look.face, look.pose, look.shirt, look.trousers,
                                  look.headOnly);
    return Once(key, [&] {
        Drawing who = Find("head", look.who);
        std::string head = Head(who.shapes, Find("face", look.face).shapes);
        if (look.headOnly) return ToPicture({head, who.box});

        auto pose = poses.find(look.pose);
        if (pose == poses.end()) throw std::runtime_error("there is no pose \"" + look.pose + '"');
        ParseColour(look.shirt), ParseColour(look.trousers);
        std::string body = Body(pose->second, look);
        // All people of one pose are equally large, whatever their hair and face: the box has room for any head.
        Rect box = Crop(body + OnShoulders("<rect x='1' y='1' width='30' height='30'/>"), {{-32, -32}, {32, 48}}).box;
        return ToPicture({body + OnShoulders(head), box});
    });
}
