/*
 * Gives the challenge's popups their text with the number of levels and the time, and their way
 * back into play.
 */
#include "game/modes/ChallengePopup.h"

#include "game/GameManager.h"
#include "game/core/GameValues.h"
#include "game/core/Strings.h"

std::string ChallengePopup::Words(const std::string& key) const {
    const GameValues& values = GetApp().values;
    const Strings& strings = GetApp().strings;
    // 45 minutes take the text under the key with "_min"; 90 take the plain key and read "1.5".
    int minutes = values.levelChallengeDuration;
    if (minutes < 60) return strings.Text(key + "_min", values.levelChallengeLevelCnt, minutes);
    return strings.Text(key, values.levelChallengeLevelCnt, fmt::format("{:.3g}", minutes / 60.f));
}

void ChallengePopup::LoadNextLevel() {
    GameManager& game = GetApp().game;
    if (GetApp().Shown() == "NextLevel") game.Execute(game.DecideRoute());
    else game.OpenLevel(game.LastUnlockedLevel());
}
