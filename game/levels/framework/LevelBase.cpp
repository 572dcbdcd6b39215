/*
 * Turns the rules of a level into handlers on its pieces, and carries a level from its first win
 * or loss to the final signal. The When methods attach the component that notices an event and add
 * the action to its signal, many of them through ByHand(), which silences a rule once over is set.
 * Win() and Res() both lead to End(), which sets over, and then to Close(), which waits, shows the
 * mark and reports. The rest lets pieces answer, speak and refuse, or serves the scripts with
 * small helpers.
 */
#include "game/levels/framework/LevelBase.h"

#include "engine/draw/Pictures.h"
#include "game/levels/framework/Answers.h"
#include "game/levels/framework/Bring.h"
#include "game/levels/framework/Gaze.h"
#include "game/levels/framework/Handle.h"
#include "game/levels/framework/Hands.h"
#include "game/levels/framework/Hold.h"
#include "game/levels/framework/Lean.h"
#include "game/levels/framework/Pencil.h"
#include "game/levels/framework/Pinch.h"
#include "game/levels/framework/ShakeDetector.h"
#include "game/levels/framework/Slots.h"
#include "game/levels/framework/Speech.h"
#include "game/levels/framework/Swipe.h"
#include "game/levels/framework/Tap.h"
#include "game/levels/framework/TurnDetector.h"
#include "game/levels/framework/Watch.h"

#include <algorithm>

LevelBase::LevelBase() = default;
LevelBase::~LevelBase() = default;

// The flag is read when the rule fires, not when it is added, so rules from the start of the level
// fall silent the moment it ends.
Action LevelBase::ByHand(Action rule) const {
    return [this, rule = std::move(rule)] { if (!over) rule(); };
}

void LevelBase::WhenTapped(Each pieces, EachAction action) {
    action.Tell(pieces, [this](Node& piece, Action then) { piece.Need<Tap>().tapped.Add(ByHand(std::move(then))); });
}

void LevelBase::WhenTaken(Each pieces, EachAction action) {
    action.Tell(pieces, [this](Node& piece, Action then) { piece.Need<Drag>().taken.Add(ByHand(std::move(then))); });
}

void LevelBase::WhenDropped(Each pieces, EachAction action) {
    action.Tell(pieces, [this](Node& piece, Action then) { piece.Need<Drag>().dropped.Add(ByHand(std::move(then))); });
}

// Not wrapped in ByHand(): a piece may still be on its flight when the level ends, and its rule
// runs all the same.
void LevelBase::WhenHome(Each pieces, EachAction action) {
    action.Tell(pieces, [](Node& piece, Action then) { piece.Need<Drag>().cameHome.Add(std::move(then)); });
}

static Bring& NeedBring(Node& piece, Node& goal) {
    // Before the early return, because a piece that already has its Bring may get a new goal here,
    // which needs a collider too.
    for (Node* one : {&piece, &goal}) one->Need<Collider>();
    if (auto* known = piece.Get<Bring>()) return *known;
    Drag& drag = piece.Need<Drag>();
    Bring& bring = piece.Need<Bring>();
    // Connected only when the Bring is new, so that a piece with several goals still handles each
    // drop once.
    drag.dropped.Add([&bring] { bring.Drop(); });
    return bring;
}

void LevelBase::WhenBrought(Each pieces, Each goals, EachAction action) {
    action.Tell(pieces, goals, [this](Node& piece, Node& goal, Action rule) {
        Action then = ByHand(std::move(rule));
        NeedBring(piece, goal).Add(goal, then);
        // If the goal can be dragged too, carrying it to the piece has to count as well, so the
        // same rule is added the other way round.
        if (goal.Get<Drag>()) NeedBring(goal, piece).AddReturn(piece, std::move(then));
    });
}

static void TellPassing(Node& piece, Node& other, Action action) {
    Drag& drag = piece.Need<Drag>();
    Collider& own = piece.Need<Collider>();
    Collider& wanted = other.Need<Collider>();
    // Shared by all the handlers below: the rule fires once per contact, and again only after the
    // two have parted or the piece was taken anew.
    auto told = std::make_shared<bool>(false);
    auto meet = [=, &drag, &wanted](Collider& met) {
        if (&met != &wanted || !drag.IsHeld() || *told) return;
        *told = true;
        action();
    };
    own.entered.Add(meet);
    // A piece that already touches the other when it is taken won't enter it again, so staying has
    // to count too.
    own.stayed.Add(meet);
    own.left.Add([=, &wanted](Collider& left) { if (&left == &wanted) *told = false; });
    drag.taken.Add([=] { *told = false; });
}

