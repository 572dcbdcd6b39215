/*
 * Runs the house advertisement as a scene of its own: Open hands the card its two callbacks,
 * CountDown calls watched after five seconds, and Close removes the scene and calls closed.
 * SetOpen opens or closes the smaller scenes only when their state has to change.
 */
#include "game/screens/HouseAd.h"

#include "services/LocalAdNetwork.h"

void HouseAd::Open(App& app, Action watched, Action closed) {
    auto& card = *app.OpenAd("HouseAd", true).root.Get<HouseAd>();
    card.watched = std::move(watched);
    card.closed = std::move(closed);
}

void HouseAd::SetOpen(App& app, const char* scene, bool covers, bool open) {
    Scene* present = app.layers.Find(scene);
    if (open && !present) app.OpenAd(scene, covers);
    if (!open && present) app.layers.Close(*present);
}

void HouseAd::Start() {
    panel->PopIn();
    WhenClicked(play, [&app = GetApp()] { app.adNetwork.Click(); });
    WhenTapped(close, [this] { Close(); });
    CountDown();
}

Routine HouseAd::CountDown() {
    for (int left = 5; left > 0; left--) {
        countdown->SetText(std::to_string(left));
        countdown->Punch(0.15f);
        co_await Wait(1);
    }
    countdown->Vanish();
    close->Punch(0.2f);
    watched();
}

void HouseAd::Close() {
    GetApp().layers.Close(GetScene());
    // Emptying the member first means that a second Close has nobody left to tell.
    if (Action tell = std::exchange(closed, {})) tell();
}
SCRIPT(HouseAd);
