#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

#include <algorithm>

// He writes the star himself, with smoke, and in one line as everybody draws it.
class Level949 : public LevelBase {
    PIECES(Node, clouds, 5);             // clockwise from the top
    PIECES(Node, lines, 5);
    PIECES(Person, neighbour, 3);
    PIECE(Node, plane);
    PIECE(Person, woman);
    static constexpr int home = 4, otherWay = 2;
    const std::vector<int> star = {1, 3, 0, 2, home};
    std::vector<int> route;
    int flown = 0;                       // of its legs
    bool flies = false;

    void Start() override {
        LookAhead(plane);
        for (int i = 0; i < clouds.size(); i++) WhenDrawn(clouds[i], [this, i] { Visit(i); });
    }

    void Visit(int cloud) {
        if (route.empty() && cloud == home) return Say(plane, "I'm here already!");
        if (route.empty() && cloud == otherWay) return Say(plane, "That's a star, too! But I always follow my nose.");
        if (IsOnRoute(cloud)) return;
        bool right = cloud == star[route.size()];
        route.push_back(cloud);
        for (int other = 0; !right && other < clouds.size(); other++)        // he makes something of it
            if (!IsOnRoute(other)) route.push_back(other);
        if (!flies) Fly();
    }

    bool IsOnRoute(int cloud) const { return std::count(route.begin(), route.end(), cloud); }

    Routine Fly() {
        flies = true;
        for (; flown < int(route.size()); flown++) {
            Node& cloud = clouds[route[flown]];
            Line& smoke = lines[flown].Need<Line>();
            smoke.startTarget = &clouds[flown ? route[flown - 1] : home];
            smoke.endTarget = &plane.Get();
            lines[flown].Show();
            Play("plane");
            co_await plane->MoveTo(cloud, 0.6f, Ease::InOutSine);
            smoke.endTarget = &cloud;
        }
        flies = false;
        if (route == star) Win(Shine());
        else if (route.size() == star.size()) Spoil();
    }

    void Spoil() {
        Say(woman, route.front() == 0 ? "Oh. A potato." : "Oh. A sock.");
        if (!IsFirstSlip()) return Res();
        After(2, [this] {
            for (Node& line : lines) line.Hide();
            route.clear();
            flown = 0;
            plane->GoHome();
        });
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
