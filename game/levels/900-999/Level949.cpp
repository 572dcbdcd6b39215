#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

#include <algorithm>
#include <set>

// He writes the star himself, with smoke, and in one line as everybody draws it.
class Level949 : public LevelBase {
    PIECES(Node, clouds, 5);             // clockwise from the top
    PIECES(Node, lines, 5);              // of the star
    PIECES(Node, ring, 5);               // from one cloud to the next
    PIECES(Person, neighbour, 3);
    PIECE(Node, plane);
    PIECE(Person, woman);
    static constexpr int home = 4;
    std::vector<int> route = {home};
    std::set<int> star;                  // its lines on this route
    size_t flown = 0;                    // of the route's legs
    bool flies = false, isFull = false;

    void Start() override {
        LookAhead(plane);
        WhenDrawn(clouds, [this](int i) {
            if (i == home && route.size() == 1) Say(plane, "I'm already here! Where to next?");
            else if (!isFull && !std::count(route.begin() + 1, route.end(), i)) Visit(i);
        });
    }

    static bool IsNext(int one, int other) { return std::abs(one - other) % 3 == 1; }
    static int LineOf(int one, int other) { return (one + other) % 5; }

    // The star begins where he is and may go either way. Its last line, home again, he finds by himself.
    void Visit(int cloud) {
        int last = route.back();
        route.push_back(cloud);
        if (IsNext(last, cloud) || (cloud == home && star.size() < 4)) MakeSomething();
        else star.insert(LineOf(last, cloud));
        if (star.size() == 4 && !isFull) return Visit(home);
        if (star.size() == 5) isFull = true;
        if (!flies) Fly();
    }

    void MakeSomething() {
        isFull = true;
        for (int other = 0; other < clouds.size(); other++)
            if (!std::count(route.begin(), route.end(), other)) route.push_back(other);
    }

    Routine Fly() {
        flies = true;
        while (flown + 1 < route.size()) {
            int from = route[flown], to = route[++flown];
            Node& line = (IsNext(from, to) ? ring : lines)[LineOf(from, to)];
            Line& smoke = line.Need<Line>();
            smoke.startTarget = &clouds[from];
            smoke.endTarget = &plane.Get();
            line.Show();
            Play("plane");
            co_await plane->MoveTo(clouds[to], 0.6f, Ease::InOutSine);
            smoke.endTarget = &clouds[to];
        }
        flies = false;
        if (star.size() == 5) Win(Shine());
        else if (isFull) Spoil();
    }

    void Spoil() {
        Say(woman, route[1] == 0 ? "Oh. A potato." : "Oh. A sock.");
        Res();
    }

    Routine Shine() {
        Play("sparkle");
        for (Node& line : lines) line.ColourTo("#ffc53d", 1);
        woman->SetPose("cheer");
        woman->SetFace("star-struck");
        Say(woman, "My star!");
        co_await Wait(1.8f);
        for (Person& one : neighbour) {
            Play("pop");
            one.MoveYTo(-20, 0.3f);
            Say(one, "Darling, where's MINE?");
            co_await Wait(0.5f);
        }
    }
};
LEVEL(Level949);
