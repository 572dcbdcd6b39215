#pragma once
#include "engine/base/Signal.h"
#include "engine/base/Vec2.h"
#include "engine/draw/Renderer.h"

#include <optional>

// The window with its mouse, fingers and keys.
class Window {
public:
    Window(const std::string& title, Vec2 size, bool seen = true);       // unseen: for pictures without a display

    static constexpr int mouse = -1;
    Signal<int, Vec2> pressed, moved;        // a finger or the mouse, on the canvas; moved also without a press
    Signal<int> released;
    Signal<> back;                           // Escape
    Signal<const std::string&> typed;
    Signal<bool> inBackground;               // minimised or hidden, or back again
    Signal<bool> focused;

    // How it stands on the screen. F11 and Alt+Enter fill the screen and end that.
    enum class Extent { Own, Maximised, FullScreen };
    void SetExtent(Extent);
    Extent GetExtent() const;
    Vec2 Size() const;
    void SetIcon(const Picture&);

    bool Poll(float seconds);                // waits that long at most for an event; false when the window is closed
    void Close();
    void Restore();
    void Hide();
    static void Copy(const std::string& text);           // for pasting elsewhere
    Renderer& GetRenderer() { return *renderer; }

private:
    void Press(int key, bool alt, bool repeated);

    std::shared_ptr<SDL_Window> window;
    std::optional<Renderer> renderer;
};
