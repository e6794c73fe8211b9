// Makes HTTP requests through the host. Currently unused: reports go through PLOMNetworking. The host doesn't
// report failures, so a completion is called with true or not at all. Engine thread only.
#pragma once

#include <map>
#include <string>

#include "game/reporting/PLOMNetworking.h"
#include "host/Host.h"

class NativeNetworkingManager {
public:
    using Completion = PLOMNetworking::Completion;

    static NativeNetworkingManager* getInstance();
    void init();

    void getRequest(const std::string& address, Completion completion = {});
    void postRequest(const std::string& address, const std::string& body, Completion completion = {});

private:
    // The requests of one HTTP method, numbered from 1.
    struct Requests {
        void start(const std::string& method, host::Arguments arguments, Completion completion);
        void deliver(const host::Arguments& answerAndId);

        std::map<std::string, Completion> completions;
        int count = 0;
    };
    Requests gets, posts;
};
