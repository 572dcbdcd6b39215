/*
 * Takes a rating of one to five stars, with chosen serving as both answer and state: at 0 the send
 * button declines and goes on, above 0 it submits. Four or five stars are remembered as sent and
 * open the store. Either way ResumeLevel ends the screen, after a second of thanks if a rating was
 * given.
 */
#include "game/GameManager.h"
#include "game/core/Links.h"
#include "game/core/Outside.h"
#include "game/core/Stored.h"
#include "game/core/Strings.h"
#include "game/screens/Screen.h"

// Asks how the player likes the game, and whoever likes it to say so in the store.
class LevelRate : public Screen {
    PIECE(Person, face);
    PIECE(Label, send);
    PIECE(Node, correct);
    PIECES(Node, star, 5);
    PICTURE(full, empty);
    int chosen = 0;

    void Start() override {
        for (int i = 0; i < star.size(); i++) WhenTapped(star[i], [this, i] { Choose(i + 1); });
        send->SetText(GetApp().strings.Text("no_thanks"));
        WhenTapped(send, [this] { chosen ? Send() : GoOn(); });
    }

    void Choose(int stars) {
        static constexpr std::array faces = {"crying-face", "slightly-frowning-face", "slightly-smiling-face", "grinning-face", "star-struck"};
        chosen = stars;
        send->SetText(GetApp().strings.Text("rate_submit"));
        // Stars run from 1 to 5 and the faces from 0 to 4, so four stars show the grinning face.
        face->SetFace(faces[size_t(stars - 1)]);
        face->Punch(0.15f);
        for (int i = 0; i < star.size(); i++) star[i].SetPicture(i < stars ? full : empty);
    }

    void Send() {
        App& app = GetApp();
        // Locked for the second of thanks, so that the rating can be neither sent twice nor
        // changed.
        SetUsable(send, false);
        for (Node& each : star) SetUsable(each, false);
        if (chosen > 3) {
            Stored::rateSent.Set(app.preferences, 1);
            app.outside.Open(Links::store);
        }
        Play("correctAnswer");
        correct->PopIn();
        After(1, [this] {
            // Back at 0, another tap on send just goes on instead of opening the store again.
            chosen = 0;
            SetUsable(send, true);               // for when the next level can't be had
            GoOn();
        });
    }

    void GoOn() { GetApp().game.ResumeLevel(); }
};
SCRIPT(LevelRate);
