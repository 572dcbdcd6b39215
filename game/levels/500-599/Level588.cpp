/*
 * Each animal brought to the engine or its horn is judged by its index. A wrong one goes to Sing,
 * which sends it home with a silly siren, so the player can try again; index 1 wins with Drive.
 */
#include "game/levels/framework/Level.h"

// "Nee-" ... "haw!": the second half of the siren is a donkey, or a wolf where he sounds more like it.
class Level588 : public LevelBase {
    PIECES(Node, animals, 3);                    // cow, donkey or wolf, duck
    PIECES(Node, cars, 2);
    PIECE(Node, engine, horn, onTop, sound);
    PIECE(Person, fireman);
    PICTURE(wolf);
    // Both lists follow the order of animals. Sing never reads entry 1, as that index goes to
    // Drive.
    const std::vector<const char*> songs = {"Nee-moo!", "", "Nee-quack!"};
    const std::vector<const char*> voices = {"cow", "", "duck"};
    static constexpr int donkey = 1;

    void Start() override {
        WhenBrought(animals, Pieces{engine, horn}, [this](int i) { i == donkey ? Win(Drive()) : Sing(i); });
        Repeat("siren", 6);
    }

    void Sing(int animal) {
        SendHome(animals[animal]);
        Play(voices[animal]);
        Say(engine, songs[animal]);
        for (Node& car : cars) car.Shake(6);
    }

    Routine Drive() {
        animals[donkey].SeatOn(onTop);
        sound->Hide();
        Play("siren");
        Play(animals[donkey].Shows(wolf) ? "wolf" : "horse");
        Say(engine, "Nee-HAW! Nee-HAW!");
        fireman->SetFace("star-struck");
        co_await Wait(0.6f);
        cars[0].MoveBy({0, 150}, 0.4f);
        co_await cars[1].MoveBy({0, -70}, 0.4f);
        // Horn and animal become children of the engine before it drives off, so they travel with
        // it.
        for (Node& piece : Pieces{horn, animals[donkey]}) piece.SetParent(engine);
        Play("car");
        co_await engine->MoveBy({1200, 0}, 1.8f, Ease::InQuad);
    }
};
LEVEL(Level588);
