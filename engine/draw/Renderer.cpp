/*
 * Shows lists of DrawItems in an SDL window. Show measures the window, skips a list that is on the
 * screen already, and otherwise lets Draw paint the items in order, later ones on top. Pictures
 * are drawn by cairo into textures that stay with the Picture, and Find picks one of fitting size
 * or makes it. Whether something moves is told by comparing the new list with the last, so the
 * last list may be replaced only after drawing.
 */
#include "engine/draw/Renderer.h"

#include "engine/draw/Drawing.h"
#include "engine/draw/Surface.h"

#include <SDL.h>
#include <algorithm>
#include <stdexcept>

// How large a canvas unit is, so that the whole canvas is seen, and its foot.
static float Fit(Vec2 size, float foot) {
    // A window of 1080 x 1920 gives 1.35 pixels a unit without a foot, where the width decides,
    // and 1920 / 1500 = 1.28 with a foot of 78, where the height does.
    return std::min(size.x / Renderer::canvas.x, size.y / (Renderer::canvas.y + foot));
}

Renderer::Renderer(SDL_Window* window)
    : window(window), renderer(SDL_CreateRenderer(window, -1, 0), SDL_DestroyRenderer),
      white(std::make_shared<Sketch>(Vec2{1, 1}, [](cairo_t* cairo) {
          cairo_set_source_rgb(cairo, 1, 1, 1);
          cairo_rectangle(cairo, 0, 0, 1, 1);
          cairo_fill(cairo);
      })) {
    if (!renderer) throw std::runtime_error(std::string("can't draw: ") + SDL_GetError());
    MeasureWindow();
}

// If an item moves in frame 2, Draw leaves settled false, so an equal frame 3 is drawn once more,
// now at rest. That sets settled, and an equal frame 4 is skipped.
bool Renderer::Show(const std::vector<DrawItem>& items, bool always) {
    int before = number;
    MeasureWindow();
    if (!always && settled && number == before && items == last) return false;
    Draw(items);
    SDL_RenderPresent(renderer.get());
    last = items;
    return true;
}

void Renderer::MeasureWindow() {
    // Shared by all renderers, so a number stands for one size of one window. Rasters of another
    // renderer are never taken for its own, though they hang on the same picture.
    static int numbers = 0;
    int width, height;
    SDL_GetRendererOutputSize(renderer.get(), &width, &height);
    Vec2 size{float(width), float(height)};
    unit = Fit(size, foot);
    // The foot is added at the top as well, so that the canvas lies in the middle of pixels. For
    // 1080 x 1920 and a foot of 78, above is 100 and pixels are 1080 x 2020: their middle, 1010 -
    // 100 = 910 in the window, is 711 units below its upper edge.
    above = std::round(foot * unit);
    if (size + Vec2{0, above} == pixels) return;
    pixels = size + Vec2{0, above};
    number = ++numbers;
}

void Renderer::Draw(const std::vector<DrawItem>& items) {
    // SDL keeps the clip of the last frame, while the local clip starts empty and SetClip is
    // called only on a change. Both must begin alike.
    SDL_RenderSetClipRect(renderer.get(), nullptr);
    SDL_SetRenderDrawColor(renderer.get(), 255, 255, 255, 255);
    SDL_RenderClear(renderer.get());
    std::optional<Rect> clip;
    settled = true;
    for (size_t i = 0; i < items.size(); i++) {
        const DrawItem& item = items[i];
        if (item.clip != clip) SetClip(clip = item.clip);
        // Items are compared by their index in the list. Only another place of the same picture
        // counts as motion, not a turn, a new scale or a new colour.
        bool moves = i < last.size() && last[i].picture == item.picture && last[i].middle.place != item.middle.place;
        settled &= !moves;
        // SDL fills only upright rectangles, so a turned one is drawn as the white picture, tinted
        // and stretched.
        if (item.picture) DrawPicture(*item.picture, item, moves);
        else if (item.middle.angle == 0 || item.everywhere) DrawPlain(item);
        else DrawPicture(*white, item, moves);
    }
}

// What hides all behind it needn't be mixed with it.
static SDL_BlendMode BlendFor(bool isOpaque) {
    return isOpaque ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND;
}

