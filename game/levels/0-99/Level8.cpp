#include "game/levels/framework/Level.h"

#include <algorithm>

// She puts her face on, word for word.
class Level8 : public LevelBase {
    PIECE(Node, nose, eye, ear, middle, leftEye, leftEar, mouth);
    PICTURE(smile);
    std::vector<std::pair<Node*, Node*>> parts;      // and where they belong

    void Start() override {
        parts = {{&nose.Get(), &middle.Get()}, {&eye.Get(), &leftEye.Get()}, {&ear.Get(), &leftEar.Get()}};
        for (auto [part, place] : parts) WhenMeet(*part, *place, [this] { Look(); });
    }

    // A part snaps in as soon as it is near, but until she has seen it all it can be taken off again.
    void LateStep() override {
        for (auto [part, place] : parts)
            if (part->Meets(*place)) part->SetPlace(place->Place());
    }

    Routine Look() {
        Play("snap");
        co_await Wait(0.5f);
        if (!std::ranges::all_of(parts, [](auto& put) { return put.first->Meets(*put.second); })) co_return;
        mouth->SetPicture(smile);
        Win();
    }
};
LEVEL(Level8);
