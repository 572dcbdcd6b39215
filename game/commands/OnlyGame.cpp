#include "game/commands/OnlyGame.h"

#include <csignal>
#include <fcntl.h>
#include <thread>
#include <unistd.h>
#include <utility>

// What is locked in the file. The system frees it however the game ends, and knows who holds it.
static constexpr long home = 0, window = 1;

static volatile std::sig_atomic_t called = false;

static struct flock Part(short kind, long byte) {
    struct flock part{};
    part.l_type = kind;
    part.l_start = byte;
    part.l_len = 1;
    return part;
}

bool OnlyGame::Lock(short kind, long byte) const {
    struct flock part = Part(kind, byte);
    return fcntl(file, F_SETLK, &part) == 0;
}

OnlyGame::OnlyGame(const std::filesystem::path& folder) {
    std::signal(SIGUSR1, [](int) { called = true; });
    std::filesystem::create_directories(folder);
    file = open((folder / "running").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, S_IRUSR | S_IWUSR);
    while (isFirst && file >= 0 && !Lock(F_WRLCK, home)) {
        struct flock part = Part(F_WRLCK, window);
        isFirst = fcntl(file, F_GETLK, &part) != 0 || part.l_type == F_UNLCK;
        if (isFirst) std::this_thread::sleep_for(std::chrono::milliseconds(50));
        else if (part.l_pid > 0) kill(part.l_pid, SIGUSR1);
    }
    Lock(F_WRLCK, window);
}

OnlyGame::~OnlyGame() {
    close(file);
}

bool OnlyGame::WasCalled() {
    return std::exchange(called, false);
}

void OnlyGame::CloseWindow() {
    Lock(F_UNLCK, window);
}
