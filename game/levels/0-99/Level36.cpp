#include "game/levels/framework/TypeAnswer.h"

#include <map>

// Robots count with 0 and 1 alone, so a table for two is a table for 10.
class Level36 : public TypeAnswer {
    PIECE(Node, waiter, bill, table);
    PIECE(Person, mother);
    PIECES(Person, couple, 2);

    void Start() override {
        TypeAnswer::Start();
        WhenClicked(submit, [this] { Reply(entry->Text()); });
        WhenTurned(Device::Pose::UpsideDown, [this] {
            Play("paper");
            bill->PopIn();
        });
    }

    void Reply(const std::string& number) {
        if (IsOver()) return;
        const std::map<std::string, std::string> replies = {
            {"0", "A table for nobody! It's over there."}, {"1", "A table for 1! And who's going home?"}, {"11", "A table for 11! Is that your mother?"}};
        auto reply = replies.find(number);
        Say(waiter, reply == replies.end() ? "There's no such number!" : reply->second);
        if (number == "11") mother->Appear(3);
    }

    void Solved() override {
        Win(3);
        Say(waiter, "A table for 10!");
        bill->Hide();
        table->PopIn();
        for (Person& one : couple) one.SetFace("fearful-face");
    }
};
LEVEL(Level36);
