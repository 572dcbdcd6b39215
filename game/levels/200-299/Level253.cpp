#include "game/levels/framework/Level.h"

#include <algorithm>
#include <map>
#include <set>

// Curls are grapes in the wrong colour. Purple is red and blue, and if all the grapes are dyed, any colour will do.
class Level253 : public LevelBase {
    PIECE(Node, hair, heap, heap2, closet, openCloset, red, yellow, green, blue, purple);
    PIECE(Person, boy, dentist);
    const std::string crimson = "#c9373e", azure = "#00bcff", violet = "#aa37c0";
    std::map<const Node*, std::string> colours;

    void Start() override {
        colours = {{&hair.Get(), ""}, {&heap.Get(), violet}, {&heap2.Get(), violet}};
        WhenTapped(closet, [this] { Open(); });
        WhenBrought(blue, red, [this] { Mix(); });
        struct Taste { Node& paint; std::string colour, remark; };
        for (const auto& [paint, colour, remark] : {Taste{green, "#62a83a", "Not ripe yet."}, Taste{red, crimson, "What a raspberry!"},
                                                    Taste{yellow, "#ffd741", "Popcorn?\nTerrible for your teeth!"},
                                                    Taste{blue, azure, "Blueberries? They stain."}, Taste{purple, violet, "Only one is ripe."}}) {
            WhenBrought(paint, hair, [=, this, &paint] {
                if (Dye(hair, paint, colour)) return;
                boy->SetFace("astonished-face");
                Say(dentist, remark);
            });
            WhenBrought(paint, Pieces{heap, heap2}, [=, this, &paint](Node& grapes) {
                if (!Dye(grapes, paint, colour)) Say(boy, "Good! And now all three of us.");
            });
        }
    }

    void Open() {
        Play("door");
        closet->ReplaceWith(openCloset);
        blue->PopIn();
    }

    void Mix() {
        Play("splash");
        blue->Hide();
        red->Hide();
        purple->SetPlace(red->Place());
        purple->PopIn(0.5f);
    }

    // Whether nobody can tell them apart now.
    bool Dye(Node& top, Node& paint, const std::string& colour) {
        std::string& dyed = colours[&top];
        dyed = std::set{dyed, colour} == std::set{crimson, azure} ? violet : colour;
        Play("brush");
        SendHome(paint);
        for (Node* ball : top.Children()) ball->ColourTo(dyed, 0.3f);
        bool alike = std::ranges::all_of(colours, [&](const auto& other) { return other.second == dyed; });
        if (alike) Win(Hide());
        return alike;
    }

    Routine Hide() {
        boy->SetFace("relieved-face");
        co_await dentist->MoveBy({-150, 0}, 1.2f);
        Say(dentist, "Mmm, grapes!");
        boy->SetFace("flushed-face");
    }
};
LEVEL(Level253);
