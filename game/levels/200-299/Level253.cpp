/*
 * A boy's curls are dyed with paints, and only purple passes for grapes. The way there is to open
 * the closet for the blue, bring it to the red so that Mix makes purple, and bring that to the
 * hair. Other paints go through Try, which dyes the curls too but earns only a remark.
 */
#include "game/levels/framework/Level.h"

// Curls are grapes in the wrong colour, and purple is red and blue.
class Level253 : public LevelBase {
    PIECE(Node, hair, closet, openCloset, red, yellow, green, blue, purple);
    PIECE(Person, boy, dentist);

    void Start() override {
        WhenTapped(closet, [this] { Open(); });
        WhenBrought(blue, red, [this] { Mix(); });
        WhenBrought(green, hair, [this] { Try(green, "#62a83a", "Not ripe yet."); });
        WhenBrought(red, hair, [this] { Try(red, "#c9373e", "What a big raspberry!"); });
        WhenBrought(yellow, hair, [this] { Try(yellow, "#ffd741", "Popcorn?\nTerrible for your teeth!"); });
        WhenBrought(blue, hair, [this] { Try(blue, "#00bcff", "Blueberries? They stain."); });
        WhenBrought(purple, hair, [this] {
            Dye(purple, "#aa37c0");
            Win(Hide());
        });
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
        // Purple comes up where the red was, not where the blue was dragged from.
        purple->SetPlace(red->Place());
        purple->PopIn(0.5f);
    }

    void Try(Node& paint, const std::string& colour, const std::string& remark) {
        Dye(paint, colour);
        boy->SetFace("astonished-face");
        Say(dentist, remark);
    }

    void Dye(Node& paint, const std::string& colour) {
        Play("brush");
        // The paint goes back, so a red or blue that was tried on the hair is still there for
        // mixing.
        SendHome(paint);
        // The colour goes to the children of the hair, one by one.
        for (Node* curl : hair->Children()) curl->ColourTo(colour, 0.3f);
    }

    Routine Hide() {
        boy->SetFace("relieved-face");
        co_await dentist->MoveBy({-150, 0}, 1.2f);
        Say(dentist, "Mmm, grapes!");
        boy->SetFace("flushed-face");
    }
};
LEVEL(Level253);
