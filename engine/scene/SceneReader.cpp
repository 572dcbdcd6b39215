/*
 * Builds a Scene from its JSON text. Read parses it, sets up drawings, values and background, then
 * goes down the tree through ReadPieces, ReadPiece and ReadOne. Readers take the keys they know
 * out of the JSON and RefuseRest throws on what is left, so a new key must be taken before that
 * call. `known` keeps the JSON of pieces for others that are like them, while `later` and
 * `scripts` hold work that waits until the whole tree stands. Errors gather the names of pieces
 * and the file on their way out.
 */
#include "engine/scene/SceneReader.h"

#include "engine/base/Archive.h"
#include "engine/base/JsonError.h"
#include "engine/draw/Renderer.h"
#include "engine/physics/Hinge.h"
#include "engine/scene/Engine.h"
#include "engine/scene/Label.h"
#include "engine/scene/Person.h"
#include "engine/scene/Script.h"
#include "engine/scene/Stroke.h"

#include <set>

using Json = SceneReader::Json;

// Takes a key out of a piece, so that whatever is left in the end is unknown.
static Json Take(Json& piece, const char* key) {
    auto found = piece.find(key);
    // A missing key and one written as null both come out as null, so callers need only one test.
    if (found == piece.end()) return {};
    Json value = std::move(*found);
    piece.erase(found);
    return value;
}

template <class T> static T Take(Json& piece, const char* key, T otherwise) {
    Json value = Take(piece, key);
    try {
        return value.is_null() ? otherwise : value.get<T>();
    } catch (const Json::exception&) {
        // The library's own message doesn't name the key; this one says, for instance, "legs can't
        // be 3".
        throw std::runtime_error(std::string(key) + " can't be " + value.dump());
    }
}

static void RefuseRest(const Json& piece) {
    if (!piece.empty()) throw std::runtime_error("\"" + piece.begin().key() + "\" means nothing here");
}

static Vec2 ToPoint(const Json& value) {
    if (!value.is_array() || value.size() != 2) throw std::runtime_error("no point: " + value.dump());
    return {value[0].get<float>(), value[1].get<float>()};
}

static std::vector<Vec2> ToPoints(const Json& value) {
    std::vector<Vec2> points;
    for (const Json& point : value) points.push_back(ToPoint(point));
    return points;
}

// A key may end in a language: there that form replaces the plain one.
static void ChooseLanguage(Json& value, const std::string& language) {
    if (value.is_object()) {
        // The loop walks over a copy because `value` gains and loses keys meanwhile.
        Json all = value;
        for (auto& [key, part] : all.items()) {
            // For "de", "text_de" replaces "text" and goes; for other languages it just goes. The
            // first underscore counts, so any key with one, a piece's name included, is taken for
            // a language form.
            size_t bar = key.find('_');
            if (bar == std::string::npos) continue;
            if (key.substr(bar + 1) == language) value[key.substr(0, bar)] = part;
            value.erase(key);
        }
    }
    if (value.is_structured())
        for (Json& part : value) ChooseLanguage(part, language);
}

// The texts among what a script gets.
Json SceneReader::Translated(Json value) const {
    if (value.is_string()) return engine.translate(scene->name, "", value);
    // Only values are translated; the keys of objects stay as they are.
    if (value.is_structured())
        for (Json& part : value) part = Translated(std::move(part));
    return value;
}

