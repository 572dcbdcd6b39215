#pragma once
#include "engine/input/Device.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Fields.h"
#include "game/levels/framework/Drag.h"

#include <cmath>
#include <utility>

class Slots;

// The script of a level, whatever its age: what the player does is told by When..., the end by Win and Res.
class LevelBase : public Script {
public:
    LevelBase();
    ~LevelBase() override;

protected:
    void WhenTapped(Node&, Action);                         // see Tap.h. WhenPressed and WhenReleased tell of a finger's stay
    void WhenTaken(Node& piece, Action action) { piece.Need<Drag>().taken.Add(std::move(action)); }
    void WhenDropped(Node& piece, Action action) { piece.Need<Drag>().dropped.Add(std::move(action)); }
    void WhenHome(Node& piece, Action action) { piece.Need<Drag>().cameHome.Add(std::move(action)); }       // back where it was taken
    // The player lets it go there, or holds it still there; it may also be the other that is brought to this one.
    void WhenBrought(Node& piece, Node& goal, Action);
    void WhenPasses(Node& piece, Node& other, Action);      // still in the hand: what cuts, wipes or catches on its way
    void WhenMeet(Node&, Node&, Action);                    // whoever moves them
    void WhenApart(Node&, Node&, Action);
    void WhenStays(Node& piece, Node& zone, float seconds, Action);        // they meet for that long
    void WhenSwiped(Node&, Action);
    void WhenSwiped(Node&, const std::string& way, Action);
    void WhenShaken(Action);
    void WhenTurned(Device::Pose, Action);                  // the phone comes to be held that way
    const Device& Phone() const;

    // The first of these ends the play. The mark comes when that much time has gone, or the routine that tells the end
    // has run, and everybody's last words have been read. After Res the level opens again.
    void Win(float seconds = 1.5f);
    Routine Win(Routine ending);
    void Res(float seconds = 1.5f);
    Routine Res(Routine ending);
    Routine Slip(Routine ending);                           // Res, but the first time it opens again without the mark
    // A wrong move decides nothing. With something to follow, input rests until that has run.
    void Wrong(Node& at, Action then = {});
    void Wrong(Action then = {}) { Wrong(GetNode(), std::move(then)); }

    bool IsFirstSlip();                                     // it only gets a joke, the next one counts

    // Answers to first tries. Most stand in the scene, under "answers".
    void Say(Node& who, const std::string& text);           // in a bubble, for as long as it takes to read
    void Refuse(Node& piece, Node& who, const std::string& text = "");     // it flies home, and he shakes his head
    bool LetAnswer(const std::string& what);                // whoever has an answer to that; false when nobody has
    void Teach(Node& piece, const std::string& what, const std::string& says);     // from now on it answers that

    void SendHome(Node& piece) { piece.Need<Drag>().SendHome(); }          // out of the player's hand, too
    Slots& SwapPlaces(const std::string& pieces, Action changed);          // whoever is carried on to another one
    void LookAhead(Node& animal);                           // from now on, wherever it goes
    void SortByHeight();                                    // what stands lower is drawn in front
    Vec2 RandomPoint(const Node& within);
    void Ask(Label& question, int number);                  // with the number in place of its {0}

    // Fingers.
    void SetDraggable(Node& piece, bool on) { piece.Need<Drag>().SetOn(on); }       // off: taps on it are still heard
    void WhenHeld(Node& piece, float seconds, Action);      // by a finger that stays on it for that long
    void WhenRubbed(Node& piece, float seconds, Action);    // by a finger that moves on it for that long
    float HeldShare(const Node& piece);                     // how far either of them has come, from 0 to 1
    void WhenDrawn(Node& piece, Action);                    // one finger's stroke, which may begin anywhere, comes to it
    void WhenLifted(Action);                                // the finger that drew
    const std::vector<Vec2>& Drawn();                       // the points of its stroke
    void WhenHandsOff(Action);                              // no finger is left on the screen
    bool IsUpsideDown(const Node&) const;                   // as the player sees it, who may have turned the phone
    void FallAsHeld(float gravity = 9.81f);                 // bodies fall to the side on which the phone is held

public:
    float reading = 5;               // seconds for the question, before anything happens to who reads it
    bool forgives = true;            // the next slip
    bool IsOver() const { return over; }
    Signal<bool> ended;              // it is won, or lost, though no mark has been seen yet
    Signal<bool> marked;             // whether it is the correct mark that appears
    Signal<> passed;                 // the correct mark has been seen
    Signal<> failed;                 // the wrong mark has been seen: the level is to be opened again

private:
    friend class Echo;
    friend class Slots;
    Routine Pass(float seconds);
    Routine Finish(Routine ending);
    void End(bool won, Routine ending);
    Routine Close(bool won, Routine ending);
    double Rest() const;             // since the player did anything
    bool HasPlayerActed() const { return std::isfinite(Rest()); }
    Tween ShowMark(const std::string& mark, Vec2 place);
    bool over = false, isForgiven = false;
    double firstSlip = -1;           // when that was
};

std::vector<std::string> Characters(const std::string& text);
