/*
 * The player picks three of the five pictures in order, and Choose collects them in taps. Far,
 * near, here wins with Arrive; any other three run Leave, which plays them as picked and starts
 * over. Dragging one bus onto the next is a shortcut through Join, which counts as two taps.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Numbering.h"

// It's one bus, five times: far away, nearer, here, and twice as it drives off.
class Level688 : public LevelBase {
    PIECES(Node, buses, 5);
    PIECES(Node, eyes, 5);
    PIECES(Node, numbers, 3);
    PIECE(Person, woman);
    PIECE(Node, luggage);
    enum { Far, Near, Here };
    const std::vector<int> arrival{Far, Near, Here};
    Numbering taps{numbers};

    void Start() override {
        WhenTapped(buses, [this](int i) { Choose(i); });
        WhenBrought(Pieces{buses[Far], buses[Near], buses[Here]}, woman, [this](Node& bus) {
            Refuse(bus, woman, "Where did that one come from?");
        });
        WhenBrought(buses[Far], buses[Near], [this] { Join(Far, Near); });
        WhenBrought(buses[Near], buses[Here], [this] { Join(Near, Here); });
    }

    void Choose(int bus) {
        // A bus that the numbering doesn't take changes nothing, so it can't lead to a verdict.
        if (!taps.Add(bus, buses[bus])) return;
        Play("buttonClick");
        buses[bus].Punch(0.15f);
        for (Node& eye : eyes) eye.Appear(0.8f);
        if (taps.Order().size() < size_t(numbers.size())) return;
        taps.Order() == arrival ? Win(Arrive()) : Res(Leave());
    }

    void Join(int earlier, int later) {
        Say(woman, "Those two were the same bus!");
        Choose(earlier);
        // The order counts here too: far joined with near leaves only the last tap, but near
        // joined with here as a first move puts the far bus last.
        Choose(later);
    }

    // As in a flip book.
    Routine Drive(std::vector<int> order, float seconds) {
        for (int now : order) {
            Play("engine");
            for (Node& bus : buses) bus.SetShown(&bus == &buses[now]);
            // A punch or a drag may have left the bus out of place, and in a flip book it must
            // appear exactly at home.
            buses[now].KillTweens();
            buses[now].position = buses[now].Home();
            co_await Wait(seconds);
        }
    }

    Routine Arrive() {
        taps.Clear();
        // Three rounds of three pictures, faster each time: 1.5, 0.9 and 0.45 seconds.
        for (float seconds : {0.5f, 0.3f, 0.15f}) co_await Drive(arrival, seconds);
        Play("hiss");
        woman->SetFace("grinning-face");
        Say(woman, "One bus. One cat. One ticket, please!");
        for (Node& guest : Pieces{woman, luggage}) {
            guest.ToFront();
            guest.MoveBy({-70, 110}, 1.2f);
        }
    }

    Routine Leave() {
        co_await Wait(0.6f);
        // Copied before Clear, as the order is still to be played.
        std::vector<int> order = taps.Order();
        // The right three in the wrong order, such as near, far, here, mean backwards. With one of
        // the two departing buses among them, it has gone.
        bool backwards = std::ranges::is_permutation(order, arrival);
        taps.Clear();
        co_await Drive(order, 0.5f);
        Say(woman, backwards ? "It's going backwards!" : "Gone! I hadn't even put my hand out.");
    }
};
LEVEL(Level688);
