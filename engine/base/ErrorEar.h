#pragma once
#include <string>
#include <vector>

// Keeps what any thread logs as an error, for as long as it lives.
class ErrorEar {
public:
    ErrorEar();
    ~ErrorEar();
    ErrorEar(const ErrorEar&) = delete;

    std::vector<std::string> Take();             // those since the last time

private:
    friend void WriteLog(std::string_view level, const std::string& text);
    std::vector<std::string> heard;
};
