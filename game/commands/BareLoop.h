#pragma once
#include "engine/draw/Renderer.h"

// What SDL alone needs for the same pictures: the yardstick of the benchmark.
class BareLoop {
public:
    explicit BareLoop(const std::vector<DrawItem>& items);       // in a window of its own, as large as the canvas
    void Draw() const;

private:
    struct Copy {
        std::shared_ptr<SDL_Texture> texture;        // none: a filled rectangle
        Colour colour;
        Vec2 corner, size;
        float angle;
    };
    std::shared_ptr<SDL_Window> window;
    std::shared_ptr<SDL_Renderer> renderer;
    std::vector<Copy> copies;
};
