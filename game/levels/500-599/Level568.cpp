/*
 * Unwraps a patient until he can jump out of the window. The list warming holds what is still on
 * him: taps, swipes and pulling him to the window take things off through TakeOff. Once the list
 * is empty he has turned into the snowman, and the same pull, or a tap on him, the window or the
 * boy, wins with Jump.
 */
#include "game/levels/framework/Level.h"

// Her ice-cold grandson is his snowman, and he wants to go out.
class Level568 : public LevelBase {
    PIECE(Node, patient, wrapped, snowman, hat, scarf, puddle, window, sash, dive, boy, glasses, steam);
    PIECE(Person, grandma, guest);
    PIECES(Node, bottles, 3);
    static constexpr size_t spare = 2;   // these slip off by themselves
    std::vector<Node*> warming;

    void Start() override {
        for (Node& thing : Pieces{bottles[0], bottles[1], bottles[2], hat, scarf}) {
            // The order matters to Pull, which takes from the front: bottles first, then hat and
            // scarf.
            warming.push_back(&thing);
            WhenSwiped(thing, [&, this] { TakeOff(thing); });
            WhenTapped(thing, [&, this] { TakeOff(thing); });
        }
        WhenTapped(Pieces{patient, window, boy}, [this] { if (warming.empty()) Win(Jump()); });
        WhenBrought(patient, window, [this] { Pull(); });
        WhenTapped(grandma, [this] {
            Say(grandma, warming.empty() ? "That's not my grandson!" : "Not a word out of him, poor lamb.");
        });
        WhenTapped(glasses, [this] {
            Say(grandma, "He's dripping! Wait, is he a ... Oh. Steamed up again.");
            steam->Hide();
            After(1.5f, [this] { steam->Show(); });
        });
    }

    void Pull() {
        if (warming.empty()) Win(Jump());
        else TakeOff(*warming.front());
    }

    void TakeOff(Node& thing) {
        // std::erase returns how many it removed. For a thing that is already flying off this is
        // 0, so a second tap neither drops it again nor widens the puddle.
        if (!std::erase(warming, &thing)) return;
        Drop(thing);
        puddle->ScaleTo(puddle->scale.x + 0.25f, 1);
        // Of five things, the first two taken leave 4 and 3. The third leaves 2, which isn't more
        // than spare, so the rest comes off by itself.
        if (warming.size() > spare) return Say(patient, "Aah ...");
        // The exchange empties the member while the loop runs over the old list. From here on he
        // counts as unwrapped.
        for (Node* last : std::exchange(warming, {})) Drop(*last);
        Play("wow");
        wrapped->ReplaceWith(snowman);
        grandma->SetFace("astonished-face");
        Say(patient, "Phew! May I go now?");
    }

    void Drop(Node& thing) {
        Play("swish");
        // Adding twice x triples it: from 40 to 120, from -40 to -120. So things fly outwards on
        // their own side.
        thing.JumpTo(thing.position + Vec2{thing.position.x * 2, -250}, 200, 1);
        thing.FadeOut(1);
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
        Say(guest, "Any tea going?");
    }
};
LEVEL(Level568);
