/*
 * Plays two looping demonstrations, a pinch and a hold, on cards that one button steps through.
 * Repeat brings the cursor to the bear and presses, hands over to the Act of the derived class,
 * then puts cursor and bear back for the next round. Each Act hides the ring and lets the cursor
 * grow back itself, since Repeat does neither.
 */
#include "game/core/Strings.h"
#include "game/screens/Popup.h"

// Two cards that show, again and again, what the menu under a resting mouse can do.
class MouseTutorial : public Popup {
    PIECE(Label, title, caption, next);
    PIECE(Node, pinching, holding);
    PIECES(Node, dots, 2);

    void Start() override {
        Popup::Start();
        // The same button serves both cards: while the pinch is shown it leads on, afterwards it
        // closes.
        WhenTapped(next, [this] { pinching->IsShown() ? ShowHolding() : Close(); });
    }

    void ShowHolding() {
        const Strings& strings = GetApp().strings;
        title->SetText(strings.Text("pc_tut_together_title"));
        caption->SetText(strings.Text("pc_tut_together_text"));
        next->SetText(strings.Text("pc_tut_got_it"));
        std::swap(dots[0].colour, dots[1].colour);
        pinching->ReplaceWith(holding);
    }
};
SCRIPT(MouseTutorial);

// Plays one of them with a mouse of its own.
class Mime : public Script {
protected:
    PIECE(Node, cursor, ring, bear);
    static constexpr float pressed = 0.86f;      // the cursor's size meanwhile
    Vec2 begin;

    virtual Routine Act() = 0;

    void Start() override {
        // Where the scene placed the cursor, to which every round returns.
        begin = cursor->position;
        Repeat();
    }

    Routine Repeat() {
        for (;;) {
            co_await Go(bear);
            cursor->ScaleTo(pressed, 0.1f);
            co_await ring->PopIn(0.6f);
            co_await Act();
            co_await Wait(0.5f);
            // Not awaited, so the bear gets its size back while the cursor goes home; both take
            // 0.8 seconds.
            bear->ScaleTo(1, 0.8f);
            co_await cursor->MoveTo(begin, 0.8f, Ease::InOutQuad);
        }
    }

    Tween Go(Node& thing) { return cursor->MoveTo(thing, 0.7f, Ease::InOutQuad); }
};

class PinchMime : public Mime {
    PIECE(Node, slide, knob);

    Routine Act() override {
        slide->PopIn(0.2f);
        co_await Wait(0.4f);
        knob->Show();
        co_await Slide(150, 1.6f);
        co_await Wait(0.4f);
        co_await Slide(-150, 0.6f);
        co_await Wait(0.4f);
        for (Node* menu : {&ring.Get(), &slide.Get(), &knob.Get()}) menu->Hide();
        cursor->ScaleTo(1, 0.1f);
    }

    Tween Slide(float x, float size) {
        knob->MoveXTo(x, 1, Ease::InOutQuad);
        bear->ScaleTo(size, 1, Ease::InOutQuad);
        // All three tweens last one second, so waiting for the returned one covers the others.
        return cursor->MoveXTo(x, 1, Ease::InOutQuad);
    }
};
SCRIPT(PinchMime);

class HoldMime : public Mime {
    PIECE(Node, together, duck);
    PIECES(Node, fingers, 2);

    Routine Act() override {
        together->PopIn(0.2f);
        co_await Wait(0.4f);
        co_await Go(together);
        ring->Hide();
        together->Hide();
        cursor->ScaleTo(1, 0.1f);
        fingers[0].PopIn(0.2f);
        co_await Click(duck);
        fingers[1].PopIn(0.2f);
        co_await Wait(1.2f);
        // A click on a held thing ends the keeping, so both fingers go after it.
        co_await Click(bear);
        for (Node& finger : fingers) finger.Vanish(0.2f);
    }

    Routine Click(Node& thing) {
        co_await Go(thing);
        co_await cursor->ScaleTo(pressed, 0.1f);
        co_await cursor->ScaleTo(1, 0.1f);
    }
};
SCRIPT(HoldMime);
