#pragma once
#include "engine/scene/Fields.h"
#include "game/App.h"

struct Placement;

// The script of a screen, a bar or a popup, or of a part that several share: unlike a level's it knows the game.
class Screen : public Script {
public:
    ~Screen() override { for (const Action& end : endings) end(); }
    virtual bool Back() { return false; }        // the back key; false passes it on

protected:
    App& GetApp() const { return static_cast<App&>(GetScene().engine); }

    void WhenTapped(Node& button, Action);       // a click with its sound; the button gives way under the finger
    void PopInAll(const std::vector<Node*>& pieces);     // those that are shown, one after the other

    // Writes how much time is left, second by second, and tells when it is up.
    Routine CountDown(Label&, int hourDigits, WallTime::duration left, Action ended);

    void HoldBack(Node& button);                 // it comes a little later than the others
    static void SetUsable(Node& button, bool usable) { button.Need<Button>().interactable = usable; }

    void WhenAdsChange(Action);                  // now, and whenever there may be one more or less to watch for a reward
    void ShowWithAds(Node& offer);               // only while there is one

    // Bulbs, or what an action gives, for an advertisement; also when this screen has gone by then. The button rests
    // meanwhile, and shakes when nothing was earned.
    using Told = std::function<void(bool earned)>;
    void WatchAd(Node& button, const Placement&, int bulbs, Told told = [](bool) {});
    void WatchAd(Node& button, const Placement&, Action give, Told told = [](bool) {});

    // Hears a signal of the game for as long as this screen is there.
    template <class... Args> void Listen(Signal<Args...>& signal, std::type_identity_t<std::function<void(Args...)>> action) {
        endings.push_back([&signal, connection = signal.Add(std::move(action))] { signal.Remove(connection); });
    }

    // The same for an answer that the game is still waiting for.
    template <class Call> auto WhileHere(Call answer) const {
        return [here = std::weak_ptr(life), answer = std::move(answer)](auto... args) {
            if (!here.expired()) answer(args...);
        };
    }

private:
    Told Resting(Node& button, Told told) const;

    std::vector<Action> endings;
    std::shared_ptr<char> life = std::make_shared<char>();
};
