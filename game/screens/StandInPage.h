#pragma once
#include "game/screens/Screen.h"

// Takes the place of another firm's page on which the player says yes, or who she is.
class StandInPage : public Screen {
public:
    using Answer = std::function<void(int choice)>;              // -1: she left
    static void Open(App& app, const std::string& title, const std::vector<std::string>& choices, Answer answer);
    bool Back() override { Choose(-1); return true; }

private:
    PIECE(Label, title);
    PIECES(Label, choice, 2);
    PIECE(Node, panel, close);

    void Start() override;
    void Choose(int index);

    Answer answer;
};
