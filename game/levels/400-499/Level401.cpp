/*
 * Whoever is in slot 0, the carpet, is turned into what it fears, and a drop that changes the
 * order casts the spell. The fears form a chain from mouse to sun, and a sun on the carpet wins.
 * Tapping the wizard casts it too, but only once.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Slots.h"

#include <algorithm>

// The wizard turns whoever is on the carpet into what that one fears most, and a snowman fears the sun.
class Level401 : public LevelBase {
    PIECES(Node, animals, 5);                                // the first one begins on the carpet
    PIECE(Node, clouds, puff);
    PIECE(Person, wizard, girl);
    PICTURE(mouse, cat, boy, carrot, snowman, sun);
    struct Fear { const Ref<Picture> &one, &fear; const char* plea; };
    const std::vector<Fear> fears = {{mouse, cat, "Not the cat!"}, {cat, boy, "Not the boy!"}, {boy, carrot, "Not a carrot!"},
        {carrot, snowman, "He wants me for a nose!"}, {snowman, sun, "Not too warm, please!"}};
    Slots* slots = nullptr;
    std::vector<int> order;
    bool hasPractised = false;

    void Start() override {
        slots = &SwapPlaces("animals", [] {});
        slots->whenLetGo = true;
        // order is from the last spell, so putting an animal back where it was casts none.
        WhenDropped(animals, [this] { if (order != Order()) Enchant(); });
        WhenTapped(animals, [this](Node& animal) { Say(animal, FearOf(animal).plea); });
        order = Order();
        WhenTapped(wizard, [this] {
            if (hasPractised) return Say(wizard, "Who wants to be next?");
            hasPractised = true;
            Enchant();
        });
    }

    std::vector<int> Order() const {
        std::vector<int> now;
        for (int i = 0; i < animals.size(); i++) now.push_back(slots->Of(i));
        return now;
    }

    // The search has no end of its own: one of the animals must be in slot 0.
    Node& OnCarpet() const {
        int i = 0;
        while (slots->Of(i) != 0) i++;
        return animals[i];
    }

    Routine Enchant() {
        Lock lock(GetNode());
        order = Order();
        wizard->SetPose("cheer");
        Play("magic");
        co_await Wait(0.6f);
        wizard->SetPose("reach");
        puff->Appear(0.4f);
        // The fear is looked up by the picture shown now, so a spell moves one link along: a
        // carrot becomes a snowman, and the next spell makes that a sun.
        OnCarpet().SetPicture(FearOf(OnCarpet()).fear);
        if (OnCarpet().Shows(sun)) Thaw(OnCarpet());
    }

    // The animal must show a picture that stands first in some entry, which the sun doesn't.
    const Fear& FearOf(const Node& animal) const {
        return *std::ranges::find_if(fears, [&](const Fear& each) { return animal.Shows(each.one); });
    }

    void Thaw(Node& risen) {
        Win(2.5f);
        Play("tada");
        risen.MoveTo({0, 300}, 1.5f);
        risen.ScaleTo(1.8f, 1.5f);
        clouds->MoveBy({900, 0}, 1.5f);
        girl->SetFace("smiling-face-with-sunglasses");
    }
};
LEVEL(Level401);
