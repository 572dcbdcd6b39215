/*
 * Plays written steps such as taps, drags and turns on a level, as fingers on the engine's
 * pointers and changes of its device. Play takes the steps one by one, Do looks up the method for
 * the first word, and these methods are built from Press, Carry, Glide and Release. All of them
 * are coroutines that wait for the next frame, and Frame wakes the one asleep. The fingers now
 * down are kept in a list and found by the name of their piece. An exception in a step ends the
 * whole run in RoutineFailed.
 */
#include "game/commands/StepPlayer.h"

#include "engine/input/Touchable.h"
#include "engine/scene/Label.h"
#include "engine/scene/SceneReader.h"
#include "game/levels/framework/LevelBase.h"
#include "game/levels/framework/Swipe.h"

#include <algorithm>
#include <fmt/format.h>
#include <sstream>
#include <utility>

// The words of a step, read from left to right.
class StepPlayer::Words {
public:
    Words(const std::string& step, const std::map<std::string, std::string>& values) {
        std::istringstream in(step);
        for (std::string word; in >> word;) {
            // Values are put in after the split, so one with blanks in it remains a single word.
            // An unknown name throws.
            if (word.starts_with('{') && word.ends_with('}')) word = values.at(word.substr(1, word.size() - 2));
            words.push_back(word);
        }
    }
    bool AtEnd() const { return next == words.size(); }
    // Moves on only if the word matches, which is how optional words are read.
    bool Skip(const char* word) {
        if (AtEnd() || words[next] != word) return false;
        next++;
        return true;
    }
    std::string Word() {
        if (AtEnd()) throw std::runtime_error("something is missing at its end");
        return words[next++];
    }
    float Number() { return std::stof(Word()); }
    float NumberAfter(const char* word, float otherwise) { return Skip(word) ? Number() : otherwise; }
    Vec2 Point() {
        float x = Number();
        return {x, Number()};
    }
    Spot Piece() {
        Spot spot{Word(), {}};
        // The point is in the piece's own coordinates; without one the player chooses the place.
        if (Skip("at")) spot.point = Point();
        return spot;
    }

private:
    std::vector<std::string> words;
    size_t next = 0;
};

void StepPlayer::Begin(std::vector<std::string> steps) {
    done = false;
    Play(std::move(steps));
}

void StepPlayer::Frame() {
    // Emptied before waking, because the woken routine may go to sleep again before Wake returns,
    // and that sleeper must not be lost.
    if (sleeper) std::exchange(sleeper, {})->Wake();
}

// Whoever awaits a routine that failed never goes on.
void StepPlayer::RoutineFailed(std::exception_ptr error) {
    done = true;
    try {
        std::rethrow_exception(error);
    } catch (const std::exception& what) {
        // Do has already put the step in front, so this reads like "tap cat": there is no cat.
        failure += what.what();
    }
}

Routine StepPlayer::Play(std::vector<std::string> steps) {
    co_await Pass(frame);                // no hand is there in a level's first frame
    for (later = std::move(steps); !later.empty();) {
        std::string step = later.front();
        // Taken off before it is played, so the list holds only what is still to come.
        later.erase(later.begin());
        co_await Do(step);
        // Reached only when the step went through.
        did(step);
    }
    done = true;
}

static Device::Pose ToPose(const std::string& name) {
    static const std::map<std::string, Device::Pose> poses = {
        {"portrait", Device::Pose::Portrait}, {"upside-down", Device::Pose::UpsideDown},
        {"landscape-left", Device::Pose::LandscapeLeft}, {"landscape-right", Device::Pose::LandscapeRight},
        {"face-down", Device::Pose::FaceDown}};
    // An unknown pose throws and so fails the step.
    return poses.at(name);
}

