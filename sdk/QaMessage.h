#pragma once
#include "backend/Backend.h"
#include "engine/base/ErrorEar.h"
#include "sdk/Sdk.h"
#include "sdk/ads/AdBlocks.h"
#include "sdk/ads/Ads.h"

// One line for the tester who reads along.
struct QaMessage {
    std::string event, category, severity, description;          // a severity is info, warning or error
    Json details = Json::object();               // plain values
    Json ad = {};                                // of an advertisement, what our servers count
};

// What the game does, as testers know it.
namespace QaMessages {
QaMessage ServiceStarted(const std::string& service, const std::string& problem);
QaMessage StepEnded(const StartResult&);
QaMessage StartEnded(const StartUp&);
QaMessage StartStalled(const StartUp&);
QaMessage StartedWithoutValues();
QaMessage Consented(const ConsentResult&, bool canRequestAds);
QaMessage EventLogged(const std::string& name, const Analytics::Parameters&, bool ready);
QaMessage PropertySet(const std::string& name, const std::string& value, bool ready);
QaMessage AdTold(const AdNews&);
QaMessage AdRequested(const Ads&, AdFormat, const std::string& hindrance);
QaMessage AdEnded(const Ads&, AdFormat, bool shown);
QaMessage AdBlocked(const AdSupply&, const std::string& type, const DeviceKind&, bool byModel, bool byMemory);
QaMessage BlocksUnreadable(const std::string& problem);
QaMessage ErrorLogged(const ErrorEar::Error& error);
QaMessage Heartbeat(Ads&, double framesASecond, bool isOnline);
QaMessage Left();
QaMessage CameBack(double secondsAway);
}

Json Describe(const DeviceInfo&);
const char* NameOf(AdFormat);
const char* NameOf(ConsentService::Status);

// As testers are used to read it.
inline const char* TrueOrFalse(bool value) { return value ? "True" : "False"; }

// As our servers read it: "2024-05-01T18:30:00.25Z".
std::string TimeText(WallTime);

// 26 characters that sort by time.
std::string MakeUlid(WallTime);
