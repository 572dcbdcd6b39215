#pragma once
#include "services/StandIns.h"

class Preferences;

// Asks players what others may learn of them, where the law wants that, and keeps the answer under the keys that all such
// services share. An answer with a text has failed, and tells why.
class ConsentService {
public:
    enum class Status { Unknown, NotRequired, Required, Obtained };
    using Answer = std::function<void(const std::string& problem)>;

    virtual ~ConsentService() = default;
    virtual void Refresh(Answer done) = 0;                       // what must be asked here
    virtual void ShowForm(Answer closed) = 0;
    virtual bool IsFormOpen() const = 0;
    virtual Status GetStatus() const = 0;
};

// Stands in for the service: asks everybody, once, with a form of the game's own.
class LocalConsent : public ConsentService {
public:
    struct Choice {
        bool play = false, ads = false;          // learn from how she plays; advertisements that suit her
    };

    LocalConsent(const StandIns& standIns, Preferences& preferences) : standIns(standIns), preferences(preferences) {}

    void Refresh(Answer done) override;
    void ShowForm(Answer closed) override;
    bool IsFormOpen() const override { return isFormOpen; }
    Status GetStatus() const override;

    // How the game shows the form.
    std::function<void(Choice now, std::function<void(Choice)> closed)> showForm;

private:
    Choice Stored() const;
    void Store(Choice choice);

    const StandIns& standIns;
    Preferences& preferences;
    bool isFormOpen = false;
};