Json SceneReader::Parse(const Engine& engine, const std::string& name) {
    std::string_view packed = engine.scenes.Get(name);
    // The first line names the file for error messages, and the JSON begins after it.
    size_t head = packed.find('\n');
    std::string file(packed.substr(0, head));
    std::vector<std::set<std::string>> keys;
    auto refuseTwice = [&](int depth, Json::parse_event_t event, Json& parsed) {
        // One set of keys for each level of nesting. An object that starts at depth 0 reports its
        // keys at depth 1, hence the 1 taken off below. Without this check the later of two equal
        // keys would win silently.
        if (event == Json::parse_event_t::object_start) keys.resize(size_t(depth) + 1), keys.back().clear();
        if (event == Json::parse_event_t::key && !keys[size_t(depth) - 1].insert(parsed.get<std::string>()).second)
            throw std::runtime_error("\"" + parsed.get<std::string>() + "\" is written twice");
        return true;
    };
    try {
        Json json = Json::parse(packed.substr(head + 1), refuseTwice);
        ChooseLanguage(json, engine.language);
        return json;
    } catch (const Json::parse_error& error) {
        throw std::runtime_error(file + ": " + InPlainWords(error, packed.substr(head + 1)));
    } catch (const std::exception& error) {
        throw std::runtime_error(file + ": " + error.what());
    }
}

std::unique_ptr<Scene> SceneReader::Read(const std::string& name) {
    // Outside the try, because Parse already puts the file in front of its messages.
    Json json = Parse(engine, name);
    try {
        // These keys aren't used in building the scene; they go so that RefuseRest doesn't stumble
        // over them.
        for (const char* key : {"question", "hint", "endText", "asks", "pc", "languages", "won", "lost"}) json.erase(key);
        scene = std::make_unique<Scene>(engine, name);
        // Must come before the pictures and pieces, since Art looks here first.
        drawings = Take(json, "drawings");
        values.values = Translated(Take(json, "values"));
        Json pictures = Take(json, "pictures");
        for (auto& [key, art] : pictures.items()) values.pictures[key] = Art(art, {});
        std::string background = Take<std::string>(json, "background", "");
        AddBackground(background, Take(json, "floor"));
        // Without a "script" key, a script class named like the scene is used if there is one.
        std::string script = Take<std::string>(json, "script", ScriptClass::Has(name) ? name : "");
        if (!script.empty()) AddScript(script, scene->root);
        ReadPieces(Take(json, "pieces"), scene->root);
        RefuseRest(json);
        // Runs once all pieces exist, so an action can reach those that were read after it was put
        // off. Scripts are bound after that.
        for (const Action& action : later) action();
        for (Script* bound : scripts) bound->Bind(values);
        return std::move(scene);
    } catch (const std::exception& error) {
        std::string_view packed = engine.scenes.Get(name);
        throw std::runtime_error(std::string(packed.substr(0, packed.find('\n'))) + ": " + error.what());
    }
}

Node& SceneReader::Piece(const std::string& name) {
    Node* found = scene->Find(name);
    if (!found) throw std::runtime_error("there is no piece " + name);
    return *found;
}

void SceneReader::AddBackground(const std::string& background, const Json& floor) {
    if (background.empty()) return;
    Node& node = scene->Add(std::make_unique<Node>(*scene, "background"), scene->root);
    node.size = Renderer::canvas;
    node.everywhere = node.steady = true;
    // Said outright, because a script on the root that hears touches would otherwise make the
    // background take them.
    node.takesTouches = false;
    // A plain colour has no picture and leaves the scene's `ground` unset.
    if (background.starts_with('#')) {
        if (!floor.is_null()) throw std::runtime_error("a plain colour has no floor");
        node.SetColour(background);
        return;
    }
    Backdrop backdrop = engine.pictures.Background(background, floor.is_null() ? std::nullopt : std::optional(floor.get<float>()));
    node.SetPicture(*backdrop.picture);
    scene->ground = backdrop.ground;
}

void SceneReader::AddScript(const std::string& className, Node& node) {
    scripts.push_back(&node.Add(ScriptClass::Make(className)));
}

// One that isn't any would be drawn black, or not at all.
static void CheckColours(const std::string& shapes) {
    for (std::string key : {"fill='", "stroke='"}) {
        for (size_t at = 0; (at = shapes.find(key, at)) != std::string::npos;) {
            at += key.size();
            // In "fill='#fff'" the value starts at 6 and the next quote is at 10, which gives
            // "#fff". Only single quotes are looked for.
            std::string colour = shapes.substr(at, shapes.find('\'', at) - at);
            if (colour != "none" && !colour.starts_with("url(")) ParseColour(colour);
        }
    }
}

