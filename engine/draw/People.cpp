/*
 * Builds one SVG drawing of a person out of strings of shapes. A name becomes a PersonLook through
 * LookOf, and Pictures::Person hands the parts of that look to Head, Face, Hat and Seat and lays
 * the result between the lower and upper shapes that MakeFigure returns. Later shapes are painted
 * over earlier ones, so the order in which the strings are joined decides what hides what. The
 * helpers share no state; finished pictures and measured figures are kept in the two maps of
 * Pictures.
 */
#include "engine/draw/Figure.h"
#include "engine/draw/Pictures.h"

#include <fmt/format.h>

// People that everybody knows by their clothes.
static const std::map<std::string, PersonLook> characters = {
    {"cook", {.who = "man", .shirt = "#f4f4f4", .trousers = "#3b3b4a", .wears = "jacket", .hat = "cooks-hat"}},
    {"waiter", {.who = "man", .shirt = "#2b2238", .trousers = "#2b2238", .wears = "suit"}},
    {"boss", {.who = "man-bald", .shirt = "#5a6378", .trousers = "#4a5266", .wears = "suit"}},
    {"gentleman", {.who = "man-beard", .shirt = "#433b6b", .trousers = "#2b2238", .wears = "suit", .hat = "top-hat"}},
    {"lady", {.who = "woman", .shirt = "#b0305c", .wears = "gown", .hat = "womans-hat", .hair = "#7d4533"}},
    {"farmer", {.who = "man-beard", .shirt = "#e0483e", .trousers = "#2f6fd0", .wears = "overalls", .hat = "straw-hat"}},
    {"builder", {.who = "man", .shirt = "#f59f00", .trousers = "#2f6fd0", .wears = "overalls", .hat = "hard-hat"}},
    {"doctor", {.who = "woman", .shirt = "#f4f4f4", .trousers = "#3f7f9e", .wears = "coat", .hair = "#533566"}},
    {"nurse", {.who = "woman", .shirt = "#dff1fa", .wears = "dress", .hat = "nurses-cap"}},
    {"patient", {.who = "man", .shirt = "#a5e0d3", .wears = "dress"}},
    {"policeman", {.who = "man", .shirt = "#2f6fd0", .trousers = "#234f9c", .wears = "jacket", .hat = "police-cap"}},
    {"burglar", {.who = "man-beard", .shirt = "#f4f4f4", .trousers = "#2b2540", .wears = "stripes", .hat = "burglars-cap",
                 .hair = "#533566"}},
    {"captain", {.who = "man-white-hair", .shirt = "#2b3a67", .trousers = "#e6e6ee", .wears = "jacket", .hat = "captains-cap"}},
    {"sailor", {.who = "man", .shirt = "#f4f4f4", .trousers = "#2f6fd0", .wears = "stripes", .hat = "sailors-cap"}},
    {"pirate", {.who = "man-beard", .shirt = "#f4f4f4", .trousers = "#a3283c", .wears = "stripes", .hat = "pirates-hat",
                .hair = "#533566"}},
    {"king", {.who = "man-beard", .shirt = "#d03a5a", .wears = "gown", .hat = "crown", .hair = "#7d4533"}},
    {"queen", {.who = "old-woman", .shirt = "#7a4bc4", .wears = "gown", .hat = "crown"}},
    {"prince", {.who = "boy", .shirt = "#3f7fe0", .trousers = "#f4f4f4", .wears = "jacket", .hat = "crown"}},
    {"princess", {.who = "girl", .shirt = "#f48fb8", .wears = "gown", .hat = "crown"}},
    {"knight", {.who = "man-bald", .shirt = "#b4b9c8", .trousers = "#8d93a6", .wears = "jacket", .hat = "knights-helmet"}},
    {"wizard", {.who = "man-beard", .shirt = "#5b4bc4", .wears = "gown", .hat = "wizards-hat", .hair = "#e6e6ee"}},
    {"witch", {.who = "woman", .shirt = "#3b2f4a", .wears = "gown", .hat = "witchs-hat", .hair = "#5ba84a"}},
    {"santa", {.who = "man-beard", .shirt = "#f8312f", .trousers = "#ca0b2a", .wears = "jacket", .hat = "santa-hat", .hair = "#f4f4f4"}},
    {"bride", {.who = "woman", .shirt = "#f9f6fb", .wears = "gown", .hat = "wreath"}},
    {"groom", {.who = "man", .shirt = "#3b3b4a", .trousers = "#3b3b4a", .wears = "suit"}},
    {"judge", {.who = "old-man", .shirt = "#2b2238", .wears = "gown", .hat = "graduation-cap"}},
    {"sleeper", {.who = "man", .face = "sleeping-face", .pose = "lie", .shirt = "#9db6f2", .trousers = "#6c8fe0",
                 .wears = "stripes", .hat = "nightcap"}},
};

