#pragma once
#include <string>

// What this program runs on.
struct DeviceKind {
    std::string model;
    int megabytes = 0;
    static const DeviceKind& Here();
};
