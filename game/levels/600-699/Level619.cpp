/*
 * Four pupils start with a quarter of knowledge each, and one of them needs all four to pass. Pour
 * moves a quarter from one to another, while Unlock brings out the words from which Fill tops a
 * pupil up. Both change quarters through Learn, which keeps ink and face in step with the number.
 * A full pupil wins through Pass when tapped or brought to the examiner, or when the examiner is
 * tapped.
 */
#include "game/levels/framework/Level.h"

// Four heads with a quarter each make a full one.
class Level619 : public LevelBase {
    PIECES(Node, pupils, 4);
    PIECES(Node, caps, 4);
    PIECES(Node, inks, 4);
    PIECES(Node, faces, 4);
    PIECE(Node, key, lockedBook, openBook, words, chair, stream);
    PIECE(Person, examiner);
    PICTURE(plain, blank, clever);
    VALUE(std::vector<std::string>, learnt);
    static constexpr int full = 4;
    std::vector<int> quarters = {1, 1, 1, 1};

    void Start() override {
        WhenBrought(key, lockedBook, [this] { Unlock(); });
        for (int who = 0; who < pupils.size(); who++) {
            // The handlers run long after these loops have ended, so who and other are captured by
            // value.
            for (int other = 0; other < pupils.size(); other++)
                if (other != who) WhenBrought(pupils[who], pupils[other], [=, this] { Pour(who, other); });
            WhenTapped(examiner, [=, this] { if (quarters[who] == full) Win(Pass(pupils[who])); });
        }
        WhenTapped(pupils, [this](int who) { Boast(who); });
        WhenBrought(pupils, words, [this](int who) { Fill(who); });
        // Win returns nothing but Ask returns a Routine; the cast gives both branches the same
        // type.
        WhenBrought(pupils, examiner, [this](int who) { quarters[who] == full ? Win(Pass(pupils[who])) : void(Ask(pupils[who])); });
    }

    void Boast(int who) {
        int known = quarters[who];
        if (known == full) return Win(Pass(pupils[who]));
        // The learnt line is for exactly one quarter, so with two or three the pupil complains of
        // being full instead.
        Say(pupils[who], known == 0 ? "La la la ..." : known == 1 ? learnt[who] : "It's getting rather full up here!");
    }

    void Learn(int who, int more) {
        int& known = quarters[who];
        known += more;
        // The ink's height is the number of quarters, so 3 stands three times as high as 1.
        inks[who].ScaleTo(Vec2{1, float(known)}, 0.4f);
        faces[who].SetPicture(known == full ? clever : known ? plain : blank);
        if (known == full) Say(examiner, "Ah, a clever one! Come here!");
    }

    Routine Pour(int from, int to) {
        Node &giver = pupils[from], &taker = pupils[to];
        if (!quarters[from]) co_return Refuse(giver, giver, "Nothing in here. Lovely!");
        // Pouring keeps the total at four, and then a full taker would mean an empty giver,
        // stopped above. This case comes up once Fill has added more.
        if (quarters[to] == full) co_return Refuse(giver, taker, "Thanks, I know that already.");
        Lock lock(GetNode());
        Play("swish");
        // Judged by the giver's home, since it has been dragged away from there. With its home to
        // the left of the taker, side is -1: it stops 110 to the left and tilts by -70.
        float side = giver.Home().x < taker.position.x ? -1 : 1;
        caps[from].Nudge({0, 70}, 1.6f);
        caps[to].Nudge({0, 50}, 1.6f);
        giver.TurnTo(side * 70, 0.3f);
        co_await giver.MoveTo(taker.position + Vec2{side * 110, 165}, 0.3f, Ease::InOutSine);
        Play("pour");
        stream->SetPlace(taker.position + Vec2{0, 155});
        stream->Appear(0.7f);
        Learn(from, -1);
        Learn(to, 1);
        co_await Wait(0.7f);
        giver.TurnTo(0, 0.25f);
        co_await giver.GoHome();
    }

    Routine Unlock() {
        Lock lock(GetNode());
        Play("switch");
        key->Vanish();
        co_await Wait(0.3f);
        Play("splash");
        lockedBook->ReplaceWith(openBook);
        words->FadeIn(0.4f);
        Say(pupils[2], "So that's what it's for!");
    }

    Routine Fill(int who) {
        if (quarters[who] == full) co_return Refuse(pupils[who], pupils[who], "I know it by heart!");
        Lock lock(GetNode());
        Play("water");
        caps[who].Nudge({70, 50}, 2);
        co_await pupils[who].MoveTo(words->position - Vec2{0, 200}, 0.3f, Ease::InOutSine);
        // A pupil with one quarter takes three rounds, 1.5 seconds; an empty one takes four, 2
        // seconds.
        while (quarters[who] < full) {
            Learn(who, 1);
            co_await Wait(0.5f);
        }
        co_await pupils[who].GoHome();
    }

    Routine Ask(Node& pupil) {
        Say(examiner, "Question one? Right! Question two?");
        co_await Wait(2);
        // The level may have been won during the two seconds above, and then the pupil keeps
        // quiet.
        if (!IsOver()) Say(pupil, "Er ...");
    }

    Routine Pass(Node& pupil) {
        co_await pupil.MoveTo(chair, 0.4f);
        Say(examiner, "And question nine?");
        co_await Wait(1.8f);
        Say(pupil, "There's a mistake in it, sir.");
        examiner->SetFace("flushed-face");
        Play("tada");
        co_await Wait(1);
    }
};
LEVEL(Level619);
