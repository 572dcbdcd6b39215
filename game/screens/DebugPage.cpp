/*
 * Gives a tester's page its rows, its tabs and its output box. Each AddAction takes the next
 * hidden row from a fixed pool, and AddValue builds on it to make a row that, once tapped,
 * receives what is typed in the scene. Start must run before either, since it hides the rows that
 * they then show one by one.
 */
#include "game/screens/DebugPage.h"

void DebugPage::Start() {
    Popup::Start();
    const char* pages[] = {"GameDebugOptions", "KorvoDebugOptions", "QaPairingDebugOptions", "CashLinkDebugOptions"};
    for (int i = 0; i < tab.size(); i++)
        WhenTapped(tab[i], [this, page = pages[i]] { Close([&app = GetApp(), page] { app.OpenPopup(page); }); });
    for (Node& each : entry) each.Hide();
    GetScene().typed.Add([this](const std::string& characters) { type(characters); });
    Listen(GetApp().qa.said, [this](const std::string& line) {
        constexpr size_t room = 900;
        // The cut lands after a newline, so that the first line kept is whole: with 1000
        // characters the search starts at 100, and a newline at 120 keeps 121 onwards.
        std::string all = output->Text() + line + '\n';
        output->SetText(all.size() > room ? all.substr(all.find('\n', all.size() - room) + 1) : all);
    });
}

void DebugPage::AddAction(const std::string& its, const std::string& name, Action action) {
    entry[entries].Show();
    category[entries].SetText(its);
    label[entries].SetText(name);
    WhenTapped(entry[entries++], std::move(action));
}

// A tap empties it; then it is typed.
void DebugPage::AddValue(const std::string& its, const std::string& name, const std::string& otherwise) {
    Label& shown = label[entries];
    // A value already typed under this name wins over the default.
    std::string& value = GetApp().qa.typed.try_emplace(name, otherwise).first->second;
    auto show = [&shown, &value, name] { shown.SetText(name + ": " + value); };
    AddAction(its, name, [this, &value, show] {
        value.clear();
        show();
        type = [&value, show](const std::string& characters) {
            // On an empty value size() - 1 wraps to the largest size_t, and substr simply returns
            // an empty string again.
            if (characters == "\b") value = value.substr(0, value.size() - 1);
            else if (characters != "\n") value += characters;
            show();
        };
    });
    // Must follow AddAction, which has set the label to the bare name.
    show();
}
