#pragma once
#include "game/screens/Screen.h"

// A box that bursts open: the lid flies off and bulbs come out.
class GiftBox : public Screen {
public:
    void Open();

private:
    PIECE(Node, lid, bulb);
    void Throw(Node& one);
};
