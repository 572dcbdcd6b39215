/*
 * Judges the order of three cards when the play button is released, not when they're swapped.
 * Show() takes the order from Film() and the direction from the button or the phone, then either
 * ends in Rejoice() or lets a hen comment on that order.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <cmath>
#include <map>

// Told backwards, a sad story is a happy one.
class Level166 : public LevelBase {
    PIECES(Node, cards, 3);
    PIECES(Node, hens, 2);
    PIECE(Node, play);
    Slots* slots = nullptr;

    void Start() override {
        slots = &SwapPlaces("cards", [] {});
        slots->whenLetGo = true;
        WhenReleased(play, [this] { Show(); });
    }

    std::string Film() const {
        std::string film(3, ' ');
        // Cards 0, 1 and 2 in places 2, 0 and 1 make "231".
        for (int i = 0; i < cards.size(); i++) film[size_t(slots->Of(i))] = char('1' + i);
        return film;
    }

    // Its triangle can point to the left, too.
    void Show() {
        for (Node& card : cards)
            if (card.IsHeld()) return;           // by the other hand
        // remainder() brings the angle between -180 and 180: 350 becomes -10, still forwards, and
        // 190 becomes -170, backwards. Turning both button and phone doesn't cancel out.
        bool backwards = std::abs(std::remainder(play->angle, 360)) > 90 || Phone().GetPose() == Device::Pose::UpsideDown;
        std::string film = Film();
        if (film == (backwards ? "123" : "321")) return Rejoice(backwards);
        const std::map<std::string, std::string> sobs = {
            {"123", "That poor sheep!"}, {"132", "And then what?"}, {"231", "Why's she bald already?"}, {"213", "Who did that to her?"},
            {"312", "And who's that man?"}, {"321", "Now it's sad again!"}};
        Play("cry");
        // at() throws for a missing key, so the map needs all six orders.
        Say(hens[0], sobs.at(film));
        Wrong(play);
    }

    void Rejoice(bool backwards) {
        Win(3);
        Play("music");
        if (backwards)
            for (Node& card : cards) card.MoveXTo(-card.position.x, 0.8f);
        for (Node& hen : hens) hen.SetMood("in love");
        Say(hens[0], "That was beautiful!");
    }
};
LEVEL(Level166);
