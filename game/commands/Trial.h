#pragma once
#include "game/commands/FreshLevel.h"
#include "game/commands/Moves.h"

#include <set>

// What comes of a move, the most telling first.
struct Outcome {
    enum Kind { Fails, Wins, Loses, Marks, Says, Changes, Sounds, Silence, Deaf, Wide } kind;
    std::string told;
    auto operator<=>(const Outcome&) const = default;
};

// A level after some steps, in which one move is tried. Beside it stands the same one, which nobody touches: where they
// differ, it's the player's doing.
class Trial {
public:
    Trial(App& one, App& other, const std::string& level, const std::vector<std::string>& before);
    std::vector<Move> Moves() const { return MovesIn(played.scene, played.player); }
    std::vector<std::string> Wide() const { return WideIn(played.scene); }
    std::vector<std::string> Deaf() const { return DeafIn(played.scene, played.player); }
    Outcome Try(const Move&);

private:
    struct Table : FreshLevel {
        Table(App&, const std::string& level);
        void Frame();
        int Sounds() const;                      // without the soft one of a touch
        std::vector<Node*> Pieces() const;       // without marks and what is said

        const int before = app.audio.Begun();
        std::vector<std::string> words;
        std::set<const Node*> read;              // the bubbles with those words
        Outcome::Kind mark = Outcome::Silence;   // none yet
    };
    struct Pair {                                // a piece on either table
        Node *played, *alone;
        PicturePtr usual, usualAlone;            // its looks at first
        Transform last;
        bool changed = false;
        bool Differs(bool touched) const;
    };
    void Frame();
    void Watch(const Node* touched);
    bool Compare(const Node* touched);
    std::string Words() const;
    std::string Changes() const;

    Table played, alone;
    std::vector<Pair> pairs;
};