Routine StepPlayer::Do(std::string step) {
    static const std::map<std::string, Routine (StepPlayer::*)(Words&)> verbs = {
        {"tap", &StepPlayer::DoTap}, {"hold", &StepPlayer::DoHold}, {"press", &StepPlayer::DoPress}, {"release", &StepPlayer::DoRelease},
        {"drag", &StepPlayer::DoDrag}, {"move", &StepPlayer::DoMove}, {"swipe", &StepPlayer::DoSwipe}, {"draw", &StepPlayer::DoDraw},
        {"sweep", &StepPlayer::DoSweep}, {"rub", &StepPlayer::DoRub}, {"pinch", &StepPlayer::DoPinch}, {"turn", &StepPlayer::DoTurn},
        {"device", &StepPlayer::DoDevice}, {"tilt", &StepPlayer::DoTilt}, {"shake", &StepPlayer::DoShake},
        {"type", &StepPlayer::DoType}, {"spell", &StepPlayer::DoSpell}, {"wait", &StepPlayer::DoWait}};
    // Set before anything can throw and cleared only at the end, so a failure names its step.
    failure = "\"" + step + "\": ";
    Words words(step, values);
    auto verb = verbs.find(words.Word());
    if (verb == verbs.end()) throw std::runtime_error("there is no such step");
    // The words live in this coroutine, which waits for the verb to finish, so the reference
    // handed over stays valid.
    co_await (this->*verb->second)(words);
    // Even Pass(0) lets one frame go by, so the level can answer before the next step begins.
    co_await Pass(0);
    failure.clear();
}

Routine StepPlayer::DoTap(Words& words) {
    Spot piece = words.Piece();
    co_await Press(piece);
    Release(piece.name);
}

Routine StepPlayer::DoHold(Words& words) {
    Spot piece = words.Piece();
    co_await Press(piece);
    co_await Pass(words.Number());
    Release(piece.name);
}

Routine StepPlayer::DoPress(Words& words) {
    Spot piece = words.Piece();
    co_await Press(piece);
    // The finger stays in the list, for later move and release steps to find by the piece's name.
    co_await Stay(fingers.back());
}

Routine StepPlayer::DoRelease(Words& words) {
    Release(words.Word());
    co_return;
}

Routine StepPlayer::DoDrag(Words& words) {
    Spot piece = words.Piece();
    co_await Press(piece);
    co_await Carry(piece.name, words);
    Release(piece.name);
}

Routine StepPlayer::DoMove(Words& words) {
    std::string piece = words.Piece().name;
    // Needs a finger that an earlier press left on the piece, and leaves it down.
    co_await Carry(piece, words);
}

// "to X" or "by 100 -50", perhaps "in 2".
Routine StepPlayer::Carry(std::string piece, Words& words) {
    int finger = FingerOn(piece);
    Vec2 to = fingers[size_t(finger)].place;
    if (words.Skip("by")) to += WayOf(words.Point());
    else if (words.Skip("to")) to = PlaceOf(words.Piece()) + fingers[size_t(finger)].grip;
    co_await Glide(finger, to, words.NumberAfter("in", 0.3f));
}

Routine StepPlayer::DoSwipe(Words& words) {
    Spot piece = words.Piece();
    // A swipe goes 200 units in its direction, within a tenth of a second.
    Vec2 way = WayOf(Turned({200, 0}, Swipe::Parse(words.Word()).angle));
    co_await Press(piece);
    int finger = FingerOn(piece.name);
    co_await Glide(finger, fingers[size_t(finger)].place + way, 0.1f);
    Release(piece.name);
}

Routine StepPlayer::DoDraw(Words& words) {
    Spot first = words.Piece();
    co_await Press(first);
    while (!words.AtEnd()) {
        // Looked up only when its turn comes, so a piece that has moved meanwhile is met where it
        // is now.
        Vec2 next = PlaceOf(words.Piece());
        co_await Glide(FingerOn(first.name), next, 0.3f);
    }
    Release(first.name);
}

// To and fro over the whole picture, line by line; the first goes that way.
Routine StepPlayer::DoSweep(Words& words) {
    constexpr int lines = 6;
    constexpr Rect picture{{-390, -555}, {390, 400}};        // without bars and question
    Vec2 way = Turned({1, 0}, Swipe::Parse(words.Word()).angle), side = Turned(way, -90);
    // Both shares go from -1 to 1 across the picture; 0 and 0 is its middle.
    auto place = [&](float along, float aside) {
        return level.view.Out(picture.Middle() + (way * along + side * aside) * picture.Size() * 0.5f);
    };
    // The finger belongs to no piece, so its name is empty, and FingerOn("") finds it.
    fingers.push_back({1, "", place(-1, -1), {}});
    co_await Touch(fingers.back());
    for (int line = 0; line < lines; line++) {
        float end = line % 2 ? -1 : 1, aside = 2 * float(line) / (lines - 1) - 1;
        co_await Glide(FingerOn(""), place(-end, aside), 0.1f);
        co_await Glide(FingerOn(""), place(end, aside), 0.3f);
    }
    Release("");
}

