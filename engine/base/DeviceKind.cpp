/*
 * Gathers what Linux tells in its files about the PC, once, at the first call of Here. A file or
 * line that isn't there gives an empty text, and so "PC" or 0 where that matters.
 */
#include "engine/base/DeviceKind.h"

#include <algorithm>
#include <cmath>
#include <fstream>
#include <unistd.h>

// What stands in that file after a name.
static std::string Read(const std::string& file, const std::string& name = "") {
    std::ifstream lines(file);
    for (std::string line; std::getline(lines >> std::ws, line);) {
        if (!line.starts_with(name)) continue;
        while (line.ends_with(' ')) line.pop_back();
        // A line with nothing after the name may have lost the name's own last space, and substr
        // throws for a start beyond the end.
        return line.substr(std::min(name.size(), line.size()));
    }
    return "";
}

const DeviceKind& DeviceKind::Here() {
    static const DeviceKind here = [] {
        std::string model = Read("/sys/devices/virtual/dmi/id/product_name"), card = "/sys/class/drm/card0/device/";
        if (Read(card + "uevent").empty()) card[19] = '1';       // the first one was only there while the PC started
        return DeviceKind{model.empty() ? "PC" : model, int(sysconf(_SC_PHYS_PAGES) / 1024 * sysconf(_SC_PAGESIZE) / 1024),
                          Read("/proc/cpuinfo", "model name\t: "), Read(card + "uevent", "DRIVER=") + ' ' + Read(card + "uevent", "PCI_ID="),
                          int(std::atoll(Read(card + "mem_info_vram_total").c_str()) >> 20)};
    }();
    return here;
}

bool IsTablet(int width, int height, float dotsPerInch) {
    float diagonal = std::hypot(float(width), float(height)) / dotsPerInch;
    float ratio = float(std::max(width, height)) / float(std::min(width, height));
    // From 7 inches on every screen counts. Below that the shape decides: a phone of 6.7 inches
    // with 2400 x 1080 has a ratio of 2.2 and is none.
    return diagonal >= 7 || (diagonal >= 6.5f && ratio < 1.6f);
}
