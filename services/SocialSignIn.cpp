/*
 * Answers with the chosen player's name, or with an empty one after a failure or a negative
 * choice.
 */
#include "services/SocialSignIn.h"

void LocalSocialSignIn::Ask(const std::string& provider, Answer done) {
    showPage(provider, [this, provider, done = std::move(done)](int player) {
        standIns.Answer("sign-in", [=](bool well) { done(well && player >= 0 ? players[player] : ""); });
    });
}
