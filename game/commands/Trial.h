#pragma once
#include "game/App.h"
#include "game/commands/StepPlayer.h"
#include "game/levels/framework/LevelBase.h"

#include <set>

// What the player can do next.
struct Move {
    std::string verb, piece, rest;               // "drag", "tea", "to man"; what is done with the phone has no piece
    std::string Step() const;
};

// What comes of it, the most telling first.
struct Outcome {
    enum Kind { Fails, Wins, Loses, Marks, Says, Changes, Sounds, Silence } kind;
    std::string told;
    auto operator<=>(const Outcome&) const = default;
};

// A level after some steps, in which one move is tried. Beside it stands the same one, which nobody touches: where they
// differ, it's the player's doing.
class Trial {
public:
    Trial(App& one, App& other, const std::string& level, const std::vector<std::string>& before);
    std::vector<Move> Moves() const;
    Outcome Try(const Move&);

private:
    struct Table {
        Table(App&, const std::string& level);
        ~Table();
        void Frame();
        int Sounds() const;                      // without the soft one of a touch
        std::vector<Node*> Pieces() const;       // without marks and what is said

        App& app;
        Scene& scene;
        LevelBase& level;
        StepPlayer player;
        int before = app.audio.Begun();          // sounds
        std::vector<std::string> words;
        std::set<const Node*> read;              // the bubbles with those words
        Outcome::Kind mark = Outcome::Silence;   // none yet
    };
    struct Pair {                                // a piece on either table
        Node *played, *alone;
        PicturePtr usual, usualAlone;            // its looks at first
        Transform last;
        bool changed = false;
    };
    void Frame();
    bool Compare(const Node* touched);
    void Watch(const Node* touched);
    std::string Changes() const;
    Outcome Judge() const;

    Table played, alone;
    std::vector<Pair> pairs;
};

// As steps speak of them: "tea", "pigs[2]".
std::string NameOf(const Node& piece);
