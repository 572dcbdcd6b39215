#pragma once
#include "engine/base/Signal.h"
#include "engine/scene/Component.h"

#include <utility>

// Looks in each frame whether something holds, and acts when it has come to.
class Watch : public Copyable<Watch> {
public:
    Watch(std::function<bool()> holds, Action action) : holds(std::move(holds)), action(std::move(action)) {}

    Order GetOrder() const override { return Order::Script; }
    void Step() override {
        bool now = holds();
        if (!std::exchange(held, now) && now) action();
    }

private:
    const std::function<bool()> holds;
    const Action action;
    bool held = false;
};
