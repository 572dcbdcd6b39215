/*
 * Fills a debug page with actions for pairing the device, copying its ids and trying out a
 * session. The session id lives in app.qa, so what CreateSession writes there is what the log,
 * clear and test log actions work on. Actions that wait for an answer are routines, started by the
 * tap.
 */
#include "backend/Backend.h"
#include "backend/BackendServices.h"
#include "game/core/Outside.h"
#include "game/screens/DebugPage.h"
#include "sdk/Qa.h"

// Brings a tester and this device together.
class QaPairingDebugOptions : public DebugPage {
    const std::string category = "Korvo / QA Pairing";

    void Start() override {
        DebugPage::Start();
        App& app = GetApp();
        // A reference, not a copy: the actions below run later and have to see the id as it is by
        // then.
        std::string& session = app.qa.session;
        AddValue(category, "Pairing Code", "");
        AddValue(category, "Device Alias", app.backend.device.name);
        // Typed reads the fields at the moment of the tap, and finds them by the same labels they
        // were added with, so both must be changed together.
        AddAction(category, "Pair", [this, &app] { app.qa.Pair(Typed("Pairing Code"), Typed("Device Alias")); });
        AddAction(category, "Check Pairing Status", [this] { CheckPairing(); });
        AddAction(category, "Copy User Info", [this, &app] {
            app.outside.copy(UserInfo(app.backend.GetAccount().DeviceId()));
            Say("User info copied to clipboard.");
        });
        AddAction(category, "Log User Info", [this] { Say("User info:\n" + UserInfo("only copied")); });
        AddAction(category, "Create Test Session", [this] { CreateSession(); });
        AddAction(category, "Log Session Id", [this, &session] { Say("SessionId: " + (session.empty() ? "N/A" : session)); });
        AddAction(category, "Clear Session Id", [this, &session] {
            session.clear();
            Say("SessionId cleared.");
        });
        AddAction(category, "Send Test Log", [this] { SendTestLog(); });
        AddAction(category, "Unpair", [this, &app] {
            app.qa.Unpair();
            Say("Unpaired.");
        });
    }

    Routine CheckPairing() {
        Qa& qa = GetApp().qa;
        co_await qa.CheckPairing();
        Say(fmt::format("QA logging enabled: {}", TrueOrFalse(qa.IsOn())));
    }

    // Whoever has the device's id has the player's account, so it isn't for the log.
    std::string UserInfo(const std::string& deviceId) const {
        return fmt::format("Device ID: {}\nUser ID: {}\nVendor ID: N/A\nIDFV: N/A", deviceId,
                           GetApp().backend.GetAccount().Id());
    }

    Routine CreateSession() {
        BackendServices& services = GetApp().backendServices;
        std::string& session = GetApp().qa.session;
        // Asked before SessionId is awaited, so that the message can tell a session that was there
        // already from one made now.
        bool exists = services.HasSession();
        // While QA logging is off the stored id stays as it was; if that is empty, failure is
        // reported.
        if (GetApp().qa.IsOn()) session = co_await services.SessionId();
        Say(session.empty() ? "CreateTestSession failed" : (exists ? "Test session already exists: " : "Test session created: ") + session);
    }

    Routine SendTestLog() {
        if (!GetApp().qa.IsOn()) co_return Say("Test log not sent: nobody reads along.");
        // Awaited, so that the id is stored before the entry is added and the message below reads
        // it.
        co_await CreateSession();
        GetApp().qa.Add({"TEST_LOG", "SDK", "info", "TEST_LOG", {{"key", 1}}});
        Say("Test log sent. SessionId: " + GetApp().qa.session);
    }
};
SCRIPT(QaPairingDebugOptions);