static Uint8 ToByte(float share) {
    // Without the clamp a share of 1.2 would be 306 and wrap round to 50.
    return Uint8(std::lround(std::clamp(share, 0.f, 1.f) * 255));
}

static SDL_Rect ToWholePixels(Vec2 leftTop, Vec2 rightBottom) {
    // The edges are rounded, not the size, so rectangles that touch still do: 0 to 10.4 and 10.4
    // to 20 both get the edge 10, with neither gap nor overlap.
    int left = int(std::lround(leftTop.x)), top = int(std::lround(leftTop.y));
    int right = int(std::lround(rightBottom.x)), bottom = int(std::lround(rightBottom.y));
    return {left, top, std::max(0, right - left), std::max(0, bottom - top)};
}

// Of a place on the canvas.
Vec2 Renderer::ToPixels(Vec2 place) const {
    return pixels * 0.5f + Vec2{place.x, -place.y} * unit - Vec2{0, above};
}

void Renderer::SetClip(const std::optional<Rect>& clip) {
    SDL_Rect part;
    // The upper left corner in the window has the high y of the canvas, where y points up.
    if (clip) part = ToWholePixels(ToPixels({clip->low.x, clip->high.y}), ToPixels({clip->high.x, clip->low.y}));
    SDL_RenderSetClipRect(renderer.get(), clip ? &part : nullptr);
}

void Renderer::DrawPlain(const DrawItem& item) {
    const auto& [r, g, b, a] = item.colour;
    SDL_SetRenderDrawColor(renderer.get(), ToByte(r), ToByte(g), ToByte(b), ToByte(a));
    SDL_SetRenderDrawBlendMode(renderer.get(), BlendFor(a >= 1));
    Vec2 middle = ToPixels(item.middle.place), half = item.size * item.middle.scale * (unit / 2);
    // A negative scale mirrors, which a plain rectangle doesn't show, but it would swap the edges
    // and leave the width at 0.
    half = {std::abs(half.x), std::abs(half.y)};
    SDL_Rect place = ToWholePixels(middle - half, middle + half);
    if (item.everywhere || !SDL_RectEmpty(&place)) SDL_RenderFillRect(renderer.get(), item.everywhere ? nullptr : &place);
}

// A picture that swells or shrinks isn't drawn anew for each frame on the way, only for these scales.
static float NextScale(Vec2 scale) {
    // The larger scale decides, so that neither side lacks detail. A wanted 1.3 passes 1 and 1.25
    // and gets 1.5625; 0.3 gets 0.5, as the next half is too small; below 0.25 it stays at 0.25.
    // The one percent keeps 1.005 at 1.
    float wanted = std::max(std::abs(scale.x), std::abs(scale.y)), next = 1;
    while (next * 1.01f < wanted) next *= 1.25f;
    while (next > 0.25f && next / 2 >= wanted) next /= 2;
    return next;
}

