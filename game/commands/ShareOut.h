#pragma once
#include <functional>
#include <string>
#include <vector>

// Does jobs side by side, in processes of their own, so that one that crashes takes no other with it. All begin with
// everything as it is now, and leave it so; what they return is handed back in their order.
std::vector<std::string> ShareOut(size_t jobs, const std::function<std::string(size_t job)>& work);