void LevelBase::WhenPasses(Each pieces, Each others, EachAction action) {
    action.Tell(pieces, others, [this](Node& piece, Node& other, Action then) { TellPassing(piece, other, ByHand(std::move(then))); });
}

void LevelBase::WhenStays(Node& piece, Node& zone, float seconds, Action action) {
    // Each entering and each leaving raises the count, and a timer acts only if its number is
    // still the current one. Enter (1), leave (2), enter again (3): the first timer finds 3
    // instead of 1 and does nothing, the second acts if the piece is still there.
    auto visits = std::make_shared<int>(0);
    WhenMeet(piece, zone, [=, this] {
        After(seconds, [=, now = ++*visits] { if (*visits == now) action(); });
    });
    WhenApart(piece, zone, [=] { ++*visits; });
}

void LevelBase::WhenMeet(Each ones, Each others, EachAction action) {
    action.Tell(ones, others, [](Node& one, Node& other, Action then) {
        Collider& wanted = other.Need<Collider>();
        one.Need<Collider>().entered.Add([=, &wanted](Collider& met) { if (&met == &wanted) then(); });
    });
}

void LevelBase::WhenApart(Each ones, Each others, EachAction action) {
    action.Tell(ones, others, [](Node& one, Node& other, Action then) {
        Collider& wanted = other.Need<Collider>();
        one.Need<Collider>().left.Add([=, &wanted](Collider& left) { if (&left == &wanted) then(); });
    });
}

void LevelBase::WhenSwiped(Each pieces, EachAction action) {
    action.Tell(pieces, [this](Node& piece, Action then) { piece.Need<Swipe>().swiped.Add(ByHand(std::move(then))); });
}

void LevelBase::WhenSwiped(Each pieces, const std::string& way, EachAction action) {
    action.Tell(pieces, [&](Node& piece, Action then) { piece.Need<Swipe>().Towards(way).Add(ByHand(std::move(then))); });
}

void LevelBase::When(const std::function<bool()>& condition, Action action) {
    GetNode().Add(std::make_unique<Watch>([=, this] { return !over && condition(); }, std::move(action)));
}

void LevelBase::WhenPinched(Node& piece, float scale, Action action) {
    Pinch& pinch = piece.Need<Pinch>();
    // The limits only ever widen, so several rules on one piece can all be reached. For a scale of
    // 2 the maximum becomes at least 2, and the rule waits for growth; up to 1 it waits for
    // shrinking.
    pinch.min = std::min(pinch.min, scale);
    pinch.max = std::max(pinch.max, scale);
    // Height is compared because Gaze may make scale.x negative to mirror a piece.
    When([&piece, scale] { return scale > 1 ? piece.scale.y >= scale : piece.scale.y <= scale; }, std::move(action));
}

void LevelBase::WhenShaken(Action action) {
    GetNode().Need<ShakeDetector>().shaken.Add(ByHand(std::move(action)));
}

void LevelBase::WhenTurned(Device::Pose wanted, Action action) {
    GetNode().Need<TurnDetector>().turned.Add([=, action = ByHand(std::move(action))](Device::Pose held) {
        if (held == wanted) action();
    });
}

const Device& LevelBase::Phone() const {
    return GetScene().engine.device;
}

void LevelBase::Win(float seconds) {
    End(true, {}, seconds);
}

void LevelBase::Win(Routine ending) {
    End(true, std::move(ending));
}

void LevelBase::Res(float seconds) {
    End(false, {}, seconds);
}

void LevelBase::Res(Routine ending) {
    End(false, std::move(ending));
}

// The first ending counts: a later one is dropped unplayed. The flag is set before ended is told,
// so a rule that calls Win() or Res() from there changes nothing.
void LevelBase::End(bool won, Routine ending, float seconds) {
    if (over) {
        ending.Drop();
        return;
    }
    over = true;
    GetScene().StopInput();
    Speech::Outshout(GetScene());
    ended(won);
    // Who has only looked on, asked or thought did nothing wrong: it all happens again.
    Close(won, won || (HasPlayerActed() && !IsThinking()), std::move(ending), seconds);
}

