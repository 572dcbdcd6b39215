#pragma once
#include "game/levels/framework/Level.h"

// A riddle for the keypad or the counter: what stands in "entry" has to be the scene's "answer".
class TypeAnswer : public LevelBase {
protected:
    PIECE(Label, entry);
    PIECE(Node, submit);
    VALUE(std::string, answer);
    void Start() override;
    virtual void Solved() { Win(); }
    virtual void Missed(const std::string& typed);
    virtual void Reject() { Wrong(entry); }      // with the mark alone, or Res() where the level begins again
};
