/*
 * Decides who gets the podium. first stays null until a player climbs up, and from then on the
 * next to come, player or match, ends in Fight(). The match comes out when the box is dropped, and
 * it wins if brought to podium or medal while first is still null. Meanwhile Argue() lets the box
 * speak up from time to time.
 */
#include "game/levels/framework/Level.h"

// The third voice comes out of the matchbox: he is the man of the match.
class Level743 : public LevelBase {
    PIECE(Node, podium, top, low, medal, match, flame, box, gas);
    PIECE(Person, teaLady);
    PIECES(Person, players, 2);
    PIECES(Person, suits, 3);
    Node* first = nullptr;

    void Start() override {
        WhenBrought(players, podium, [this](Person& player) { first ? Res(Fight(player)) : Climb(player); });
        WhenBrought(match, Pieces{podium, medal}, [this] { first ? Res(Fight(match)) : Win(Honour()); });
        WhenDropped(box, [this] { match->IsShown() ? Say(match, "There were forty of us in there.") : Open(); });
        Argue();
    }

    Routine Argue() {
        while (true) {
            co_await Wait(reading);
            // Tested after the wait, because the level may have ended or the match come out in the
            // meantime. This is the loop's one way out.
            if (IsOver() || match->IsShown()) co_return;
            box->Shake(5);
            Say(box, "No, me!");
        }
    }

    void Open() {
        Play("slide");
        match->PopIn();
        Say(match, "Me!");
    }

    void Climb(Person& player) {
        first = &player;
        player.SeatOn(top);
        player.SetFace("face-blowing-a-kiss");
        for (Person& suit : suits) suit.SetFace("yawning-face");
        Say(suits[1], "How interesting. Yaaawn.");
    }

    // Takes a Node because the second one may be the match as well as a Person.
    Routine Fight(Node& second) {
        second.MoveTo(top, 0.2f);
        for (int blow = 0; blow < 3; blow++) {
            Play("punch");
            for (Node* fighter : {first, &second}) fighter->Shake(14, 0.3f);
            co_await Wait(0.3f);
        }
        Play("fall");
        for (Node* fighter : {first, &second}) {
            // The first falls left and the second right: side -1 gives x -190 and a turn of 90,
            // side 1 gives x 190 and a turn of -90.
            float side = fighter == first ? -1 : 1;
            fighter->TurnTo(-90 * side, 0.5f);
            fighter->MoveTo({190 * side, -250}, 0.5f, Ease::InQuad);
        }
        co_await Wait(0.8f);
    }

    Routine Honour() {
        co_await match->MoveTo(low, 0.4f);
        for (Person& suit : suits) suit.SetFace("beaming-face-with-smiling-eyes");
        Play("clap");
        Say(match, "Thank you! I'm burning with pride!");
        co_await Wait(1.2f);
        Play("fire");
        co_await flame->PopIn();
        co_await Wait(0.8f);
        co_await match->MoveTo({-130, -400}, 0.7f);
        gas->PopIn();
        teaLady->SetFace("face-blowing-a-kiss");
        Play("boil");
        Say(teaLady, "Tea at last! Pffff!");
        flame->Vanish();
    }
};
LEVEL(Level743);
