/*
 * Breaks a rooster's call in three, so that each boy gets a piece. The first knock of the stick on
 * a wall loosens it, the second calls Break, which sets the parts free to be handed out by Give.
 * The list said records who has which part, and when no -1 is left, Crow plays them in order.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// One beak needn't do all of it: the call breaks on the walls, and each of them gets a piece.
class Level579 : public LevelBase {
    PIECE(Node, stick, sun, dad);
    PIECES(Node, walls, 2);
    PIECES(Node, boys, 3);
    PIECES(Node, balls, 3);              // their speech bubbles
    PIECES(Node, point, 3);
    PIECES(Node, parts, 3);
    int count = 0;
    std::vector<int> said = {-1, -1, -1};        // the part that each of them has

    void Start() override {
        WhenPasses(stick, walls, [this] { Knock(); });
        for (int boy = 0; boy < boys.size(); boy++)
            for (Node* goal : {&boys[boy], &balls[boy]}) {
                // The boy is captured by value, as the loop's variable is gone when the stick
                // arrives.
                WhenBrought(stick, *goal, [this, boy] { Envy(boy); });
                WhenBrought(parts, *goal, [this, boy](int part) { Give(part, boy); });
            }
        // The parts belong to the stick until it breaks.
        for (Node& part : parts) part.SetTouchable(false);
    }

    void Knock() {
        Play(++count == 1 ? "knock" : "crack");
        stick->Shake(10);
        if (count == 1) parts[0].TurnTo(4, 0.2f);
        // Knocks after the second don't break it again.
        if (count == 2) Break();
    }

    void Break() {
        // The player still has hold of the stick, so it is let go before it disappears.
        stick->LetGo();
        for (Node& part : parts) {
            // The parts leave the stick first, or they would be hidden along with it.
            part.SetParent(GetNode());
            part.SetTouchable(true);
            part.TurnTo(Random(-6, 6), 0.2f);
        }
        stick->Hide();
    }

    void Envy(int boy) {
        SendHome(stick);
        Play("cry");
        for (Node& other : boys)
            if (&other != &boys[boy]) other.SetMood("sad", 2);
        // Another boy has to complain: the last one, or the first if the stick went to the last.
        Say(boys[boy == 2 ? 0 : 2], "What about me?");
    }

    // Whoever has one already passes it on.
    void Give(int part, int boy) {
        // The first one without a part gets it. With {2, -1, -1}, a part brought to boy 0 goes to
        // boy 1.
        if (said[boy] >= 0) boy = int(std::ranges::find(said, -1) - said.begin());
        Play("pop");
        said[boy] = part;
        parts[part].SeatOn(balls[boy]);
        parts[part].ScaleTo(0.84f, 0.25f);
        balls[boy].SetColour("#8fd68a");
        point[boy].SetColour("#8fd68a");
        if (!std::ranges::count(said, -1)) Win(Crow());
    }

    Routine Crow() {
        co_await Wait(0.4f);
        // It doesn't matter who got which part: they move to the order of the call before it is
        // heard.
        for (int i = 0; i < parts.size(); i++) parts[i].SeatOn(balls[i], 0.4f);
        co_await Wait(0.6f);
        Play("rooster");
        for (int i = 0; i < parts.size(); i++) {
            parts[i].Punch(0.2f);
            boys[i].Punch(0.15f);
            co_await Wait(0.5f);
        }
        sun->MoveBy({0, 190}, 0.5f, Ease::OutBack);
        Say(dad, "Sniff ... Something in my eye.");
    }
};
LEVEL(Level579);
