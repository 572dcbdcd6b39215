/*
 * Base of the cash popups: it opens them, reveals their lines in turn and runs the closed action
 * on leaving. A completed link closes it at once, even before all is revealed.
 */
#include "game/cashlink/CashLinkPopup.h"

#include "game/services/CashLinkManager.h"

void CashLinkPopup::Open(App& app, const std::string& sceneName, const std::string& placement, Action closed) {
    // Both fields are filled after the popup has been opened, so code that runs during the opening
    // finds them empty.
    auto* popup = app.OpenPopup(sceneName).root.Get<CashLinkPopup>();
    popup->placement = placement;
    popup->closed = std::move(closed);
}

void CashLinkPopup::Say(Node& line, const std::string& words) {
    static_cast<Label*>(line.Find("words"))->SetText(words);
}

void CashLinkPopup::Start() {
    Popup::Start();
    panel->FadeIn(0.2f);
    Reveal();
    Listen(GetApp().cashLink.linked, [this] { Leave(); });
}

// One below the other. A hidden line has nothing to say.
Routine CashLinkPopup::Reveal() {
    constexpr float step = 136;
    std::vector<Node*> said = lines->Children();
    std::erase_if(said, [](Node* line) { return !line->IsShown(); });
    // Centres the lines around 0: three stand at 136, 0 and -136, a single one at 0.
    float y = step * float(said.size() - 1) / 2;
    for (Node* line : said) {
        line->position.y = y;
        y -= step;
        line->Hide();
    }
    for (Node* line : said) {
        line->FadeIn(0.2f);
        co_await Wait(0.35f);
    }
    co_await Wait(0.15f);
    isRevealed = true;
}

void CashLinkPopup::Leave() {
    panel->FadeOut(0.25f);
    Close(closed);
}

bool CashLinkPopup::Back() {
    // Too early a key press is swallowed, not passed on.
    if (isRevealed) Leave();
    return true;
}
