// A real HTTP server on the loopback address. Records its requests, and answers, fails or stalls as
// configured.
#pragma once

#include <httplib.h>

#include <chrono>
#include <condition_variable>
#include <functional>
#include <mutex>
#include <string>
#include <thread>
#include <vector>

#include "engine/core/EngineThread.h"

class TestServer {
public:
    struct Request {
        std::string method, target;  // the target as it was sent, with its query
        std::string contentType, body;
    };
    struct Answer {
        int status = 200;
        std::string body, location;
        bool cutOff = false;         // sends fewer bytes than its length header says
        bool withoutLength = false;  // the end of the answer is marked only by closing the connection
    };

    TestServer() {
        const auto handler = [this](const httplib::Request& request, httplib::Response& response) {
            serve(request, response);
        };
        server.Get(".*", handler).Post(".*", handler).set_keep_alive_max_count(1);
        url = "http://127.0.0.1:" + std::to_string(server.bind_to_any_port("127.0.0.1")) + "/";
        thread = std::thread([this] { server.listen_after_bind(); });
        while (!server.is_running()) std::this_thread::yield();
    }
    ~TestServer() {
        stall(false);
        server.stop();
        thread.join();
    }

    void answerWith(Answer next) {
        const std::lock_guard lock(mutex);
        answer = std::move(next);
    }
    // While stalled, requests are accepted but not answered.
    void stall(bool on) {
        const std::lock_guard lock(mutex);
        stalling = on;
        changed.notify_all();
    }
    std::vector<Request> requests() const {
        const std::lock_guard lock(mutex);
        return received;
    }

    // Waits in real time until `done` is true. Returns false after ten seconds.
    static bool waitUntil(const std::function<bool()>& done) {
        for (int i = 0; i < 2000 && !done(); ++i) {
            std::this_thread::sleep_for(std::chrono::milliseconds(5));
            engine::runPostedFunctions();
        }
        return done();
    }

    std::string url;  // ends with "/"

private:
    void serve(const httplib::Request& request, httplib::Response& response) {
        std::unique_lock lock(mutex);
        received.push_back(
            {request.method, request.target, request.get_header_value("Content-Type"), request.body});
        changed.wait(lock, [this] { return !stalling; });
        response.status = answer.status;
        if (!answer.location.empty()) response.set_header("Location", answer.location);
        if (answer.withoutLength)
            return response.set_content_provider("text/plain",
                                                 [body = answer.body](std::size_t, httplib::DataSink& sink) {
                                                     sink.write(body.data(), body.size());
                                                     sink.done();
                                                     return true;
                                                 });
        if (!answer.cutOff) return response.set_content(answer.body, "text/plain");
        response.set_content_provider(
            answer.body.size() + 1, "text/plain",
            [body = answer.body](std::size_t, std::size_t, httplib::DataSink& sink) {
                sink.write(body.data(), body.size());
                return false;
            });
    }

    mutable std::mutex mutex;
    std::condition_variable changed;
    std::vector<Request> received;
    Answer answer;
    bool stalling = false;
    httplib::Server server;
    std::thread thread;
};
