#include "game/levels/framework/Level.h"

#include <algorithm>

// A modern portrait: nothing belongs where everybody has it. It hangs in the shop, too.
class Level8 : public LevelBase {
    PIECE(Node, nose, eye, ear, nosePlace, eyePlace, earPlace, mouth);
    PICTURE(smile);
    std::vector<std::pair<Node*, Node*>> parts;      // and where they belong

    void Start() override {
        parts = {{&nose.Get(), &nosePlace.Get()}, {&eye.Get(), &eyePlace.Get()}, {&ear.Get(), &earPlace.Get()}};
        for (auto [part, place] : parts) WhenMeet(*part, *place, [this] { Look(); });
    }

    // A part snaps in as soon as it is near, but until it has all been seen it can be taken off again.
    void LateStep() override {
        for (auto [part, place] : parts)
            if (part->Meets(*place)) part->SetPlace(place->Place());
    }

    Routine Look() {
        Play("snap");
        co_await Wait(0.5f);
        if (!std::ranges::all_of(parts, [](auto& put) { return put.first->Meets(*put.second); })) co_return;
        mouth->SetPicture(smile);
        Win(0);
    }
};
LEVEL(Level8);
