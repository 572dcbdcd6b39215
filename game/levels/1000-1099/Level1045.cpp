/*
 * Writes a T on the sign with a one as its stem and a line as its top. Add() seats the strokes
 * there in either order and wins with the second, while laying the line on the one wins at once.
 * Both ways end in Enter(), where the boy reads the word and runs to the shop.
 */
#include "game/levels/framework/Level.h"

// A T is a 1 with a line on top.
class Level1045 : public LevelBase {
    PIECE(Node, sign, slot, stem, top, one, line, eight, door, window);
    PIECE(Person, boy);
    int strokes = 0;

    void Start() override {
        WhenBrought(one, sign, [this] { Add(one, stem, "One oy? That won't last long."); });
        WhenBrought(line, sign, [this] { Add(line, top, "MINUS OYS? That's even worse!"); });
        WhenBrought(line, one, [this] { Win(Enter()); });        // wherever that is
        WhenBrought(eight, sign, [this] { Refuse(eight, boy, "BOYS? No, thanks. I've already got a brother."); });
        WhenSwiped(slot, [this] { Say(boy, "A T! Oh. The wind's blown it away."); });
    }

    void Add(Node& stroke, Node& place, const std::string& joke) {
        Play("snap");
        Write(stroke, place);
        if (++strokes == 2) Win(Enter());
        else Say(boy, joke);
    }

    void Write(Node& stroke, Node& place) {
        stroke.SeatOn(place);
        // The size comes from the slot, so a change to its scale changes both strokes.
        stroke.ScaleTo(slot->scale.x, 0.25f);
    }

    Routine Enter() {
        Play("wow");
        // Both strokes are written here once more, because laying the line on the one skips Add()
        // and may leave them off the sign.
        Write(one, stem);
        Write(line, top);
        sign->Punch(0.06f);
        boy->SetFace("star-struck");
        Say(boy, "TOYS!");
        co_await Wait(0.6f);
        Play("steps");
        boy->SetPose("run");
        boy->ScaleTo(0.8f, 0.8f);
        co_await boy->MoveTo(door, 0.8f);
        Play("bell");
        boy->SetPose("cheer");
        co_await boy->MoveTo(window, 0.5f);
        Play("drum");
        co_await Wait(0.8f);
        boy->SetPose("stand");
        boy->SetFace("astonished-face");
        Say(boy, "Hey! It's gone back up to 80!");
    }
};
LEVEL(Level1045);
