/*
 * Tapping the key sounds the horn and flashes the lamps, tapping corr wins through DigOut, and
 * tapping one of the wrongs runs Fail. Fail shows that heap's surprise, puts the heap back and
 * gives Wrong a call to Plough. Plough then mixes up the places of all four heaps, so a mistake
 * changes where they stand but not which one is right.
 */
#include "game/levels/framework/Level.h"

#include "engine/scene/Engine.h"

// Nobody digs for a car that answers its key.
class Level354 : public LevelBase {
    PIECES(Node, wrongs, 3);
    PIECES(Node, surprises, 3);
    PIECE(Node, corr, lamps, car, key, plough);
    PIECE(Person, woman);
    const std::vector<std::string> complaints = {"Do you mind?", "One scoop or two?", "Is this my car? Is it spring yet?"};

    void Start() override {
        WhenTapped(wrongs, [this](int i) { Fail(i); });
        WhenTapped(corr, [this] { Win(DigOut()); });
        WhenTapped(key, [this] { Beep(); });
    }

    Routine Beep() {
        // The lock lives as long as the routine, waits included, so it covers both blinks: 2 x
        // (0.25 + 0.15) = 0.8 seconds.
        Lock lock(key);
        key->Punch(0.2f);
        for (int i = 0; i < 2; i++) {
            Play("horn");
            lamps->Show();
            co_await Wait(0.25f);
            lamps->Hide();
            co_await Wait(0.15f);
        }
    }

    Routine Fail(int i) {
        Lock lock(GetNode());
        Play("scratch");
        // The heap may have been moved by Plough before, so its surprise takes the place from it
        // each time.
        surprises[i].position = wrongs[i].position + Vec2{0, 20};
        wrongs[i].ReplaceWith(surprises[i]);
        Say(surprises[i], complaints[i]);
        co_await Wait(reading / 2);
        surprises[i].ReplaceWith(wrongs[i]);
        Wrong(wrongs[i], [this] { Plough(); });
    }

    // The snow plough comes past and mixes them up.
    void Plough() {
        Play("engine");
        plough->position.x = -650;
        plough->MoveXTo(650, 1.4f);
        std::vector<Node*> heaps = {&wrongs[0], &wrongs[1], &wrongs[2], &corr.Get()};
        std::vector<Vec2> places;
        // The places are copied before any heap moves. Shuffling the copy gives each heap one
        // place of its own, which may be its old one.
        for (Node* heap : heaps) places.push_back(heap->position);
        GetScene().engine.random.Shuffle(places);
        for (size_t i = 0; i < heaps.size(); i++) heaps[i]->MoveTo(places[i], 0.6f);
    }

    Routine DigOut() {
        Play("scratch");
        car->position = corr->position;
        corr->ReplaceWith(car);
        car->Punch(0.1f);
        co_await Wait(0.6f);
        Play("door");
        woman->Hide();
        co_await Wait(0.8f);
        woman->Show();
        woman->SetFace("smiling-face-with-sunglasses");
        Say(woman, "That's better!");
    }
};
LEVEL(Level354);
