/*
 * Builds a line for each connection and follows one stroke over them. The first circle reached
 * goes to Begin(), later ones to Reach(), which uses up a connection from the last circle and
 * calls Begin() again from the new one. The member last is -1 as long as no stroke is under way,
 * and lifting the finger resets everything.
 */
#include "game/levels/framework/Level.h"
#include "game/levels/framework/Line.h"

#include <algorithm>

// One stroke from circle to circle that uses every connection exactly once. The scene gives the places of the circles
// and the connections as pairs of them.
class DrawLine : public LevelBase {
    struct Connection {
        int one, other;
        Node* line;
        bool used = false;
        bool Joins(int a, int b) const { return (one == a && other == b) || (one == b && other == a); }
    };
    PIECE(Node, connection, pencil);
    VALUE(std::vector<std::vector<int>>, connections);
    std::vector<Node*> circles, full;
    std::vector<Connection> drawing;
    int last = -1;

    void Start() override {
        circles = Named("circles");
        full = Named("full");
        // Braces are evaluated from left to right, so at() has thrown for a pair with too few ends
        // before the plain [] reads them.
        for (auto& ends : connections) drawing.push_back({ends.at(0), ends.at(1), &Connect(*circles.at(ends[0]), *circles.at(ends[1]))});
        for (int i = 0; i < int(circles.size()); i++) WhenDrawn(*circles[i], [this, i] { last < 0 ? Begin(i) : Reach(i); });
        WhenLifted([this] { Reset(); });
    }

    Node& Connect(const Node& one, const Node& other) {
        Node& line = connection->Copy("line");
        line.SetIndex(connection->Index());
        line.Show();
        Line& bar = line.Need<Line>();
        bar.startTarget = &one;
        bar.endTarget = &other;
        return line;
    }

    void Begin(int circle) {
        last = circle;
        full[circle]->Show();
        pencil->Need<Line>().startTarget = circles[circle];
        pencil->Show();
    }

    void Reach(int circle) {
        // Direction doesn't matter: from circle 0 to 2, both {0, 2} and {2, 0} fit. Without an
        // unused one the stroke stays at the last circle, and the player can go on to another.
        auto found = std::ranges::find_if(drawing, [&](const Connection& c) { return !c.used && c.Joins(circle, last); });
        if (found == drawing.end()) return;
        found->used = true;
        found->line->colour = pencil->colour;
        circles[circle]->Punch(0.15f);
        Play("pop");
        Begin(circle);
        if (!std::ranges::all_of(drawing, &Connection::used)) return;
        pencil->Hide();
        // Win() sets over, which holds back the rule for lifting, so the finished drawing isn't
        // reset.
        Win(1.5f);
    }

    void Step() override {
        if (last >= 0) pencil->Need<Line>().end = Drawn().back();
    }

    void Reset() {
        last = -1;
        pencil->Hide();
        for (Node* mark : full) mark->Hide();
        for (Connection& drawn : drawing) {
            drawn.used = false;
            drawn.line->colour = connection->colour;
        }
    }
};
LEVEL(DrawLine);
