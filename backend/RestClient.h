#pragma once
#include "backend/Backend.h"

// Asks servers that aren't ours, or that speak otherwise than ours.
class RestClient : public RoutineOwner {
public:
    struct Options {
        std::string address, token = {}, gameId = {};
        bool followsRedirects = false;           // never away from https, and to another host without the token
    };
    struct Body {
        std::string text, type;
    };
    static inline const Body none = {};
    static Body InJson(const Json& value);
    static Body InForm(const std::map<std::string, std::string>& fields);

    RestClient(Http& http, Options options) : http(http), options(std::move(options)) {}

    // The result's type is one that Models.cpp has for "Others". Nothing at all is its empty value.
    Result<ApiResponse> Call(std::string method, std::string path, std::string type, Body body = none);
    Result<Http::Answer> Ask(std::string method, std::string path, Body body = none);          // whatever it answers

private:
    Http& http;
    const Options options;
};
