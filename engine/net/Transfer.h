// Base of downloads and requests: one background thread runs all transfers at once and checks certificates.
// Only for the files of this folder.
#pragma once

#include <curl/curl.h>

#include <functional>
#include <memory>
#include <string>

namespace engine {

// One HTTP request with its response. After `start`, only the background thread may access it.
class Transfer {
public:
    // Callable from any thread. Exactly one of finish and fail is called, unless endAll is called first.
    static void start(std::unique_ptr<Transfer> transfer);
    static void endAll();

    explicit Transfer(std::string from) : address(std::move(from)) {}
    virtual ~Transfer();
    Transfer(const Transfer&) = delete;
    Transfer& operator=(const Transfer&) = delete;

protected:
    virtual bool prepare() = 0;  // sets further options of `handle`; if false, fail is called
    virtual bool receive(const char* bytes, std::size_t count) = 0;  // false aborts the transfer
    virtual void finish() = 0;
    virtual void fail(const std::string& reason) = 0;

    // Runs the callback on the engine thread, unless endAll comes first.
    void report(std::function<void()> callback) const;

    CURL* handle = nullptr;

private:
    friend class TransferWorker;
    bool createHandle();
    static std::size_t onData(const char* bytes, std::size_t, std::size_t count, void* transfer);

    std::string address;
    std::weak_ptr<const bool> session;  // expires at endAll
};

}  // namespace engine
