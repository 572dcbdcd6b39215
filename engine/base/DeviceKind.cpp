#include "engine/base/DeviceKind.h"

#include <fstream>
#include <unistd.h>

static std::string Model() {
    std::ifstream file("/sys/devices/virtual/dmi/id/product_name");
    std::string model;
    std::getline(file >> std::ws, model);
    while (model.ends_with(' ')) model.pop_back();
    return model.empty() ? "PC" : model;
}

const DeviceKind& DeviceKind::Here() {
    static const DeviceKind here{Model(), int(sysconf(_SC_PHYS_PAGES) / 1024 * sysconf(_SC_PAGESIZE) / 1024)};
    return here;
}
