/*
 * Finds out through record locks on two bytes of the file "running" whether another game has the
 * same home folder, and which process it is. The byte home stays locked until the game ends, the
 * byte window only while it can be called. A newcomer that finds a game with a window, no older
 * than the build, leaves its scene in the file and signals that game, which learns of it through
 * WasCalled and Wanted.
 */
#include "game/commands/OnlyGame.h"

#include "engine/base/Log.h"

#include <algorithm>
#include <csignal>
#include <fcntl.h>
#include <thread>
#include <unistd.h>
#include <utility>

// What is locked in the file. The system frees it however the game ends, and knows who holds it.
static constexpr long home = 0, window = 1;

// A signal can come at any moment, so its handler does no more than set this.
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

OnlyGame::OnlyGame(const std::filesystem::path& folder, const std::filesystem::path& build, const std::string& scene) {
    std::signal(SIGUSR1, [](int) { called = true; });
    std::filesystem::create_directories(folder);
    const std::filesystem::path running = folder / "running";
    file = open(running.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, S_IRUSR | S_IWUSR);
    while (isFirst && file >= 0 && !Lock(F_WRLCK, home)) {
        struct flock part = Part(F_WRLCK, window);
        bool isOpen = fcntl(file, F_GETLK, &part) == 0 && part.l_type != F_UNLCK && part.l_pid > 0;
        bool isOld = last_write_time(running) < last_write_time(build);
        // Written before the signal is sent, so that the scene is there when the other game looks.
        if (isOpen && !isOld) Write(scene);
        if (isOpen) kill(part.l_pid, isOld ? SIGTERM : SIGUSR1);
        // If the other has no window or was told to end, the loop tries again every 50 ms until
        // home is free.
        isFirst = !isOpen || isOld;
        if (isFirst) std::this_thread::sleep_for(std::chrono::milliseconds(50));
    }
    if (isFirst) Write("");
    Lock(F_WRLCK, window);
}

// That also tells when the game began.
void OnlyGame::Write(const std::string& scene) const {
    if (ftruncate(file, 0) != 0 || pwrite(file, scene.data(), scene.size(), 0) < 0) LogWarning("can't say which scene is wanted");
}

std::string OnlyGame::Wanted() const {
    // A longer name is cut to 64 bytes, and a failed read gives an empty one.
    char scene[64];
    ssize_t length = pread(file, scene, sizeof scene, 0);
    return {scene, size_t(std::max<ssize_t>(length, 0))};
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
