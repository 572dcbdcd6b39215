/*
 * There are two ways to win: swapping the photos on the wall until Compare finds all of them in
 * place, or tapping them in order, which Choose counts and Sort then shows. Both end in Remember,
 * which goes through the days.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <algorithm>

// Each day with the cat has cost him one more plaster.
class Level841 : public LevelBase {
    PIECES(Node, photos, 6);
    PIECES(Node, captions, 6);
    // One number for each photo, from 1 to 6 without repeats, so that number less 1 is its slot.
    // Photo 0 with its 5 belongs in slot 4, or in slot 1 if the order is reversed.
    const std::vector<int> plasters = {5, 4, 6, 2, 1, 3};
    Slots* wall = nullptr;
    int tapped = 0;

    void Start() override {
        wall = &SwapPlaces("photos", [this] { Compare(); });
        wall->whenLetGo = true;
        WhenTapped(photos, [this](int i) { Choose(i); });
    }

    void Compare() {
        int right = 0, reversed = 0;
        for (int i = 0; i < photos.size(); i++) {
            bool isRight = wall->Of(i) == plasters[i] - 1;
            captions[i].SetShown(isRight);
            right += isRight;
            reversed += wall->Of(i) == photos.size() - plasters[i];
        }
        if (right == photos.size()) Win(Remember());
        else if (reversed == photos.size()) Say(photos[2], "Getting better every day? I wish!");
    }

    // Whoever taps them from one to six has sorted them, too.
    void Choose(int photo) {
        if (plasters[photo] != tapped + 1) {
            tapped = 0;
            // Sets the captions by the places on the wall again, which takes back those that
            // tapping had shown.
            Compare();
            Play("cat");
            return Say(photos[photo], "Smile, puss! ... OUCH!");
        }
        Play("camera");
        captions[photo].PopIn();
        if (++tapped == photos.size()) Win(Sort());
    }

    Routine Sort() {
        std::vector<Vec2> places(6);
        // Notes where each slot is before a photo moves, as the photos' own positions are the
        // source.
        for (int i = 0; i < photos.size(); i++) places[wall->Of(i)] = photos[i].position;
        for (int i = 0; i < photos.size(); i++) photos[i].MoveTo(places[plasters[i] - 1], 0.5f);
        co_await Wait(0.6f);
        co_await Remember();
    }

    Routine Remember() {
        for (int day = 1; day <= photos.size(); day++) {
            Play(day < photos.size() ? "scratch" : "purr");
            photos[int(std::ranges::find(plasters, day) - plasters.begin())].Punch(0.03f * float(day));
            co_await Wait(0.35f);
        }
    }
};
LEVEL(Level841);
