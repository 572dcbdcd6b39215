#include "game/commands/ShareOut.h"

#include <algorithm>
#include <cstdio>
#include <deque>
#include <map>
#include <memory>
#include <stdexcept>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

using File = std::unique_ptr<FILE, int (*)(FILE*)>;

struct Portion {                         // of the jobs
    size_t begin, end;
};

static void Do(const Portion& portion, const std::function<std::string(size_t)>& work, FILE* answers) {
    for (size_t job = portion.begin; job < portion.end; job++) {
        std::string told;
        try {
            told = work(job);
        } catch (const std::exception& error) {
            told = error.what();
        }
        std::fwrite(told.c_str(), 1, told.size() + 1, answers);
        std::fflush(answers);
    }
}

// One after the other, each ended by a nought.
static std::vector<std::string> Read(FILE* file) {
    std::vector<std::string> answers{""};
    std::rewind(file);
    for (int byte; (byte = std::fgetc(file)) != EOF;) {
        if (byte) answers.back() += char(byte);
        else answers.emplace_back();
    }
    answers.pop_back();
    return answers;
}

// So many processes run at once. One that shares out its own jobs has only its part of these hands.
static size_t hands = std::max(1u, std::thread::hardware_concurrency());

// Each process does a few jobs, since what the first one loads serves the others. After a crash another one goes on.
std::vector<std::string> ShareOut(size_t jobs, const std::function<std::string(size_t)>& work) {
    const size_t most = std::clamp<size_t>(jobs / (4 * hands), 1, 30);
    std::deque<Portion> waiting;
    for (size_t begin = 0; begin < jobs; begin += most) waiting.push_back({begin, std::min(begin + most, jobs)});
    std::map<pid_t, std::pair<Portion, File>> running;
    std::vector<std::string> answers(jobs);
    std::fflush(nullptr);
    while (!waiting.empty() || !running.empty()) {
        if (!waiting.empty() && running.size() < hands) {
            Portion portion = waiting.front();
            waiting.pop_front();
            File file(std::tmpfile(), std::fclose);
            pid_t process = file ? fork() : -1;
            if (process < 0) throw std::runtime_error("no process can be started");
            if (process == 0) {
                hands /= std::min(jobs, hands);
                Do(portion, work, file.get());
                _exit(0);
            }
            running.emplace(process, std::pair(portion, std::move(file)));
            continue;
        }
        pid_t ended = wait(nullptr);
        if (ended < 0) throw std::runtime_error("a process has got lost");
        auto done = running.find(ended);
        if (done == running.end()) continue;             // somebody else's child
        auto& [portion, file] = done->second;
        size_t job = portion.begin;
        for (std::string& answer : Read(file.get())) answers[job++] = std::move(answer);
        if (job < portion.end) answers[job++] = "crashed";
        if (job < portion.end) waiting.push_back({job, portion.end});
        running.erase(done);
    }
    return answers;
}