// The mark would cover the last words.
Routine LevelBase::Close(bool won, bool isMarked, Routine ending, float seconds) {
    co_await ending;
    co_await Wait(seconds);
    // Asked only now, so that whatever was said during the ending and the wait is counted.
    co_await Wait(Speech::SecondsLeft(GetScene()));
    StopSounds();
    if (isMarked) co_await ShowMark(won ? "correct" : "wrong", GetNode().Middle());
    won ? passed() : failed();
}

bool LevelBase::HasPlayerActed() const {
    auto* hands = GetNode().Get<Hands>();
    return !hands || hands->HaveActed();
}

// A loss 4 seconds after the last action gets its mark, one after 7 seconds doesn't. Without Hands
// both this and HasPlayerActed() are true, so a loss goes unmarked.
bool LevelBase::IsThinking() const {
    constexpr double seconds = 6;
    auto* hands = GetNode().Get<Hands>();
    return !hands || hands->Resting() > seconds;
}

// Before the player has done anything there is no mark, and the follow-up comes after a second.
// Otherwise the mark appears, and if something is to follow, input rests until the mark is gone.
void LevelBase::Wrong(Node& at, Action then) {
    if (!HasPlayerActed()) {
        if (then) After(1, std::move(then));
        return;
    }
    Tween mark = ShowMark("wrong", at.Middle());
    if (!then) return;
    GetScene().StopInput();
    mark.Then([this, then = std::move(then)] {
        // If the level ended while the mark was up, input stays off. It is set before then(), so
        // that an ending started there can switch it off again.
        GetScene().takesInput = !over;
        then();
    });
}

// A mark stands upright, however the level is turned, and removes itself after a second.
Tween LevelBase::ShowMark(const std::string& name, Vec2 place) {
    Scene& scene = GetScene();
    Node& mark = scene.Add(std::make_unique<Node>(scene, "mark"), scene.root);
    mark.SetPicture(*scene.engine.pictures.Named(name));
    mark.size = {260, 260};
    // The mark hangs from the root of the scene, not from the level, so the place is converted
    // through the view.
    mark.position = scene.view.Out(place);
    mark.steady = true;
    mark.takesTouches = false;
    mark.PopIn(0.25f);
    marked(name == "correct");
    Play(name == "wrong" ? "wrongAnswer" : "correctAnswer");
    // The move by nothing serves as a timer of one second. Its tween is returned so that callers
    // can wait for it or add what comes next.
    return mark.MoveBy({0, 0}, 1).Then([&mark] { mark.Destroy(); });
}

void LevelBase::Say(Node& who, const std::string& text) {
    Play("talk");
    Speech::Say(who, text);
    if (over) Speech::Outshout(GetScene());
}

void LevelBase::Teach(Node& piece, const std::string& what, const std::string& says) {
    if (what == "tap") piece.Need<Handle>();
    Answer& answer = piece.Need<Answers>().to[what];
    // Only who answers survives; everything else from an earlier answer to the same thing is
    // cleared.
    Node* by = answer.by;
    answer = {};
    answer.says = says;
    answer.by = by;
}

void LevelBase::Refuse(Node& piece, Node& who, const std::string& text) {
    SendHome(piece);
    who.Shake(10);
    text.empty() ? void(Play("no")) : Say(who, text);
}

bool LevelBase::LetAnswer(const std::string& what) {
    bool any = false;
    // The call stands before "|| any", so every shown piece gets its turn even after one has
    // answered.
    GetNode().ForEach([&](Node& piece) { any = (piece.IsShown() && LetAnswer(piece, what)) || any; });
    return any;
}

bool LevelBase::LetAnswer(Node& piece, const std::string& what) {
    const Answer* answer = Answers::Of(piece, what);
    if (answer) Give(*answer, piece);
    return answer;
}

// Face, mood and words belong to the one who answers, who may be another than the piece that was
// tried; the mark for a wrong try appears at the piece itself.
void LevelBase::Give(const Answer& answer, Node& piece) {
    Node& who = answer.by ? *answer.by : piece;
    auto* person = dynamic_cast<Person*>(&who);
    if (person && !answer.face.empty()) person->SetFace(answer.face, 2);
    if (!answer.mood.empty()) who.SetMood(answer.mood, 2);
    if (answer.shows) answer.shows->Appear(1.5f);
    if (!answer.sound.empty()) Play(answer.sound);
    if (!answer.says.empty()) Say(who, answer.says);
    if (answer.wrong) Wrong(piece);
}

