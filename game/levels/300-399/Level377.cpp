/*
 * A swipe sends the joke sliding over a grid of beds, and each new listener is entered in heard.
 * Tell moves it a bed at a time for as long as Next finds a free one, and wins when all sixteen
 * have heard it. Dragging the nurse changes nurseAt, the one bed where the joke can't go.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <utility>

// A good joke goes from bed to bed until a wall or the head nurse stops it.
class Level377 : public LevelBase {
    PIECES(Person, patients, 16);        // four by four, from the top left
    PIECE(Node, joke);
    PIECE(Person, nurse);
    static constexpr int columns = 4, nobody = -1;
    int jokeAt = 3, nurseAt = 15, nurseWas = nobody;
    std::vector<int> heard = {3};
    bool isRunning = false;

    void Start() override {
        // Rows are counted from the top, so down is +1 here.
        struct { const char* name; int x, y; } ways[] = {{"right", 1, 0}, {"down", 0, 1}, {"left", -1, 0}, {"up", 0, -1}};
        for (auto [way, x, y] : ways) {
            WhenSwiped(joke, way, [=, this] { Tell(x, y); });
            WhenSwiped(patients, way, [=, this](int i) { i == jokeAt ? void(Tell(x, y)) : Answer(i); });
        }
        WhenTapped(patients, [this](int i) { Answer(i); });
        // While she is held she blocks nothing; nurseWas only serves to keep the snap silent if
        // she returns to the same bed.
        WhenTaken(nurse, [this] { nurseWas = std::exchange(nurseAt, nobody); });
        WhenDropped(nurse, [this] { Place(); });
    }

    void Answer(int patient) {
        Say(patients[patient], std::ranges::count(heard, patient) ? "Hahaha! Poor horse!" : "What's so funny over there?");
    }

    void Place() {
        auto away = [this](const Person& patient) { return Distance(patient.position, nurse->position); };
        int nearest = 0;
        for (int i = 1; i < patients.size(); i++)
            if (away(patients[i]) < away(patients[nearest])) nearest = i;
        // Dropped further than one patient's width from the nearest bed, she stays off the grid
        // and nurseAt remains nobody.
        if (away(patients[nearest]) > patients[0].size.x) return;
        nurseAt = nearest;
        nurse->MoveTo(patients[nearest].position, 0.15f);
        if (nearest != nurseWas) Play("snap");
    }

    int Beside(int x, int y) const {
        // From bed 3, left gives column 2, row 0, so bed 2; down gives bed 7; right gives column
        // 4, which is outside.
        int column = jokeAt % columns + x, row = jokeAt / columns + y;
        bool inside = column >= 0 && column < columns && row >= 0 && row < columns;
        return inside ? row * columns + column : nobody;
    }

    int Next(int x, int y) const {
        int next = Beside(x, y);
        return next == nurseAt ? nobody : next;
    }

    void Complain() {
        // Needs at least one patient who hasn't heard it, or the search would run past the last
        // bed.
        int leftOut = 0;
        while (std::ranges::count(heard, leftOut)) leftOut++;
        Say(patients[leftOut], "It always goes right past me! Can't somebody stop it?");
    }

    Routine Tell(int x, int y) {
        // A swipe during a slide is dropped. The winning co_return leaves isRunning true, so
        // nothing can start afterwards.
        if (std::exchange(isRunning, true)) co_return;
        Lock lock(joke);
        if (Beside(x, y) == nobody) {
            Play("knock");
            Say(patients[jokeAt], "That wall's a tough crowd.");
        }
        const int from = jokeAt;
        const size_t before = heard.size();
        // Asked anew for every bed, so a nurse who is moved during the slide still counts.
        while (Next(x, y) != nobody) {
            jokeAt = Next(x, y);
            Person& listener = patients[jokeAt];
            After(0.5f, [this, &listener] {
                listener.SetFace("face-with-tears-of-joy");
                Play("laugh");
            });
            if (!std::ranges::count(heard, jokeAt)) heard.push_back(jokeAt);
            co_await joke->MoveTo(listener.position + Vec2{40, 50}, 1);
            if (heard.size() == 16) co_return Win(GetIt());
        }
        isRunning = false;
        if (nurseAt != nobody && Beside(x, y) == nurseAt) {
            nurse->SetFace("unamused-face");
            Say(nurse, "I don't get it. So it stops here.");
        } else if (jokeAt != from && heard.size() == before) {
            Complain();
        }
    }

    Routine GetIt() {
        nurse->SetFace("thinking-face");
        co_await Wait(1.5f);
        Play("laugh");
        nurse->SetFace("face-with-tears-of-joy");
        Say(nurse, "Oh! ... The HORSE!");
        co_await Wait(1);
    }
};
LEVEL(Level377);