std::string SceneReader::ShapesOf(const Json& drawing) {
    std::string shapes;
    // A lone string works as well as a list, for the JSON library walks over a single value as
    // over a list of one.
    for (const Json& shape : drawing) shapes += shape.get<std::string>();
    return shapes;
}

PicturePtr SceneReader::Art(const std::string& name, const Paint& paint) {
    auto own = drawings.find(name);
    // The scene's own drawings go before shared pictures of the same name.
    if (own == drawings.end()) return engine.pictures.Named(name, paint);
    std::string shapes = ShapesOf(*own);
    CheckColours(shapes);
    return engine.pictures.Drawn(shapes, paint);
}

void SceneReader::ReadPieces(const Json& pieces, Node& parent) {
    for (auto& [name, piece] : pieces.items()) {
        try {
            ReadPiece(name, piece, parent);
        } catch (const std::exception& error) {
            // Each level puts its name in front, so a fault in a cup on a shelf reads "shelf: cup:
            // ...".
            throw std::runtime_error(name + ": " + error.what());
        }
    }
}

// It can be like one before it, or like one that has a file of its own, which may be like another.
Json SceneReader::Whole(Json piece) {
    std::string like = Take<std::string>(piece, "like", "");
    if (like.empty()) return piece;
    // A piece already read goes before a file of that name. A file is parsed once and kept in its
    // whole form.
    if (!known.contains(like)) known[like] = Whole(Parse(engine, like));
    Json whole = known[like];
    // The piece's own keys win: {"size": 40} like {"art": "cup", "size": 80} gives a cup of 40.
    // Objects merge key by key, and null removes what would be inherited.
    whole.merge_patch(piece);
    return whole;
}

static Json PlacesOf(const std::string& other, const std::map<std::string, Json>& known) {
    auto found = known.find(other);
    if (found == known.end() || !found->second.contains("at")) throw std::runtime_error("no piece before it has the places of " + other);
    return found->second["at"];
}

static bool AreSeveral(const Json& places) {
    // [[1, 2], [3, 4]] are two places, [1, 2] is one. The first entry decides.
    return places.is_array() && !places.empty() && places[0].is_array();
}

// One piece, or several: one at each place, or one for each entry of the list, or both.
void SceneReader::ReadPiece(const std::string& name, Json piece, Node& parent) {
    piece = Whole(std::move(piece));
    if (auto at = piece.find("at"); at != piece.end() && at->is_string()) *at = PlacesOf(*at, known);
    // Stored before "list" and "at" are taken out, so that a piece like this one gets them too,
    // and PlacesOf finds all its places.
    known[name] = piece;
    Json list = Take(piece, "list"), places;
    if (AreSeveral(piece.value("at", Json()))) places = Take(piece, "at");
    if (list.is_null() && places.is_null()) return ReadOne(name, std::move(piece), parent);
    // With places alone, each gets an empty entry that changes nothing.
    if (list.is_null()) list = Json(places.size(), Json::object());
    if (!places.is_null() && places.size() != list.size()) throw std::runtime_error("it has not as many places as pieces");
    // All share one name and are told apart as "pigs[0]", "pigs[1]". An empty list makes no piece.
    for (size_t i = 0; i < list.size(); i++) {
        Json one = piece;
        if (!places.is_null()) one["at"] = places[i];
        // Merged last, so an entry can override anything of the common piece, even its place.
        one.merge_patch(list[i]);
        ReadOne(name, std::move(one), parent);
    }
}

// From edge to edge. One that isn't told lies beyond the screen, and the place is in the middle of those that are.
struct Span {
    float length, place, pivot;

