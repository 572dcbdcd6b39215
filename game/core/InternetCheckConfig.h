#pragma once
#include <string>

struct InternetCheckConfig {
    bool enabled = false;
    int offlineLevelLimit = 10;                  // whoever has come farther needs a connection
    float checkIntervalSeconds = 3;
    bool verifyWithUrl = false;                  // a network alone proves nothing: a page must answer
    std::string verificationUrl;
    float urlVerifyIntervalSeconds = 60;
    int requestTimeoutSeconds = 10;
};
void ReadRemote(const std::string& text, InternetCheckConfig& config);
