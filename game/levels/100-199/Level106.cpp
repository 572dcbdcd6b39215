/*
 * Turns a mountain into an ice cream cone, fills it and hands it to the girl. The mountain is
 * turned either by a finger or by holding the phone upside down and then upright again; both ways
 * bring its angle past 170 degrees, and TurnOver swaps it for the cone. The ice cream can go into
 * the cone afterwards, or into the mountain once the phone has been turned over. Only a cone whose
 * scoop is shown wins.
 */
#include "game/levels/framework/Level.h"

// A brown mountain with lines all over it is a cone, once it's upside down.
class Level106 : public LevelBase {
    PIECE(Node, mountain, cone, snow, scoop, hand, guests);
    PIECES(Node, climbers, 2);           // on the mountain, and on the cone
    PIECE(Person, girl);
    static constexpr float over = 170, tipped = 45;        // degrees
    bool seen = false;                   // the cone, by turning the phone

    void Start() override {
        Repeat("wind", 5);
        WhenTaken(snow, [this] { girl->SetFace("drooling-face", 2); });
        WhenReleased(mountain, [this] { Rest(); });
        WhenTurned(Device::Pose::UpsideDown, [this] {
            seen = true;
            Say(girl, scoop->IsShown() ? "Don't drop it!" : "There's my cone! Leave it like that and turn me back!");
        });
        // Nothing happens here until the phone has been upside down once. The turn to 180 then
        // carries the angle past the limit that the next condition waits for, so TurnOver follows
        // without a finger.
        WhenTurned(Device::Pose::Portrait, [this] { if (seen) mountain->TurnTo(180, 0.2f); });
        When([this] { return Turned() >= over; }, [this] { TurnOver(); });
        WhenBrought(snow, mountain, [this] { if (seen) Catch(); });
        WhenBrought(snow, cone, [this] { Fill(); });
        WhenBrought(cone, girl, [this] { Give(); });
    }

    // Without the sign, a turn to the left counts like one to the right: -170 and 170 both give
    // 170.
    float Turned() const { return std::abs(Signed(mountain->angle)); }

    Routine TurnOver() {
        Lock lock(mountain);
        Play("snap");
        co_await mountain->TurnTo(180, 0.2f);
        mountain->ReplaceWith(cone);
        // Catch may have put the snow into the mountain already. Then the cone is filled at once,
        // as nobody can bring the snow a second time.
        if (snow->Parent() == &mountain.Get()) Fill();
    }

    // In a phone that is upside down it's a cone already.
    void Catch() {
        Play("plop");
        SetDraggable(snow, false);
        // This parent is the mark by which TurnOver recognises that the ice cream is already in.
        snow->SetParent(mountain);
        snow->MoveTo(scoop->position, 0.2f);
        Say(girl, "It's in! Now turn me back, I'm getting dizzy!");
    }

    void Rest() {
        // Three cases by angle: 2 degrees is a mere touch and tips it, 30 gets the question, 60
        // the praise. Exactly 45 still gets the question.
        if (Turned() < 3) return void(Tip());
        Say(girl, Turned() > tipped ? "Mmm! It looks tastier already!" : "And where does the ice cream go?");
    }

    // A mere touch shows that it doesn't stand firmly.
    Routine Tip() {
        Lock lock(mountain);
        Play("mouse");
        Say(climbers[0], "Eek! Don't tip us over!");
        co_await mountain->TurnTo(25, 0.2f);
        co_await mountain->TurnTo(0, 0.3f);
    }

    void Fill() {
        Play("plop");
        snow->Hide();
        scoop->PopIn();
        girl->SetFace("star-struck");
    }

    void Give() {
        if (scoop->IsShown()) Win(Lick());
        else Refuse(cone, girl, "There's nothing in it!");
    }

    Routine Lick() {
        girl->SetFace("face-savoring-food");
        co_await cone->MoveTo(hand, 0.4f);
        Play("eat");
        co_await scoop->TurnBy(360, 1.2f);
        girl->SetFace("smiling-face-with-hearts");
        climbers[1].ReplaceWith(guests);
        Play("babyLaugh");
        co_await Wait(1);
    }
};
LEVEL(Level106);