void Renderer::DrawPicture(const Picture& picture, const DrawItem& item, bool moves) {
    const auto& [place, angle, scale] = item.middle;
    Vec2 size = item.size * unit, shown{size.x * std::abs(scale.x), size.y * std::abs(scale.y)};
    // Nothing would be seen, and a scale of 0 on one side is enough for that.
    if (shown.x * shown.y == 0) return;
    const Raster& raster = Find(picture, size * NextScale(scale), item.everywhere);
    const auto& [r, g, b, a] = item.colour;
    SDL_Texture* texture = raster.texture.get();
    // The texture remembers tint and opacity, and several items may share it, so both are set for
    // each use.
    SDL_SetTextureColorMod(texture, ToByte(r), ToByte(g), ToByte(b));
    SDL_SetTextureAlphaMod(texture, ToByte(a));
    // An opaque texture was uploaded to overwrite what lies behind it, so without this it could
    // not fade.
    if (a < 1) SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
    if (item.everywhere) {
        // Already as large as pixels, it is copied one to one, with the rows that lie over the
        // upper edge cut off. Place, angle and scale of the item don't matter.
        SDL_FRect whole{0, -above, pixels.x, pixels.y};
        SDL_RenderCopyF(renderer.get(), texture, nullptr, &whole);
        return;
    }

    // Sharp is what stands pixel for pixel, and at rest on whole pixels.
    Vec2 stretch{shown.x / raster.size.x, shown.y / raster.size.y};
    // A difference below one pixel is only rounding, and stretching by it would blur the picture.
    bool exact = std::abs(shown.x - raster.size.x) < 1 && std::abs(shown.y - raster.size.y) < 1;
    Vec2 area = exact ? raster.withBorder : raster.withBorder * stretch, corner = ToPixels(place) - area * 0.5f;
    // In motion the corner keeps its fraction, or a slow picture would go in jumps of whole
    // pixels.
    if (exact && !moves && angle == 0) corner = {std::round(corner.x), std::round(corner.y)};
    SDL_FRect target{corner.x, corner.y, area.x, area.y};
    int flip = (scale.x < 0 ? SDL_FLIP_HORIZONTAL : 0) | (scale.y < 0 ? SDL_FLIP_VERTICAL : 0);
    // SDL turns clockwise, hence the minus, and without a given centre it turns about the middle
    // of the target. The signs of the scale were lost in its size, so they come back as flips.
    SDL_RenderCopyExF(renderer.get(), texture, nullptr, &target, -angle, nullptr, SDL_RendererFlip(flip));
}

// The reference points into the picture's own vector and holds only until the next raster is added
// there.
const Picture::Raster& Renderer::Find(const Picture& picture, Vec2 wanted, bool everywhere) {
    constexpr float largest = 2048;      // larger than that, only a part is on the screen
    constexpr size_t most = 16;          // sizes of one picture
    // Both sides shrink alike: 4096 x 1024 becomes 2048 x 512, and DrawPicture stretches it back.
    wanted = wanted * std::min(1.f, largest / std::max(wanted.x, wanted.y));
    wanted = {std::max(1.f, std::round(wanted.x)), std::max(1.f, std::round(wanted.y))};
    auto serves = [&](const Raster& raster) {
        Vec2 more{raster.size.x / wanted.x, raster.size.y / wanted.y};
        // A raster 100 wide serves for 90, but not for 80, where it is 1.25 times too large, nor
        // for 103, where it is too coarse.
        bool fits = std::min(more.x, more.y) > 0.98f && std::max(more.x, more.y) < 1.2f;
        return raster.window == number && raster.everywhere == everywhere && (fits || everywhere);
    };
    auto& rasters = picture.rasters;
    auto found = std::ranges::find_if(rasters, serves);
    if (found != rasters.end()) return *found;
    // Rasters of other window numbers are no use to this renderer. Of its own, the one made first
    // gives way when there are 16.
    std::erase_if(rasters, [&](const Raster& raster) { return raster.window != number; });
    if (rasters.size() == most) rasters.erase(rasters.begin());
    rasters.push_back(everywhere ? RasteriseEverywhere(picture) : Rasterise(picture, wanted));
    return rasters.back();
}

static void DrawInMiddle(const Surface& surface, const Picture& picture, Vec2 size) {
    // Whole-pixel offsets keep the drawing on the grid: 1 on each side for a raster with a border.
    // The move comes before the scale, which would multiply it.
    cairo_translate(surface.cairo, (surface.width - int(size.x)) / 2, (surface.height - int(size.y)) / 2);
    cairo_scale(surface.cairo, size.x / picture.size.x, size.y / picture.size.y);
    picture.Draw(surface.cairo);
}

// The empty border of a pixel makes the edges of a turned picture smooth.
Picture::Raster Renderer::Rasterise(const Picture& picture, Vec2 size) const {
    Vec2 withBorder = size + Vec2{2, 2};
    Surface surface(int(withBorder.x), int(withBorder.y));
    DrawInMiddle(surface, picture, size);
    return {number, false, size, withBorder, Upload(surface)};
}

