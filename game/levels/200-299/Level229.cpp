/*
 * Hands out ten foods to five animals, each of which is served once and helps itself from what is
 * left. Bringing a food or tapping an animal leads to Serve, which fills that animal's plates and
 * notes the foods in taken. After the fifth, Begin counts: with all the foods taken it is won,
 * otherwise it starts again. So the order of serving decides, and an animal that eats much too
 * early leaves others short.
 */
#include "game/levels/framework/Level.h"

#include <algorithm>

// The goat eats anything, so she gets what the others leave.
class Level229 : public LevelBase {
    PIECES(Node, animals, 5);            // mouse, monkey, rabbit, pig, goat
    PIECES(Node, plates, 10);            // in the same order
    PIECES(Node, foods, 10);             // cheese, banana, two carrots, two cakes, and four that are none
    VALUE(std::vector<std::string>, thanks, tastes);
    static constexpr int goat = 4;
    // The plates of an animal run from its own entry up to the next one: the pig has 4 and 5, the
    // goat 6 to 9. The sixth entry only closes the goat's.
    const std::vector<int> firstPlate = {0, 1, 2, 4, 6, 10};
    const std::vector<std::vector<int>> eats = {{0}, {1}, {2, 3}, {0, 1, 2, 3, 4, 5}, {0, 1, 2, 3, 4, 5, 6, 7, 8, 9}};
    std::vector<int> taken, served;

    void Start() override {
        WhenTapped(animals, [this](int i) { Serve(i, eats[i][0]); });
        for (int i = 0; i < animals.size(); i++) WhenBrought(foods, animals[i], [this, i](int food) { Offer(i, food); });
    }

    // Numbered like the animal that likes it best: 0, 1, then 2 for foods 2 and 3, 3 for 4 and 5,
    // and 4 for the rest.
    static int Kind(int food) { return food < 2 ? food : food < 6 ? food / 2 + 1 : 4; }

    void Offer(int animal, int food) {
        if (std::ranges::count(eats[animal], food)) Serve(animal, food);
        else Refuse(foods[food], animals[animal], tastes[animal]);
    }

    // More of the kind that was brought, then whatever is there.
    Routine Serve(int animal, int brought) {
        // Nothing else can be served while this one waits between foods, so taken has one user at
        // a time.
        Lock lock(GetNode());
        animals[animal].SetTouchable(false);
        served.push_back(animal);
        Play("swish");
        int plate = firstPlate[animal], end = firstPlate[animal + 1];
        bool isGlad = true;
        std::vector<int> choice = eats[animal];
        // The rest keeps its order. A pig that is brought food 4 tries 4, 5, 0, 1, 2, 3, but one
        // that is tapped starts at 0 and takes the cheese and the banana.
        std::ranges::stable_partition(choice, [brought](int food) { return Kind(food) == Kind(brought); });
        for (int food : choice) {
            if (plate == end || std::ranges::count(taken, food)) continue;
            taken.push_back(food);
            // One food of another kind is enough to spoil it.
            isGlad = isGlad && Kind(food) == animal;
            foods[food].SeatOn(plates[plate++], 0.3f);
            co_await Wait(0.3f);
            Play("plop");
        }
        if (plate < end) {
            animals[animal].SetMood("sad", 2);
            Say(animals[animal], "What about me?");
        }
        else if (isGlad) Say(animals[animal], thanks[animal]);
        else Say(animals[animal], animal == goat ? "I'm not fussy!" : "Oink! But I'd rather have cake.");
        if (int(served.size()) == animals.size()) Begin();
    }

    void Begin() {
        // There are as many plates as foods, so a food left over means an empty plate somewhere.
        if (int(taken.size()) == foods.size()) return Win(Eat());
        Play("burp");
        Say(animals[goat], "Burp! Was that for sharing?");
        Res();
    }

    Routine Eat() {
        co_await Wait(1);
        Play("eat");
        for (Node& food : foods) food.Vanish(0.6f);
        co_await Wait(1);
        Play("alarm");
        animals[goat].Shake(12, 1);
        Say(animals[goat], "Rrrring!");
    }
};
LEVEL(Level229);
