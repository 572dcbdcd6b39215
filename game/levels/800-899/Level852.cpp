/*
 * Tapping the man or the list puts on the next piece in the order, and dragging the underpants
 * onto the socks or trousers changes that order. Dress takes the pieces one by one and redraws the
 * man after each. Trousers without underpants beneath them end in Fly; getting through the whole
 * list ends in Read.
 */
#include "game/levels/framework/Level.h"

// Who puts his red underpants on over his trousers is a hero. Underneath he reads the news.
class Level852 : public LevelBase {
    PIECES(Node, clothes, 6);               // in the order of the list at first
    PIECE(Node, list, outside, tie);
    PIECE(Person, man, boy);
    enum { Socks, Trousers, Shirt, Tie, Underpants, Jacket };
    std::vector<int> order = {Socks, Trousers, Shirt, Tie, Underpants, Jacket};
    // How many entries at the front of the order are already on him; Wears searches just that
    // stretch.
    size_t worn = 0;

    void Start() override {
        for (int other : {Socks, Trousers}) WhenBrought(clothes[Underpants], clothes[other], [this, other] { Swap(other); });
        WhenTapped(man, [this] { Dress(); });
        WhenTapped(list, [this] { Dress(); });
    }

    bool Wears(int piece) { return std::find(order.begin(), order.begin() + long(worn), piece) != order.begin() + long(worn); }

    void Swap(int other) {
        auto under = std::find(order.begin(), order.end(), Underpants), outer = std::find(order.begin(), order.end(), other);
        // Nothing to swap if the underpants already come first, or if the other piece is on him.
        // From the starting order, trousers at 1 and underpants at 4 pass this test and change
        // places.
        if (under < outer || Wears(other)) return;
        Play("snap");
        // Both homes are read before either is set, or the two pieces would end up in one place.
        Vec2 here = clothes[Underpants].Home(), there = clothes[other].Home();
        clothes[Underpants].SetHome(there);
        clothes[other].SetHome(here);
        clothes[Underpants].MoveTo(there, 0.28f);
        clothes[other].MoveTo(here, 0.28f);
        std::iter_swap(under, outer);
        Say(man, "Oh? Well, if the list says so. I'm ready!");
    }

    void Dress() {
        int piece = order[worn++];
        Play("zip");
        clothes[piece].opacity = 0.35f;
        SetDraggable(clothes[piece], false);
        ShowClothes();
        // With the starting order this strikes on the second tap: socks, then trousers, and the
        // underpants still to come.
        if (piece == Trousers && !Wears(Underpants)) Res(Fly());
        else if (worn == order.size()) Win(Read());
    }

    void ShowClothes() {
        PersonLook look = LookOf("man");
        look.face = "neutral-face";
        // The outermost piece decides: a jacket hides whatever is under it, and the trunks remain
        // while neither shirt nor trousers are on.
        look.wears = Wears(Jacket) ? "suit" : Wears(Trousers) || Wears(Shirt) ? "shirt" : "trunks";
        look.shirt = Wears(Jacket) ? "#4b5f8f" : Wears(Shirt) ? "#ffffff" : "#ffc83d";
        look.trousers = Wears(Trousers) ? "#3b4a6b" : Wears(Underpants) ? "#e8303a" : "#f4f6fd";
        man->SetLook(look, width);
        tie->SetShown(Wears(Tie) && !Wears(Jacket));
    }

    Routine Fly() {
        co_await Wait(0.5f);
        outside->PopIn();
        boy->SetPose("cheer");
        Play("tada");
        Say(boy, "Hooray! Fly!");
    }

    Routine Read() {
        man->SetFace("face-with-raised-eyebrow");
        Say(man, "Good evening.");
        co_await Wait(1.2f);
        boy->SetFace("disappointed-face");
        Say(boy, "Oh. It's only the news.");
    }

    static constexpr float width = 170;
};
LEVEL(Level852);
