/*
 * Lets an arrow swing over seven amounts and gives the one it stood on when stop was tapped, after
 * a rewarded advertisement. LateStep keeps the label at the amount under the arrow. If nothing was
 * earned the arrow swings again, or the whole piece vanishes when no further advertisement is
 * loaded.
 */
#include "game/GameManager.h"
#include "game/core/Economy.h"
#include "game/core/GameValues.h"
#include "game/core/Placements.h"
#include "game/screens/Screen.h"
#include "sdk/ads/Ads.h"
#include "services/Analytics.h"

#include <algorithm>

// Bulbs for an advertisement: as many as the arrow points to when it is stopped.
class RewardMultiplier : public Screen {
    PIECE(Node, arrow, stop);
    PIECE(Label, label);
    PIECES(Label, segment, 7);
    std::array<int, 7> bar{};
    Tween swing;

    void Start() override {
        if (!GetApp().ads.IsLoaded(AdFormat::Rewarded)) return GetNode().Hide();
        bar = MultiplierBar(GetApp().values);
        for (int i = 0; i < segment.size(); i++) segment[i].SetText(std::to_string(bar[size_t(i)]));
        Swing();
        WhenTapped(stop, [this] { Stop(); });
    }

    // Slow at both ends, where there is little.
    void Swing() {
        // Runs from the first segment to its mirror image, so the row has to be centred on x = 0.
        arrow->position.x = segment[0].position.x;
        swing = arrow->MoveXTo(-arrow->position.x, 1.5f, Ease::InOutCubic).Loop();
    }

    int Pointed() const {
        // Distance from the first segment in steps of one segment, which needs even spacing. With
        // segments at -300 and -200 and the arrow at 40 it is 3.4, rounded to bar[3].
        float way = (arrow->position.x - segment[0].position.x) / (segment[1].position.x - segment[0].position.x);
        return bar[size_t(std::lround(way))];
    }

    void LateStep() override { label->SetText(fmt::format("+{}", Pointed())); }

    void Stop() {
        App& app = GetApp();
        // Stopped before reading, so that the amount given is the one the arrow rests on.
        swing.Kill();
        int amount = Pointed();
        WatchAd(stop, Placements::LevelEnd, [&app, amount] {
            auto& amounts = *app.values.rewardedMultiplierValues;
            app.game.AddCoins(amount);
            app.analytics.LogEvent("c_RewardMultiplier", {{"level", fmt::format("{:04}", app.game.CurrentLevel())},
                {"rewarded_bulb_amount", int64_t(amount)}, {"rewarded_bulb_index", int64_t(std::ranges::find(amounts, amount) - amounts.begin())}});
        }, [this](bool earned) {
            // Resting has just made the button usable again; after a reward it is turned off, so
            // that it can't be tapped while vanishing.
            SetUsable(stop, !earned);
            if (earned || !GetApp().ads.IsLoaded(AdFormat::Rewarded)) GetNode().Vanish();
            else Swing();
        });
    }
};
SCRIPT(RewardMultiplier);