Picture::Raster Renderer::RasteriseEverywhere(const Picture& picture) const {
    Surface surface(int(pixels.x), int(pixels.y));
    Vec2 size{std::round(canvas.x * unit), std::round(canvas.y * unit)};
    DrawInMiddle(surface, picture, size);

    // Where nothing is drawn, the nearest pixel of the canvas goes on.
    int left = (surface.width - int(size.x)) / 2, right = left + int(size.x);
    int top = (surface.height - int(size.y)) / 2, bottom = top + int(size.y);
    // A pixel that isn't fully opaque takes the colour of its neighbour at the given step.
    auto fill = [&](int x, int y, int step) {
        uint32_t* pixel = surface.Pixels() + y * surface.width + x;
        if (*pixel >> 24 < 255) *pixel = pixel[step];
    };
    // Each run goes outwards from the canvas, so the neighbour is already filled when it is
    // copied. The rows of the canvas are completed to both sides first, because the rows above and
    // below are copied from them in full width, corners included.
    for (int y = top; y < bottom; y++) {
        for (int x = left - 1; x >= 0; x--) fill(x, y, 1);
        for (int x = right; x < surface.width; x++) fill(x, y, -1);
    }
    for (int y = top - 1; y >= 0; y--)
        for (int x = 0; x < surface.width; x++) fill(x, y, surface.width);
    for (int y = bottom; y < surface.height; y++)
        for (int x = 0; x < surface.width; x++) fill(x, y, -surface.width);
    return {number, true, pixels, pixels, Upload(surface)};
}

std::shared_ptr<SDL_Texture> Renderer::Upload(const Surface& surface) const {
    bool isOpaque = surface.IsOpaque();
    // Cairo stores colours multiplied by their opacity, but SDL multiplies them itself when it
    // blends. With full opacity there is no difference.
    if (!isOpaque) surface.Divide();
    SDL_Texture* texture = SDL_CreateTexture(renderer.get(), isOpaque ? SDL_PIXELFORMAT_RGB888 : SDL_PIXELFORMAT_ARGB8888,
                                             SDL_TEXTUREACCESS_STATIC, surface.width, surface.height);
    SDL_UpdateTexture(texture, nullptr, surface.Pixels(), surface.width * 4);
    SDL_SetTextureBlendMode(texture, BlendFor(isOpaque));
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);
    // A renderer takes its textures along when it goes.
    return {texture, [alive = std::weak_ptr(renderer)](SDL_Texture* old) {
        // The pointer is weak, so a picture that outlives the renderer doesn't keep it from being
        // destroyed.
        if (!alive.expired()) SDL_DestroyTexture(old);
    }};
}

PicturePtr Renderer::Photograph() {
    // Presenting a frame may leave the back buffer undefined, so the frame is drawn again and read
    // before it is presented.
    Draw(last);
    Vec2 window = pixels - Vec2{0, above};
    auto seen = std::make_shared<Surface>(int(window.x), int(window.y));
    SDL_RenderReadPixels(renderer.get(), nullptr, SDL_PIXELFORMAT_ARGB8888, seen->Pixels(), seen->width * 4);
    // Cairo has to be told that its pixels were changed from outside. The sketch then shares the
    // surface and keeps it alive.
    cairo_surface_mark_dirty(seen->surface);
    return std::make_shared<Sketch>(window, [seen](cairo_t* cairo) {
        cairo_set_source_surface(cairo, seen->surface, 0, 0);
        cairo_paint(cairo);
    });
}

Vec2 Renderer::ToCanvas(Vec2 windowPoint) const {
    int width, height;
    // Window points may be larger than the pixels of the output, so the scale is worked out from
    // the window's own size. The middle of the window lies half a foot below that of the canvas:
    // with a foot of 100 it is 0, -50.
    SDL_GetWindowSize(window, &width, &height);
    Vec2 size{float(width), float(height)}, fromMiddle = windowPoint - size * 0.5f;
    return Vec2{fromMiddle.x, -fromMiddle.y} * (1 / Fit(size, foot)) - Vec2{0, foot / 2};
}

Rect Renderer::View() const {
    // The rows over the upper edge are taken off again: with 1080 x 2020 pixels, a unit of 1.28
    // and above 100, the view goes from about -789 up to 711.
    Vec2 half = pixels * (0.5f / unit);
    return {-half, half - Vec2{0, above / unit}};
}
