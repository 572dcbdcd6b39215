/*
 * Everything turns on shaved, which goes from false to true once. Shave sets it, when the goat
 * passes the ivy or the ivy is dropped more than 30 from home. Before that, Accuse brings out the
 * man's excuse; afterwards it wins with Arrest. The same flag changes what the policeman says to
 * taps.
 */
#include "game/levels/framework/Level.h"

// The thief has never had a beard. It's ivy, and it has grown on the poster.
class Level586 : public LevelBase {
    PIECE(Node, goat, ivy, poster, handcuffs, sample, apple);
    PIECE(Person, man, policeman);
    PIECES(Node, loot, 4);
    bool shaved = false;

    void Start() override {
        WhenPasses(goat, ivy, [this] { Shave(); });
        WhenDropped(ivy, [this] { if (ivy->FromHome() > 30) Shave(); });
        WhenTapped(man, [this] { Accuse(); });
        WhenBrought(Pieces{poster, handcuffs, policeman}, man, [this] { Accuse(); });
        WhenBrought(goat, man, [this] { EatApple(); });
        WhenTapped(goat, [this] { Talk(goat, "Baa!", "That's what they all say."); });
        WhenTapped(poster, [this] { Ponder("That's him! Look at that beard!"); });
        WhenTapped(handcuffs, [this] { Ponder("He's our only suspect."); });
        WhenTapped(policeman, [this] {
            if (!shaved) sample->Appear(1.5f);
            Ponder("Exactly the same green!");
        });
    }

    void Ponder(const std::string& thought) {
        Say(policeman, shaved ? "Where have I seen that wart?" : thought);
    }

    // The strings come by value because the reply is said 1.6 seconds later, when a caller's
    // temporary would be gone.
    Routine Talk(Node& who, std::string text, std::string reply) {
        Say(who, text);
        co_await Wait(1.6f);
        if (!IsOver()) Say(policeman, reply);
    }

    void EatApple() {
        if (!apple->IsShown()) return Say(man, "All gone. Even the worm.");
        Play("eat");
        apple->Vanish();
        Say(man, "Hey! My apple!");
    }

    void Shave() {
        // Tests and sets the flag in one go: the first call gets false and carries on, later ones
        // get true and leave.
        if (std::exchange(shaved, true)) return;
        Play("eat");
        ivy->SetTouchable(false);
        ivy->MoveBy({0, -40}, 1);
        ivy->FadeOut(1);
        policeman->SetFace("astonished-face");
        man->SetFace("grimacing-face");
        Say(policeman, "No beard at all! Just a wart!");
        Teach(policeman, "goat", "Good work, constable!");
    }

    void Accuse() {
        if (shaved) Win(Arrest());
        else Talk(man, "Me? Where's my beard, then?", "He's got a point.");
    }

    Routine Arrest() {
        Play("snap");
        SendHome(poster);
        SendHome(policeman);
        handcuffs->SetParent(GetNode());
        handcuffs->ToFront();
        handcuffs->MoveTo(man->position + Vec2{70, 15}, 0.3f);
        apple->Vanish();
        Say(man, "Click? Oh.");
        co_await Wait(1);
        // Each move takes 0.5 seconds but the next starts after 0.3, so they overlap: starts at 0,
        // 0.3, 0.6 and 0.9, and the goat speaks at 1.2, just before the last one lands at 1.4.
        for (Node& piece : loot) {
            Play("clock");
            piece.Show();
            piece.MoveBy({0, -220}, 0.5f, Ease::InQuad);
            co_await Wait(0.3f);
        }
        Say(goat, "Baa!");
    }
};
LEVEL(Level586);
