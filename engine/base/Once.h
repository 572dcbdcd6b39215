#pragma once
#include <functional>
#include <memory>
#include <utility>

// Whatever a service does, what hangs on its answer happens once.
template <class... Args> std::function<void(Args...)> Once(std::type_identity_t<std::function<void(Args...)>> answer) {
    return [first = std::make_shared<std::function<void(Args...)>>(std::move(answer))](Args... args) {
        if (auto call = std::exchange(*first, {})) call(std::move(args)...);
    };
}
