/*
 * Opens an SDL window with a renderer and turns what SDL reports into signals. Poll is the heart
 * of it: it waits for one event, empties the queue, converts places to the canvas and emits the
 * signals on the calling thread. Keys go through Press, which also switches full screen. Close
 * only queues an event, so the window's end too is reported by Poll.
 */
#include "engine/draw/Window.h"

#include "engine/draw/Surface.h"

#include <SDL.h>
#include <algorithm>
#include <stdexcept>

// As large as is wished, if the screen has room for that and for a title bar.
static Vec2 Fitting(Vec2 size) {
    constexpr float titleBar = 60;
    SDL_Rect room;
    if (SDL_GetDisplayUsableBounds(0, &room) != 0) return size;
    // The smallest factor wins, so the proportions stay. 1080 by 1920 in a room of 1920 by 1040
    // gives min(1, 1.78, 980 / 1920 = 0.51), about 551 by 980.
    return size * std::min({1.f, float(room.w) / size.x, (float(room.h) - titleBar) / size.y});
}

Window::Window(const std::string& title, Vec2 size, bool seen) {
    // SDL reads the video driver's hint while it starts, so this has to come before
    // SDL_InitSubSystem.
    if (!seen) {
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        SDL_SetHint(SDL_HINT_RENDER_DRIVER, "software");
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    }
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");       // a finger is a finger, not a mouse too
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) throw std::runtime_error(std::string("no display: ") + SDL_GetError());
    // SDL may end up with the offscreen driver by itself when it finds no display. If a hint is
    // set, also through the environment, that driver was asked for and is accepted.
    bool isUnseen = SDL_GetCurrentVideoDriver() == std::string("offscreen") && !SDL_GetHint(SDL_HINT_VIDEODRIVER);
    if (seen && isUnseen) throw std::runtime_error("there is no display");
    if (seen) size = Fitting(size);
    // The deleter also gives back the video subsystem started above. The renderer is declared
    // after the window, so it is destroyed first.
    window = {SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, int(size.x), int(size.y),
                               SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI),
              [](SDL_Window* old) {
                  SDL_DestroyWindow(old);
                  SDL_QuitSubSystem(SDL_INIT_VIDEO);
              }};
    if (!window) throw std::runtime_error(std::string("no window: ") + SDL_GetError());
    renderer.emplace(window.get());                              // may make the window anew
    SDL_SetWindowMinimumSize(window.get(), 270, 480);            // the texts can still be read
}

