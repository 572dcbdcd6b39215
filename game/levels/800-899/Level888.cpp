/*
 * Two hearts have to be taken out of two chests and put into their owners' speech bubbles. Taps,
 * hands, cutlery and candle change what the pair talk about or make a heart show, which leads the
 * player there. Tell fixes a heart in its bubble, and the second one wins. A heart whose parent is
 * the bubble marks that person as having told, and Murmur then leaves the bubble's text alone.
 */
#include "game/levels/framework/Level.h"

// What somebody feels sits in the chest, and there it can be taken out.
class Level888 : public LevelBase {
    PIECES(Person, people, 2);
    PIECES(Node, hearts, 2);             // the player can take one before it is seen
    PIECES(Node, reds, 2);
    PIECES(Label, bubbles, 2);
    PIECE(Node, fork, candle, flame, dark, table);
    PIECES(Node, hands, 2);
    VALUE(std::vector<std::string>, talk);               // his line, her line, and so on
    enum Topic { Fork, Spoon, Hands, Candle, Cloth };
    Topic topic = Fork;
    int told = 0;

    void Start() override {
        for (int i : {0, 1}) {
            WhenTaken(hearts[i], [this, i] { Show(i); });
            WhenBrought(hearts[i], bubbles[i], [this, i] { Tell(i); });
            // The wrong bubble costs nothing: the heart goes home and the bubble's owner objects.
            WhenBrought(hearts[i], bubbles[1 - i], [this, i] {
                SendHome(hearts[i]);
                Murmur(1 - i, "Don't put words in my mouth!");
            });
            // Fires on any drop, so drops on a bubble are left to the two handlers above.
            WhenDropped(hearts[i], [this, i] { if (!hearts[i].Meets(bubbles[0]) && !hearts[i].Meets(bubbles[1])) Keep(i); });
            // From Fork it goes to Spoon, and from any other topic back to Fork.
            WhenTapped(bubbles[i], [this] { Talk(topic == Fork ? Spoon : Fork); });
            WhenTapped(people[i], [this, i] { Listen(i); });
            // Hands that meet are dealt with by the handler below.
            WhenDropped(hands[i], [this, i] { if (!hands[0].Meets(hands[1])) Reach(i); });
        }
        WhenBrought(hands[0], hands[1], [this] {
            Talk(Hands);
            for (int i : {0, 1}) Show(i);
        });
        WhenDropped(fork, [this] { Murmur(0, "I liked that fork."); });
        WhenTapped(table, [this] { Talk(Cloth); });
        WhenTapped(candle, [this] {
            Play("switch");
            dark->SetShown(!dark->IsShown());
            // dark has just been toggled, so the flame is shown exactly when dark isn't.
            flame->SetShown(!dark->IsShown());
            Talk(Candle);
        });
    }

    void Reach(int hand) {
        // The first heart touched answers, so a hand over both gets person 0.
        for (int i : {0, 1}) if (hands[hand].Meets(hearts[i])) return Listen(i);
        Murmur(hand, "My hand feels so empty.");
    }

    void Listen(int who) {
        Murmur(who, "Boom, boom. Is that the music?");
        Show(who);
    }

    void Show(int who) {
        Play("heartbeat");
        if (!reds[who].IsShown()) reds[who].PopIn(0.35f);
    }

    void Keep(int who) {
        if (hearts[who].Meets(people[1 - who])) Murmur(1 - who, "Say it first! Then I'll keep it.");
        else Murmur(who, "That's what I feel. But how do I say it?");
    }

    void Talk(Topic next) {
        topic = next;
        // Two lines per topic, in the order of the enum: Hands is 2 and uses entries 4 and 5. The
        // five topics need ten entries.
        for (int i : {0, 1}) Murmur(i, talk[size_t(2 * topic + i)]);
    }

    void Murmur(int who, const std::string& text) {
        Play("talk");
        // The sound plays even when the text stays out.
        if (hearts[who].Parent() != &bubbles[who]) bubbles[who].SetText(text);
    }

    void Tell(int who) {
        Play("snap");
        bubbles[who].SetText("");
        hearts[who].SetParent(bubbles[who]);
        hearts[who].SeatOn(bubbles[who]);
        people[who].SetFace("smiling-face-with-hearts");
        people[who].Punch(0.15f);
        if (++told == people.size()) Win(Kiss());
    }

    Routine Kiss() {
        co_await Wait(0.8f);
        people[0].MoveBy({50, 0}, 0.6f);
        co_await people[1].MoveBy({-50, 0}, 0.6f);
        Play("kiss");
        co_await Wait(1);
    }
};
LEVEL(Level888);
