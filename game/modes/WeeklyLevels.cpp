/*
 * Shows the daily levels in pages of five cards that are used again for each page. WeeklyLevels
 * owns the page number and hands each card its index through Init; the card then reads its state
 * from Weekly and shows the fitting parts. A tap on a card opens its level, while a missed day
 * first needs an advertisement. Arrows, dots and swipes all end in OpenPage.
 */
#include "game/GameManager.h"
#include "game/core/Placements.h"
#include "game/core/Strings.h"
#include "game/core/Weekly.h"
#include "game/levels/framework/Swipe.h"
#include "game/screens/NoInternetConnectionPopup.h"
#include "sdk/ads/Ads.h"

// One of the days. A missed one opens for an advertisement.
class WeeklyDay : public Screen {
public:
    // Called at each turn of the page, so everything that depends on the index has to be set here
    // and not in Start.
    void Init(int newIndex) {
        index = newIndex;
        // The last page may have fewer days than cards; the rest are hidden.
        GetNode().SetShown(index < int(GetApp().weekly.WeeklyPuzzles().size()));
        title->SetText(GetApp().strings.Text("weekly_title", index + 1));
        UpdateSelf();
    }

private:
    PIECE(Node, locked, open, played, reward, isNew, watch);
    PIECE(Label, title, amount);
    int index = 0;                               // in the list of levels

    void Start() override {
        Weekly& weekly = GetApp().weekly;
        amount->SetText(fmt::format("<size=70%>+</size>{}", Weekly::reward));
        WhenTapped(GetNode(), [this, &weekly] { weekly.OpenWeekly(index); });
        WhenTapped(watch, [this] { Watch(); });
        // Whether a missed day is locked depends on a loaded advertisement, so the card is drawn
        // anew when that changes.
        WhenAdsChange([this] { UpdateSelf(); });
    }

    // Nobody watches an advertisement for a level that can't be had.
    void Watch() {
        App& app = GetApp();
        std::string level = "Level" + std::to_string(app.weekly.WeeklyPuzzles()[size_t(index)]);
        NoInternetConnectionPopup::Fetch(app, level, [this, &app] {
            // The index is copied, because the card may stand for another day by the time the
            // advertisement ends. The reward then still goes to the day that was chosen.
            WatchAd(watch, Placements::DailyLevelEnable, [&app, index = index] { app.weekly.SetLevelOpened(index); },
                    [this](bool) { UpdateSelf(); });
        });
    }

    void UpdateSelf() {
        Weekly& weekly = GetApp().weekly;
        int today = weekly.GetCurrentWeek();
        // A completed day counts as opened, so it can't be missed.
        bool completed = weekly.GetLevelCompleted(index), opened = completed || weekly.GetLevelOpened(index);
        bool isMissed = index < today && !opened;
        bool isLocked = index > today || (isMissed && !GetApp().ads.IsLoaded(AdFormat::Rewarded));       // nothing to watch, nothing to open
        // A missed day doesn't react to a tap on the card, only to its watch button.
        GetNode().Need<Button>().interactable = !isLocked && !isMissed;
        GetNode().opacity = isLocked ? 0.5f : 1;
        locked->SetShown(isLocked);
        played->SetShown(!isLocked && completed);
        open->SetShown(!isLocked && !completed);
        reward->SetShown(!isLocked && !isMissed && !completed);
        isNew->SetShown(index == today && !opened);
        watch->SetShown(isMissed && !isLocked);
    }
};
SCRIPT(WeeklyDay);

// The daily levels, five to a page. Arrows, dots and swipes turn the pages.
class WeeklyLevels : public Screen {
    PIECE(Node, close, previous, next, dot);
    PIECES(WeeklyDay, day, 5);
    std::vector<Node*> dots;
    int page = 0;

    void Start() override {
        App& app = GetApp();
        app.weekly.Leave();
        // Rounded up: 12 levels on 5 cards give 3 pages.
        MakeDots((int(app.weekly.WeeklyPuzzles().size()) + day.size() - 1) / day.size());
        // Begins with today's page: day 7, counted from 0, is on page 1.
        OpenPage(app.weekly.GetCurrentWeek() / day.size());
        WhenTapped(close, [&app] { app.game.OpenLevel(0); });
        WhenTapped(previous, [this] { OpenPage(page - 1); });
        WhenTapped(next, [this] { OpenPage(page + 1); });
        for (WeeklyDay& each : day) {
            TurnWhenSwiped(each.GetNode(), "left", 1);
            TurnWhenSwiped(each.GetNode(), "right", -1);
        }
    }

    void MakeDots(int pages) {
        constexpr float gap = 54;
        for (int i = 0; i < pages; i++) {
            dots.push_back(&dot->Copy("page"));
            // The row is centred around 0: three dots stand at -54, 0 and 54.
            dots.back()->position.x = (float(i) - float(pages - 1) / 2) * gap;
            WhenTapped(*dots.back(), [this, i] { OpenPage(i); });
        }
        // The dot of the scene is only the pattern for the copies.
        dot->Hide();
    }

    // A swipe is no tap on the day where it began.
    void TurnWhenSwiped(Node& card, const char* way, int pages) {
        card.Need<Swipe>().Towards(way).Add([this, &card, pages] {
            card.LetGo();
            card.ScaleTo(1, 0.25f, Ease::OutBack);
            // The arrows are hidden at either end, but a swipe can still ask for a page beyond it,
            // which is ignored here.
            if (page + pages >= 0 && page + pages < int(dots.size())) OpenPage(page + pages);
        });
    }

    // Its days come in one after the other, from where the page lay.
    void OpenPage(int pageIndex) {
        constexpr float aside = 800;
        // This compares with the old page, so it must come before page is set. Later pages come
        // from the right, earlier ones from the left, and the same page stays in place.
        float from = pageIndex < page ? -aside : pageIndex > page ? aside : 0;
        page = pageIndex;
        for (int i = 0; i < int(dots.size()); i++) dots[size_t(i)]->SetColour(i == page ? "#f07a68" : "#d9b79d");
        previous->SetShown(page > 0);
        next->SetShown(page < int(dots.size()) - 1);
        for (int i = 0; i < day.size(); i++) {
            Node& card = day[i].GetNode();
            // On page 1 the card 2 shows day 7.
            day[i].Init(page * day.size() + i);
            card.position.x = from;
            // Each card starts 0.03 seconds after the one before, the last of five after 0.12.
            card.MoveXTo(0, 0.3f, Ease::OutCubic).After(float(i) * 0.03f);
        }
    }
};
SCRIPT(WeeklyLevels);
