#pragma once
#include "game/screens/Screen.h"

// The house's own advertisement. It can be closed at any time, but counts only after its countdown.
class HouseAd : public Screen {
public:
    static void Open(App& app, Action watched, Action closed);
    static void ShowBanner(App& app, bool shown) { SetOpen(app, "HouseBanner", false, shown); }      // the smaller one below the game
    static void ShowComing(App& app, bool shown) { SetOpen(app, "AdComing", true, shown); }          // as long as a network needs
    bool Back() override { Close(); return true; }

private:
    static void SetOpen(App& app, const char* scene, bool covers, bool open);
    PIECE(Node, panel, play, close);
    PIECE(Label, countdown);

    void Start() override;
    Routine CountDown();
    void Close();

    Action watched, closed;
};
