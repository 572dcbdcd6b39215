/*
 * Waits until a popup may interrupt, lets the player set two switches, and hands the choice to the
 * caller through the closing popup.
 */
#include "game/screens/ConsentPopup.h"

#include "game/GameManager.h"
#include "services/ConsentService.h"

void ConsentPopup::Ask(App& app, LocalConsent::Choice now, std::function<void(LocalConsent::Choice)> answered, bool wanted) {
    bool free = app.game.CanInterrupt(), settled = wanted || app.Shown() == "StartScreen";
    // Tries again every 0.05 seconds while interrupting isn't possible. Once it is, one more
    // second passes, and the next call counts as wanted.
    if (!free || !settled) return app.waits.Add(&app, free ? 1 : 0.05f, [=, &app] { Ask(app, now, answered, free); });
    auto* popup = app.OpenPopup("ConsentPopup").root.Get<ConsentPopup>();
    popup->choice = now;
    popup->answered = std::move(answered);
}

void ConsentPopup::Start() {
    Popup::Start();
    play->Begin(choice.play, [this](bool on) { choice.play = on; });
    ads->Begin(choice.ads, [this](bool on) { choice.ads = on; });
    WhenTapped(done, [this] { Back(); });
}

bool ConsentPopup::Back() {
    Close([answered = answered, choice = choice] { answered(choice); });
    return true;
}
SCRIPT(ConsentPopup);