Routine StepPlayer::DoRub(Words& words) {
    Spot piece = words.Piece();
    float seconds = words.Number();
    co_await Press(piece);
    int finger = FingerOn(piece.name);
    Vec2 middle = fingers[size_t(finger)].place;
    // Only whole strokes are made: half a second takes three of them, 0.6 seconds in all.
    for (float passed = 0; passed < seconds; passed += 0.2f) {
        co_await Glide(finger, middle + Vec2{40, 0}, 0.1f);
        co_await Glide(finger, middle - Vec2{40, 0}, 0.1f);
    }
    Release(piece.name);
}

Routine StepPlayer::DoPinch(Words& words) {
    bool isBeside = words.Skip("beside");
    Spot piece = words.Piece();
    float factor = words.Number();
    if (isBeside) co_await SpreadBeside(piece, factor);
    else co_await Spread(piece, factor);
}

// A finger is led around the piece.
Routine StepPlayer::DoTurn(Words& words) {
    Spot piece = words.Piece();
    float degrees = words.Number();
    co_await Press(piece);
    int finger = FingerOn(piece.name);
    // The pivot is taken once, so the circle stays where it is even if the piece moves while it
    // turns.
    Vec2 pivot = level.view.Out(Find(piece.name).Place()), arm = fingers[size_t(finger)].place - pivot;
    // So close to the pivot a finger has hardly any direction to turn. It is led 60 to the right
    // first, which the glide for i = 0 does.
    if (Length(arm) < 30) arm = {60, 0};
    // Steps of about 6 degrees: 90 degrees make 15 parts. A turn of less than 6 still gets one.
    int parts = std::max(1, int(std::abs(degrees) / 6));
    for (int i = 0; i <= parts; i++) co_await Glide(finger, pivot + Turned(arm, degrees * float(i) / float(parts)), frame);
    Release(piece.name);
}

Routine StepPlayer::DoDevice(Words& words) {
    co_await Hold(ToPose(words.Word()));
}

Routine StepPlayer::DoTilt(Words& words) {
    co_await Tilt(words.Number());
}

Routine StepPlayer::DoShake(Words&) {
    co_await Shake();
}

Routine StepPlayer::DoType(Words& words) {
    for (const std::string& letter : Characters(words.Word())) layers.Type(letter);
    co_return;
}

// On a keyboard each letter is a piece. Other keys are taken by their labels, with as many taps as a letter needs there: two
// for a B on ABC. A key with one letter serves once.
Routine StepPlayer::DoSpell(Words& words) {
    std::string word = words.Word();
    if (!words.Skip("on")) {
        for (const std::string& letter : Characters(word)) {
            Spot key{letter, {}};
            co_await Press(key);
            Release(letter);
        }
        co_return;
    }
    std::string name = words.Word();
    std::vector<std::string> keys;
    // A piece that is no Label throws here.
    for (Node* key : level.Named(name)) keys.push_back(dynamic_cast<Label&>(*key).Read());
    for (const std::string& letter : Characters(word)) {
        auto key = std::ranges::find_if(keys, [&](const std::string& text) { return text.find(letter) != text.npos; });
        if (key == keys.end()) throw std::runtime_error("there is no key for " + letter);
        std::vector<std::string> letters = Characters(*key);
        // The index is the key's position among the pieces of that name, so the list of keys must
        // keep its length and order.
        Spot spot{fmt::format("{}[{}]", name, key - keys.begin()), {}};
        // On ABC the B is at index 1, which makes two taps.
        for (auto taps = std::ranges::find(letters, letter) - letters.begin() + 1; taps > 0; taps--) {
            co_await Press(spot);
            Release(spot.name);
        }
        // Emptied, not erased, to keep the indices right. The second N of ANNA thus goes to the
        // next key with an N.
        if (letters.size() == 1) key->clear();
    }
}

