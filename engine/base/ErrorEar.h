#pragma once
#include <string>
#include <vector>

// Keeps what any thread logs as an error, for as long as it lives.
class ErrorEar {
public:
    ErrorEar();
    ~ErrorEar();
    ErrorEar(const ErrorEar&) = delete;

    struct Error {
        std::string text;
        bool isFault;
    };
    std::vector<Error> Take();                   // those since the last time

private:
    friend void Write(std::string_view level, const std::string& text, bool isFault);
    std::vector<Error> heard;
};

// An error that is the game's own fault, and not a server's or the device's: its makers learn of it.
void LogFault(const std::string& text);
