#pragma once
#include "engine/scene/Scene.h"

#include <map>

class LevelBase;

// No touch meets silence. Whatever a player tries, something is to be heard: if not from a rule of the level, then the
// piece's own answer, and where it has none a soft sound with a little nudge.
class Echo : public Component {
public:
    explicit Echo(LevelBase& level) : level(level) {}
    std::unique_ptr<Component> Copy() const override { return std::make_unique<Echo>(level); }
    Order GetOrder() const override { return Order::Input; }
    void Start() override;
    void Step() override;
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
    void Begin(const Pointer&);
    void Follow(const Pointer&);
    Node* SceneryAt(Vec2 canvasPoint) const;
    void React(const Try&);
    bool AnswerTry(const Try&, bool wasCarried);
    bool FetchTo(const Try&);
    bool ReactToPlace(Node& brought, bool inSilence, bool isLedOn);
    void ReactToPhone(const std::string& done);

    LevelBase& level;
    std::map<int, Try> tries;            // by pointer
    int heard = 0, silences = 0;
    std::string done;                    // with the phone, in the frame before
};
