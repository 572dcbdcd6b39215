#pragma once
#include "engine/base/Signal.h"
#include "services/Service.h"
#include "services/StandIns.h"

class Preferences;

// Asks players what others may learn of them, where the law wants that, and keeps the answer under the keys that all such
// services share. An answer with a text has failed, and tells why.
class ConsentService : public Service {
public:
    enum class Status { Unknown, NotRequired, Required, Obtained };
    using Answer = std::function<void(const std::string& problem)>;

    void Refresh(Answer done) { Ask(Once(std::move(done), patience, silence)); }         // what must be asked here
    void ShowForm(Answer closed) { OpenForm(Once(std::move(closed), patience, silence)); }
    virtual Status GetStatus() const = 0;
    virtual Status GetPrivacyOptions() const { return Status::NotRequired; }     // whether the law wants a way to another answer
    virtual bool CanRequestAds() const { return GetStatus() == Status::NotRequired || GetStatus() == Status::Obtained; }
    Signal<> changed;                            // what is kept, also when nobody waits for it any more

protected:
    using Service::Service;
    virtual void Ask(Answer done) = 0;
    virtual void OpenForm(Answer closed) = 0;

private:
    static constexpr float patience = 30;        // seconds
    static constexpr const char* silence = "it doesn't answer";
};

// Stands in for the service: asks everybody, once, with a form of the game's own.
class LocalConsent : public ConsentService {
public:
    struct Choice {
        bool play = false, ads = false;          // learn from how she plays; advertisements that suit her
    };

    LocalConsent(const StandIns& standIns, Preferences& preferences)
        : ConsentService(standIns.waits), standIns(standIns), preferences(preferences) {}
    Status GetStatus() const override;

    // How the game shows the form.
    std::function<void(Choice now, std::function<void(Choice)> closed)> showForm;

private:
    void Ask(Answer done) override;
    void OpenForm(Answer closed) override;
    bool IsWithPlayer() const override { return isFormOpen; }
    Choice Stored() const;
    void Store(Choice choice);

    const StandIns& standIns;
    Preferences& preferences;
    bool isFormOpen = false;
};