void Window::SetExtent(Extent extent) {
    SDL_SetWindowFullscreen(window.get(), extent == Extent::FullScreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
    if (extent == Extent::Maximised) SDL_MaximizeWindow(window.get());
}

Window::Extent Window::GetExtent() const {
    Uint32 flags = SDL_GetWindowFlags(window.get());
    // Full screen is tested first, since a window may carry both flags. SDL_WINDOW_FULLSCREEN is
    // also one of the bits of the desktop variant that SetExtent uses.
    return flags & SDL_WINDOW_FULLSCREEN ? Extent::FullScreen : flags & SDL_WINDOW_MAXIMIZED ? Extent::Maximised : Extent::Own;
}

// In window units, which on a dense screen differ from pixels. Mouse events use the same units.
Vec2 Window::Size() const {
    int width, height;
    SDL_GetWindowSize(window.get(), &width, &height);
    return {float(width), float(height)};
}

void Window::SetIcon(const Picture& picture) {
    constexpr int side = 128;
    Surface pixels(side, side);
    // The longer side fills the icon and the other is centred: 200 by 100 gets the scale 0.64, so
    // 128 by 64 with 32 free above and below. Moving before scaling keeps that offset in icon
    // pixels.
    float scale = side / std::max(picture.size.x, picture.size.y);
    cairo_translate(pixels.cairo, (side - picture.size.x * scale) / 2, (side - picture.size.y * scale) / 2);
    cairo_scale(pixels.cairo, scale, scale);
    picture.Draw(pixels.cairo);
    // SDL expects colours that aren't multiplied by alpha.
    pixels.Divide();
    // This borrows the memory of pixels, which must outlive it. The window makes its own copy, so
    // both can go at the end.
    SDL_Surface* icon = SDL_CreateRGBSurfaceWithFormatFrom(pixels.Pixels(), side, side, 32, side * 4, SDL_PIXELFORMAT_ARGB8888);
    SDL_SetWindowIcon(window.get(), icon);
    SDL_FreeSurface(icon);
}

void Window::Close() {
    // Events queued earlier are still handled before Poll returns false.
    SDL_Event close{SDL_QUIT};
    SDL_PushEvent(&close);
}

void Window::Copy(const std::string& text) {
    SDL_SetClipboardText(text.c_str());
}

void Window::Restore() {
    SDL_RestoreWindow(window.get());
    SDL_RaiseWindow(window.get());
}

void Window::Hide() {
    SDL_HideWindow(window.get());
}

// SDL sends no text for Backspace and Enter, so they are passed on as "\b" and "\n". These two
// repeat while held, but going back and switching full screen don't, or a held F11 would flicker.
void Window::Press(int key, bool alt, bool repeated) {
    bool enter = key == SDLK_RETURN || key == SDLK_KP_ENTER;
    if (key == SDLK_BACKSPACE) typed("\b");
    if (enter && !alt) typed("\n");
    if (repeated) return;
    if (key == SDLK_ESCAPE || key == SDLK_AC_BACK) back();
    if (key == SDLK_F11 || (enter && alt)) SetExtent(GetExtent() == Extent::FullScreen ? Extent::Own : Extent::FullScreen);
}

bool Window::Poll(float seconds) {
    SDL_Event event;
    // A timeout is no reason to stop, so it returns true. Less than a millisecond becomes 0 and
    // doesn't wait at all.
    if (!SDL_WaitEventTimeout(&event, int(seconds * 1000))) return true;
    const Vec2 size = Size();
    // SDL gives fingers as fractions of the window, 0 to 1, but the mouse in window units.
    auto touched = [&] { return renderer->ToCanvas({event.tfinger.x * size.x, event.tfinger.y * size.y}); };
    // A mouse that drags something beyond the border leaves it there, as a finger does.
    auto pointed = [&](int x, int y) {
        // In a window 540 wide, an x of 600 becomes 539 and one of -20 becomes 0.
        return renderer->ToCanvas({std::clamp(float(x), 0.f, size.x - 1), std::clamp(float(y), 0.f, size.y - 1)});
    };
    do {
        switch (event.type) {
            case SDL_QUIT: return false;
            case SDL_MOUSEBUTTONDOWN:
                if (SDL_GetKeyboardFocus() != window.get()) SDL_SetWindowInputFocus(window.get());
                if (event.button.button == SDL_BUTTON_LEFT) pressed(mouse, pointed(event.button.x, event.button.y));
                break;
            case SDL_MOUSEMOTION: moved(mouse, pointed(event.motion.x, event.motion.y)); break;
            case SDL_MOUSEBUTTONUP:
                // Ends the capture that may have begun when the window gained the focus.
                SDL_CaptureMouse(SDL_FALSE);
                if (event.button.button == SDL_BUTTON_LEFT) released(mouse);
                break;
            case SDL_FINGERDOWN: pressed(int(event.tfinger.fingerId), touched()); break;
            case SDL_FINGERMOTION: moved(int(event.tfinger.fingerId), touched()); break;
            case SDL_FINGERUP: released(int(event.tfinger.fingerId)); break;
            case SDL_KEYDOWN: Press(event.key.keysym.sym, event.key.keysym.mod & KMOD_ALT, event.key.repeat); break;
            case SDL_TEXTINPUT: typed(event.text.text); break;
            case SDL_WINDOWEVENT:
                if (event.window.event == SDL_WINDOWEVENT_MINIMIZED || event.window.event == SDL_WINDOWEVENT_HIDDEN) inBackground(true);
                if (event.window.event == SDL_WINDOWEVENT_RESTORED || event.window.event == SDL_WINDOWEVENT_SHOWN) inBackground(false);
                if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) focused(false);
                if (event.window.event == SDL_WINDOWEVENT_FOCUS_GAINED) {
                    focused(true);
                    // SDL follows a drag beyond the border only if the window had the focus when it began.
                    SDL_CaptureMouse(SDL_GetMouseState(nullptr, nullptr) ? SDL_TRUE : SDL_FALSE);
                }
                if (event.window.event == SDL_WINDOWEVENT_EXPOSED) renderer->Forget();
                break;
        }
    } while (SDL_PollEvent(&event));
    return true;
}
