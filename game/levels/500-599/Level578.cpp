/*
 * Lets the player like an egg twice and then mend its shelf. Run keeps the hen walking while taps
 * is below two; Like counts, and the second one calls Rejoice, which stops her and makes her drop
 * the hammer. Only then can it be touched, and bringing it to nail, shelf or farmer wins with
 * Drive.
 */
#include "game/levels/framework/Level.h"

// She wants her egg to be liked, so do what one does on a phone: tap it twice.
class Level578 : public LevelBase {
    PIECE(Node, egg, hen, hammer, heart, halfHeart, fullHeart, nail, shelf, cushion, flowers, beside, ground, blow);
    PIECE(Person, farmer);
    PIECE(Label, likes, question);
    PIECES(Node, places, 3);
    static constexpr float moveTime = 0.9f;
    int taps = 0;

    void Start() override {
        WhenTapped(Pieces{egg, heart, question}, [this] { Like(); });
        WhenBrought(flowers, Pieces{egg, cushion}, [this] { Present(); });
        // The farmer is a Person, so he is cast: the list needs one type of pointer.
        for (Node* goal : {&nail.Get(), &shelf.Get(), static_cast<Node*>(&farmer.Get())})
            WhenBrought(hammer, *goal, [this] { Win(Drive()); });
        hammer->SetTouchable(false);
        Run();
    }

    Routine Run() {
        // From the last place it goes on with the first: (2 + 1) % 3 = 0.
        for (int i = 0; taps < 2; i = (i + 1) % places.size()) {
            // She is mirrored when the next place is to her right.
            hen->scale.x = places[i].position.x > hen->position.x ? -1.f : 1.f;
            co_await hen->MoveTo(places[i], moveTime);
        }
    }

    void Present() {
        // The flowers count as one like, so they can't be given twice.
        SetDraggable(flowers, false);
        flowers->SeatOn(beside);
        Like();
    }

    void Like() {
        if (taps >= 2) return Say(hen, "Oh, thank you, thank you!");
        Play("pop");
        // Shown after the first like and hidden by the second, when the full heart takes its
        // place.
        halfHeart->SetShown(++taps == 1);
        if (taps == 1) return Say(hen, "Do you ... like it?");
        fullHeart->PopIn();
        likes->SetText("1");
        Rejoice();
    }

    Routine Rejoice() {
        Play("chicken");
        // Stops her in the middle of a walk. With taps at 2, Run doesn't begin another.
        hen->KillTweens();
        hen->SetMood("in love");
        Say(hen, "Somebody likes it!");
        Teach(hen, "tap", "Oh, thank you, thank you!");
        hammer->SetParent(GetNode());
        co_await hammer->JumpTo(ground->position, 120, 0.5f);
        Play("hammer");
        // Without a new home the hammer would still belong where the hen had it.
        hammer->SetHome(hammer->position);
        hammer->SetTouchable(true);
    }

    Routine Drive() {
        hammer->scale = {1, 1};          // the hen may have let go of it as she turned
        hammer->SeatOn(blow);
        co_await Wait(0.3f);
        Play("hammer");
        nail->Punch(0.3f);
        co_await nail->MoveBy({0, -16}, 0.1f);
        for (Node& piece : Pieces{nail, hammer}) piece.MoveBy({0, 50}, 0.3f);        // with the shelf's end
        co_await shelf->TurnTo(0, 0.3f);
        farmer->SetPose("cheer");
        farmer->SetFace("grinning-face");
        // The egg waits until the shelf is level, and finds its spot there.
        co_await egg->MoveTo(*shelf->Find("spot"), 0.8f);
        Play("tada");
    }
};
LEVEL(Level578);
