#pragma once
#include "engine/scene/Scene.h"

#include <map>

// What a piece answers to a try that no rule of the level takes: to a "tap" or a "pinch", to another piece that is put on it
// (by its name, or "anything" for all others), to the place where it is put itself ("elsewhere"), to what is done with the
// phone ("shake", "sideways", "upside-down", "face-down"), or to a wrong answer that is typed ("12", or "typed").
struct Answer {
    std::string says, face, mood, sound;         // face and mood only for a moment
    Node* by = nullptr;                  // who answers, if not the piece itself
    Node* shows = nullptr;               // appears for a moment
    bool wrong = false;                  // with the wrong mark
};
class Answers : public Copyable<Answers> {
public:
    std::map<std::string, Answer> to;

    // None where it has no answer to that.
    static const Answer* Of(const Node& piece, const std::string& what);

    // What is said to a piece where it has been brought.
    struct Reply {
        Node* piece = nullptr;               // that it was brought to
        const Answer* answer = nullptr;
        bool isAboutIt = false;              // and not what "anything" is told
        bool isItsOwn = false;               // who was brought speaks
    };
    static Reply Below(const Node& brought);
};
