/*
 * The man has to be carried to the bed with a snore under his foot all the way. Step tests this
 * while he is held: reaching the bed wins, and a foot on no snore loses. The snores can be moved
 * to lay his path, but Stay takes the one he stands on out of the player's hand.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// Nothing in this room is as quiet as sleep, and seven pieces of it lie about.
class Level998 : public LevelBase {
    PIECE(Node, bed, asleep, dog);
    PIECE(Person, man, wife);
    PIECES(Node, snores, 7);
    static constexpr float feet = 118;

    void Start() override {
        Repeat("snore", 6);
        WhenTaken(snores, [&, this](Node& snore) { if (snore.Holds(Foot())) Stay(snore); });
        WhenDropped(man, [this] { Uncover(); });
    }

    void Step() override {
        // Without the first test a finished level would be won or lost again at the next step.
        if (IsOver() || !man->IsHeld()) return;
        // The bed is asked first, as no snore needs to lie under his foot there.
        if (bed->Holds(man->Place())) Win(Sleep());
        else if (std::ranges::none_of(snores, [this](Node& snore) { return snore.Holds(Foot()); })) Res(Wake());
    }

    // With his place at height 0 the foot is looked for at -118.
    Vec2 Foot() const { return man->Place() - Vec2{0, feet}; }

    // What lies behind his back can be taken, too.
    void Uncover() {
        for (Node& snore : snores)
            if (!snore.Holds(Foot())) snore.ToFront();
    }

    void Stay(Node& snore) {
        snore.LetGo();
        snore.Shake(6);
        Say(man, "I'm standing on that one!");
    }

    Routine Wake() {
        Play("door");
        Say(man, "Creak! There's a gap.");
        co_await Wait(1);
        dog->SetMood("angry");
        for (Node& snore : snores) snore.Vanish(0.2f);
        Play("wolf");
        man->SetFace("grimacing-face");
        Say(dog, "Awoooo!");
        co_await Wait(1);
    }

    Routine Sleep() {
        Play("slide");
        man->Vanish();
        bed->ReplaceWith(asleep);
        co_await Wait(1.2f);
        Play("door");
        wife->PopIn();
        Say(wife, "Shhh! He mustn't hear me.");
    }
};
LEVEL(Level998);