Slots& LevelBase::SwapPlaces(const std::string& pieces, Action changed) {
    return GetNode().Add(std::make_unique<Slots>(*this, Named(pieces), std::move(changed)));
}

void LevelBase::LookAhead(Node& animal) {
    animal.Need<Gaze>();
}

void LevelBase::SortByHeight() {
    std::vector<Node*> row = GetNode().Children();
    std::erase_if(row, [](Node* piece) { return piece->everywhere; });
    // Highest first, and each then goes to the front, so the lowest ends up foremost: lower edges
    // of 300, 100 and 200 are drawn as 300, 200, 100. Equal heights keep their order, and pieces
    // marked everywhere end up behind the rest.
    std::ranges::stable_sort(row, std::greater(), [](Node* piece) { return piece->Bounds().low.y; });
    for (Node* piece : row) piece->ToFront();
}

Vec2 LevelBase::RandomPoint(const Node& within) {
    Rect bounds = within.Bounds();
    return {Random(bounds.low.x, bounds.high.x), Random(bounds.low.y, bounds.high.y)};
}

void LevelBase::Ask(Label& question, int number) {
    Scene& scene = GetScene();
    // The text is looked up at run time, so its placeholder can't be checked by the compiler; a
    // malformed one throws here.
    question.SetText(fmt::format(fmt::runtime(scene.engine.text(scene.name, "question")), number));
}

void LevelBase::AddHold(const Each& pieces, float seconds, bool rubs, const EachAction& action) {
    action.Tell(pieces, [=, this](Node& piece, Action then) {
        // Add instead of Need, because seconds and rubs are fixed in each Hold: two rules with
        // different times on one piece need one each.
        piece.Add(std::make_unique<Hold>(seconds, rubs)).held.Add(ByHand(std::move(then)));
    });
}

void LevelBase::WhenHeld(Each pieces, float seconds, EachAction action) {
    AddHold(pieces, seconds, false, action);
}

void LevelBase::WhenRubbed(Each pieces, float seconds, EachAction action) {
    AddHold(pieces, seconds, true, action);
}

float LevelBase::HeldShare(const Node& piece) {
    auto* hold = piece.Get<Hold>();
    // A share of 0 would look like a piece that nobody is holding, so a missing rule is reported
    // instead.
    if (!hold) throw std::runtime_error("no rule waits for " + piece.name + " to be held");
    return hold->Share();
}

void LevelBase::WhenDrawn(Each pieces, EachAction action) {
    action.Tell(pieces, [this](Node& piece, Action then) { GetNode().Need<Pencil>().Through(piece).Add(ByHand(std::move(then))); });
}

void LevelBase::WhenLifted(Action action) {
    GetNode().Need<Pencil>().lifted.Add(ByHand(std::move(action)));
}

const std::vector<Vec2>& LevelBase::Drawn() {
    return GetNode().Need<Pencil>().Points();
}

void LevelBase::WhenHandsOff(Action action) {
    GetNode().Need<Hands>().lifted.Add(ByHand(std::move(action)));
}

bool LevelBase::IsUpsideDown(const Node& piece) const {
    bool turned = std::abs(Signed(piece.World().angle)) > 90;
    // Seen by the player: a piece turned by 180 degrees is upside down on an upright phone, but
    // not when the phone is upside down as well.
    return turned != (GetScene().engine.device.GetPose() == Device::Pose::UpsideDown);
}

void LevelBase::FallAsHeld(float gravity) {
    GetNode().Need<Lean>().gravity = gravity;
}

std::vector<std::string> Characters(const std::string& text) {
    std::vector<std::string> characters;
    for (char byte : text) {
        // In UTF-8 the bytes after the first of a character have the form 10xxxxxx. "aé" is 61 C3
        // A9: 61 and C3 each begin an entry, and A9 joins C3. The text must not begin with such a
        // byte, as there would be no entry to join.
        bool goesOn = (byte & 0xC0) == 0x80;
        if (goesOn) characters.back() += byte;
        else characters.emplace_back(1, byte);
    }
    std::erase(characters, "\u200b");            // between phrases
    return characters;
}
