/*
 * Steps one advertisement through its states. The network asks IsWanted, then tells Open, Earn or
 * Fail, while whoever asked may GiveUp. Opened and Failed are final.
 */
#include "services/AdNetwork.h"

#include <utility>

bool AdShow::IsWanted() {
    if (state == State::GivenUp) {
        state = State::Failed;
        kept();
    }
    return state == State::Awaited;
}

void AdShow::Open() {
    if (state != State::Awaited && state != State::GivenUp) return;
    state = State::Opened;
    opened();
}

void AdShow::Earn() {
    if (state != State::Opened) return;
    // Emptied before it is called, so it pays once; HasEarned reads that emptiness.
    if (Action pay = std::exchange(earned, {})) pay();
}

void AdShow::Fail(const std::string& errorCode, const std::string& errorMessage) {
    if (state != State::Awaited && state != State::GivenUp) return;
    state = State::Failed;
    report.errorCode = errorCode;
    report.errorMessage = errorMessage;
}

void AdShow::GiveUp() {
    if (state == State::Awaited) state = State::GivenUp;
}