// An unknown name is no error here: it becomes the head, with the defaults for all else, so "girl"
// gives a girl in the plain shirt. Only Person finds out whether the set has such a head, and
// throws if not. A name in the table wins over a head of the same name.
PersonLook LookOf(const std::string& who) {
    auto found = characters.find(who);
    return found == characters.end() ? PersonLook{.who = who} : found->second;
}

std::vector<std::pair<std::string, PersonLook>> SamplesOfPeople() {
    std::vector<std::pair<std::string, PersonLook>> all;
    for (auto& [name, look] : characters) all.emplace_back("person: " + name, look);
    for (const std::string& name : AllPoses()) all.emplace_back("pose: " + name, PersonLook{.pose = name});
    for (const std::string& name : AllClothes()) all.emplace_back("wears: " + name, PersonLook{.wears = name});
    // No drawing belongs to this value, it is only a case that Person tells apart, so it has to be
    // added by hand.
    all.emplace_back("face: behind", PersonLook{.face = "behind"});
    return all;
}

// A head is a person's drawing without eyes, brows, nose and mouth.
static std::string WithoutFeatures(const std::string& who, Paint paint) {
    // The paint is a copy, so the caller can go on with its own. What it held for these colours is
    // overwritten: a feature vanishes even where the caller wanted that colour changed.
    for (const char* colour : {"#990839", "#fff", "#7d4533", "#000", "#d37034", "#ed9200"}) paint[colour] = "none";
    return Recoloured(who, paint);
}

static std::string NaturalHair(const std::string& who) {
    // The first colour of this list that occurs in the drawing wins, wherever it stands in the
    // drawing itself.
    for (const char* colour : {"#f1a11e", "#9b9b9b", "#fff9ba", "#e96a3c", "#f3eef8"})
        if (who.find(colour) != std::string::npos) return colour;
    return skin;                         // there is none
}

static std::string Head(const std::string& who, const std::string& hair, bool fromBehind) {
    std::string natural = NaturalHair(who);
    // Who has no natural hair can't be dyed: for a bald head NaturalHair answers with skin, and
    // painting that would colour the whole face.
    bool dyed = !hair.empty() && natural != skin;
    Paint paint;
    if (dyed) paint = {{natural, hair}, {"#ea9129", Darker(hair)}, {"#636363", Darker(hair)}};         // and the beard, and the bun
    if (!fromBehind) return WithoutFeatures(who, paint);
    // There is hair where the face was, and of the ears only what stands out of it.
    paint[skin] = dyed ? hair : natural;
    // This must come after the dye, since it replaces the entry that the dye made for the second
    // colour. From behind, these shapes are gone whether the hair is dyed or not.
    paint["#d67d00"] = paint["#ea9129"] = "none";
    std::string head = WithoutFeatures(who, paint);
    // The second copy has no ears and lies over the first, so it covers the inner part of the ears
    // and leaves their outer rim.
    paint[ears] = "none";
    return head + WithoutFeatures(who, paint);
}

// A face is a smiley's drawing without its disc, which comes first in it.
static std::string Face(std::string smiley) {
    // The first path must be the disc and must close itself in a single tag, for only the text up
    // to the next '>' is cut out. In "<path d='a'/><g/>" that is 13 characters, from 0 to the '>'
    // at 12. Without a path, erase throws.
    size_t disc = smiley.find("<path");
    smiley.erase(disc, smiley.find('>', disc) + 1 - disc);
    // The point 16, 16.5 of the smiley lands on 16, 19.3 of the head, and all else shrinks towards
    // it: 32 units become about 20.
    return "<g transform='translate(16 19.3) scale(.62) translate(-16 -16.5)'>" + smiley + "</g>";
}

