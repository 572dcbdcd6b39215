#include "game/levels/framework/Level.h"

// Curls are grapes in the wrong colour. Purple is red and blue.
class Level253 : public LevelBase {
    PIECE(Node, hair, closet, openCloset, red, yellow, green, blue, purple);
    PIECES(Node, curls, 14);
    PIECE(Person, boy, dentist);
    const Node* dyed = nullptr;          // with what his curls are

    void Start() override {
        WhenTapped(closet, [this] { Open(); });
        WhenBrought(blue, red, [this] { Mix(); });
        struct Taste { Node& paint; const char *colour, *remark; };
        for (auto [paint, colour, remark] : {Taste{green, "#42bdad", "Not ripe yet."}, Taste{red, "#c9373e", "What a raspberry!"},
                                             Taste{yellow, "#ffd741", "Popcorn?\nTerrible for your teeth!"}, Taste{blue, "#00bcff", "Blueberries? They stain."}})
            WhenBrought(paint, hair, [this, &paint, colour, remark] {
                if (MakesPurple(paint)) return void(Win(Hide()));
                Dye(paint, colour);
                boy->SetFace("astonished-face");
                Say(dentist, remark);
            });
        WhenBrought(purple, hair, [this] { Win(Hide()); });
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

    bool MakesPurple(Node& paint) {
        return (&paint == &red.Get() && dyed == &blue.Get()) || (&paint == &blue.Get() && dyed == &red.Get());
    }

    void Dye(Node& paint, const char* colour) {
        dyed = &paint;
        Play("brush");
        SendHome(paint);
        for (Node& curl : curls) curl.ColourTo(colour, 0.3f);
    }

    Routine Hide() {
        Dye(purple, "#aa37c0");
        boy->SetFace("relieved-face");
        co_await dentist->MoveBy({-330, 0}, 1.2f);
        Say(dentist, "Mmm, grapes!");
        boy->SetFace("flushed-face");
    }
};
LEVEL(Level253);
