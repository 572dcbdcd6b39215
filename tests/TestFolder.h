#pragma once
#include "engine/base/Random.h"

#include <filesystem>

// A folder of its own, until all that was made after it has gone.
struct TestFolder : std::filesystem::path {
    TestFolder() : path(std::filesystem::temp_directory_path() / MakeId()) { create_directories(*this); }
    TestFolder(const TestFolder&) = delete;
    ~TestFolder() { remove_all(*this); }
};
