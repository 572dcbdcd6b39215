#include "services/AdNetwork.h"

#include <utility>

bool AdShow::Open() {
    if (state == State::GivenUp)
        if (Action keep = std::exchange(kept, {})) keep();
    if (state != State::Awaited) return false;
    state = State::Opened;
    return true;
}

void AdShow::Earn() {
    if (state != State::Opened) return;
    if (Action pay = std::exchange(earned, {})) pay();
}

void AdShow::Fail() {
    if (state == State::Awaited) state = State::Failed;
}

void AdShow::GiveUp() {
    if (state == State::Awaited) state = State::GivenUp;
}