// Whatever it is, it sits on the forehead.
static std::string Hat(const Drawing& hat) {
    // The middle of the hat's box comes to x = 16, the middle of a head 32 wide, and its lower
    // edge to the brow. A box from 0, 0 to 32, 20 is moved by 2.4 and -6.5, so its foot is at 20 *
    // 0.85 - 6.5 = 10.5.
    constexpr float scale = 0.85f, brow = 10.5f;
    return fmt::format("<g transform='translate({} {}) scale({})'>{}</g>", 16 - hat.box.Middle().x * scale, brow - hat.box.high.y * scale,
                       scale, hat.shapes);
}

// From the hips to the soles.
static std::string Seat(const Drawing& seat) {
    // In the units of the body, not of the head. Width and height are scaled apart, so any seat
    // fills x from -13.5 to 7.5 and y from 26 to 43, even if that distorts it. The last
    // translation first brings the corner of its box to 0, 0.
    constexpr float width = 21, hips = 26, soles = 43, middle = -3;
    Vec2 size = seat.box.Size();
    return fmt::format("<g transform='translate({} {}) scale({} {}) translate({} {})'>{}</g>", middle - width / 2, hips, width / size.x,
                       (soles - hips) / size.y, -seat.box.low.x, -seat.box.low.y, seat.shapes);
}

// In these poses, or with hidden legs, the picture gets empty Feet.
static bool Stands(const PersonLook& look) {
    return look.hasLegs && look.pose != "hang" && look.pose != "jump" && look.pose != "lie" && look.pose != "swim";
}

PicturePtr Pictures::Person(const PersonLook& look) {
    // The key holds every field of PersonLook. A new field has to join it, or two looks that
    // differ only there would share one picture.
    std::string key = fmt::format("person {} {} {} {} {} {} {} {} {} {} {}", look.who, look.face, look.pose, look.shirt, look.trousers,
                                  look.wears, look.hat, look.hair, look.seat, look.hasLegs, look.headOnly);
    return Once(key, [&] {
        // Find throws for a head, face or hat that the set lacks. Once stores a picture only after
        // this function has returned, so a failed look leaves no entry in its map.
        Drawing who = Find("head", look.who);
        bool fromBehind = look.face == "behind";
        std::string head = Head(who.shapes, look.hair, fromBehind);
        if (!fromBehind) head += Face(Find("face", look.face).shapes);
        std::string hat = look.hat.empty() ? "" : Hat(Find("hat", look.hat));
        // A bare head keeps the box of its own drawing. A hat can rise above that, so with one the
        // box is measured anew, in an area that has 24 more units at the top.
        if (look.headOnly) return ToPicture(hat.empty() ? Drawing{head, who.box, {}} : Crop(head + hat, {{0, -24}, {32, 32}}));

        // The head's 32 units become about 30, with its middle near x = 0 and its lower edge near
        // y = 1. Only the head, with face and hat, turns by the tilt; the body is drawn by
        // MakeFigure as the pose wants it.
        auto whole = [](const PersonLook& dressed, const std::string& shapes) {
            Figure body = MakeFigure(dressed);
            return body.below + Rotated("<g transform='translate(-15 -29) scale(.94)'>" + shapes + "</g>", body.tilt) + body.above;
        };
        // All people of one pose are equally large, whatever their hair and face and what hides them: the box has room for any head.
        std::string outline = fmt::format("{} {} {} {}", look.pose, look.wears, look.hat, fromBehind);
        // A square of 30 by 30 takes the place of the head, and the legs count even if this
        // person's are hidden, so the first look with an outline measures for all that share it.
        // Colours, hair and seat are left out of the outline because they don't enter the
        // measurement. Only box and feet are used later, so the shapes are dropped.
        auto [figure, isNew] = figures.try_emplace(outline);
        if (isNew) {
            PersonLook unhidden = look;
            unhidden.hasLegs = true;
            figure->second = Crop(whole(unhidden, "<rect x='1' y='1' width='30' height='30'/>" + hat), {{-48, -60}, {48, 48}});
            figure->second.shapes = {};
        }
        // A seat counts only in the pose "sit". It comes first in the shapes, so the person is
        // painted over it, and the box is the one measured without it.
        std::string seat = look.seat.empty() || look.pose != "sit" ? "" : Seat(Find("seat", look.seat));
        return ToPicture({seat + whole(look, head + hat), figure->second.box, Stands(look) ? figure->second.feet : Feet{}});
    });
}
