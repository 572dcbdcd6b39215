#include "game/commands/ShareOut.h"

#include <algorithm>
#include <cstdio>
#include <map>
#include <memory>
#include <stdexcept>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

using File = std::unique_ptr<FILE, int (*)(FILE*)>;

static void Do(size_t job, const std::function<std::string(size_t)>& work, FILE* answer) {
    std::string told;
    try {
        told = work(job);
    } catch (const std::exception& error) {
        told = error.what();
    }
    std::fwrite(told.data(), 1, told.size(), answer);
    std::fflush(answer);
}

static std::string Read(FILE* answer) {
    std::string told;
    char part[4096];
    std::rewind(answer);
    for (size_t size; (size = std::fread(part, 1, sizeof part, answer)) > 0;) told.append(part, size);
    return told;
}

// So many jobs run at once. One that shares out its own has only its part of these hands.
static size_t hands = std::max(1u, std::thread::hardware_concurrency());

std::vector<std::string> ShareOut(size_t jobs, const std::function<std::string(size_t)>& work) {
    struct Running {
        size_t job;
        File answer;
    };
    std::map<pid_t, Running> running;
    std::vector<std::string> answers(jobs);
    std::fflush(nullptr);
    for (size_t next = 0; next < jobs || !running.empty();) {
        if (next < jobs && running.size() < hands) {
            File answer(std::tmpfile(), std::fclose);
            pid_t process = answer ? fork() : -1;
            if (process < 0) throw std::runtime_error("no process can be started");
            if (process == 0) {
                hands /= std::min(jobs, hands);
                Do(next, work, answer.get());
                _exit(0);
            }
            running.emplace(process, Running{next++, std::move(answer)});
            continue;
        }
        int state = 0;
        auto done = running.find(wait(&state));
        answers[done->second.job] = state == 0 ? Read(done->second.answer.get()) : "crashed";
        running.erase(done);
    }
    return answers;
}
