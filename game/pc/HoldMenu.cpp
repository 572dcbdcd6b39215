#include "game/levels/framework/Pinch.h"
#include "game/pc/Mouse.h"
#include "game/screens/Screen.h"

#include <algorithm>

// What takes several fingers. The mouse is held still on something until this opens: then a slide to the side pinches
// that thing, and the button above keeps it held while the mouse takes the next one.
class HoldMenu : public Screen {
    PIECE(Node, menu, ring, together, name, slide, knob, finger);
    static constexpr float hold = 0.5f, unseen = 0.12f;          // seconds until it opens, and shows that it will
    static constexpr float deadZone = 20, slideLength = 150;     // of a pinch, to each side
    static constexpr Rect between{{-75, -50}, {75, 230}};        // around the thing and the button above it
    std::vector<Node*> fingers;                                  // that the mouse keeps down

    void Step() override {
        Mouse& mouse = GetApp().mouse;
        ShowFingers(mouse.Kept());
        if (!menu->IsShown()) {
            if (mouse.Rests()) Begin(mouse);
        } else if (mouse.IsLent()) {
            Follow(mouse, mouse.Place() - menu->position);
        } else if (!mouse.Rests()) {
            ring->KillTweens();
            menu->Hide();
        }
    }

    void Begin(Mouse& mouse) {
        menu->position = mouse.Place();
        menu->Show();
        for (Node* later : {&together.Get(), &name.Get(), &slide.Get(), &knob.Get()}) later->Hide();
        // At the borders of the screen what is wide moves inwards.
        auto inwards = [x = menu->position.x](float room) { return std::clamp(x, -room, room) - x; };
        name->position.x = inwards(225);
        slide->position.x = inwards(126);
        ring->scale = {};
        ring->ScaleTo(1, hold - unseen).After(unseen).Then([this, &mouse] { Open(mouse); });
    }

    void Open(Mouse& mouse) {
        mouse.Lend();
        together->PopIn(0.24f);
        name->PopIn(0.24f);
        if (Pinch::At(mouse.Thing())) slide->PopIn(0.24f);
    }

    void Follow(Mouse& mouse, Vec2 way) {
        bool onTogether = together->Holds(mouse.Place());
        if (!mouse.IsDown()) onTogether ? mouse.Keep() : mouse.Return();
        else if (onTogether) return;
        else if (slide->IsShown()) Slide(mouse, way);
        else if (!between.Holds(way)) mouse.Return();         // it only paused before it drags the thing
    }

    void Slide(Mouse& mouse, Vec2 way) {
        bool begins = std::abs(way.x) > deadZone && std::abs(way.y) <= std::abs(way.x);
        if (!knob->IsShown() && !begins) return;
        knob->Show();
        knob->position.x = std::clamp(way.x, -deadZone - slideLength, deadZone + slideLength);
        float slid = std::max(0.f, std::abs(knob->position.x) - deadZone) / slideLength;
        mouse.Spread(std::pow(8.f, std::copysign(slid, way.x)));
    }

    void ShowFingers(std::span<const Vec2> kept) {
        for (; fingers.size() > kept.size(); fingers.pop_back()) {
            Node& gone = *fingers.back();
            gone.Vanish(0.2f).Then([&gone] { gone.Destroy(); });
        }
        while (fingers.size() < kept.size()) {
            fingers.push_back(&finger->Copy("finger"));
            fingers.back()->PopIn(0.2f);
        }
        for (size_t i = 0; i < kept.size(); i++) fingers[i]->position = kept[i];
    }
};
SCRIPT(HoldMenu);
