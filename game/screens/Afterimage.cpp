#include "game/screens/Afterimage.h"

#include "engine/draw/Renderer.h"
#include "engine/input/Button.h"

#include <algorithm>

class Afterimage : public Node {
public:
    Afterimage(Scene& scene, std::vector<DrawItem> seen) : Node(scene, "afterimage"), seen(std::move(seen)) {
        size = {4000, 4000};
        Need<Button>();
    }

private:
    // What stays on its place would dim a little on the way. Not drawn again, it would vanish behind a background that goes.
    // As long as it covers all, nothing below has to be drawn: so the new scene is made in one frame and drawn in the next.
    void DrawOwn(std::vector<DrawItem>& items, const DrawState& state) const override {
        if (state.opacity == 1) {
            items = seen;
            return;
        }
        auto stays = [&items](const DrawItem& item) { return std::ranges::find(items, item) != items.end(); };
        const bool sameBackground = stays(seen.front());
        for (DrawItem item : seen) {
            if (sameBackground && stays(item)) continue;
            item.colour.a *= state.opacity;
            items.push_back(std::move(item));
        }
    }

    const std::vector<DrawItem> seen;
};

std::unique_ptr<Scene> MakeAfterimage(Engine& engine, std::vector<DrawItem> seen, std::function<void(Scene&)> gone) {
    auto scene = std::make_unique<Scene>(engine, "afterimage");
    Node& image = scene->Add(std::make_unique<Afterimage>(*scene, std::move(seen)), scene->root);
    image.FadeOut(0.25f).After(0.02f).Then([&scene = *scene, gone = std::move(gone)] { gone(scene); });
    return scene;
}
