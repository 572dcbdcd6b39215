#pragma once
#include <filesystem>

// Two games on one home folder would overwrite what the other has stored. So a second one calls the first, whose window
// comes to the front with the scene that the second was to show. If the first is just closing, or was started before the
// last build, the second takes its place.
class OnlyGame {
public:
    OnlyGame(const std::filesystem::path& home, const std::filesystem::path& build, const std::string& scene);
    ~OnlyGame();

    bool IsFirst() const { return isFirst; }
    bool WasCalled();                            // since it was asked last
    std::string Wanted() const;                  // the scene that was called for; empty: any
    void CloseWindow();                          // nobody can call it any more

private:
    bool Lock(short kind, long byte) const;
    void Write(const std::string& scene) const;

    int file;
    bool isFirst = true;
};
