/*
 * Builds a person's body as SVG text from two tables, one of poses and one of garments. MakeFigure
 * looks up both, has the helpers draw legs, arms and skirt along the pose's limbs, and joins the
 * pieces from back to front, since later shapes cover earlier ones. Everything is drawn around the
 * neck at 0, 0, so leaning is a plain rotation. The result comes in two parts so that the caller
 * can draw the head between them.
 */
#include "engine/draw/Figure.h"

#include "engine/base/Colour.h"
#include "engine/draw/Drawing.h"

#include <cmath>
#include <fmt/format.h>
#include <stdexcept>

// A limb goes from the hip over the knee to the foot, or from the shoulder over the elbow to the hand.
// The neck is at 0, 0, the hips are at 22, the soles at 43.
struct Limb {
    // y points down, so a smaller y is higher: the raised hand of "wave" at -9 is above the neck.
    Vec2 top, bend, end;
};
struct Pose {
    Limb leftLeg, rightLeg, leftArm, rightArm;
    // The left leg then counts as the far one and is painted darker.
    bool sideways = false;               // both feet point to the right
    float lean = 0, tilt = 0;            // of the body and of the head, around the neck: degrees, clockwise
};
static constexpr Limb leftLeg{{-4, 22}, {-4.5, 31}, {-4.5, 40}}, rightLeg{{4, 22}, {4.5, 31}, {4.5, 40}};
static constexpr Limb leftArm{{-9, 4}, {-12, 12}, {-12, 20}}, rightArm{{9, 4}, {12, 12}, {12, 20}};
// Fields left out at the end of an entry keep their defaults, upright and seen from the front.
// "lie" turns body and head alike by -90, while "swim" has 78 for the body and 8 for the head, so
// MakeFigure draws no neck for it.
static const std::map<std::string, Pose> poses = {
    {"stand", {leftLeg, rightLeg, leftArm, rightArm}},
    {"wave", {leftLeg, rightLeg, leftArm, {{9, 4}, {16, 0}, {18, -9}}}},
    {"point", {leftLeg, rightLeg, leftArm, {{9, 4}, {17, 5}, {25, 3}}}},
    {"reach", {leftLeg, rightLeg, leftArm, {{9, 4}, {17, 0}, {23, -7}}}},
    {"think", {leftLeg, rightLeg, {{-9, 4}, {-12, 13}, {2, 16}}, {{9, 4}, {15, 12}, {7, 0}}}},
    {"hips", {leftLeg, rightLeg, {{-9, 4}, {-17, 12}, {-9, 19}}, {{9, 4}, {17, 12}, {9, 19}}}},
    {"hold", {leftLeg, rightLeg, {{-9, 4}, {-12, 13}, {-4, 16}}, {{9, 4}, {12, 13}, {4, 16}}}},
    {"carry", {leftLeg, rightLeg, {{-7, 5}, {4, 10}, {23, 8}}, {{9, 4}, {11, 14}, {20, 16}}}},
    {"hug", {leftLeg, rightLeg, {{-9, 4}, {-17, 6}, {-24, 1}}, {{9, 4}, {17, 6}, {24, 1}}}},
    {"scared", {leftLeg, rightLeg, {{-9, 4}, {-17, 8}, {-11, -2}}, {{9, 4}, {17, 8}, {11, -2}}}},
    {"cheer", {{{-4, 22}, {-6, 31}, {-7, 40}}, {{4, 22}, {6, 31}, {7, 40}},
               {{-9, 4}, {-16, 0}, {-18, -9}}, {{9, 4}, {16, 0}, {18, -9}}}},
    {"jump", {{{-4, 22}, {-11, 27}, {-9, 36}}, {{4, 22}, {11, 27}, {9, 36}},
              {{-9, 4}, {-17, 1}, {-21, -7}}, {{9, 4}, {17, 1}, {21, -7}}}},
    {"hang", {{{-3, 22}, {-5, 31}, {-3, 40}}, {{3, 22}, {4, 31}, {6, 40}},
              {{-8, 4}, {-17, -8}, {-14, -25}}, {{8, 4}, {17, -8}, {14, -25}}}},
    {"lift", {leftLeg, rightLeg, {{-8, 4}, {-17, -8}, {-14, -25}}, {{8, 4}, {17, -8}, {14, -25}}}},
    {"walk", {{{-3, 22}, {-5, 31}, {-12, 38}}, {{3, 22}, {8, 30}, {8, 40}},
              {{-8, 5}, {-14, 11}, {-17, 18}}, {{8, 5}, {13, 12}, {19, 14}}, true}},
    {"run", {{{-3, 22}, {-10, 28}, {-17, 25}}, {{3, 22}, {9, 28}, {6, 38}},
             {{-8, 5}, {-15, 8}, {-18, 1}}, {{8, 5}, {14, 11}, {20, 7}}, true}},
    {"sit", {{{-4, 22}, {6, 25}, {6, 38}}, {{2, 23}, {13, 25}, {13, 38}},
             {{-8, 5}, {-10, 14}, {-2, 20}}, {{8, 5}, {10, 14}, {13, 21}}, true}},
    {"kneel", {{{-4, 22}, {-3, 34}, {-14, 37}}, {{4, 22}, {13, 25}, {12, 38}}, leftArm, {{9, 4}, {15, 10}, {21, 6}}, true}},
    {"lie", {leftLeg, {{4, 22}, {9, 30}, {5, 39}}, leftArm, {{9, 4}, {13, 11}, {5, 15}}, false, -90, -90}},
    {"swim", {leftLeg, {{4, 22}, {8, 31}, {7, 40}}, {{-9, 4}, {-12, 12}, {-16, 19}}, {{9, 4}, {17, -4}, {14, -18}}, false, 78, 8}},
};

