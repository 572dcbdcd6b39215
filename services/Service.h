#pragma once
#include "engine/base/Waits.h"

// What others run for us. Such a service may answer late, twice or never; whoever asks it hears one answer, which in the
// end is that there is none.
class Service {
public:
    virtual ~Service() { waits.End(this); }

protected:
    explicit Service(Waits& waits) : waits(waits) {}

    // The first answer counts. After so many seconds of silence it is that other one.
    template <class Answer> std::function<void(Answer)> Once(std::function<void(Answer)> done, float seconds, std::decay_t<Answer> silence) {
        auto once = First(std::move(done));
        End(seconds, [once, silence = std::move(silence)] { once(silence); });
        return once;
    }

    // For what is still worth having then: a first answer that comes after the silence is told, too.
    template <class Answer> std::function<void(Answer)> EvenLate(std::function<void(Answer)> done, float seconds, std::decay_t<Answer> silence) {
        auto isAnswered = std::make_shared<bool>();
        auto once = First<Answer>([done, isAnswered](Answer answer) {
            *isAnswered = true;
            done(std::forward<Answer>(answer));
        });
        End(seconds, [done = std::move(done), isAnswered, silence = std::move(silence)] { if (!*isAnswered) done(silence); });
        return once;
    }
    virtual bool IsWithPlayer() const { return false; }          // who may think as long as she likes

private:
    template <class Answer> static std::function<void(Answer)> First(std::function<void(Answer)> done) {
        return [first = std::make_shared<std::function<void(Answer)>>(std::move(done))](Answer answer) {
            if (auto tell = std::exchange(*first, {})) tell(std::forward<Answer>(answer));
        };
    }
    void End(float seconds, Action end) {
        waits.Add(this, seconds, [this, seconds, end = std::move(end)] { IsWithPlayer() ? End(seconds, end) : end(); });
    }

    Waits& waits;
};
