/*
 * Puts a speaker's words in a bubble under the scene's root and keeps it beside him until it has
 * been read. Say builds the bubble out of a point and a label, gives it a Speech component that
 * holds its time span, and leaves its end to the scene's waits. LateStep then places it anew from
 * where the speaker is. SecondsLeft and Outshout find the bubbles by looking through the root's
 * children for that component, so a bubble has to be a direct child of the root.
 */
#include "game/levels/framework/Speech.h"

#include "engine/scene/Engine.h"
#include "engine/scene/Label.h"
#include "engine/scene/Person.h"

#include <algorithm>

static constexpr float longestLine = 360, padding = 22, tail = 26, room = 390, ceiling = 400;

// A base time and a twentieth of a second for each byte: 40 bytes give 3.2 seconds. Letters that
// are stored in several bytes count for more.
static float SecondsToRead(const std::string& text) {
    return 1.2f + 0.05f * float(text.size());
}

TextLook Speech::Look() {
    return {.text = {}, .font = 34, .width = longestLine};
}

// The label takes its size from SetLook, so the text and the language must be in the look before
// that call. Say measures the bubble by the result.
static Label& Write(Node& bubble, const std::string& speaker, const std::string& text) {
    Scene& scene = bubble.scene;
    auto& label = static_cast<Label&>(scene.Add(std::make_unique<Label>(scene, "words"), bubble));
    label.speaker = speaker;
    TextLook look = Speech::Look();
    look.text = text;
    look.language = scene.engine.language;
    label.letters = ParseColour("#3a3042");
    label.colour.a = 0;
    label.SetLook(std::move(look));
    return label;
}

void Speech::Say(Node& speaker, const std::string& text) {
    Scene& scene = speaker.scene;
    // The loop runs over a copy of the list, so destroying a bubble can't disturb it. Only this
    // speaker's bubble goes; those of others stay.
    for (Node* other : std::vector(scene.root.Children()))
        if (auto* speech = other->Get<Speech>(); speech && &speech->speaker == &speaker) other->Destroy();

    Node& bubble = scene.Add(std::make_unique<Node>(scene, "speech"), scene.root);
    Node& point = scene.Add(std::make_unique<Node>(scene, "point"), bubble);
    // Words of 200 by 40 make a bubble of 244 by 70.8.
    bubble.size = Write(bubble, speaker.name, text).size + Vec2{2 * padding, 1.4f * padding};
    bubble.SetPicture(*scene.engine.pictures.Box(bubble.size, 28));
    point.size = {36, tail};
    point.SetPicture(*scene.engine.pictures.Polygon(point.size, {{-18, 13}, {18, 13}, {-4, -13}}));
    bubble.takesTouches = point.takesTouches = false;
    // With the pivot in the middle of the lower edge, the bubble's position is its foot. Covers
    // and LateStep both count on that.
    bubble.pivot = {0.5f, 0};
    for (Node* child : bubble.Children())
        if (child != &point) child->position = {0, bubble.size.y / 2};
    float seconds = SecondsToRead(text);
    // The first LateStep is called by hand, so that the bubble has its place from the start.
    bubble.Add(std::make_unique<Speech>(speaker, scene.waits.Now(), scene.waits.Now() + seconds)).LateStep();
    bubble.PopIn(0.2f);
    scene.waits.Add(&bubble, seconds, [&bubble] { bubble.Vanish(0.15f).Then([&bubble] { bubble.Destroy(); }); });
}

float Speech::SecondsLeft(const Scene& scene) {
    // Starting from now makes the result 0 when nobody speaks. Hidden bubbles don't count.
    double last = scene.waits.Now();
    for (const Node* piece : scene.root.Children())
        if (auto* speech = piece->Get<Speech>(); speech && piece->IsShown()) last = std::max(last, speech->until);
    return float(last - scene.waits.Now());
}

void Speech::Outshout(Scene& scene) {
    constexpr float old = 1;
    double now = scene.waits.Now();
    std::vector<Node*> bubbles = scene.root.Children();
    std::erase_if(bubbles, [](Node* piece) { return !piece->Get<Speech>(); });
    // Say stamps a bubble with the same clock, so this finds one only while the clock still shows
    // the moment of its Say. If there is none, nothing is removed.
    if (std::ranges::none_of(bubbles, [&](Node* bubble) { return bubble->Get<Speech>()->since == now; })) return;
    // At 6.5 a bubble from 5.0 goes, and one from 5.8 stays.
    for (Node* bubble : bubbles)
        if (now - bubble->Get<Speech>()->since > old) bubble->Destroy();
}

// All that it covers once it has grown.
static Rect Covers(const Node& bubble) {
    Vec2 half{bubble.size.x / 2, 0};
    return {bubble.position - half, bubble.position + half + Vec2{0, bubble.size.y}};
}

// Whoever is only put together of parts is as high as they are.
static float TopOf(const Node& piece) {
    float top = piece.Bounds().high.y;
    if (piece.size != Vec2{}) return top;
    for (const Node* part : piece.Children())
        if (part->IsShown()) top = std::max(top, TopOf(*part));
    return top;
}

// Where the mouth ends of somebody who stands so high that his words would cover it.
static float ChinOf(const Node& speaker) {
    constexpr float face = 0.55f;        // of a person's height, with the hat
    Rect bounds = speaker.Bounds();
    // A person from 0 to 200 has the chin at 90. Anything else counts down to its lower edge.
    return dynamic_cast<const Person*>(&speaker) ? bounds.high.y - face * bounds.Size().y : bounds.low.y;
}

// It stays on the screen, below the question, and above those who speak already; its point stays with the speaker.
void Speech::LateStep() {
    Node& bubble = GetNode();
    if (speaker.IsDestroyed() || !speaker.IsShown()) return bubble.Hide();
    // How far the bubble's middle may be from the screen's: 188 for a width of 404. It is never
    // below 0, as clamp needs its bounds in order.
    float side = std::max(0.f, room - bubble.size.x / 2), x = speaker.Middle().x;
    bubble.position.x = std::clamp(x, -side, side);
    constexpr float hair = 12, tall = 400;
    float top = TopOf(speaker), highest = ceiling - bubble.size.y;
    // A bubble 70 high can stand at 330 at most. If the speaker's top is at 350 it would cover
    // him, so it goes below, unless he is 400 high or more.
    bool isBelow = highest < top - hair && speaker.Bounds().Size().y < tall;
    bubble.position.y = isBelow ? ChinOf(speaker) - tail - 4 - bubble.size.y : std::min(top + tail + 4, highest);
    for (const Node* other : bubble.scene.root.Children()) {
        // Only bubbles earlier in the list are looked at, so of two that meet the later one moves
        // up and the earlier one keeps its place.
        if (other == &bubble) break;
        if (other->Get<Speech>() && Covers(*other).Meets(Covers(bubble)))
            bubble.position.y = std::min(Covers(*other).high.y + tail, ceiling - bubble.size.y);
    }
    bubble.Find("words")->angle = std::abs(Signed(bubble.scene.view.angle)) > 90 ? 180 : 0;         // they can be read all the same
    float reach = bubble.size.x / 2 - 40;
    Node& point = *bubble.Find("point");
    // The point follows the speaker but stays 40 short of the bubble's ends. It overlaps the edge
    // by 1, so that no gap shows, and is flipped when the bubble is below.
    point.position = {std::clamp(x - bubble.position.x, -reach, reach), isBelow ? bubble.size.y + tail / 2 - 1 : 1 - tail / 2};
    point.scale.y = isBelow ? -1 : 1;
}
