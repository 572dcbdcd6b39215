#include "engine/draw/Window.h"

#include <SDL.h>
#include <algorithm>
#include <stdexcept>

// As large as is wished, if the screen has room for that and for a title bar.
static Vec2 Fitting(Vec2 size) {
    constexpr float titleBar = 60;
    SDL_Rect room;
    if (SDL_GetDisplayUsableBounds(0, &room) != 0) return size;
    return size * std::min({1.f, float(room.w) / size.x, (float(room.h) - titleBar) / size.y});
}

Window::Window(const std::string& title, Vec2 size, bool seen) {
    if (!seen) {
        SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
        SDL_SetHint(SDL_HINT_RENDER_DRIVER, "software");
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0");
    }
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");       // a finger is a finger, not a mouse too
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) throw std::runtime_error(std::string("no display: ") + SDL_GetError());
    bool isUnseen = SDL_GetCurrentVideoDriver() == std::string("offscreen") && !SDL_GetHint(SDL_HINT_VIDEODRIVER);
    if (seen && isUnseen) throw std::runtime_error("there is no display");
    if (seen) size = Fitting(size);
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

void Window::Close() {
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

bool Window::Poll(float seconds) {
    SDL_Event event;
    if (!SDL_WaitEventTimeout(&event, int(seconds * 1000))) return true;
    int width, height;
    SDL_GetWindowSize(window.get(), &width, &height);
    auto touched = [&] { return renderer->ToCanvas({event.tfinger.x * float(width), event.tfinger.y * float(height)}); };
    // A mouse that drags something beyond the border leaves it there, as a finger does.
    auto pointed = [&](int x, int y) {
        return renderer->ToCanvas({float(std::clamp(x, 0, width - 1)), float(std::clamp(y, 0, height - 1))});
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
                SDL_CaptureMouse(SDL_FALSE);
                if (event.button.button == SDL_BUTTON_LEFT) released(mouse);
                break;
            case SDL_FINGERDOWN: pressed(int(event.tfinger.fingerId), touched()); break;
            case SDL_FINGERMOTION: moved(int(event.tfinger.fingerId), touched()); break;
            case SDL_FINGERUP: released(int(event.tfinger.fingerId)); break;
            case SDL_KEYDOWN:
                if (!event.key.repeat && (event.key.keysym.sym == SDLK_ESCAPE || event.key.keysym.sym == SDLK_AC_BACK)) back();
                if (event.key.keysym.sym == SDLK_RETURN || event.key.keysym.sym == SDLK_KP_ENTER) typed("\n");
                if (event.key.keysym.sym == SDLK_BACKSPACE) typed("\b");
                break;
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
