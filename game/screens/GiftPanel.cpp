/*
 * Shows either the button that opens the box or the note for tomorrow, as Gifts decides. Opening
 * records the day's box, adds the coins, then plays the burst and closes the panel.
 */
#include "game/GameManager.h"
#include "game/core/Gifts.h"
#include "game/screens/GiftBox.h"
#include "game/screens/Popup.h"

// A box with a few bulbs, once a day.
class GiftPanel : public Popup {
    PIECE(GiftBox, gift);
    PIECE(Node, open, tomorrow);

    void Start() override {
        Popup::Start();
        App& app = GetApp();
        bool canOpen = app.gifts.CanOpenBox();
        (canOpen ? tomorrow : open)->Hide();
        if (!canOpen) gift->GetNode().StopPlaying();
        WhenTapped(open, [this, &app] {
            app.gifts.BoxOpened();
            app.game.AddCoins(Gifts::boxBulbs);
            // Keeps a second tap from paying again before the panel closes.
            GetScene().StopInput();
            Play("dailyGift");
            gift->Open();
            open->Vanish();
            After(1.6f, [this] { Close(); });
        });
    }
};
SCRIPT(GiftPanel);