// How far sleeves and skirt reach along the limb, 1 being its end, and what lies over the trunk. There #b is a darker
// tone of the shirt, #c and #d are the trousers and a darker tone of them.
struct Garment {
    // No sleeves at all means a bare trunk as well: MakeFigure then paints it in the colour of
    // skin.
    float sleeves = 0.5f, skirt = 0;
    // Recoloured replaces the short names only as whole colours, so #d changes but the apron's
    // #dcdce4 stays.
    std::string over = {};
    // The legs, or what a skirt leaves of them, are then skin, and thinner: 5 wide instead of 7.
    bool bareLegs = false;
};
static const std::map<std::string, Garment> wardrobe = {
    {"shirt", {}},
    {"stripes", {0.85f, 0, "<path d='M-8.8 6 H8.8 M-8.6 11 H8.6 M-8.4 16 H8.4 M-8.2 21 H8.2' stroke='#d' stroke-width='2'/>"}},
    {"jacket", {0.85f, 0, "<path d='M-3.5 0 L0 6 L3.5 0Z' fill='#b'/><path d='M0 6 V25' stroke='#b' stroke-width='.8'/>"
                          "<path d='M3 10 h.1 M3 15 h.1 M3 20 h.1' stroke='#d' stroke-width='1.7' stroke-linecap='round'/>"}},
    {"suit", {0.85f, 0, "<path d='M-4.5 -.5 L0 14 L4.5 -.5Z' fill='#f4f4f4'/>"
                        "<path d='M-1.3 1 H1.3 L.7 3 L1.6 9 L0 12 L-1.6 9 L-.7 3Z' fill='#f8312f'/>"
                        "<path d='M-5 -.8 L-7.5 5 L0 14 L-4 -.4Z M5 -.8 L7.5 5 L0 14 L4 -.4Z' fill='#b'/>"}},
    {"coat", {0.85f, 0.45f, "<path d='M-4 -.3 L0 9 L4 -.3Z' fill='#8fd3f5'/><path d='M0 9 V25' stroke='#b' stroke-width='.8'/>"
                            "<rect x='2.5' y='15' width='4.5' height='4' rx='.6' fill='#b'/>"}},
    {"apron", {0.5f, 0, "<path d='M-5 5 H5 L8 13 V29 Q0 31 -8 29 V13Z' fill='#f4f4f4'/>"
                        "<path d='M-5 5 L-4 0 M5 5 L4 0' stroke='#f4f4f4' stroke-width='1.2'/>"
                        "<rect x='-4' y='16' width='8' height='5' rx='1' fill='#dcdce4'/>"}},
    {"overalls", {0.85f, 0, "<path d='M-5.5 8 H5.5 V14 L8.2 16 L8 25 Q0 27 -8 25 L-8.2 16 L-5.5 14Z' fill='#c'/>"
                            "<path d='M-4.5 9 L-5.5 0 M4.5 9 L5.5 0' stroke='#c' stroke-width='2.2'/>"
                            "<rect x='-3' y='10' width='6' height='4.5' rx='1' fill='#d'/>"}},
    {"dress", {0.4f, 0.45f, "<path d='M-8.3 15 H8.3' stroke='#b' stroke-width='2'/>", true}},
    {"gown", {0.85f, 0.95f, "<path d='M-8.3 15 H8.3' stroke='#b' stroke-width='2'/>", true}},
    {"trunks", {0, 0, "<path d='M-8.2 19 H8.2 L8 25 Q0 27 -8 25Z' fill='#c'/>", true}},
};