Routine StepPlayer::DoWait(Words& words) {
    co_await Pass(words.Number());
}

Routine StepPlayer::Pass(float seconds) {
    // The end is included, so at least one frame passes, even for 0.
    for (float passed = 0; passed <= seconds; passed += frame) co_await NextFrame{*this};
}

// Of several pieces with one name the first that can be pressed counts.
Node* StepPlayer::Seek(const std::string& name) const {
    // A path or an index already picks one piece, whether it can be pressed or not.
    if (name.find_first_of("/[") != name.npos) return level.Find(name);
    std::vector<Node*> all = level.Named(name);
    auto pressable = [&](Node* node) { return node->IsShown() && Reach({name, {}}, *node); };
    auto found = std::ranges::find_if(all, pressable);
    // If none can be pressed the first still comes back, so that callers can tell a covered or
    // hidden piece from a missing one. Null means there is none of that name.
    return found != all.end() ? *found : all.empty() ? nullptr : all.front();
}

Node& StepPlayer::Find(const std::string& name) const {
    if (Node* found = Seek(name)) return *found;
    throw std::runtime_error("there is no " + name);
}

Vec2 StepPlayer::PlaceOf(const Spot& spot) const {
    const Node& node = Find(spot.name);
    // A point goes from the piece to the world and then through the view; without one the piece's
    // middle counts.
    return level.view.Out(spot.point ? node.World().Out(*spot.point) : node.Middle());
}

// The piece itself or the nearest above it that hears touches.
static const Node* Listener(const Node* node) {
    while (node && !node->Get<Touchable>()) node = node->Parent();
    return node;
}

const Node* StepPlayer::Hearer(const Node& piece) const {
    // Null also when the piece is covered everywhere it was tried.
    return Reach({piece.name, {}}, piece) ? Listener(&piece) : nullptr;
}

// A place where a touch would arrive at the piece's own listener, or nothing if the piece is
// covered there or nothing hears it.
std::optional<Vec2> StepPlayer::Reach(const Spot& spot, const Node& node) const {
    const Node* wanted = Listener(&node);
    if (!wanted) return {};
    auto reaches = [&](Vec2 place) { return engine.pointers.Find(place) == wanted; };
    if (spot.point) {
        // A point that was asked for is not replaced by another one, even if it is covered.
        Vec2 place = level.view.Out(node.World().Out(*spot.point));
        return reaches(place) ? std::optional(place) : std::nullopt;
    }
    // The middle, else any part that is not covered.
    static constexpr Vec2 shares[] = {{0.5f, 0.5f}, {0.5f, 0.8f}, {0.5f, 0.2f}, {0.2f, 0.5f}, {0.8f, 0.5f},
                                      {0.15f, 0.85f}, {0.85f, 0.85f}, {0.15f, 0.15f}, {0.85f, 0.15f}};
    Rect bounds = node.Bounds();
    for (Vec2 share : shares) {
        // In bounds of 100 by 50 the share 0.5, 0.8 lies 50 and 40 from the low corner. The first
        // free place wins, so the order of the shares matters.
        Vec2 place = level.view.Out(bounds.low + bounds.Size() * share);
        if (reaches(place)) return place;
    }
    return {};
}

Routine StepPlayer::Press(Spot spot) {
    std::optional<Vec2> place;
    for (float waited = 0; waited < patience; waited += frame) {
        // Looked for anew in each frame, since the piece may still have to appear, move or be
        // uncovered. In a hurry there is only one try.
        if (Node* node = Seek(spot.name)) place = Reach(spot, *node);
        if (place || hurry) break;
        co_await NextFrame{*this};
    }
    if (!place) {
        // Throws if there is no such piece. What follows tells why the press can't succeed; where
        // nothing at all would take it, the finger still comes down.
        place = PlaceOf(spot);
        if (!hurry && !Find(spot.name).IsShown()) throw std::runtime_error(spot.name + " isn't shown");
        if (const Node* other = engine.pointers.Find(*place)) throw std::runtime_error("the press lands on " + other->name);
    }
    co_await Put(spot.name, *place);
}

