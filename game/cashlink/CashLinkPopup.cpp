#include "game/cashlink/CashLinkPopup.h"

void CashLinkPopup::Open(App& app, const std::string& sceneName, const std::string& placement, Action closed) {
    auto* popup = app.OpenPopup(sceneName).root.Get<CashLinkPopup>();
    popup->placement = placement;
    popup->closed = std::move(closed);
}

void CashLinkPopup::Start() {
    Popup::Start();
    Reveal();
    Listen(GetApp().cashLink.linked, [this] { Close(closed); });
}

Routine CashLinkPopup::Reveal() {
    for (Node* line : lines->Children()) line->Hide();
    for (Node* line : lines->Children()) {
        line->FadeIn(0.2f);
        co_await Wait(0.35f);
    }
    co_await Wait(0.15f);
    isRevealed = true;
}

bool CashLinkPopup::Back() {
    if (isRevealed) Close(closed);
    return true;
}
