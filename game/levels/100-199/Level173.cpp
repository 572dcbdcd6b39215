/*
 * Lets two brothers lie until their noses have the right length. Dragging one to the lady,
 * dragging the hat to him or tapping him all end in Lie(), which counts and has Grow() lengthen
 * the nose. When both have told exactly their number of lies, Measure() follows the win, while one
 * lie too many ends in Res(). boys[1] only refuses.
 */
#include "game/levels/framework/Level.h"

// Lies make noses grow, and nobody tells her the truth about that hat. Equal noses are all innocent.
class Level173 : public LevelBase {
    PIECES(Person, boys, 3);
    PIECES(Node, noses, 3);
    PIECE(Person, lady, inspector);
    PIECE(Node, hat, inspectorsNose);
    struct Brother {
        int boy;
        float length;                // of his nose at first
        int lies;                    // until it is as long as that of the suspect
        int told = 0;
    };
    // Both arrive at 2.25: 1.5 + 2 * 0.375 and 0.75 + 4 * 0.375.
    Brother carrot{0, 1.5f, 2}, cork{2, 0.75f, 4};
    static constexpr float increase = 0.375f;

    void Start() override {
        // The handlers copy the pointer to the member, so all three ways of lying share one count.
        for (Brother* one : {&carrot, &cork}) {
            WhenBrought(boys[one->boy], lady, [this, one] { Lie(*one); });
            WhenBrought(hat, boys[one->boy], [this, one] { Lie(*one); });
            WhenTapped(boys[one->boy], [this, one] { Lie(*one); });
        }
        WhenBrought(boys[1], lady, [this] { Refuse(boys[1], boys[1], "Not again!"); });
        WhenBrought(hat, boys[1], [this] { Refuse(hat, boys[1], "Not again!"); });
    }

    void Lie(Brother& one) {
        const std::string compliments[] = {"Lovely!", "So elegant!", "And so fresh!", "It suits you!"};
        SendHome(boys[one.boy]);
        SendHome(hat);
        Play("slide");
        Say(boys[one.boy], compliments[one.told % 4]);
        one.told++;
        Grow(one);
        if (one.told > one.lies) {
            Say(boys[one.boy], "It wasn't me!");
            return Res();
        }
        if (carrot.told == carrot.lies && cork.told == cork.lies) Win(Measure());
        else if (one.told == one.lies) Say(inspector, "Two the same? Now I only know who it WASN'T!");
    }

    void Grow(const Brother& one) {
        // Worked out from told, not from the present scale, so a lie told while the nose is still
        // growing ends at the right length, too.
        noses[one.boy].ScaleTo({one.length + increase * float(one.told), 1}, 0.3f);
    }

    Routine Measure() {
        co_await Wait(1);
        for (Person& boy : boys) boy.SetFace("smiling-face-with-smiling-eyes");
        Say(inspector, "All three the same!");
        inspector->SetFace("confused-face");
        co_await Wait(1.6f);
        Say(inspector, "A charming hat, madam.");
        inspector->SetFace("slightly-smiling-face");
        co_await Wait(0.6f);
        Play("slide");
        inspectorsNose->ScaleTo({4, 1}, 0.6f);
    }
};
LEVEL(Level173);
