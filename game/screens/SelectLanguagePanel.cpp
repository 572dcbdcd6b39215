/*
 * Colours the current language's button, and on a tap on another sets that language and opens the
 * settings panel.
 */
#include "game/GameManager.h"
#include "game/core/Strings.h"
#include "game/screens/Popup.h"

// Each piece is named like its language, and says it in that language.
class SelectLanguagePanel : public Popup {
    PIECE(Node, languages);

    void Start() override {
        Popup::Start();
        App& app = GetApp();
        // Every language that can be current needs a child named by its code, as the result of
        // Find is used unchecked.
        languages->Find(CodeOf(app.strings.CurLang()))->SetColour("#ffd568");
        for (Node* button : languages->Children()) {
            WhenTapped(*button, [&app, chosen = LanguageOf(button->name)] {
                if (chosen == app.strings.CurLang()) return;
                app.strings.SetCurLang(chosen);
                app.game.OpenSettingsPanel();
            });
        }
    }
};
SCRIPT(SelectLanguagePanel);
