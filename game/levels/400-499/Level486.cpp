/*
 * Wins when all three men are bareheaded at once. Greet flips the hats of the men a lady greets,
 * while the hairdresser and the rain put the hats back on through CoverAll. Uncover changes
 * isBare, the light and the hat together, and isBare alone decides the win. Lifting a hat by hand
 * or taking the moon only shows light.
 */
#include "game/levels/framework/Level.h"

// Below each hat shines a bald head. A gentleman takes his hat off to a lady, and puts it on again for the next one.
class Level486 : public LevelBase {
    PIECES(Person, men, 3);
    PIECES(Node, hats, 3);
    PIECES(Node, lights, 3);
    PIECES(Node, glints, 3);
    PIECES(Person, ladies, 4);
    PIECE(Node, moon, cloud, rain, plane, runway, grandmasHat);
    // From three covered heads, ladies 0, 1 and 3 once each are enough: man 1 is flipped three
    // times, men 0 and 2 once.
    const std::vector<std::vector<int>> greeted = {{0, 1}, {1, 2}, {}, {1}};     // by each of them
    static constexpr int hairdresser = 2;
    bool isBare[3] = {};

    void Start() override {
        WhenTapped(ladies, [this](int lady) { Greet(lady); });
        WhenBrought(ladies, men, [this](int lady, int) { Greet(lady); });
        WhenTaken(hats, [this](int man) { lights[man].Show(); });
        // Lifting by hand never touched isBare, so the light goes back to what that says.
        WhenHome(hats, [this](int man) { lights[man].SetShown(isBare[man]); });
        WhenTapped(cloud, [this] {
            Play("rain");
            rain->Appear(1.5f);
            CoverAll();
        });
        WhenTaken(moon, [this] { for (Node& glint : glints) glint.Appear(1); });
    }

    void Greet(int lady) {
        Say(ladies[lady], lady == hairdresser ? "Haircut, gentlemen?" : "Good evening!");
        if (lady == hairdresser) return CoverAll();
        for (int man : greeted[lady]) Uncover(man, !isBare[man]);
        if (isBare[0] && isBare[1] && isBare[2]) Win(Land());
    }

    void Uncover(int man, bool bare) {
        isBare[man] = bare;
        Play(bare ? "sparkle" : "plop");
        lights[man].SetShown(bare);
        SetDraggable(hats[man], !bare);
        // Counted from home and not from where the hat is, so quick flips don't add up.
        hats[man].MoveTo(hats[man].Home() + (bare ? Vec2{70, -70} : Vec2{}), 0.3f);
    }

    void CoverAll() {
        for (int man = 0; man < men.size(); man++) if (isBare[man]) Uncover(man, false);
    }

    Routine Land() {
        co_await Wait(1);
        Play("plane");
        plane->TurnTo(0, 1.6f);
        co_await plane->MoveTo(runway, 1.8f, Ease::InOutSine);
        Play("bounce");
        co_await plane->Nudge({0, 20}, 0.3f);
        grandmasHat->MoveBy({30, 50}, 0.3f);
        Say(plane, "Good evening, gentlemen!");
    }
};
LEVEL(Level486);
