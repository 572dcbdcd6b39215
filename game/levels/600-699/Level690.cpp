/*
 * The mirror shows its reflection while it's still being dragged: Reflect picks one image by the
 * number of the price, or the driver's face if there is none. Letting go at a price runs Read,
 * which wins only at the middle one. Hold then sets the picture itself, as Reflect does nothing
 * once the level is over.
 */
#include "game/levels/framework/Level.h"

// In a mirror the 51 is a 12.
class Level690 : public LevelBase {
    PIECE(Node, mirror, face);
    PIECE(Person, man, driver);
    PIECES(Node, prices, 3);
    PIECES(Node, images, 3);
    static constexpr int good = 1, none = -1;
    const std::vector<std::string> readings = {"88! Dear from both sides!", "12!", "18! Six too many!"};

    void Start() override {
        WhenMeet(mirror, prices, [this](int price) { Reflect(price); });
        // Going from price 0 to price 1, the mirror may meet 1 before it leaves 0. Image 0 is
        // hidden by then, so leaving it doesn't wipe out image 1.
        WhenApart(mirror, prices, [this](int price) { if (images[price].IsShown()) Reflect(none); });
        WhenBrought(mirror, prices, [this](int price) { Read(price); });
        WhenTapped(mirror, [this] { Say(driver, "I look poor from both sides."); });
    }

    // What it shows, or only the driver.
    void Reflect(int price) {
        if (IsOver()) return;
        if (price != none) Play("snap");
        face->SetShown(price == none);
        // With none, which is -1, no index fits and every image is hidden.
        for (Node& image : images) image.SetShown(images.IndexOf(image) == price);
    }

    void Read(int price) {
        if (price == good) Win(Hold());
        else Say(driver, readings[price]);
    }

    Routine Hold() {
        face->Hide();
        for (Node& image : images) image.SetShown(&image == &images[good]);
        mirror->SetParent(GetNode());
        // Measured from the price's home, so the mirror always ends up at the same place beside
        // it.
        co_await mirror->MoveTo(prices[good].Home() + Vec2{190, -60}, 0.4f);
        mirror->Punch(0.2f);
        Play("wow");
        driver->SetFace("star-struck");
        man->SetFace("thinking-face");
        Say(man, "Twelve. That's what it says.");
        co_await Wait(1.5f);
        Play("steps");
        // The two other prices leave, one after the other, and the good one stays.
        for (int i : {2, 0}) {
            prices[i].ToFront();
            co_await prices[i].MoveYTo(-480, 0.5f, Ease::InQuad);
            // Not awaited: the next price falls while this one slides away. The wait after the
            // loop is for the last slide.
            prices[i].MoveBy({-500, 0}, 0.8f, Ease::InQuad);
        }
        co_await Wait(0.8f);
    }
};
LEVEL(Level690);