// A map is walked in the order of its keys, so the names come out sorted.
template <class T> static std::vector<std::string> NamesIn(const std::map<std::string, T>& table) {
    std::vector<std::string> names;
    for (auto& [name, entry] : table) names.push_back(name);
    return names;
}
std::vector<std::string> AllPoses() { return NamesIn(poses); }
std::vector<std::string> AllClothes() { return NamesIn(wardrobe); }

std::string Darker(const std::string& colour) {
    Colour c = ParseColour(colour);
    // A full channel of 1 becomes 219, written as db.
    auto part = [](float share) { return int(std::lround(share * 0.86f * 255)); };
    return fmt::format("#{:02x}{:02x}{:02x}", part(c.r), part(c.g), part(c.b));
}

// SVG rotates around 0, 0, which is the neck, and clockwise for positive degrees.
std::string Rotated(const std::string& shapes, float degrees) {
    return fmt::format("<g transform='rotate({})'>{}</g>", degrees, shapes);
}

// The limb's point at this share of its length.
static Vec2 At(const Limb& limb, float share) {
    // Each half of the share belongs to one segment, whatever their lengths. For the standing left
    // leg 0.25 is halfway to the knee, and 0.75 is halfway down the shin, at -4.5, 35.5.
    return share <= 0.5f ? limb.top + (limb.bend - limb.top) * (share * 2) : limb.bend + (limb.end - limb.bend) * (share * 2 - 1);
}

static std::string Draw(const Limb& limb, float reach, const std::string& colour, float width) {
    if (reach == 0) return "";
    // Up to a reach of 0.5 both points are the same and the line stops before or at the joint. A
    // reach of 0.85 goes through the joint and 0.7 of the way along the second segment.
    Vec2 bend = At(limb, std::min(reach, 0.5f)), end = At(limb, reach);
    return fmt::format("<path d='M{} {} L{} {} L{} {}' fill='none' stroke='{}' stroke-width='{}' stroke-linecap='round' "
                       "stroke-linejoin='round'/>", limb.top.x, limb.top.y, bend.x, bend.y, end.x, end.y, colour, width);
}

static std::string Leg(const Limb& leg, bool toTheRight, const std::string& colour, float width) {
    // The shin's angle away from straight down, for the shoe to follow. A vertical shin gives 0;
    // the left one of "walk", from -5, 31 to -12, 38, gives 45 degrees clockwise.
    float angle = std::atan2(leg.bend.x - leg.end.x, leg.end.y - leg.bend.y) * 57.3f;
    // The line stops short so that its round cap stays within the shoe: standing, it ends at 38.56
    // and a cap of 3.5 takes it to 42.06, above the sole at 42.6. The shoe's toe points right, and
    // a scale of -1 turns it left before the rotation.
    return Draw(leg, 0.92f, colour, width) +
           fmt::format("<path transform='translate({} {}) rotate({}) scale({} 1)' d='M-3.8 2.6 V-.6 H2 Q6.6 -.4 6.6 2.6Z' "
                       "fill='#4b3b4e'/>", leg.end.x, leg.end.y, angle, toTheRight ? 1 : -1);
}

