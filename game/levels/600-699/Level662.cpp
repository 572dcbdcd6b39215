/*
 * Bringing a chilli to a dragon feeds it once and sets off its fire scene, and the fourth feeding
 * plays that scene as the first part of the winning finale. The flags in fed turn away a second
 * chilli, while lit counts the fed dragons and picks the words they say.
 */
#include "game/levels/framework/Level.h"

// A chilli lights any dragon.
class Level662 : public LevelBase {
    PIECES(Node, chillies, 4);
    PIECES(Node, dragons, 4);
    PIECES(Node, flames, 4);
    PIECES(Node, raw, 4);
    PIECES(Node, done, 4);
    PIECE(Node, blaze);
    PIECE(Person, cook, boy);
    bool fed[4] = {};
    int lit = 0;

    void Start() override {
        WhenBrought(chillies, dragons, [this](Node& chilli, int i) { Feed(chilli, i); });
    }

    void Feed(Node& chilli, int dragon) {
        // The exchange sets the flag and hands back the old one, so a second chilli is refused
        // before lit can change.
        if (std::exchange(fed[dragon], true)) return Refuse(chilli, dragons[dragon], "Not another one!");
        chilli.Vanish();
        Play("eat");
        if (++lit == dragons.size()) Win(Serve(dragon));
        else Burn(dragon);
    }

    Routine Burn(int dragon) {
        static constexpr const char* words[] = {"Sweet! ... Oh.", "Hic!", "Is there any milk?", "WHOOOSH!"};
        // Feed has already raised lit, so the first dragon fed says words[0] and the fourth
        // words[3], whichever dragons they are.
        Say(dragons[dragon], words[lit - 1]);
        dragons[dragon].Shake(8, 0.6f);
        co_await Wait(0.6f);
        Play("fire");
        flames[dragon].PopIn();
        co_await Wait(0.5f);
        Play("sizzle");
        raw[dragon].ReplaceWith(done[dragon]);
    }

    Routine Serve(int last) {
        co_await Burn(last);
        boy->SetFace("star-struck");
        cook->SetFace("grinning-face");
        Say(cook, "Ketchup, anyone?");
        co_await Wait(1.5f);
        Play("sneeze");
        dragons[0].Nudge({-40, 0});
        co_await blaze->PopIn();
        cook->SetFace("astonished-face");
        Say(dragons[0], "'Scuse me.");
    }
};
LEVEL(Level662);
