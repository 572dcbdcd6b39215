/*
 * Lets a tester read what the game holds on device, attribution, remote values and advertisement
 * supply, and show or hide advertisements by hand. Start registers the rows, and their actions
 * gather the current state at the moment of the tap and write it out through Say.
 */
#include "backend/Backend.h"
#include "game/core/GameValues.h"
#include "game/screens/DebugPage.h"
#include "sdk/Sdk.h"
#include "sdk/ads/Ads.h"
#include "services/LocalAdNetwork.h"

// What the game knows of this device, its values and its advertisements.
class KorvoDebugOptions : public DebugPage {
    void Start() override {
        DebugPage::Start();
        App& app = GetApp();
        AddAction("Korvo / Device", "Log Device Info", [this] { SayDevice(); });
        AddAction("Korvo / Device", "Set Test Attribution", [this, &app] {
            // Set first, so that the line below already tells the test origin.
            app.sdk.origin.SetTest();
            Say("Test attribution set. " + OriginLine(", "));
        });
        AddAction("Korvo / Firebase", "Log Remote Config Values", [this] { SayValues(); });
        AddAction("Korvo / Config", "Log Korvo Settings", [this] { SaySettings(); });
        AddAction("Korvo / Ads", "Show MAX Mediation Debugger", [this] { Say("MAX mediation debugger requested."); });
        AddAction("Korvo / Ads", "Show AdMob Mediation Debugger", [this] {
            Say("AdMob Ad Inspector is not available in this Google Mobile Ads SDK version.");
        });
        AddAction("Korvo / Ads", "Show Banner", [this, &app] {
            app.ads.UpdateBanner();
            // Visible means that the HouseBanner scene is among the layers right after the
            // request.
            Say(fmt::format("ShowBanner requested. Visible: {}", TrueOrFalse(app.layers.Find("HouseBanner"))));
        });
        AddAction("Korvo / Ads", "Hide Banner", [this, &app] {
            app.adNetwork.SetBanner({});
            Say(fmt::format("HideBanner requested. Visible: {}", TrueOrFalse(app.layers.Find("HouseBanner"))));
        });
        AddShow("Interstitial", AdFormat::Interstitial, "IsShown");
        AddShow("Rewarded", AdFormat::Rewarded, "IsRewarded");
    }

    void AddShow(const std::string& name, AdFormat format, const std::string& result) {
        // Name and result are captured by copy, because the strings passed in are gone by the time
        // of the tap.
        AddAction("Korvo / Ads", "Show " + name, [=, this, &ads = GetApp().ads] {
            // Said before Show, so that it tells the readiness the request met with.
            Say(fmt::format("Show{} requested. Ready: {}", name, TrueOrFalse(ads.IsReady(format))));
            // The result may come after the tester has left, so the callback that uses this page
            // is wrapped in WhileHere.
            ads.Show(format, [] {}, WhileHere([=, this](bool well) { Say(fmt::format("{} completed. {}: {}", name, result, TrueOrFalse(well))); }));
        });
    }

    // The separator decides the layout: ", " gives one line for the attribution message, and "\n"
    // gives three for the device info.
    std::string OriginLine(const char* between) const {
        const Origin& origin = GetApp().sdk.origin;
        return fmt::format("Network: {}{}Campaign: {}{}Channel: {}", origin.NetworkInfo(), between, origin.CampaignInfo(), between, origin.TrackerNameInfo());
    }

    // Without the ids that open the player's account.
    void SayDevice() const {
        const Backend& backend = GetApp().backend;
        Say(fmt::format("Device Info\nAuthenticated: {}\nUserId: {}\n{}\nPlatform: {}\nAppVersion: {}", TrueOrFalse(backend.IsAuthenticated()),
                        backend.GetAccount().Id(), OriginLine("\n"), backend.device.osVersion, App::version));
    }

    void SayValues() const {
        const RemoteConfig::Values& set = GetApp().sdk.remote.Active();
        // A map, so that the lines come out sorted by key whatever order All() has.
        std::map<std::string, std::string> lines;
        for (const AnyRemoteValue* value : GetApp().values.All()) {
            // The value may hold one of several types; the generic lambda formats whichever it is.
            std::string text = std::visit([](const auto& plain) { return fmt::format("{}", plain); }, value->Now());
            // The source depends on the key being in the active remote set, not on the value: a
            // remote value equal to the default still reads RemoteValue.
            lines[value->key] = fmt::format("{} (Source: {})", text, set.contains(value->key) ? "RemoteValue" : "DefaultValue");
        }
        Say(fmt::format("Remote Config Active Values ({})", lines.size()));
        for (auto& [key, line] : lines) Say("RC " + key + ": " + line);
    }

    // GameId and the advertisement plan are read at the tap; the other settings are fixed text.
    void SaySettings() const {
        std::string settings = fmt::format("Korvo Settings\nKorvoConfig:\n  GameId: {}\n  AdjustEnvironment: Production\n  KorvoLoggerLogLevel: Debug\n"
                                           "KorvoAdSettings:", Backend::gameId);
        // One line for each supply, such as "network: [a, b]"; a supply without units shows empty
        // brackets.
        for (const AdSupply& supply : GetApp().ads.Plan())
            settings += fmt::format("\n  {}: [{}]", supply.source.network, fmt::join(supply.units, ", "));
        Say(settings);
    }
};
SCRIPT(KorvoDebugOptions);