static std::string Arm(const Limb& arm, float sleeve, const std::string& colour) {
    // The order matters: the whole arm in skin, the wider sleeve over it, and the hand on top. A
    // sleeve of 0 adds nothing.
    return Draw(arm, 1, skin, 4.6f) + Draw(arm, sleeve, colour, 5.8f) +
           fmt::format("<circle cx='{}' cy='{}' r='3' fill='{}'/>", arm.end.x, arm.end.y, skin);
}

static std::string Skirt(const Pose& pose, float reach, const std::string& colour) {
    if (reach == 0) return "";
    // A skirt that ends above the knee has no bend, so its knee points fall level with the hem.
    // Taking them from the legs makes the cloth follow the pose.
    float knee = std::min(reach, 0.5f);
    Vec2 left = At(pose.leftLeg, reach), right = At(pose.rightLeg, reach);
    Vec2 leftKnee = At(pose.leftLeg, knee), rightKnee = At(pose.rightLeg, knee);
    return fmt::format("<path d='M-6.5 14 H6.5 L{} {} L{} {} L{} {} L{} {}Z' fill='{}' stroke='{}' stroke-width='4' stroke-linejoin='round'/>",
                       rightKnee.x + 2, rightKnee.y, right.x + 3, right.y, left.x - 3, left.y, leftKnee.x - 2, leftKnee.y, colour, colour);
}

template <class T> static const T& Find(const std::map<std::string, T>& table, const std::string& name, const char* kind) {
    auto found = table.find(name);
    if (found == table.end()) throw std::runtime_error(fmt::format("there is no {} \"{}\"", kind, name));
    return found->second;
}

Figure MakeFigure(const PersonLook& look) {
    const Pose& pose = Find(poses, look.pose, "pose");
    const Garment& garment = Find(wardrobe, look.wears, "garment");
    bool fromBehind = look.face == "behind";
    std::string sleeves = Darker(look.shirt), shirt = garment.sleeves == 0 ? skin : look.shirt;
    // The near leg is the right one. Seen from the front, both have the same colour.
    std::string near = garment.bareLegs ? skin : look.trousers, far = pose.sideways ? Darker(near) : near;
    float thickness = garment.bareLegs ? 5 : 7;

    // Hands that touch the face are seen in front of it, and those on the trunk in front of that.
    std::string behind, onTrunk, onFace;
    for (const Limb& arm : {pose.leftArm, pose.rightArm}) {
        // A hand above 2 is at the face and touches it within 13 of the middle; a lower one
        // touches the trunk within 10. In "think" the hand at 7, 0 goes onto the face and the one
        // at 2, 16 onto the trunk, while the hands of "stand" at 12 go behind. Seen from behind,
        // both arms do.
        bool isHigh = arm.end.y < 2, touches = std::abs(arm.end.x) < (isHigh ? 13 : 10) && !fromBehind;
        (!touches ? behind : isHigh ? onFace : onTrunk) += Arm(arm, garment.sleeves, sleeves);
    }
    // The neck turns with the body, so it fits the head only when both have the same angle.
    std::string neck = pose.lean == pose.tilt ? fmt::format("<path d='M0 -5 V2' stroke='{}' stroke-width='8'/>", ears) : "";
    std::string trunk = fmt::format("<path d='M-9 2 Q0 -3 9 2 L8 24 Q0 27 -8 24 Z' fill='{}'/>", shirt);
    // Collars, buttons and the like are on the front only.
    if (!fromBehind) trunk += Recoloured(garment.over, {{"#b", sleeves}, {"#c", look.trousers}, {"#d", Darker(look.trousers)}});
    // The right leg covers the left and the skirt covers both. As the skirt is part of legs, it
    // goes too when the look has none.
    std::string legs = Leg(pose.leftLeg, pose.sideways, far, thickness) + Leg(pose.rightLeg, true, near, thickness) +
                       Skirt(pose, garment.skirt, shirt);
    std::string below = behind + (look.hasLegs ? legs : "") + neck + trunk + onTrunk;
    // Only the body is turned here; the head's tilt is handed on for whoever draws the head.
    return {Rotated(below, pose.lean), Rotated(onFace, pose.lean), pose.tilt};
}