    Span(const Json& from, const Json& to) {
        constexpr float beyond = 3000;
        float low = from.is_null() ? -beyond : from.get<float>(), high = to.is_null() ? beyond : to.get<float>();
        length = high - low;
        // With only a top of -200, low is -3000 and the length 2800; the place is -200 and the
        // pivot 1, the upper edge. With -400 and 400 the place is 0 and the pivot 0.5.
        place = from.is_null() == to.is_null() ? (low + high) / 2 : from.is_null() ? high : low;
        pivot = (place - low) / length;
    }
};

// Floors and walls say how far they reach, in place of a size and a place.
static void ReadEdges(Json& piece) {
    Json left = Take(piece, "left"), right = Take(piece, "right"), bottom = Take(piece, "bottom"), top = Take(piece, "top");
    // One edge is enough to go on; a direction without any then reaches from -3000 to 3000.
    if (left.is_null() && right.is_null() && bottom.is_null() && top.is_null()) return;
    Span wide(left, right), high(bottom, top);
    for (const char* key : {"size", "at", "pivot"})
        if (piece.contains(key)) throw std::runtime_error(std::string("its edges tell the ") + key);
    if (wide.length <= 0 || high.length <= 0) throw std::runtime_error("its edges are the wrong way round");
    // Written back as ordinary keys, so the code after this needn't know of edges.
    piece.update({{"size", {wide.length, high.length}}, {"at", {wide.place, high.place}}, {"pivot", {wide.pivot, high.pivot}}});
}

// Letters, heads and buttons stand on nothing.
static Footing FootingOf(Json& piece) {
    // "shadow" is taken first in the condition: behind the other tests it could be skipped, and
    // RefuseRest would then refuse it.
    if (!Take(piece, "shadow", true) || piece.contains("text") || piece.contains("press")) return Footing::None;
    return piece.contains("person") ? Footing::Anything : piece.contains("art") ? Footing::Ground : Footing::None;
}

void SceneReader::ReadOne(const std::string& name, Json piece, Node& parent) {
    std::string in = Take<std::string>(piece, "in", "");
    // This and FootingOf come before MakeNode, which uses the size and takes out the keys that
    // tell the footing.
    ReadEdges(piece);
    Footing footing = FootingOf(piece);
    // The piece named by "in" is looked up at once, so it must have been read already.
    Node& node = scene->Add(MakeNode(name, piece), in.empty() ? parent : Piece(in));
    node.footing = footing;
    node.position = ToPoint(Take(piece, "at", Json::array({0, 0})));
    node.angle = Take(piece, "turn", 0.f);
    Json scale = Take(piece, "scale", Json(1));
    node.scale = scale.is_array() ? ToPoint(scale) : Vec2{scale.get<float>(), scale.get<float>()};
    if (Take(piece, "flip", false)) node.scale.x *= -1;
    node.pivot = ToPoint(Take(piece, "pivot", Json::array({0.5, 0.5})));
    // Multiplied, not set, to keep the alpha that MakeNode may have given, such as the 0 of a
    // label without a back.
    node.colour.a *= Take(piece, "alpha", 1.f);
    node.opacity = Take(piece, "opacity", 1.f);
    node.shown = !Take(piece, "hidden", false);
    // Copied after the flip, so that the scale at rest is mirrored too.
    node.restScale = node.scale;
    node.restOpacity = node.opacity;
    ReadAbilities(node, piece);
    // Taken before RefuseRest but read after it, so an unknown key is reported before any child is
    // made.
    Json children = Take(piece, "pieces");
    std::string mood = Take<std::string>(piece, "mood", "");
    RefuseRest(piece);
    ReadPieces(children, node);
    if (!mood.empty()) node.SetMood(mood);
}

// The size is a width, or width and height; a drawing's height follows from its shape.
static Vec2 ToSize(const Json& size, Vec2 shape) {
    if (size.is_array()) return ToPoint(size);
    float width = size.is_null() ? 100 : size.get<float>();
    // A width of 200 for a drawing of 400 by 300 gives a height of 150.
    return {width, width * shape.y / shape.x};
}

