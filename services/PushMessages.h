#pragma once
#include "services/Service.h"
#include "services/StandIns.h"
#include "services/TellTale.h"

// Brings what the operator writes to all who have joined a topic.
class PushMessages : public Service {
public:
    struct Message {
        std::string title = {}, body = {}, channel = {}, from = {}, link = {};
        std::map<std::string, std::string> data = {};
    };

    // done may be called twice: with false after 30 seconds of silence, and again if the first
    // answer comes after that.
    void SetJoined(const std::string& topic, bool joined, std::function<void(bool well)> done) {
        Ask(topic, joined, EvenLate(std::move(done), 30, false));
    }
    Signal<const Message&> received;

protected:
    using Service::Service;
    virtual void Ask(const std::string& topic, bool joined, std::function<void(bool well)> done) = 0;
};

// Stands in for the service. Nobody writes.
class LocalPushMessages : public PushMessages {
public:
    LocalPushMessages(const StandIns& standIns, TellTale& tellTale) : PushMessages(standIns.waits), standIns(standIns), tellTale(tellTale) {}

private:
    void Ask(const std::string& topic, bool joined, std::function<void(bool well)> done) override {
        // Written before the answer, so the line stands there even if the service then fails or
        // stays silent.
        tellTale.Write(fmt::format("the player {} the messages for \"{}\"", joined ? "joins" : "leaves", topic));
        standIns.Answer("messages", std::move(done));
    }

    const StandIns& standIns;
    TellTale& tellTale;
};
