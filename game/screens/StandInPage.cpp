/*
 * Shows a title with up to two choices and answers with the index of the one tapped, or -1 for
 * leaving. The page closes before the answer is told.
 */
#include "game/screens/StandInPage.h"

void StandInPage::Open(App& app, const std::string& title, const std::vector<std::string>& choices, Answer answer) {
    auto* page = app.OpenPopup("StandInPage").root.Get<StandInPage>();
    page->title->SetText(title);
    for (int i = 0; i < page->choice.size(); i++) {
        bool exists = i < int(choices.size());
        page->choice[i].SetShown(exists);
        if (exists) page->choice[i].SetText(choices[size_t(i)]);
    }
    // A single choice sits half way between both places: 60 and -60 give 0.
    if (choices.size() == 1) page->choice[0].position.y = (page->choice[0].position.y + page->choice[1].position.y) / 2;
    page->answer = std::move(answer);
}

void StandInPage::Start() {
    panel->PopIn();
    WhenTapped(close, [this] { Choose(-1); });
    for (int i = 0; i < choice.size(); i++) WhenTapped(choice[i], [this, i] { Choose(i); });
}

void StandInPage::Choose(int index) {
    GetApp().layers.Close(GetScene());
    // Taken out before the call, so a second tap finds it empty and nobody is told twice.
    if (Answer told = std::exchange(answer, {})) told(index);
}
SCRIPT(StandInPage);
