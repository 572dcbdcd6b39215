/*
 * Turns a label's English text into a picture in the player's language and places it on the node.
 * SetLook keeps the English look, Translated makes the player's version, and Write draws that into
 * writing, which DrawOwn adds to the frame. LeaveGaps writes the text once more with room for the
 * pieces it names.
 */
#include "engine/scene/Label.h"

#include "engine/draw/Renderer.h"
#include "engine/scene/Engine.h"
#include "engine/scene/Scene.h"

Label::Label(const Label& other, std::string name)
    : Node(other, std::move(name)), letters(other.letters), speaker(other.speaker), lift(other.lift),
      look(other.look), writing(other.writing), fits(other.fits) {}

std::unique_ptr<Node> Label::Clone(std::string copyName) const {
    return std::unique_ptr<Node>(new Label(*this, std::move(copyName)));
}

void Label::SetText(std::string_view text) {
    // The same text is skipped only once there is a writing, so the first call draws in any case.
    if (text == look.text && writing) return;
    TextLook changed = look;
    changed.text = text;
    SetLook(std::move(changed));
}

void Label::SetLook(TextLook changed) {
    look = std::move(changed);
    // Decided at the first writing: a label without a size takes that of its text, then and after
    // each change; one that has a size keeps it.
    if (!writing) fits = size == Vec2{};
    Write(Translated());
}

TextLook Label::Translated() const {
    TextLook translated = look;
    translated.text = scene.engine.translate(scene.name, speaker.empty() ? name : speaker, look.text);
    return translated;
}

void Label::Write(const TextLook& seen) {
    writing = DrawText(seen);
    if (fits) size = writing->size;
}

// How far it is above the middle of the writing: that differs by script.
static float MiddleOfCapitals(TextLook look) {
    // The added mark gets a gap 1 wide; being the last, its middle is the one read below.
    look.text += "\ufffc";
    look.gaps = {1};
    look.box = {};
    return FindGaps(look).middles.back().y;
}

std::vector<Label::Gap> Label::LeaveGaps() {
    TextLook seen = Translated();
    std::vector<Gap> gaps;
    // In "Are we {there} yet?" at is 7 and end is 13, so the name is the 5 characters from 8, and
    // 7 characters give way to one mark.
    for (size_t at = 0; (at = seen.text.find('{', at)) != std::string::npos; at++) {
        size_t end = seen.text.find('}', at);
        if (end == std::string::npos) break;
        std::string named = seen.text.substr(at + 1, end - at - 1);
        // A piece below the label's own parent goes before one of the same name elsewhere.
        Node* beside = Parent()->Find(named);
        Node* piece = beside ? beside : scene.Find(named);
        // A name that no piece bears stays in the text, braces included.
        if (!piece) continue;
        seen.text.replace(at, end + 1 - at, "\ufffc");
        seen.gaps.push_back(piece->size.x * std::abs(piece->scale.x));
        gaps.push_back({piece, {}, 1});
    }
    if (gaps.empty()) return gaps;
    Write(seen);
    GapPlaces found = FindGaps(seen);
    for (size_t i = 0; i < gaps.size(); i++) {
        Vec2 middle = found.middles[i];
        // A label in a gap is shifted so that its capitals, not its middle, line up, by an amount
        // shrunk like the text around it.
        if (auto* letters = dynamic_cast<Label*>(gaps[i].piece)) middle.y -= MiddleOfCapitals(letters->Translated()) * found.shrunk;
        gaps[i].place = World().Out(MiddleOfWriting() + middle);
        gaps[i].scale = found.shrunk;
    }
    return gaps;
}

Vec2 Label::MiddleOfWriting() const {
    // With a size of 200 and a writing 120 wide, left alignment moves the writing by -40, right by
    // 40.
    float side = look.align == Align::Left ? -1.f : look.align == Align::Right ? 1.f : 0.f;
    return (Vec2{0.5f, 0.5f} - pivot) * size + Vec2{side * (size.x - writing->size.x) / 2, lift};
}

void Label::DrawOwn(std::vector<DrawItem>& items, const DrawState& state) const {
    Node::DrawOwn(items, state);
    if (!writing || look.text.empty()) return;
    DrawItem item{writing, state.above, writing->size, letters, state.clip};
    item.middle.place = state.above.Out(MiddleOfWriting());
    item.colour.a *= state.opacity;
    items.push_back(std::move(item));
}
