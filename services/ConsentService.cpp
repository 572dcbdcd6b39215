/*
 * Shows the game's own form and keeps its two answers as strings of '0' and '1', one character per
 * purpose or vendor. OpenForm hands the form what Stored reads back, and Store writes the new
 * choice.
 */
#include "services/ConsentService.h"

#include "engine/base/Preferences.h"

// What each of the two questions stands for, in the numbers that all services know: purposes, and whom the player allows
// to show advertisements that suit her.
static constexpr int playPurposes[] = {1, 8, 9, 10}, adPurposes[] = {2, 3, 4, 7}, purposes = 11;
static constexpr int adVendor = 755, adProvider = 1301;

void LocalConsent::Ask(Answer done) {
    standIns.Answer("consent", [done = std::move(done)](bool well) { done(well ? "" : "no connection"); });
}

ConsentService::Status LocalConsent::GetStatus() const {
    // That the key exists is enough, so a player who refused everything counts as Obtained too.
    return preferences.Has("IABTCF_gdprApplies") ? Status::Obtained : Status::Required;
}

void LocalConsent::OpenForm(Answer closed) {
    standIns.Answer("consent", [this, closed = std::move(closed)](bool well) {
        if (!well) return closed("no form");
        if (std::exchange(isFormOpen, true)) return;             // it was told twice
        showForm(Stored(), [this, closed](Choice choice) {
            // Cleared before Store, whose signal may lead a listener to ask whether the form is
            // open.
            isFormOpen = false;
            Store(choice);
            closed("");
        });
    });
}

LocalConsent::Choice LocalConsent::Stored() const {
    std::string stored = preferences.Text("IABTCF_PurposeConsents", std::string(purposes, '0'));
    // Purposes count from 1, characters from 0. One of each group tells for all, since Store
    // writes a group alike.
    return {stored.at(size_t(playPurposes[0]) - 1) == '1', stored.at(size_t(adPurposes[0]) - 1) == '1'};
}

void LocalConsent::Store(Choice choice) {
    std::string allowed(purposes, '0'), vendors(adVendor, '0');
    // Play without advertisements gives "10000001110".
    for (int purpose : playPurposes) allowed[size_t(purpose) - 1] = choice.play ? '1' : '0';
    for (int purpose : adPurposes) allowed[size_t(purpose) - 1] = choice.ads ? '1' : '0';
    vendors.back() = choice.ads ? '1' : '0';
    preferences.Set("IABTCF_gdprApplies", 1);
    preferences.Set("IABTCF_PurposeConsents", allowed);
    preferences.Set("IABTCF_VendorConsents", vendors);
    preferences.Set("IABTCF_AddtlConsent", choice.ads ? fmt::format("1~{}", adProvider) : "1~");
    changed();
}
