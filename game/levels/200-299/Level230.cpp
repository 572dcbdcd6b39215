/*
 * Plays a game of repeating in two modes, told apart by hasBegun. At first the brother echoes each
 * toy that is tapped. Tapping him makes him play the song, and from then on the taps are collected
 * in repeated and compared with it. A right copy wins, and a wrong one goes back to echoing.
 */
#include "game/levels/framework/Level.h"

// Once he has begun, it's her turn to repeat everything.
class Level230 : public LevelBase {
    PIECES(Node, toys, 4);               // duck, trumpet, bell, frog
    PIECE(Person, girl, brother);
    VALUE(std::vector<std::string>, sounds, words);
    // Numbers of toys, which also pick the entry in sounds and words. The bell comes twice.
    const std::vector<int> song = {0, 1, 2, 2, 3};
    std::vector<int> repeated;
    bool hasBegun = false;
    int echoes = 0;

    void Start() override {
        WhenTapped(brother, [this] { Begin(); });
        WhenTapped(toys, [this](int i) { hasBegun ? Repeat(i) : void(Echo(i)); });
    }

    void Sound(int toy) {
        Play(sounds[toy]);
        toys[toy].Punch(0.3f);
        toys[toy].SetMood("happy", 0.6f);
    }

    Routine Begin() {
        Lock lock(GetNode());
        hasBegun = true;
        // Tapping him again halfway through starts the song and her attempt afresh.
        repeated.clear();
        brother->SetFace("grinning-face");
        for (int toy : song) {
            Sound(toy);
            Say(brother, words[toy]);
            co_await Wait(0.9f);
        }
        Say(brother, "Your turn!");
    }

    Routine Echo(int toy) {
        Sound(toy);
        co_await Wait(0.7f);
        Say(brother, words[toy]);
        // Only every third echo goes on to the hint.
        if (++echoes % 3) co_return;
        co_await Wait(1);
        // He may have been tapped during that second, and then the hint is out of date.
        if (!hasBegun) Say(girl, "Can't YOU go first for once?");
    }

    void Repeat(int toy) {
        Sound(toy);
        Say(girl, words[toy]);
        repeated.push_back(toy);
        if (repeated.size() == 3) brother->SetFace("neutral-face");
        // A mistake isn't told at once: nothing is compared until she has played all five.
        if (repeated.size() < song.size()) return;
        if (repeated == song) return Win(Triumph());
        hasBegun = false;
        brother->SetFace("face-with-tongue");
        After(0.3f, [this] { Wrong(brother); });
    }

    Routine Triumph() {
        girl->SetFace("grinning-squinting-face");
        brother->SetFace("weary-face");
        brother->SetPose("scared");
        Say(brother, "Stop it!");
        co_await Wait(1.2f);
        Say(girl, "Stop it!");
    }
};
LEVEL(Level230);
