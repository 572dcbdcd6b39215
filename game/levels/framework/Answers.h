#pragma once
#include "engine/scene/Scene.h"

#include <map>

class LevelBase;

// What a piece answers to a try that no rule of the level takes: to a "tap" or a "pinch", to another piece that is put on it
// (by its name, or "anything" for all others), to the place where it is put itself ("elsewhere"), to what is done with the
// phone ("shake", "sideways", "upside-down", "face-down"), or to a wrong answer that is typed ("12", or "typed").
struct Answer {
    std::string says, face, mood, sound;         // face and mood only for a moment
    Node* by = nullptr;                  // who answers, if not the piece itself
    Node* shows = nullptr;               // appears for a moment
    bool wrong = false;                  // with the wrong mark
};
class Answers : public Copyable<Answers> {
public:
    std::map<std::string, Answer> to;
};

// No touch meets silence. Whatever a player tries, something is to be heard: if not from a rule of the level, then the
// piece's own answer, and where it has none a soft sound with a little nudge.
class Echo : public Component {
public:
    explicit Echo(LevelBase& level) : level(level) {}
    std::unique_ptr<Component> Copy() const override { return std::make_unique<Echo>(level); }
    Order GetOrder() const override { return Order::Input; }
    void Start() override;
    void Step() override;
    bool LetAnswer(const std::string& what);     // whoever has one
    bool HasAnswerBelow(const Node& brought) const { return AnswerBelow(brought).answer; }
    int Silences() const { return silences; }    // tries that got no other answer than that sound

private:
    struct Try {
        Node* piece;
        Vec2 from;                       // where the piece was
        Vec2 pressed, finger;            // where the finger came down, and where it has come to
        bool taken;                      // into the hand
        int heard;                       // answers, before the press
        int heardOnWay;                  // and before it came to where it was let go
        int sent = 0;                    // by rules, until then
        bool inHand = true, over = false, pinched = false;
    };
    struct Reply {
        Node* piece = nullptr;
        const Answer* answer = nullptr;
        bool isAboutIt = false;          // and not what "anything" is told
    };
    void Begin(const Pointer&);
    void Follow(const Pointer&);
    Node* SceneryAt(Vec2 canvasPoint) const;
    void React(const Try&);
    bool AnswerTry(const Try&, bool wasCarried);
    bool FetchTo(const Try&);
    bool ReactToPlace(Node& brought, bool inSilence, bool isLedOn);
    void ReactToPhone(const std::string& done);
    bool Answered(Node& piece, const std::string& what);
    Reply AnswerBelow(const Node& brought) const;
    void Give(const Answer&, Node& piece);

    LevelBase& level;
    std::map<int, Try> tries;            // by pointer
    int heard = 0, silences = 0;
    std::string done;                    // with the phone, in the frame before
};
