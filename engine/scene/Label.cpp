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
    if (text == look.text && writing) return;
    TextLook changed = look;
    changed.text = text;
    SetLook(std::move(changed));
}

void Label::SetLook(TextLook changed) {
    look = std::move(changed);
    if (!writing) fits = size == Vec2{};
    TextLook translated = look;
    translated.text = scene.engine.translate(scene.name, speaker.empty() ? name : speaker, look.text);
    writing = DrawText(translated);
    if (fits) size = writing->size;
}

void Label::DrawOwn(std::vector<DrawItem>& items, const DrawState& state) const {
    Node::DrawOwn(items, state);
    if (!writing || look.text.empty()) return;
    DrawItem item{writing, state.above, writing->size, letters, state.clip};
    float side = look.align == Align::Left ? -1.f : look.align == Align::Right ? 1.f : 0.f;
    Vec2 middle = (Vec2{0.5f, 0.5f} - pivot) * size + Vec2{side * (size.x - writing->size.x) / 2, lift};
    item.middle.place = state.above.Out(middle);
    item.colour.a *= state.opacity;
    items.push_back(std::move(item));
}
