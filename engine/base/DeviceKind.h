#pragma once
#include <string>

// What this program runs on.
struct DeviceKind {
    std::string model;
    int megabytes = 0;
    std::string processor = {}, graphics = {};
    int graphicsMegabytes = 0;                   // 0: it doesn't tell
    static const DeviceKind& Here();
};

// By its screen: in pixels, and how many of them make an inch. On a tablet a gentler shake is enough.
bool IsTablet(int width, int height, float dotsPerInch);
