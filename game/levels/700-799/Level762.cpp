/*
 * Sends gentlemen riding round a square of nine ladies until each has met one with the fruit he
 * looks for. Send lets the front one of a queue go, Call starts riders a second apart, and Ride
 * takes one through up to twelve stops, asking FirstSeen at each whom he sees. A match goes to
 * Meet, which takes her out of view for later riders and wins with the ninth couple; a full round
 * without one goes to Res. So the order of sending decides who meets whom.
 */
#include "game/levels/framework/Level.h"

// Whoever rides past sees only the first lady in each row. If she's got his fruit, it's love.
class Level762 : public LevelBase {
    PICTURE(strawberry, banana, grapes);
    PIECES(Node, ladies, 9);             // row by row
    PIECES(Node, gentlemen, 9);          // queue by queue
    PIECES(Node, hers, 9);
    PIECES(Node, his, 9);
    PIECES(Node, pavement, 10);
    PIECE(Node, middle);
    static constexpr float cell = 125, side = 235;
    static constexpr int stops = 12;     // three on each side
    std::string looksFor = "ssb" "sbp" "pbp", has = "sbp" "bsp" "bps";
    std::vector<int> front = {0, 3, 6};
    std::vector<int> called;             // and not on their way yet
    int couples = 0;

    void Start() override {
        for (int i = 0; i < gentlemen.size(); i++) {
            his[i].SetPicture(Fruit(looksFor[size_t(i)]));
            hers[i].SetPicture(Fruit(has[size_t(i)]));
        }
        WhenTapped(gentlemen, [this](int i) { Send(i); });
        WhenBrought(gentlemen, pavement, [this](int i) { Send(i); });
        WhenBrought(gentlemen, ladies, [this](int i) { Send(i); });
    }

    const Picture& Fruit(char letter) const { return letter == 's' ? strawberry : letter == 'b' ? banana : grapes; }

    // Whoever has left the queue isn't called back.
    void Send(int i) {
        // Queue 1 holds 3 to 5. With its front at 4, 3 has gone and is ignored, 4 rides and 5 is
        // refused.
        int first = front[size_t(i) / 3];
        if (i == first) Call(i);
        else if (i > first) Refuse(gentlemen[i], gentlemen[i], "No, no, after you!");
    }

    bool IsLove(int i, int lady) const { return lady >= 0 && has[size_t(lady)] == looksFor[size_t(i)]; }

    // Stops 0 to 2 are {-235, -125}, {-235, 0} and {-235, 125}; each further three are the same
    // places turned by another -90 degrees.
    static Vec2 PlaceOf(int stop) { return Turned({-side, cell * float(stop % 3 - 1)}, -90.0f * float(stop / 3)); }

    // The nearest one that still stands in that row, or -1.
    int FirstSeen(int stop) const {
        Vec2 from = PlaceOf(stop);
        int first = -1;
        float nearest = 2 * side;
        for (int i = 0; i < ladies.size(); i++) {
            Vec2 lady = ladies[i].Home() - middle->position;
            // Sides 0 and 2 look along a row and compare y, sides 1 and 3 look along a column and
            // compare x.
            bool isInRow = std::abs(stop / 3 % 2 ? lady.x - from.x : lady.y - from.y) < cell / 2;
            if (has[size_t(i)] == ' ' || !isInRow || Distance(lady, from) > nearest) continue;
            nearest = Distance(lady, from);
            first = i;
        }
        return first;
    }

    // One a second, or they'd all ride side by side.
    Routine Call(int i) {
        gentlemen[i].SetTouchable(false);
        called.push_back(i);
        // Whoever is being started stays in called until his second is up, so more than one entry
        // means that the loop already runs and will take this one too.
        if (called.size() > 1) co_return;
        while (!called.empty() && !IsOver()) {
            Ride(called.front());
            co_await Wait(1);
            called.erase(called.begin());
        }
    }

    // The others in his queue move up.
    void Leave(int i) {
        int queue = i / 3;
        // Goes from the back, so each takes the home of the one ahead before that home is changed.
        for (int next = queue * 3 + 2; next > i; next--) {
            gentlemen[next].SetHome(gentlemen[next - 1].Home());
            gentlemen[next].GoHome();
        }
        front[size_t(queue)]++;
    }

    Routine Ride(int i) {
        Leave(i);
        Play("jump");
        for (int stop = 0; stop < stops; stop++) {
            co_await gentlemen[i].MoveTo(middle->position + PlaceOf(stop), stop ? 0.4f : 0.5f, Ease::Linear);
            if (IsOver()) co_return;
            int lady = FirstSeen(stop);
            if (IsLove(i, lady)) co_return void(Meet(i, lady));
        }
        Res(Sob(i));
    }

    Routine Meet(int i, int lady) {
        // The blank marks her as taken for FirstSeen. It is set before Pay starts its animation,
        // so the next rider already looks past her.
        has[size_t(lady)] = ' ';
        ladies[lady].SetTouchable(false);
        if (++couples == ladies.size()) Win(Pay(i, lady));
        else co_await Pay(i, lady);
    }

    Routine Pay(int i, int lady) {
        Play("kiss");
        ladies[lady].SetMood("in love");
        ladies[lady].ToFront();
        gentlemen[i].ToFront();
        co_await gentlemen[i].MoveTo(ladies[lady].Home() + Vec2{-60, 0}, 0.4f);
        for (Node& one : Pieces{gentlemen[i], ladies[lady]}) one.MoveBy({900, 0}, 1.5f, Ease::InQuad);
        co_await Wait(1.5f);
    }

    Routine Sob(int i) {
        Play("cry");
        gentlemen[i].SetMood("heartbroken");
        Say(gentlemen[i], "Not a single spark!");
        co_await Wait(1);
        for (Node& lady : ladies) lady.Shake(20, 1);
        Play("crack");
        co_await Wait(1);
    }
};
LEVEL(Level762);
