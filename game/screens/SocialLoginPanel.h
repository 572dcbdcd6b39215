#pragma once
#include "game/screens/Popup.h"

// Where the player signs in to keep her progress safe. It promises more where nobody has asked for it.
class SocialLoginPanel : public Popup {
public:
    using Closed = std::function<void(bool signedIn)>;
    static void Open(App& app, bool isPromo, Closed closed = [](bool) {});
    bool Back() override { Close([this] { closed(false); }); return true; }

private:
    PIECE(Label, title, subtitle);
    PIECES(Label, provider, 2);
    PIECE(Node, cloud, loading);

    void Start() override;
    void SignIn(const std::string& name);
    void End(bool well);
    void SetBusy(bool busy);
    Routine GoAway();

    Closed closed;
    bool isPromo = false;
};
