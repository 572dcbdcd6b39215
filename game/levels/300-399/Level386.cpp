#include "game/levels/framework/Level.h"

#include <algorithm>

// Each egg is beaten at its own game: the hare outruns one, the owl checkmates one, and eight arms box one.
class Level386 : public LevelBase {
    PIECES(Node, cards, 3);              // octopus, hare, owl
    PIECES(Node, enemies, 3);            // runner, chess player, boxer
    PIECES(Node, dust, 3);
    PIECE(Node, battleButton, bowl, beatenEggs);
    PIECE(Person, cook);
    VALUE(std::vector<std::string>, excuses);
    static constexpr int beats[] = {2, 0, 1};         // whom each card can beat
    int shelves[3] = {0, 1, 2};                        // on which each card stands
    std::vector<Vec2> places;

    void Start() override {
        for (int i = 0; i < cards.size(); i++) {
            places.push_back(cards[i].position);
            for (int j = 0; j < cards.size(); j++) {
                WhenBrought(cards[i], enemies[j], [this, i, j] { Send(i, j); });
                if (i != j) WhenBrought(cards[i], cards[j], [this, i, j] { Send(i, shelves[j]); });
            }
        }
        WhenTapped(battleButton, [this] { if (std::ranges::none_of(cards, &Node::IsHeld)) Fight(); });
    }

    // Whoever stands there already changes places with it.
    void Send(int card, int shelf) {
        Say(cards[card], "I'm ready, coach. Ring the bell!");
        if (shelves[card] == shelf) return;
        Play("swish");
        int other = int(std::ranges::find(shelves, shelf) - shelves);
        std::swap(shelves[card], shelves[other]);
        for (int one : {card, other}) {
            cards[one].SetHome(places[shelves[one]]);
            cards[one].GoHome();
        }
    }

    Routine Fight() {
        Lock lock(GetNode());
        Play("bell");
        for (Node& card : cards) card.MoveXTo(-60, 1, Ease::InQuad);
        for (Node& enemy : enemies) enemy.MoveXTo(60, 1, Ease::InQuad);
        co_await Wait(1);
        Play("punch");
        int beaten = 0;
        for (int i = 0; i < cards.size(); i++) {
            int enemy = shelves[i];
            dust[enemy].Appear(1);
            if (enemy == beats[i]) {
                enemies[enemy].Hide();
                beaten++;
            } else {
                cards[i].TurnBy(100, 0.3f);
                if (enemy != 1) Say(cards[i], excuses[i]);     // there's no room for a third bubble
            }
        }
        beaten == cards.size() ? Serve() : Res(3);
    }

    void Serve() {
        Win(2);
        Play("splash");
        bowl->ReplaceWith(beatenEggs);
        cook->SetFace("star-struck");
        cook->SetPose("cheer");
    }
};
LEVEL(Level386);
