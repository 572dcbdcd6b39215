/*
 * Courses are dropped on one another until a single plate shows all six layers. Every course holds
 * the full set of layers and differs just in which are shown, so stacking means showing more on
 * the target and hiding the course that was brought. The raw flag covers all courses at once: Fry
 * clears it, and until then any stacking that involves the meat goes through Scold to Res.
 */
#include "game/levels/framework/Level.h"

// Six courses on one plate are a burger, once the meat is done.
class Level885 : public LevelBase {
    PIECE(Node, burner, lid, hands);
    PIECE(Person, guest, waiter);
    PIECES(Node, courses, 6);
    PICTURE(done);
    static constexpr int meat = 1, thickness = 19;
    bool raw = true;

    // Each course has all six layers, from the bottom up, and shows those that lie on it.
    void Start() override {
        for (int i = 0; i < courses.size(); i++) {
            Node& course = courses[i];
            // Course i starts with layer i alone, so course 1 is the meat.
            course.Children()[size_t(i)]->Show();
            WhenBrought(course, burner, [this, &course] { Fry(course); });
            WhenBrought(course, guest, [this, &course] { Bite(course); });
            for (Node& other : courses)
                if (&other != &course) WhenBrought(course, other, [this, &course, &other] { Stack(course, other); });
        }
    }

    bool HasRawMeat(const Node& course) { return raw && course.Children()[meat]->IsShown(); }

    void Fry(Node& course) {
        if (!raw) return Refuse(course, waiter, "It's done, sir. And so am I.");
        Play("fry");
        // While the meat is raw, anything else on the burner gets burnt and ends in Res.
        if (!HasRawMeat(course)) return Scold(course, "Burnt! That one was ready, sir.");
        raw = false;
        // Any course may end up showing the meat, so the layer is changed in all of them.
        for (Node& each : courses) each.Children()[meat]->SetPicture(done);
        SendHome(course);
        Say(guest, "Mmm! It smells of food!");
    }

    void Stack(Node& course, Node& other) {
        // Either side can hold the meat, so both are checked before anything is merged.
        bool moos = HasRawMeat(course) || HasRawMeat(other);
        Play(moos ? "cow" : "plop");
        if (moos) return Scold(course, "The meat's still mooing, sir.");
        int count = 0;
        for (size_t i = 0; i < other.Children().size(); i++) {
            Node& layer = *other.Children()[i];
            if (course.Children()[i]->IsShown()) layer.Show();
            // Counts shown layers only, which closes the gaps: layers 0, 2 and 5 lie at 0, 19 and
            // 38. When a layer slips in between, those above it move up.
            if (layer.IsShown()) layer.position.y = float(thickness * count++);
        }
        course.Hide();
        // count is now the number of layers on the target: six win, three bring the lid.
        if (count == courses.size()) Win(Feast(other));
        else if (count == 3) Cover(other);
        else Say(guest, "My tummy's rumbling!");
    }

    void Cover(Node& course) {
        lid->SetPlace(course.Place() + Vec2{0, 30});
        lid->Appear(1.2f);
        Say(waiter, "Sir! People are looking!");
    }

    Routine Bite(Node& course) {
        Lock lock(course);
        Play("eat");
        co_await course.Vanish();
        // Put back while it can't be seen, so that it pops up at its own place.
        course.position = course.Home();
        Say(guest, "One bite, and it's gone!");
        co_await Wait(1);
        co_await course.PopIn();
    }

    void Scold(Node& course, const std::string& why) {
        Refuse(course, waiter, why);
        Res();
    }

    Routine Feast(Node& burger) {
        burger.ToFront();
        co_await burger.SeatOn(hands);
        guest->SetFace("face-savoring-food");
        Play("eat");
        co_await Wait(1);
        co_await waiter->MoveBy({-70, 0}, 0.6f);
        Say(waiter, "May I have a bite?");
    }
};
LEVEL(Level885);
