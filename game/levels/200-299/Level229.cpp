#include "game/levels/framework/Level.h"

#include <algorithm>

// Those who fit into one kind of boots only have to choose first.
class Level229 : public LevelBase {
    PIECES(Node, animals, 5);            // two storks, the duck, the cock, the cat
    PIECES(Node, feet, 10);              // in the same order
    PIECES(Node, boots, 10);             // two long ones, two wide ones, six small ones
    VALUE(std::vector<std::string>, boasts);
    static constexpr int firstSmall = 4;
    const std::vector<int> firstFoot = {0, 1, 2, 4, 6, 10};
    const std::vector<std::vector<int>> fits = {{0, 1}, {0, 1}, {2, 3}, {2, 3, 4, 5, 6, 7, 8, 9}, {0, 1, 2, 3, 4, 5, 6, 7, 8, 9}};
    std::vector<int> worn, dressed, bootsOf[5];

    void Start() override {
        for (int i = 0; i < animals.size(); i++) {
            WhenTapped(animals[i], [this, i] { Dress(i, fits[size_t(i)][0]); });
            for (int boot = 0; boot < boots.size(); boot++) WhenBrought(boots[boot], animals[i], [this, i, boot] { Dress(i, boot); });
        }
    }

    static int Kind(int boot) { return std::min(boot, firstSmall) / 2; }

    // In boots of the kind that was brought, as far as they fit.
    Routine Dress(int animal, int brought) {
        if (std::ranges::count(dressed, animal)) {
            bool wearsAny = !bootsOf[animal].empty();
            Undress(animal);
            if (wearsAny) co_return;
        }
        Lock lock(GetNode());
        dressed.push_back(animal);
        Play("swish");
        int foot = firstFoot[size_t(animal)], end = firstFoot[size_t(animal) + 1];
        bool largest = false;
        std::vector<int> choice = fits[size_t(animal)];
        std::ranges::stable_partition(choice, [brought](int boot) { return Kind(boot) == Kind(brought); });
        for (int boot : choice) {
            if (foot == end || std::ranges::count(worn, boot)) continue;
            worn.push_back(boot);
            bootsOf[animal].push_back(boot);
            largest |= boot < firstSmall;
            boots[boot].SeatOn(feet[foot++], 0.4f);
            co_await Wait(0.4f);
            Play("plop");
        }
        if (foot < end) {
            animals[animal].SetMood("sad", 2);
            Say(animals[animal], "None left that fit me!");
        }
        else if (largest) Say(animals[animal], boasts[size_t(animal)]);
        if (int(dressed.size()) == animals.size()) GoOut();
    }

    // Who has chosen too early puts them back.
    void Undress(int animal) {
        Play("slide");
        std::erase(dressed, animal);
        for (int boot : std::exchange(bootsOf[animal], {})) {
            std::erase(worn, boot);
            boots[boot].SetTouchable(true);
            boots[boot].TurnTo(0, 0.3f);
            boots[boot].GoHome();
        }
    }

    void GoOut() {
        if (int(worn.size()) == boots.size()) {
            Win(2);
            Play("splash");
            for (Node& animal : animals) animal.SetMood("happy");
            return;
        }
        Play("sneeze");
        if (!IsFirstSlip()) Res();
    }
};
LEVEL(Level229);
