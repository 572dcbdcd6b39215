/*
 * Two jobs are open at once and may be done in either order: a spider on both eyelids, and a blush
 * on the cheeks. The napkin has to wipe the jam off the mouth first, because the stain it gets
 * there is what colours the cheeks. PutOn and Blush both end in CheckWin, so whichever comes last
 * wins.
 */
#include "game/levels/framework/Level.h"

// The jam round his mouth is for his cheeks, and two spiders are long black lashes.
class Level427 : public LevelBase {
    PIECES(Node, spiders, 2);
    PIECES(Node, eyelids, 2);
    PIECES(Node, cheeks, 2);
    PIECE(Node, napkin, stain, mouth, jam, blush, dragon);
    int lashes = 0;

    void Start() override {
        WhenBrought(napkin, mouth, [this] { Wipe(); });
        WhenBrought(napkin, cheeks, [this] { stain->IsShown() ? Blush() : Refuse(napkin, dragon, "Clean, but pale."); });
        WhenBrought(spiders, eyelids, [&, this](Node& spider, Node& eyelid) { PutOn(spider, eyelid); });
    }

    void Wipe() {
        if (!jam->IsShown()) return;
        Play("brush");
        jam->Vanish();
        stain->Show();
    }

    void Blush() {
        Play("kiss");
        blush->FadeIn(0.4f);
        CheckWin();
    }

    void PutOn(Node& spider, Node& eyelid) {
        // The eyelid's collider doubles as its mark for being free. Once it's off, a second spider
        // is ignored and lashes can't count the same eyelid twice.
        if (!eyelid.Need<Collider>().IsOn()) return;
        eyelid.Need<Collider>().SetOn(false);
        Play("snap");
        spider.SeatOn(eyelid);
        lashes++;
        CheckWin();
    }

    void CheckWin() {
        if (lashes < eyelids.size() || !blush->IsShown()) return;
        Win(2);
        Play("laugh");
        for (Node& spider : spiders) spider.Shake(6, 1.5f);
        Say(dragon, "Hee hee! Save me!");
    }
};
LEVEL(Level427);
