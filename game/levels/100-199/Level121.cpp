/*
 * The director's word flashes again and again until the level is over. Cake and word brought
 * together, or the megaphone brought to the cake, call Cut, which wins and swaps the cake for two
 * halves.
 */
#include "game/levels/framework/Level.h"

// The director has been shouting for it all day: put the cake below his "CUT!".
class Level121 : public LevelBase {
    PIECE(Node, cake, left, right, word, megaphone);
    PIECES(Person, pirates, 2);

    void Start() override {
        Shout();
        WhenBrought(cake, word, [this] { Cut(); });
        WhenBrought(megaphone, cake, [this] { Cut(); });
    }

    Routine Shout() {
        while (!IsOver()) {
            Play("horn");
            word->FadeIn(0.1f);
            // The fades aren't awaited but run inside the waits, so a round takes 3.5 seconds.
            co_await Wait(1.5f);
            word->FadeTo(0.25f, 0.5f);
            co_await Wait(2);
        }
    }

    void Cut() {
        Win();
        Play("crack");
        left->SetPlace(cake->Place() - Vec2{60, 0});
        right->SetPlace(cake->Place() + Vec2{60, 0});
        cake->Hide();
        for (Node& half : Pieces{left, right}) half.Show();
        // Negative when the cake is held above its home: home at -200 and cake at 50 give -250,
        // and both halves drop to the old height. An unmoved cake gives 0, and they only slide
        // apart.
        float fall = cake->Home().y - cake->position.y;
        left->MoveBy({-50, fall}, 1);
        right->MoveBy({50, fall}, 1);
        for (Person& pirate : pirates) pirate.SetFace("face-savoring-food");
    }
};
LEVEL(Level121);
