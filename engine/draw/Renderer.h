#pragma once
#include "engine/base/Colour.h"
#include "engine/base/Vec2.h"
#include "engine/draw/Picture.h"

#include <optional>
#include <vector>

class Surface;
class Node;
struct SDL_Renderer;
struct SDL_Window;

// One picture on the canvas. Places are canvas units: the middle of the canvas is 0, 0 and y points up.
struct DrawItem {
    PicturePtr picture;               // none: a plain white rectangle
    Transform middle;                 // of the picture
    Vec2 size;                        // before the scale
    Colour colour;                    // multiplies the picture's own
    std::optional<Rect> clip;
    bool everywhere = false;          // a background: it fills the canvas, and its edges go on to the borders of the window
    bool operator==(const DrawItem&) const = default;
};

// What a piece hands down to its children when they are drawn.
struct DrawState {
    Transform above;
    float opacity = 1;
    std::optional<Rect> clip;
    bool isPart = false;              // of something that has been drawn
    // Where somebody asks for it: who has nothing below the soles, and whose each picture is.
    std::vector<const Node*>* hovering = nullptr;
    std::vector<const Node*>* owners = nullptr;
};

// Draws lists of pictures. The canvas is always whole in the middle of the window.
class Renderer {
public:
    static constexpr Vec2 canvas{800, 1422};

    explicit Renderer(SDL_Window*);                  // the window must outlive it

    // False when the list equals the last one in the same window: then nothing needed to be drawn. Only the first frame
    // after a motion is drawn all the same, sharper than pictures are on their way.
    bool Show(const std::vector<DrawItem>&, bool always = false);
    void Forget() { settled = false; }               // the window may have lost what was shown
    PicturePtr Photograph();                         // of what was shown last
    void KeepFoot(float height) { foot = height; }   // so many canvas units below the canvas are seen, too

    Vec2 ToCanvas(Vec2 windowPoint) const;
    Rect View() const;                               // what the window shows, in canvas units

private:
    using Raster = Picture::Raster;

    void MeasureWindow();
    Vec2 ToPixels(Vec2 place) const;
    void Draw(const std::vector<DrawItem>&);
    void DrawPicture(const Picture&, const DrawItem&, bool moves);
    void DrawPlain(const DrawItem&);
    void SetClip(const std::optional<Rect>&);
    const Raster& Find(const Picture&, Vec2 wanted, bool everywhere);
    Raster Rasterise(const Picture&, Vec2 size) const;
    Raster RasteriseEverywhere(const Picture&) const;
    std::shared_ptr<SDL_Texture> Upload(const Surface&) const;

    SDL_Window* window;
    std::shared_ptr<SDL_Renderer> renderer;
    PicturePtr white;
    std::vector<DrawItem> last;
    bool settled = false;            // nothing in it was moving
    Vec2 pixels;                     // the window's size, as if the canvas stood in its middle
    float foot = 0, above = 0;       // above: as many of these pixels lie over the window's upper edge
    float unit = 0;                  // pixels of a canvas unit
    int number = 0;                  // of this window size
};
