/*
 * Remembers each achievement's highest step in memory, and writes a line only when that rises.
 */
#include "services/GameServices.h"

void LocalGameServices::Ask(std::function<void(bool well)> done) {
    standIns.Answer("games", [this, done = std::move(done)](bool well) {
        signedIn = well;
        done(well);
    });
}

void LocalGameServices::SetSteps(const std::string& achievement, int atLeast) {
    int& known = steps[achievement];
    // An unknown achievement starts at 0. After 5, a 3 is dropped and a 6 is written.
    if (atLeast <= known) return;
    known = atLeast;
    tellTale.Write(fmt::format("achievement {} {}", achievement, atLeast));
}

void LocalGameServices::Record(const Event& event) {
    tellTale.Write("the platform's games service learns of " + Analytics::LineOf(event.name, event.properties));
}
