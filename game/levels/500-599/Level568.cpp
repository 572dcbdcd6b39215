#include "game/levels/framework/Level.h"

// Her ice-cold grandson is his snowman, and he wants to go out.
class Level568 : public LevelBase {
    PIECE(Node, patient, wrapped, snowman, puddle, window, sash, dive, boy, glasses, steam);
    PIECE(Person, grandma, guest);
    PIECES(Node, bottles, 3);
    std::vector<Node*> warming;

    void Start() override {
        for (Node& bottle : bottles) {
            warming.push_back(&bottle);
            WhenSwiped(bottle, [&, this] { TakeOff(bottle); });
            WhenTapped(bottle, [&, this] { TakeOff(bottle); });
        }
        WhenTapped(Pieces{patient, window, boy}, [this] { if (warming.empty()) Win(Jump()); });
        WhenBrought(patient, window, [this] { Pull(); });
        WhenTapped(grandma, [this] {
            Say(grandma, warming.empty() ? "That isn't my grandson at all!" : "He isn't saying a word, the poor dear.");
        });
        WhenTapped(glasses, [this] {
            Say(grandma, "He's dripping! Could it be that he's ... Oh. Fog again.");
            steam->Hide();
            After(1.5f, [this] { steam->Show(); });
        });
    }

    void Pull() {
        if (warming.empty()) Win(Jump());
        else TakeOff(*warming.front());
    }

    void TakeOff(Node& bottle) {
        if (!std::erase(warming, &bottle)) return;
        Play("swish");
        bottle.JumpTo(bottle.position + Vec2{bottle.position.x * 2, -250}, 200, 1);
        bottle.FadeOut(1);
        puddle->ScaleTo(puddle->scale.x + 0.25f, 1);
        if (!warming.empty()) return Say(patient, "Aah ...");
        Play("wow");
        wrapped->ReplaceWith(snowman);
        grandma->SetFace("astonished-face");
        Say(patient, "Phew! May I go now?");
    }

    Routine Jump() {
        sash->Hide();
        Play("jump");
        patient->ScaleTo(0.4f, 0.8f);
        co_await patient->JumpTo(window->Place(), 200, 0.8f);
        Play("splash");
        patient->Hide();
        dive->Show();
        Say(dive, "AAAH!");
        co_await Wait(1);
        boy->Hide();
        guest->PopIn();
        Say(guest, "Is there any tea left?");
    }
};
LEVEL(Level568);
