#pragma once
#include "engine/base/Waits.h"

// What others run for us. Such a service may answer late, twice or never; whoever asks it hears exactly one answer, which
// in the end is that there is none.
class Service {
public:
    virtual ~Service() { waits.End(this); }

protected:
    explicit Service(Waits& waits) : waits(waits) {}

    // The first answer counts. After so many seconds of silence it is that other one.
    template <class Answer> std::function<void(Answer)> Once(std::function<void(Answer)> done, float seconds, std::decay_t<Answer> silence) {
        auto once = [first = std::make_shared<std::function<void(Answer)>>(std::move(done))](Answer answer) {
            if (auto tell = std::exchange(*first, {})) tell(std::forward<Answer>(answer));
        };
        End(seconds, [once, silence = std::move(silence)] { once(silence); });
        return once;
    }
    virtual bool IsWithPlayer() const { return false; }          // who may think as long as she likes

private:
    void End(float seconds, Action end) {
        waits.Add(this, seconds, [this, seconds, end = std::move(end)] { IsWithPlayer() ? End(seconds, end) : end(); });
    }

    Waits& waits;
};
