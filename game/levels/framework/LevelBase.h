#pragma once
#include "engine/input/Device.h"
#include "engine/physics/Collider.h"
#include "engine/scene/Fields.h"
#include "game/levels/framework/Drag.h"

#include <cmath>
#include <utility>

class Slots;
struct Answer;

// The script of a level, whatever its age: what the player does is told by When..., the end by Win and Res.
class LevelBase : public Script {
public:
    LevelBase();
    ~LevelBase() override;

protected:
    // Of one piece or of several, see Each.h: WhenTapped(buses, [this](int bus) { ... }). After the end nothing follows on what
    // hands do; what meets, comes home or waits goes on.
    void WhenTapped(Each, EachAction);                      // see Tap.h. WhenPressed and WhenReleased tell of a finger's stay
    void WhenTaken(Each, EachAction);
    void WhenDropped(Each, EachAction);
    void WhenHome(Each, EachAction);                        // back where it was taken
    // The player leads it there and lets it go, or holds it still; it may also be the other that is brought to this one.
    void WhenBrought(Each pieces, Each goals, EachAction);
    void WhenPasses(Each pieces, Each others, EachAction);  // still in the hand: what cuts, wipes or catches on its way
    void WhenMeet(Each, Each, EachAction);                  // whoever moves them
    void WhenApart(Each, Each, EachAction);
    void WhenStays(Node& piece, Node& zone, float seconds, Action);        // they meet for that long
    void WhenSwiped(Each, EachAction);
    void WhenSwiped(Each, const std::string& way, EachAction);
    void WhenPinched(Node& piece, float size, Action);      // so large, or with less than 1 so small
    void WhenShaken(Action);
    void WhenTurned(Device::Pose, Action);                  // the phone comes to be held that way
    const Device& Phone() const;
    // Looked at in each frame until the end, and acts each time it has become true.
    void When(const std::function<bool()>& condition, Action);

    // The first of these ends the play; what comes after it isn't even begun. The mark comes when that much time has gone, or
    // the routine that tells the end has run, and everybody's last words have been read. After Res the level opens again.
    void Win(float seconds = 1.5f);
    void Win(Routine ending);
    void Res(float seconds = 1.5f);
    void Res(Routine ending);
    // A wrong move decides nothing. With something to follow, input rests until that has run.
    void Wrong(Node& at, Action then = {});
    void Wrong(Action then = {}) { Wrong(GetNode(), std::move(then)); }

    // Answers to first tries. Most stand in the scene, under "answers".
    void Say(Node& who, const std::string& text);           // in a bubble, for as long as it takes to read
    void Refuse(Node& piece, Node& who, const std::string& text = "");     // it flies home, and he shakes his head
    bool LetAnswer(const std::string& what);                // whoever has an answer to that; false when nobody has
    bool LetAnswer(Node& piece, const std::string& what);
    void Teach(Node& piece, const std::string& what, const std::string& says);     // from now on it answers that

    void SendHome(Node& piece) { piece.Need<Drag>().SendHome(); }          // out of the player's hand, too
    Slots& SwapPlaces(const std::string& pieces, Action changed);          // whoever is carried on to another one
    void LookAhead(Node& animal);                           // from now on, wherever it goes
    void SortByHeight();                                    // what stands lower is drawn in front
    Vec2 RandomPoint(const Node& within);
    void Ask(Label& question, int number);                  // with the number in place of its {0}

    // Fingers.
    void SetDraggable(Node& piece, bool on) { piece.Need<Drag>().SetOn(on); }       // off: taps on it are still heard
    void WhenHeld(Each, float seconds, EachAction);         // by a finger that stays on it for that long
    void WhenRubbed(Each, float seconds, EachAction);       // by a finger that moves on it for that long
    float HeldShare(const Node& piece);                     // how far the first of them has come, from 0 to 1
    void WhenDrawn(Each, EachAction);                       // one finger's stroke, which may begin anywhere, comes to it
    void WhenLifted(Action);                                // the finger that drew
    const std::vector<Vec2>& Drawn();                       // the points of its stroke
    void WhenHandsOff(Action);                              // no finger is left on the screen
    bool IsThinking() const;                                // or asks what people have to say, and does nothing else
    bool IsUpsideDown(const Node&) const;                   // as the player sees it, who may have turned the phone
    void FallAsHeld(float gravity = 9.81f);                 // bodies fall to the side on which the phone is held

public:
    float reading = 5;               // seconds for the question, before anything happens to who reads it
    bool IsOver() const { return over; }
    Signal<bool> ended;              // it is won, or lost, though no mark has been seen yet
    Signal<bool> marked;             // whether it is the correct mark that appears
    Signal<> passed;                 // the correct mark has been seen
    Signal<> failed;                 // the wrong mark has been seen: the level is to be opened again

private:
    friend class Echo;
    friend class Slots;
    Action ByHand(Action rule) const override;
    void AddHold(const Each&, float seconds, bool rubs, const EachAction&);
    void Give(const Answer&, Node& piece);
    void End(bool won, Routine ending, float seconds = 1);        // to look at the last thing that it shows
    Routine Close(bool won, bool isMarked, Routine ending, float seconds);
    bool HasPlayerActed() const;
    Tween ShowMark(const std::string& mark, Vec2 place);
    bool over = false;
};

std::vector<std::string> Characters(const std::string& text);
