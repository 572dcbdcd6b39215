#pragma once
#include <filesystem>

// Two games on one home folder would overwrite what the other has stored. So a second one calls the first, whose window
// comes to the front; if that is just closing, it waits for it.
class OnlyGame {
public:
    explicit OnlyGame(const std::filesystem::path& home);
    ~OnlyGame();

    bool IsFirst() const { return isFirst; }
    bool WasCalled();                            // since it was asked last
    void CloseWindow();                          // nobody can call it any more

private:
    bool Lock(short kind, long byte) const;

    int file;
    bool isFirst = true;
};
