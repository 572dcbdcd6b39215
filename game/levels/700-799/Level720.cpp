/*
 * Each monster has an index for its haircut and one for its colour, and all begin at 0, so nobody
 * can be told apart. Scissors and dye both go through Change, which moves one index on, repaints
 * the monster and checks the names again. When all four names show, Bathe wins.
 */
#include "game/levels/framework/Level.h"

// Mum needs both: a haircut and a colour for each of them.
class Level720 : public LevelBase {
    PIECES(Node, monsters, 4);
    PIECES(Node, names, 4);
    PIECE(Node, scissors, dye);
    PIECE(Person, mum);
    PICTURE(round, square, triangle, star);
    const std::vector<const Ref<Picture>*> haircuts = {&round, &square, &triangle, &star};
    const std::vector<std::string> colours = {"#f2564b", "#ffc93c", "#5cc46a", "#5a9bf0"};
    std::vector<size_t> cut = {0, 0, 0, 0}, dyed = {0, 0, 0, 0};

    void Start() override {
        for (Node& monster : monsters) monster.SetColour(colours[0]);
        WhenBrought(scissors, monsters, [this](int i) { Change(i, cut, "scissors"); });
        WhenBrought(dye, monsters, [this](int i) { Change(i, dyed, "splash"); });
    }

    // Sharing either the haircut or the colour with anybody is enough to fail, so a win takes four
    // different cuts and four different colours.
    bool IsAlone(size_t which) const {
        for (size_t i = 0; i < cut.size(); i++)
            if (i != which && (cut[i] == cut[which] || dyed[i] == dyed[which])) return false;
        return true;
    }

    // looks is cut or dyed itself, not a copy; further down its address tells which tool was used.
    void Change(int which, std::vector<size_t>& looks, const std::string& sound) {
        // Goes round: 0, 1, 2, 3 and back to 0, so going too far can be mended.
        looks[which] = (looks[which] + 1) % 4;
        Play(sound);
        monsters[which].SetPicture(*haircuts[cut[which]]);
        monsters[which].SetColour(colours[dyed[which]]);
        monsters[which].Punch(0.2f);
        int known = 0;
        // All names are checked, as one monster's new look can also free or spoil another's.
        for (int i = 0; i < names.size(); i++) {
            names[i].SetShown(IsAlone(size_t(i)));
            known += names[i].IsShown();
        }
        if (known == names.size()) Win(Bathe());
        else if (!names[which].IsShown())
            Say(mum, &looks == &cut ? "That's Mox! ... Or is it Mix with a haircut?" : "That's Max! ... Or is it Mix in another colour?");
    }

    Routine Bathe() {
        mum->SetFace("star-struck");
        Say(mum, "Max! Mox! Mux! And you're Mix. You're clean.");
        co_await Wait(2);
        // Monster 0 is left out; the others jump one after another.
        for (int i = 1; i < monsters.size(); i++) {
            Play("splash");
            co_await monsters[i].JumpTo(monsters[i].Home(), 90, 0.4f);
        }
    }
};
LEVEL(Level720);
