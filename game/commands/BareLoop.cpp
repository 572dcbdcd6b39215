/*
 * Turns draw items once into ready copies, then paints them with plain SDL calls as often as Draw
 * is called. The constructor does the costly part: it works out corners, rasters pictures with
 * cairo and uploads them as textures. Draw goes through the finished list in its order, so later
 * copies lie over earlier ones.
 */
#include "game/commands/BareLoop.h"

#include "engine/draw/Surface.h"

#include <SDL.h>

BareLoop::BareLoop(const std::vector<DrawItem>& items)
    : window(SDL_CreateWindow("Bare", 0, 0, int(Renderer::canvas.x), int(Renderer::canvas.y), 0), SDL_DestroyWindow),
      renderer(SDL_CreateRenderer(window.get(), -1, 0), SDL_DestroyRenderer) {
    SDL_SetRenderDrawBlendMode(renderer.get(), SDL_BLENDMODE_BLEND);
    for (const DrawItem& item : items) {
        Vec2 scale{std::abs(item.middle.scale.x), std::abs(item.middle.scale.y)};
        Vec2 size = item.everywhere ? Renderer::canvas : item.size * scale;
        // Items count from the middle of the canvas with y upwards, SDL from the top left corner
        // with y downwards, hence the minus signs here and at the angle. An item of 100 x 40 at
        // (10, 20) gets its corner at the middle plus (-40, -40).
        Vec2 place = item.everywhere ? Vec2{} : Vec2{item.middle.place.x, -item.middle.place.y};
        Copy copy{nullptr, item.colour, Renderer::canvas * 0.5f + place - size * 0.5f, size, -item.middle.angle};
        bool filled = !item.picture && item.middle.angle == 0;           // SDL fills only upright rectangles
        if (!filled && size.x >= 1 && size.y >= 1) {
            Surface surface(int(size.x), int(size.y));
            // White, since Draw multiplies the texture with the item's colour.
            cairo_set_source_rgb(surface.cairo, 1, 1, 1);
            if (item.picture) {
                cairo_scale(surface.cairo, size.x / item.picture->size.x, size.y / item.picture->size.y);
                item.picture->Draw(surface.cairo);
            } else {
                cairo_paint(surface.cairo);
            }
            // Cairo keeps colours multiplied by their alpha, and SDL_BLENDMODE_BLEND multiplies
            // once more: soft edges would get too dark.
            surface.Divide();
            SDL_Texture* texture = SDL_CreateTexture(renderer.get(), SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC,
                                                     surface.width, surface.height);
            copy.texture = {texture, [](SDL_Texture*) {}};            // its renderer frees it
            SDL_UpdateTexture(texture, nullptr, surface.Pixels(), surface.width * 4);
            SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
            SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
        }
        copies.push_back(std::move(copy));
    }
}

void BareLoop::Draw() const {
    SDL_RenderClear(renderer.get());
    for (const Copy& copy : copies) {
        SDL_FRect target{copy.corner.x, copy.corner.y, copy.size.x, copy.size.y};
        // Expects a share from 0 to 1 and cuts off the rest: 0.5 becomes 127.
        auto byte = [](float share) { return Uint8(share * 255); };
        const auto& [r, g, b, a] = copy.colour;
        if (copy.texture) {
            SDL_SetTextureColorMod(copy.texture.get(), byte(r), byte(g), byte(b));
            SDL_SetTextureAlphaMod(copy.texture.get(), byte(a));
            SDL_RenderCopyExF(renderer.get(), copy.texture.get(), nullptr, &target, copy.angle, nullptr, SDL_FLIP_NONE);
        } else {
            SDL_SetRenderDrawColor(renderer.get(), byte(r), byte(g), byte(b), byte(a));
            SDL_RenderFillRectF(renderer.get(), &target);
        }
    }
    SDL_RenderPresent(renderer.get());
}
