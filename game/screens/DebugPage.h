#pragma once
#include "game/screens/Popup.h"
#include "sdk/Qa.h"

// A page of the tester's console: what can be done there, and values to type for it. What came of it stands below.
class DebugPage : public Popup {
protected:
    void Start() override;

    void AddValue(const std::string& category, const std::string& name, const std::string& otherwise);
    void AddAction(const std::string& category, const std::string& name, Action);
    const std::string& Typed(const std::string& name) const { return GetApp().qa.typed[name]; }
    void Say(const std::string& line) const { GetApp().qa.Say("[DevConsole] " + line); }

private:
    PIECE(Label, output);
    PIECES(Node, tab, 4);
    PIECES(Node, entry, 11);
    PIECES(Label, category, 11);
    PIECES(Label, label, 11);

    int entries = 0;
    std::function<void(const std::string&)> type = [](auto&) {};         // into the value that was tapped
};
