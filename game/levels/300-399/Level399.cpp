/*
 * Each step looks at where the man and the cat are: past an edge they come in on the opposite
 * side, and on the wife they are sent back to where they began. The level is won as soon as the
 * cat holds the man's place.
 */
#include "engine/scene/Engine.h"
#include "game/levels/framework/Level.h"

// There is no way over her, but whoever falls out of bed can get in again on the other side.
class Level399 : public LevelBase {
    PIECE(Node, cat, wife, heart, blanket, covers);
    PIECE(Person, man);
    static constexpr float side = 335, top = 400, bottom = -440, inside = 50;
    bool leans = false;

    void Start() override {
        WhenSwiped(covers, [this] { PullBack(); });
        WhenTapped(covers, [this] { PullBack(); });
    }

    void PullBack() {
        Play("snore");
        blanket->Nudge({-50, 0}, 1);
        Say(wife, "Mine ... zzz.");
    }

    void LateStep() override {
        // A cat that still holds the man would otherwise start Cuddle again at later steps.
        if (IsOver()) return;
        // leans keeps the answer of the step before, so tilts of 15, 25 and 30 make the cat speak
        // only at 25.
        bool leaned = std::exchange(leans, std::abs(Phone().Tilt()) > 20);
        if (leans && !leaned) Say(cat, "I don't slide. I've got claws.");
        if (cat->Holds(man->Place(), 50)) return Cuddle();
        for (Node& one : Pieces{man, cat}) {
            Vec2 at = one.Place();
            if (at.y > top) ComeIn(one, {at.x, bottom + inside});
            else if (at.y < bottom) ComeIn(one, {at.x, top - inside});
            else if (at.x > side) ComeIn(one, {-side + inside, at.y});
            else if (at.x < -side) ComeIn(one, {side - inside, at.y});
            else if (wife->Holds(at)) Elbow(one);
        }
    }

    // The place lies 50 inside the opposite edge, or the next step would throw the faller straight
    // back: beyond 400 at the top means -390, well above the bottom at -440.
    void ComeIn(Node& faller, Vec2 place) {
        faller.LetGo();
        faller.SetPlace(place);
        Play("hit");
        Play("steps");
        man->SetFace("face-with-spiral-eyes", 1);
        Say(man, "Ow! ... Oh! There IS a way round!");
    }

    void Elbow(Node& climber) {
        climber.LetGo();
        climber.position = climber.Home();
        Play("snore");
        wife->Shake(6);
        Say(wife, "Zzz ... not over ME ... zzz.");
        man->SetFace("grimacing-face", 1);
    }

    void Cuddle() {
        Win(1);
        Play("cat");
        man->SetFace("smiling-face-with-hearts");
        cat->ToFront();
        heart->SetPlace(man->Place() + Vec2{0, 230});
        heart->PopIn();
        Say(wife, "Zzz ... where's MY cuddle? ... zzz.");
    }
};
LEVEL(Level399);
