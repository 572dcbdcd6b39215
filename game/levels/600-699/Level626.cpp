/*
 * Each sailor is cured by the thing with the same number. A wrong pair is refused with a line from
 * words, a right one goes to Cure, and the third cure wins through Rosie. Complaints, things and
 * both lists of lines share the sailors' order, so a change to one list means changing the others.
 */
#include "game/levels/framework/Level.h"

// The doctor takes them at their word: an anteater for ants, an alarm clock for a sleeping foot, flowers for butterflies.
class Level626 : public LevelBase {
    PIECES(Person, sailors, 3);
    PIECES(Node, complaints, 3);                 // in the same order, as all that follows
    PIECES(Node, things, 3);
    PIECES(Node, butterflies, 3);
    static constexpr const char* well = "Fit as a fiddle, Captain!";
    // Read as words[sailor][thing]: sailor 0 offered thing 2 asks who is going to scratch him. The
    // entries where both numbers match aren't read, as those pairs go to Cure.
    std::array<std::array<const char*, 3>, 3> words = {{
        {"", "Now they're off to work, and taking me with them!", "Thanks. But who's going to scratch me?"},
        {"Hee hee! But my foot's still snoring.", "", "It can't smell them. It's asleep."},
        {"It's had a listen. It says no.", "They're wide awake already!", ""}}};
    const std::vector<const char*> cured = {"Hee hee hee! That tickles!", "It's yawning! Good morning, foot!", "Oh! There they go ..."};
    int count = 0;

    void Start() override {
        WhenBrought(things, sailors, [this](int thing, int sailor) {
            if (thing == sailor) Cure(sailor);
            else Refuse(things[thing], sailors[sailor], words[sailor][thing]);
        });
    }

    void Cure(int sailor) {
        Play(sailor == 1 ? "alarm" : sailor == 0 ? "eat" : "sparkle");
        SendHome(things[sailor]);
        // Once used, the thing stays at home, so no sailor is counted twice below.
        SetDraggable(things[sailor], false);
        complaints[sailor].Vanish();
        sailors[sailor].StopPlaying();
        sailors[sailor].SetFace("relieved-face");
        Say(sailors[sailor], cured[sailor]);
        Teach(sailors[sailor], "tap", well);
        // From now on whatever else is brought to this sailor gets the healthy answer.
        words[sailor].fill(well);
        if (sailor == 2)
            for (Node& one : butterflies) {
                one.Show();
                one.ToFront();
                // The way from the sailor to the home of the flowers. Added to each butterfly, it
                // keeps them as far apart as they were: from (300, 0) to (100, -200) each moves by
                // (-200, -200).
                one.MoveBy(things[2].Home() - sailors[2].position, 1.4f);
            }
        if (++count == sailors.size()) Win(Rosie());
    }

    Routine Rosie() {
        co_await Wait(2.4f);
        Play("hmm");
        Say(sailors[2], "Hang on. Who's Rosie?");
        sailors[2].SetFace("confused-face");
    }
};
LEVEL(Level626);
