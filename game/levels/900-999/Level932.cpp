#include "game/levels/framework/Level.h"

#include <set>

// Everybody is afraid of something, if only somebody says it loudly enough. The parrot does.
class Level932 : public LevelBase {
    PIECE(Node, parrot, crown);
    PIECE(Person, girl);
    PIECES(Node, beasts, 3);
    PIECES(Label, words, 6);             // the first three are what the beasts fear, in their order
    VALUE(std::vector<std::string>, farewells);
    static constexpr int none = -1;
    std::vector<bool> loud = std::vector<bool>(6);
    std::set<int> fled;
    int cry = none;                      // the word that the parrot has on its tongue

    void Start() override {
        WhenBrought(words, parrot, [this](int word) { Play("snap"); Shout(word); });
        WhenPasses(words, parrot, [this](int word) { Shout(word); });
        WhenBrought(words, beasts, [this](int word, int beast) { Hear(beast, word); });
        WhenTapped(girl, [this] { Echo(girl, "Ahem.", "AHEM!!!"); });
        WhenBrought(parrot, beasts, [this](int beast) { Squawk(beast); });
    }

    void Shout(int word) {
        // One drag can both pass the parrot and end on it, so the second call must do nothing.
        if (loud[size_t(word)]) return;
        loud[size_t(word)] = true;
        cry = word;
        Play("bird");
        Say(parrot, words[word].Text() + "!!!");
        words[word].SetColour("#ffd84f");
        words[word].letters = ParseColour("#c9302f");
        words[word].scale = {1.15f, 1.15f};
    }

    void Squawk(int beast) {
        if (cry == none) return Say(parrot, "And what do I tell him?");
        Hear(beast, cry);
    }

    // A beast that has fled is asked first, then whether the word is loud, and only then whether
    // it's right. A quiet word is therefore never punished, though the right one makes the beast
    // shiver.
    void Hear(int beast, int word) {
        SendHome(words[word]);
        SendHome(beasts[beast]);
        if (fled.contains(beast)) return Say(beasts[beast], farewells[size_t(beast)]);
        bool right = word == beast;
        if (!loud[size_t(word)]) Whisper(beast, right);
        else if (right) Flee(beast);
        else Laugh(beast, word);
    }

    void Whisper(int beast, bool right) {
        if (right) beasts[beast].Shake(10, 1);
        Echo(beasts[beast], right ? "Pardon? I thought you said ..." : "Pardon?", "PARDON???");
    }

    // Whatever anybody says, the parrot says it again, for all to hear.
    Routine Echo(Node& who, std::string said, std::string louder) {
        // The texts are held by value, because the routine goes on after the caller's own strings
        // are gone.
        Say(who, said);
        co_await Wait(0.8f);
        Play("bird");
        Say(parrot, louder);
    }

    Routine Flee(int beast) {
        // The word is used up, so the parrot has nothing to tell the next beast until it shouts
        // again.
        cry = none;
        fled.insert(beast);
        words[beast].Vanish();
        Play("scream");
        Say(beasts[beast], farewells[size_t(beast)]);
        SetDraggable(beasts[beast], false);
        // Pass begins at once, but its first wait of 2.6 seconds outlasts the 1.6 here and the 0.9
        // of the run.
        if (int(fled.size()) == beasts.size()) Win(Pass());
        co_await Wait(1.6f);
        if (beast == 2) beasts[beast].JumpTo(crown->position, 150, 0.8f);
        else beasts[beast].MoveBy({beast == 0 ? -500.f : 800.f, 0}, 0.9f, Ease::InQuad);
    }

    void Laugh(int beast, int word) {
        static const std::vector<std::string> replies = {"Boo who?", "Lunch? Where?", "Party? Here? Now!"};
        Play("laugh");
        // Words 3 to 5 have replies of their own: word 4 gets replies[1], "Lunch? Where?".
        Say(beasts[beast], word < 3 ? "Doesn't bother me!" : replies[size_t(word - 3)]);
        for (Node& other : beasts) other.Shake(8, 2);
        girl->SetFace("face-screaming-in-fear", 2);
        Res(2);
    }

    Routine Pass() {
        girl->SetFace("grinning-face");
        co_await Wait(2.6f);
        Play("steps");
        co_await girl->MoveTo({80, -130}, 1.2f);
        girl->SetPose("cheer");
    }
};
LEVEL(Level932);
