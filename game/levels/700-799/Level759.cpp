/*
 * Empties three tubs in the right order: babies out to the mother, then water to the flowers. Dry
 * takes a baby out, Giggle hints that one is there, and Pour gives a tub's water to one flower.
 * The arrays baby, water and fresh record what is left to do. Dry and Pour both call Finish, as
 * either may be the last step.
 */
#include "game/levels/framework/Level.h"

// Two of the three tubs have a baby in them. It goes to the mother first, and then its water to a flower.
class Level759 : public LevelBase {
    PIECES(Node, tubs, 3);
    PIECES(Node, foams, 2);
    PIECES(Node, flowers, 2);
    PIECES(Node, wrapped, 2);
    PIECE(Node, toes, curl, runaway);
    PIECE(Person, mother);
    enum { Plain, Ducks, Flannels };
    // Flannels has a baby but no water, so the two flowers need the water of Plain and Ducks, and
    // Ducks must lose its baby first.
    bool baby[3] = {false, true, true}, water[3] = {true, true, false}, fresh[2] = {};
    int dried = 0;

    void Start() override {
        for (int tub = Plain; tub <= Flannels; tub++) {
            WhenBrought(tubs[tub], mother, [=, this] { baby[tub] ? Dry(tub) : Search(tub); });
            WhenBrought(tubs[tub], flowers, [=, this](int flower) { Pour(tub, flower); });
        }
        WhenRubbed(tubs[Ducks], 0.5f, [this] { if (baby[Ducks]) Giggle(toes); });
        WhenRubbed(tubs[Flannels], 0.5f, [this] { if (baby[Flannels]) Giggle(curl); });
        WhenBrought(toes, mother, [this] { Dry(Ducks); });
        WhenBrought(curl, mother, [this] { Dry(Flannels); });
        WhenDropped(toes, [this] { Lift(toes, Ducks); });
        WhenDropped(curl, [this] { Lift(curl, Flannels); });
        WhenTapped(tubs[Ducks], [this] { baby[Ducks] ? Giggle(toes) : Say(mother, "There's only the duck left in there."); });
        WhenTapped(toes, [this] { Giggle(toes); });
        WhenTapped(curl, [this] { Giggle(curl); });
    }

    void Giggle(Node& part) {
        Play("babyLaugh");
        part.Show();
        part.Shake(6);
        Say(part, "Hee hee!");
        mother->SetFace("astonished-face", 1.5f);
    }

    // Whoever is well out of the tub is caught by the mother.
    void Lift(Node& part, int tub) {
        constexpr float out = 90;
        if (part.FromHome() > out) Dry(tub);
    }

    void Dry(int tub) {
        // Several gestures lead here for the same tub. The exchange lets the first through and
        // stops the others, so dried counts each baby once and stays within wrapped.
        if (!std::exchange(baby[tub], false)) return;
        (tub == Ducks ? toes : curl)->Hide();
        Play("babyLaugh");
        wrapped[dried++].PopIn();
        mother->SetFace(dried == wrapped.size() ? "smiling-face-with-hearts" : "astonished-face");
        Say(mother, dried == wrapped.size() ? "And my other one!" : "Oh, THAT baby!");
        Finish();
    }

    void Search(int tub) {
        Say(mother, tub == Plain ? "Just bubbles. Nobody in this one!" : "There's nobody left in there.");
        if (water[tub]) Res();
    }

    void Pour(int tub, int flower) {
        // The order of these checks matters: a flower that has drunk answers first, so bringing it
        // a tub with a baby inside does no harm.
        if (fresh[flower]) return Say(flowers[flower], "Burp! That one's for my sister.");
        if (baby[tub]) return Res(SlideAway());
        if (!water[tub]) return Say(flowers[flower], "Not a drop in it!");
        water[tub] = false;
        fresh[flower] = true;
        Play("drink");
        // foams has just two entries, which is enough because Flannels never has water and so
        // returns before this.
        foams[tub].Vanish();
        flowers[flower].TurnTo(0, 0.6f);
        flowers[flower].SetMood("happy");
        Finish();
    }

    void Finish() {
        if (dried == wrapped.size() && fresh[0] && fresh[1]) Win(Burp());
    }

    Routine Burp() {
        co_await Wait(0.8f);
        Play("burp");
        for (Node& flower : flowers) Say(flower, "Burp!");
    }

    Routine SlideAway() {
        Play("slide");
        runaway->Show();
        Say(mother, "Oh, THAT baby!");
        runaway->TurnBy(-350, 1.4f);
        co_await runaway->MoveTo({560, -260}, 1.4f);
    }
};
LEVEL(Level759);