std::unique_ptr<Node> SceneReader::MakeNode(const std::string& name, Json& piece) {
    if (piece.contains("text")) return MakeLabel(name, piece);
    if (piece.contains("stroke")) {
        auto stroke = std::make_unique<Stroke>(*scene, name);
        stroke->width = Take(piece, "stroke", stroke->width);
        ReadLook(*stroke, piece);
        return stroke;
    }
    if (!piece.contains("person") && !piece.contains("head")) {
        auto node = std::make_unique<Node>(*scene, name);
        ReadLook(*node, piece);
        return node;
    }
    auto person = std::make_unique<Person>(*scene, name);
    bool headOnly = piece.contains("head");
    // The named look supplies the defaults, and each key below replaces one part of it. All must
    // be done before SetLook, which fetches the picture.
    PersonLook look = LookOf(Take<std::string>(piece, headOnly ? "head" : "person", ""));
    look.headOnly = headOnly;
    look.face = Take(piece, "face", look.face);
    look.pose = Take(piece, "pose", look.pose);
    look.shirt = Take(piece, "shirt", look.shirt);
    look.trousers = Take(piece, "trousers", look.trousers);
    look.wears = Take(piece, "wears", look.wears);
    look.hat = Take(piece, "hat", look.hat);
    look.hair = Take(piece, "hair", look.hair);
    look.seat = Take(piece, "seat", look.seat);
    look.hasLegs = Take(piece, "legs", look.hasLegs);
    person->SetLook(look, Take(piece, "size", 150.f));
    return person;
}

void SceneReader::ReadLook(Node& node, Json& piece) {
    Json size = Take(piece, "size");
    if (std::string art = Take<std::string>(piece, "art", ""); !art.empty()) {
        for (const char* key : {"fill", "round", "edge", "polygon"}) piece.erase(key);       // of the plain shape that it is like
        PicturePtr picture = Art(art, Take(piece, "paint", Paint()));
        node.SetPicture(*picture);
        node.size = ToSize(size, picture->size);
        return;
    }
    // The shape {1, 1} makes a single number a square. Without a size the node keeps its own, and
    // one of zero size is never hit.
    if (!size.is_null()) node.size = ToSize(size, {1, 1});
    std::string fill = Take<std::string>(piece, "fill", "");
    node.pictureOn = !fill.empty();
    // A piece with neither art nor fill shows no picture and may just hold others. Keys such as
    // "round" stay behind and are refused.
    if (fill.empty()) return;
    node.SetColour(fill);
    // A polygon goes before rounded corners, and "edge" is taken only along with a "round" above
    // 0.
    if (Json polygon = Take(piece, "polygon"); !polygon.is_null())
        node.SetPicture(*engine.pictures.Polygon(node.size, ToPoints(polygon)));
    else if (float round = Take(piece, "round", 0.f); round > 0)
        node.SetPicture(*engine.pictures.Box(node.size, round, Take(piece, "edge", 0.f)));
}

// The places of pieces that stand in a text are told from there.
void SceneReader::PutInto(Label& text) {
    for (auto& [piece, place, scale] : text.LeaveGaps()) {
        // The piece's position counts from its gap in the text's scale: at a scale of 0.5, 10 to
        // the right becomes 5.
        piece->SetPlace(place + piece->position * scale);
        piece->restScale = piece->scale = piece->scale * scale;
    }
}

