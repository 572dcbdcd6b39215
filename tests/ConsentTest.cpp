/*
 * Checks how stored privacy answers become permissions. The first tests fill a Consent by hand and
 * ask what it allows, or give TryGetOptOut a text directly. The later ones go the whole way:
 * answers are put into Preferences, ConsentState.Publish reads them together with the service's
 * status, and Current, IsKnown and the WhenKnown callback show the result. A changed preference
 * counts from the next Publish on.
 */
#include "engine/base/Preferences.h"
#include "sdk/Consent.h"
#include "sdk/UsPrivacy.h"

#include <gtest/gtest.h>

TEST(ConsentTest, WhatEachAnswerAllows) {
    // In these texts the character at place n answers for vendor n, counted from 1. This one
    // consents to vendor 755 alone.
    const std::string withVendor = std::string(754, '0') + '1';
    // An unknown gdprApplies allows nothing, even with full consent, while false allows everything
    // without any. Where the law applies, analytics does without the vendor but the three others
    // need it: seven granted purposes and no vendor give "analytics". Purposes 3 and 4 alone, as
    // in "0011", give just "suits".
    struct { std::optional<bool> gdpr; std::string purposes, vendors; const char* allowed; } cases[] = {
        {{}, "1111111", withVendor, ""},
        {false, "", "", "analytics storage data suits"},
        {true, "", "", ""},
        {true, "1111111", "", "analytics"},
        {true, "1", withVendor, "analytics storage"},
        {true, "1000001", withVendor, "analytics storage data"},
        {true, "0011", withVendor, "suits"},
        {true, "1111111", withVendor, "analytics storage data suits"},
    };
    for (auto& [gdpr, purposes, vendors, allowed] : cases) {
        Consent consent{.gdprApplies = gdpr, .purposes = purposes, .vendors = vendors, .additional = "", .usOptOut = {}};
        std::string found;
        if (consent.AnalyticsAllowed()) found += " analytics";
        if (consent.AdStorageAllowed()) found += " storage";
        if (consent.AdUserDataAllowed()) found += " data";
        if (consent.AdPersonalizationAllowed()) found += " suits";
        // Drops the leading blank. With nothing found it starts at 0, since substr(1) of an empty
        // text would throw.
        EXPECT_EQ(found.substr(!found.empty()), allowed) << purposes;
    }
}

TEST(ConsentTest, FurtherProvidersAreNamedByTheirIds) {
    // Ids are compared whole, so 13010 isn't 1301. They stand between dots in the part after the
    // first "~"; an id after a second "~" isn't consented to, and a text without the leading
    // version counts for nothing.
    struct { const char* additional; bool allowed; } cases[] = {
        {"1~13010", false}, {"1~7.1301", true}, {"1~1301", true}, {"1~7~1301", false}, {"1301", false}, {"", false}};
    for (auto& [additional, allowed] : cases) {
        Consent consent{.gdprApplies = true, .purposes = "1", .vendors = "", .additional = additional, .usOptOut = {}};
        EXPECT_EQ(consent.MediationHasUserConsent(), allowed) << additional;
        consent.gdprApplies = false;
        // Where the law doesn't apply there is no answer to pass on, which differs from a refusal.
        EXPECT_EQ(consent.MediationHasUserConsent(), std::nullopt);
    }
}

TEST(ConsentTest, OptOutsOfTheStates) {
    // With empty ids the sections are told by the header; otherwise ids such as "7_8" name them in
    // order. One opt-out among several sections is enough, as the pair 7 and 8 shows. What can't
    // be matched to a state gives no value instead of false, so that it isn't taken for "may
    // sell".
    struct { const char *gpp, *ids; std::optional<bool> optOut; } cases[] = {
        {"DBABLA~BVQqAAAAAgA.QA", "", false},
        {"DBABLA~BVQVAAAAAgA.QA", "", true},
        {"DBABLA~BVQVAAAA=###", "", true},
        {"DBABMA~CPXx", "", {}},                          // not of a state
        {"DBABLA~BVQ", "", {}},                           // cut off
        {"DBABLA~BVQVAAAAAgA~BVQq", "", {}},              // more sections than ids
        {"DBAB4AAAAAAABg~A", "", {}},                     // thirty thousand million ids
        {"?~BVQqAAAAAgA~BVQVAAAA", "7_8", true},
        {"?~BVQVAAAAAgA", "seven", {}},
        {"", "", {}},
    };
    for (auto& [gpp, ids, optOut] : cases) EXPECT_EQ(TryGetOptOut(gpp, ids), optOut) << gpp;
}

// Not every service keeps an answer to each question.
TEST(ConsentTest, WhatTheServiceSaysDecidesWhereNothingIsStored) {
    using enum ConsentService::Status;
    // Answers with a fixed status and ignores requests, so that a case depends on the status and
    // the stored text alone.
    struct Service : ConsentService {
        Service(Waits& waits, Status status) : ConsentService(waits), status(status) {}
        Status GetStatus() const override { return status; }
        void Ask(Answer) override {}
        void OpenForm(Answer) override {}
        const Status status;
    };
    // A stored text outweighs the status: Obtained with a text means that the law applies, without
    // one that it doesn't. Required without a text stays unknown, because the user has still to
    // answer.
    struct { ConsentService::Status status; const char* text; std::optional<bool> gdprApplies; } cases[] = {
        {Unknown, "", {}}, {Required, "", {}}, {NotRequired, "", false}, {Obtained, "", false}, {Obtained, "CPXx", true}};
    for (auto& [status, text, gdprApplies] : cases) {
        Waits waits;
        Service service(waits, status);
        Preferences preferences("");
        preferences.Set("IABTCF_TCString", text);
        preferences.Set("IABGPP_HDR_GppString", "DBABLA~BVQVAAAAAgA.QA");
        ConsentState state(preferences, service);
        state.Publish();
        EXPECT_EQ(state.Current().gdprApplies, gdprApplies) << int(status);
        EXPECT_EQ(state.IsKnown(), gdprApplies.has_value());
        // The opt-out has its own source and holds in each case, even while the GDPR question is
        // open.
        EXPECT_TRUE(state.Current().doNotSell);
    }
}

TEST(ConsentTest, StoredAnswers) {
    Waits waits;
    StandIns standIns(waits);
    Preferences preferences("");
    LocalConsent service(standIns, preferences);
    ConsentState state(preferences, service);
    int told = 0;
    state.WhenKnown([&](const Consent&) { told++; });

    // An opt-out alone doesn't settle whether GDPR applies, so the state stays unknown and the
    // callback silent.
    preferences.Set("com.korvogdpr.doNotSell", 1);
    state.Publish();
    EXPECT_TRUE(state.Current().doNotSell);
    EXPECT_FALSE(state.IsKnown());

    preferences.Set("IABTCF_gdprApplies", "0");          // some services write a text
    state.Publish();
    // Publishing the same answers twice tells the listener once.
    state.Publish();
    EXPECT_TRUE(state.Current().AnalyticsAllowed());
    EXPECT_EQ(told, 1);

    preferences.Set("IABGPP_HDR_GppString", "DBABLA~BVQqAAAAAgA.QA");
    state.Publish();
    EXPECT_FALSE(state.Current().doNotSell);
    // Once the standard text has an answer, it wins over the app's own key and that key is
    // removed.
    EXPECT_FALSE(preferences.Has("com.korvogdpr.doNotSell"));
    EXPECT_EQ(told, 2);
}
