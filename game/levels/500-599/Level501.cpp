/*
 * Hands three medals to four guests and wins if each goes to the one it's due to. Enter gives
 * every guest two ways in, a tap for the next medal or a medal dragged over, and both lead to
 * Award. Award keeps track of the guests in honoured and of the medals in given. When the third is
 * handed out, allRight chooses between Marvel and ShakeHead.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>
#include <fmt/format.h>

// They wear them already: the gold in the mouth, the silver on the head, and the bronze all over.
class Level501 : public LevelBase {
    PIECE(Person, judge, athlete, oldMan, lady);
    PIECE(Node, tanned, towel, needles);
    PIECES(Node, medals, 3);
    // Doubles as the index into medals, metals and given. None is 3, which no medal has, so any
    // medal for the athlete spoils allRight; honoured has a fourth place for him.
    enum { Gold, Silver, Bronze, None };
    const std::vector<std::string> metals = {"Gold", "Silver", "Bronze"};
    bool honoured[4] = {}, given[3] = {}, covered = true, allRight = true;

    void Start() override {
        Enter(oldMan, Gold, "I only bite gold!");
        Enter(lady, Silver, "That doesn't go with my hair.");
        Enter(tanned, Bronze, "This colour took me three weeks!");
        Enter(athlete, None, "Who else?");
        WhenTapped(towel, [this] { Uncover(); });
    }

    // Whoever is tapped gets the next medal.
    void Enter(Node& guest, int due, const std::string& comment) {
        // due and comment are copied, because the string made for the call is gone once Enter has
        // returned. guest is a piece of the level and stays a reference.
        WhenTapped(guest, [=, this, &guest] {
            // A tap on the covered guest just takes the towel off. Otherwise the first medal not
            // yet given is looked up: with gold gone that's 1, silver.
            if (due == Bronze && covered) Uncover();
            else Award(guest, due, comment, int(std::ranges::find(given, false) - given));
        });
        WhenBrought(medals, guest, [=, this, &guest](int medal) { Award(guest, due, comment, medal); });
    }

    void Uncover() {
        Play("swish");
        covered = false;
        towel->FadeOut(0.5f);
        towel->MoveBy({60, -90}, 0.5f);
        Say(tanned, "Hey! I'm not done yet!");
    }

    void Award(Node& guest, int due, const std::string& comment, int medal) {
        if (due == Bronze && covered) {
            Uncover();
            // Another medal does no more than pull off the towel, and he can still be honoured
            // later. Bronze goes on and is awarded in the same go.
            if (medal != Bronze) return;
        }
        // Marks the guest and returns the old mark, so a second medal is refused before it's
        // counted as given.
        if (std::exchange(honoured[due], true)) return Say(guest, "One's plenty.");
        Play("clap");
        given[medal] = true;
        SetDraggable(medals[medal], false);
        medals[medal].SeatOn(guest);
        Say(guest, due == medal ? fmt::format("{}? For me?", metals[medal]) : comment);
        allRight = allRight && due == medal;
        // Nothing is judged until all three are out, so an early mistake shows at the end.
        if (std::ranges::count(given, false)) return;
        if (allRight) Win(Marvel());
        else Res(ShakeHead());
    }

    Routine ShakeHead() {
        co_await Wait(1);
        judge->SetFace("face-with-raised-eyebrow");
        judge->Shake(14);
        Say(judge, "Hmm, the colours don't quite match.");
    }

    Routine Marvel() {
        oldMan->SetFace("astonished-face");
        lady->SetFace("astonished-face");
        co_await Wait(1.5f);
        medals[Silver].MoveTo(needles, 0.4f);
        lady->SetFace("smiling-face-with-smiling-eyes");
        Play("cry");
        // Three medals for four guests leave one without, and when all is right that's him.
        athlete->SetFace("loudly-crying-face");
        athlete->SetPose("scared");
    }
};
LEVEL(Level501);