std::unique_ptr<Node> SceneReader::MakeLabel(const std::string& name, Json& piece) {
    auto label = std::make_unique<Label>(*scene, name);
    bool hasBack = piece.contains("fill") || piece.contains("art");
    // Read without taking it, and before ReadLook, which may remove the key.
    label->lift = piece.value("edge", 0.f) / 2;
    ReadLook(*label, piece);
    TextLook look;
    look.text = Take<std::string>(piece, "text", "");
    // Only a text that is one pair of braces as a whole is looked up by the name inside. In "{a}
    // and {b}" the first closing brace comes too early, so those braces stay.
    if (look.text.size() > 2 && look.text.starts_with('{') && look.text.find('}') == look.text.size() - 1)
        look.text = engine.text(scene->name, look.text.substr(1, look.text.size() - 2));
    look.font = Take(piece, "font", look.font);
    look.width = Take(piece, "width", 0.f);
    look.language = engine.language;
    std::string align = Take<std::string>(piece, "align", "centre");
    if (align != "left" && align != "centre" && align != "right") throw std::runtime_error("align can't be " + align);
    look.align = align == "left" ? Align::Left : align == "right" ? Align::Right : Align::Centre;
    // With a back, the text keeps to nine tenths of it: 180 of a width of 200.
    if (label->size != Vec2{}) look.box = hasBack ? label->size * 0.9f : label->size;
    label->letters = ParseColour(Take<std::string>(piece, "colour", "#3a3042"));
    // Looked at but left in the piece, because ReadOne takes "alpha" for the back.
    label->letters.a *= piece.value("alpha", 1.f);
    // Put off until all pieces are read, as the text may hold some that come later. It must stand
    // before `look` is moved away.
    if (look.text.find('{') != look.text.npos) Later([piece = label.get()] { PutInto(*piece); });
    label->SetLook(std::move(look));
    label->pictureOn = true;                     // it can be touched, though there is nothing behind the letters
    // Hides the back by its alpha, since switching the picture off would also keep touches away.
    if (!hasBack) label->colour.a = 0;
    return label;
}

static void ReadCollider(Collider& collider, const Json& shape) {
    if (shape.is_array()) collider.size = ToPoint(shape);
    else if (shape.contains("radius")) collider.radius = shape["radius"].get<float>();
    else if (shape.contains("polygon")) collider.SetPolygon(ToPoints(shape["polygon"]));
    else throw std::runtime_error("collider can't be " + shape.dump());
}

void SceneReader::ReadAbilities(Node& node, Json& piece) {
    node.masks = Take(piece, "mask", false);
    node.margin = Take(piece, "margin", 0.f);
    // Left unset when the key is missing, so that Hit decides by what hears touches; false is a
    // firm no.
    if (Json touch = Take(piece, "touch"); !touch.is_null()) node.takesTouches = touch.get<bool>();
    if (!Take(piece, "press").is_null()) node.Need<Button>();

    Json collider = Take(piece, "collider"), zone = Take(piece, "zone"), solid = Take(piece, "solid"), body = Take(piece, "body");
    // Need returns the component that is there or adds one, so these keys all work on the same
    // Collider. A body makes it solid too.
    if (!collider.is_null()) ReadCollider(node.Need<Collider>(), collider);
    if (!zone.is_null()) node.Need<Collider>();
    if (!solid.is_null() || !body.is_null()) node.Need<Collider>().solid = true;
    if (!body.is_null()) {
        node.Need<Body>().gravity = Take(body, "gravity", 1.f);
        node.Need<Body>().turns = Take(body, "turns", true);
        RefuseRest(body);
    }
    if (Json hinge = Take(piece, "hinge"); !hinge.is_null()) {
        node.Need<Hinge>().turn = Take(hinge, "turn", 0.f);
        RefuseRest(hinge);
    }

    if (Json plays = Take(piece, "plays"); !plays.is_null()) {
        float seconds = Take(plays, "seconds", 1.f);
        // "seconds" has been taken out, so the one entry left is the motion with its amount.
        if (plays.size() != 1) throw std::runtime_error("plays names one motion and its seconds");
        node.StartPlaying(plays.begin().key(), plays.begin()->get<float>(), seconds);
    }
    if (std::string script = Take<std::string>(piece, "script", ""); !script.empty()) AddScript(script, node);
    // Further keys come from a table of functions that each receive the node and their settings. A
    // key in neither place is left for RefuseRest.
    for (auto& [key, give] : keys)
        if (Json settings = Take(piece, key.c_str()); !settings.is_null()) give(*this, node, settings);
}
