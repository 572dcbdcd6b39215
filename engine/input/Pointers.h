#pragma once
#include "engine/base/Vec2.h"

#include <memory>
#include <vector>

class Node;
class Scene;

// A finger, or the mouse while its button is down.
struct Pointer {
    int id;
    Vec2 place;                      // on the canvas
    bool down = false;
    Node* pressed = nullptr;         // took the press
    Node* over = nullptr;            // what it entered last
    long changed = 0;                // the frame in which it last moved or was pressed

    Vec2 In(const Scene&) const;     // where it is for the pieces of that scene
};

// One list of pointers for fingers, mouse and whatever stands in for them. Events may arrive at any time and are
// delivered in their step of the frame.
class Pointers {
public:
    static constexpr int mouse = -1;

    void Press(int id, Vec2 canvasPoint) { events.push_back({id, Event::Press, canvasPoint}); }
    void Move(int id, Vec2 canvasPoint) { events.push_back({id, Event::Move, canvasPoint}); }
    void Release(int id) { events.push_back({id, Event::Release, {}}); }

    // Scenes from the bottom up. A release waits until its pointer's last move has gone through a whole frame and the
    // overlap pass after it, with the piece still held: so quick drops and swipes count.
    void Deliver(const std::vector<Scene*>& scenes);

    void Forget(const Scene&);       // it closes
    Node* Find(Vec2 canvasPoint) const;      // the piece that would hear a press there
    bool Reaches(const Scene&, Vec2 canvasPoint) const;      // a press there meets nothing above that scene
    long CountOver(const Node&) const;       // fingers that have entered it and not left again

    void PassOn(Pointer&, Node&, Vec2 press);        // from now on that piece has it, as if it had been pressed at that place

    const std::vector<std::unique_ptr<Pointer>>& All() const { return pointers; }

private:
    struct Event {
        int id;
        enum Kind { Press, Move, Release } kind;
        Vec2 place;
    };
    Pointer& Get(int id);
    void Press(Pointer&);
    void Put(Pointer&, Node*);
    void Release(Pointer&);
    void Enter(Pointer&, Node*);

    std::vector<Event> events;
    std::vector<std::unique_ptr<Pointer>> pointers;      // kept for good: a piece may hold on to one
    std::vector<Scene*> scenes;
    long frame = 0;
};