Routine StepPlayer::Put(std::string name, Vec2 place) {
    // The lowest free number: with 1 and 3 down, the new finger is 2.
    int id = 1;
    while (std::ranges::any_of(fingers, [&](const Finger& finger) { return finger.id == id; })) id++;
    fingers.push_back({id, name, place, place - level.view.Out(Find(name).Middle())});
    co_await Touch(fingers.back());
    // Measured again after the frame that Touch waits. The press may also have removed the piece,
    // so Seek is used, which doesn't throw.
    if (const Node* piece = Seek(name)) fingers.back().grip = place - level.view.Out(piece->Middle());     // it may have been on its way
}

Routine StepPlayer::Touch(Finger finger) {
    engine.pointers.Press(finger.id, finger.place);
    // The press gets a frame of its own before the finger moves or lifts.
    co_await NextFrame{*this};
}

Routine StepPlayer::Stay(Finger) {
    co_return;
}

void StepPlayer::Move(const Finger& finger) {
    engine.pointers.Move(finger.id, finger.place);
}

void StepPlayer::Lift(const Finger& finger) {
    engine.pointers.Release(finger.id);
}

int StepPlayer::FingerOn(const std::string& name) const {
    // With two fingers on one piece, the one put down first is found.
    auto found = std::ranges::find(fingers, name, &Finger::piece);
    if (found == fingers.end()) throw std::runtime_error("no finger is on " + name);
    return int(found - fingers.begin());
}

void StepPlayer::Release(const std::string& name) {
    auto finger = fingers.begin() + FingerOn(name);
    // Lifted before it is erased, which destroys the finger referred to.
    Lift(*finger);
    fingers.erase(finger);
}

Routine StepPlayer::Glide(int index, Vec2 to, float seconds) {
    // This reference is held over many frames, so no finger may be added or removed until the
    // glide has ended.
    Finger& finger = fingers[size_t(index)];
    Vec2 from = finger.place;
    // At least one frame, so the finger arrives even when the time is 0. In four frames a way of
    // 100 goes 25, 50, 75, 100.
    int frames = std::max(1, int(std::round(seconds / frame)));
    for (int i = 1; i <= frames; i++) {
        finger.place = from + (to - from) * (float(i) / float(frames));
        Move(finger);
        co_await NextFrame{*this};
    }
}

// One finger stays in the middle.
Routine StepPlayer::Spread(Spot spot, float factor) {
    co_await Press(spot);
    int finger = FingerOn(spot.name);
    Vec2 middle = fingers[size_t(finger)].place, side{40, 0};
    // The first finger makes way, so that the second can come down in the middle. With a factor of
    // 2 their distance then grows from 40 to 80.
    co_await Glide(finger, middle + side, frame);
    co_await Put(spot.name, middle);
    co_await Glide(finger, middle + side * factor, 0.3f);
    Release(spot.name);
    // Both fingers bear the same name, and each call lifts the first one left.
    Release(spot.name);
}

// They come down to its left and right.
Routine StepPlayer::SpreadBeside(Spot spot, float factor) {
    constexpr float gap = 15;
    // Half the piece's width and a gap, so the fingers come down just outside it.
    Vec2 middle = PlaceOf(spot), side = WayOf({Find(spot.name).Bounds().Size().x / 2 + gap, 0});
    // The left one comes first, so FingerOn finds that one for the glide.
    for (float way : {-1.f, 1.f}) co_await Put(spot.name, middle + side * way);
    co_await Glide(FingerOn(spot.name), middle - side * factor, 0.3f);
    for (int i = 0; i < 2; i++) Release(spot.name);
}

Routine StepPlayer::Hold(Device::Pose pose) {
    engine.device.Hold(pose);
    co_return;
}

Routine StepPlayer::Tilt(float degrees) {
    engine.device.TiltTo(degrees);
    co_return;
}

Routine StepPlayer::Shake() {
    engine.device.Shake();
    co_return;
}

std::map<std::string, std::string> NamedValues(const Scene& level) {
    std::map<std::string, std::string> values;
    // A scene without values gives an empty object, and so an empty map.
    SceneReader::Json named = SceneReader::Parse(level.engine, level.name).value("values", SceneReader::Json::object());
    for (auto& [name, value] : named.items())
        if (value.is_string()) values[name] = level.engine.translate(level.name, "", value);
    return values;
}
