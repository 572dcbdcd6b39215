#pragma once
#include "services/Service.h"
#include "services/StandIns.h"

// Firms whose accounts tell who a player is, on each of her devices: "GOOGLE" and "FACEBOOK".
class SocialSignIn : public Service {
public:
    using Answer = std::function<void(const std::string& token)>;        // a password; empty: she didn't sign in

    void SignIn(const std::string& provider, Answer done) { Ask(provider, Once(std::move(done), 120, "")); }     // on a page of theirs

protected:
    using Service::Service;
    virtual void Ask(const std::string& provider, Answer done) = 0;
};

// Stands in for all of them with one page, on which two players can be chosen.
class LocalSocialSignIn : public SocialSignIn {
public:
    static constexpr const char* players[] = {"Anna", "Ben"};

    explicit LocalSocialSignIn(const StandIns& standIns) : SocialSignIn(standIns.waits), standIns(standIns) {}

    std::function<void(const std::string& provider, std::function<void(int player)>)> showPage;      // how the game shows it; -1: none

private:
    void Ask(const std::string& provider, Answer done) override;

    const StandIns& standIns;
};
