/*
 * A swapping puzzle for six boots over numbered places, of which places 0 and 1 are the feet.
 * Dropping a boot runs HoldUp(), which may redirect it to a foot, while Look(), called back by the
 * places, judges the pair that Worn() reads. Two Duck soles win; any other new pair just draws a
 * remark.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <algorithm>

// Her own soles tell them where she sits. A duck's tell nothing.
class Level739 : public LevelBase {
    PIECES(Node, boots, 6);
    PIECES(Node, stars, 5);
    PIECES(Node, prints, 5);
    PIECES(Node, legs, 2);
    PIECE(Node, way);
    PIECE(Person, player, walker);
    PIECES(Person, fans, 3);
    Slots* places = nullptr;
    enum Sole { Star, Nine, Duck };
    const std::vector<Sole> soles = {Star, Star, Nine, Duck, Nine, Duck};
    // The last pair Look() reacted to. Comparing with it keeps her watchers quiet when a swap
    // leaves both feet as they were.
    std::vector<Sole> seen = {Star, Star};

    void Start() override {
        WhenDropped(boots, [this](int i) { HoldUp(i); });
        places = &SwapPlaces("boots", [this] { Look(); });
        places->whenLetGo = true;
    }

    // Whatever is held up to her goes on a foot that hasn't got its like.
    void HoldUp(int boot) {
        if (places->Of(boot) < 2 || !player->Holds(boots[boot].Place())) return;
        // With Duck on foot 0, a second Duck goes to foot 1, so the pair can be completed instead
        // of one Duck replacing the other. A Star would go to foot 0.
        boots[boot].position = legs[Worn()[0] == soles[boot] ? 1 : 0].position;
    }

    std::vector<Sole> Worn() const {
        std::vector<Sole> worn(2);
        for (int i = 0; i < boots.size(); i++)
            if (places->Of(i) < 2) worn[places->Of(i)] = soles[i];
        return worn;
    }

    void Look() {
        std::vector<Sole> worn = Worn();
        if (std::exchange(seen, worn) == worn) return;
        auto has = [&](Sole sole) { return std::ranges::count(worn, sole); };
        if (has(Duck) == 2) Win(Leave());
        else if (has(Nine)) Say(fans[2], "Number nine! It's her!");
        else if (has(Duck)) Say(fans[2], "She's got a duck with her!");
        else Say(fans[2], "Stars! It's her!");
    }

    Routine Leave() {
        for (Node& star : stars) star.FadeOut(0.5f);
        for (Node& leg : legs) leg.Hide();
        // 3 and 5 are where soles has Duck, so these numbers must change along with that list.
        for (int i : {3, 5}) boots[i].Hide();
        player->ReplaceWith(walker);
        Play("steps");
        walker->MoveTo(way, 3, Ease::Linear);
        for (int i = prints.size() - 1; i >= 0; i--) {
            co_await Wait(0.5f);
            prints[i].PopIn();
        }
        Play("duck");
        for (Person& fan : fans) fan.SetFace("slightly-frowning-face");
        Say(fans[1], "It's just a duck.");
    }
};
LEVEL(Level739);
