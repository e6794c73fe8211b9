#include "engine/net/Download.h"

#include <curl/curl.h>

#include <atomic>
#include <chrono>
#include <cstdio>
#include <deque>
#include <fstream>
#include <map>
#include <memory>
#include <mutex>
#include <thread>
#include <utility>

#include "engine/core/EngineThread.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/platform/DiskFile.h"

namespace engine {
namespace {

using Clock = std::chrono::steady_clock;
constexpr std::chrono::milliseconds progressInterval{100};

std::atomic<bool> localFilesAllowed = false;

// One file on its way, owned by the worker. Its callbacks run on the engine thread while the session lasts.
class Transfer {
public:
    Transfer(std::string from, std::string to, Download::Callbacks reports,
             std::weak_ptr<const bool> ofSession)
        : address(std::move(from)),
          target(std::move(to)),
          callbacks(std::move(reports)),
          session(std::move(ofSession)) {
        static std::atomic<unsigned> transfers = 0;
        temporary = target + ".part" + std::to_string(transfers++);
    }

    ~Transfer() {
        file.close();
        if (!complete) std::remove(temporary.c_str());
        curl_easy_cleanup(handle);
    }
    Transfer(const Transfer&) = delete;
    Transfer& operator=(const Transfer&) = delete;

    // Null when it cannot begin.
    CURL* begin() {
        // Without a protocol, the library would take a bare file name for a host.
        const auto startsWith = [this](std::string_view start) {
            return curl_strnequal(address.c_str(), start.data(), start.size()) != 0;
        };
        if (!startsWith("http://") && !startsWith("https://") && !startsWith("file://")) return nullptr;
        file.open(temporary, std::ios::binary);
        handle = curl_easy_init();
        if (!file || !handle) return nullptr;
        const char* protocols = localFilesAllowed ? "http,https,file" : "http,https";
        curl_easy_setopt(handle, CURLOPT_URL, address.c_str());
        curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, protocols);
        curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
        curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 5L);
        curl_easy_setopt(handle, CURLOPT_FAILONERROR, 1L);
        curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
        curl_easy_setopt(handle, CURLOPT_CONNECTTIMEOUT, 30L);
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_LIMIT, 1L);
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_TIME, 60L);
        curl_easy_setopt(handle, CURLOPT_WRITEDATA, this);
        curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, onData);
        curl_easy_setopt(handle, CURLOPT_NOPROGRESS, 0L);
        curl_easy_setopt(handle, CURLOPT_XFERINFODATA, this);
        curl_easy_setopt(handle, CURLOPT_XFERINFOFUNCTION, onProgress);
        return handle;
    }

    void finish(CURLcode result) {
        if (result != CURLE_OK) return fail(curl_easy_strerror(result));
        file.close();
        const bool written = file && syncToDisk(temporary);
        complete = written && std::rename(temporary.c_str(), target.c_str()) == 0;
        if (!complete) return fail("cannot write " + target);
        report(callbacks.success);
    }

    void fail(const std::string& reason) {
        if (callbacks.error) report([error = callbacks.error, reason] { error(reason); });
    }

private:
    static std::size_t onData(const char* bytes, std::size_t, std::size_t count, void* data) {
        auto& transfer = *static_cast<Transfer*>(data);
        transfer.file.write(bytes, static_cast<std::streamsize>(count));
        return transfer.file ? count : 0;  // anything but the count breaks the transfer off
    }

    static int onProgress(void* data, curl_off_t total, curl_off_t received, curl_off_t, curl_off_t) {
        auto& transfer = *static_cast<Transfer*>(data);
        const Clock::time_point now = Clock::now();
        const auto& progress = transfer.callbacks.progress;
        if (progress && received > 0 && now - transfer.lastProgress >= progressInterval) {
            transfer.lastProgress = now;
            transfer.report([progress, received, total] { progress(received, total); });
        }
        return 0;
    }

    void report(std::function<void()> callback) {
        if (!callback) return;
        runOnEngineThread([callback = std::move(callback), ofSession = session] {
            if (!ofSession.expired()) callback();
        });
    }

    std::string address, target, temporary;
    Download::Callbacks callbacks;
    std::weak_ptr<const bool> session;
    std::ofstream file;
    CURL* handle = nullptr;
    bool complete = false;
    Clock::time_point lastProgress;
};

// One thread that carries all transfers.
class TransferWorker {
public:
    TransferWorker() : multi(startLibrary()), thread([this] { loop(); }) {}

    ~TransferWorker() {
        ending = true;
        curl_multi_wakeup(multi);
        thread.join();
        curl_multi_cleanup(multi);
    }
    TransferWorker(const TransferWorker&) = delete;
    TransferWorker& operator=(const TransferWorker&) = delete;

    void add(std::string address, std::string target, Download::Callbacks callbacks) {
        auto transfer =
            std::make_unique<Transfer>(std::move(address), std::move(target), std::move(callbacks), session);
        {
            std::lock_guard lock(mutex);
            waiting.push_back(std::move(transfer));
        }
        curl_multi_wakeup(multi);
    }

private:
    static CURLM* startLibrary() {
        static const CURLcode started = curl_global_init(CURL_GLOBAL_DEFAULT);
        return started == CURLE_OK ? curl_multi_init() : nullptr;
    }

    void loop() {
        while (!ending) {
            beginWaiting();
            int active = 0;
            curl_multi_perform(multi, &active);
            finishDone();
            curl_multi_poll(multi, nullptr, 0, 1000, nullptr);
        }
        for (const auto& [handle, transfer] : running) curl_multi_remove_handle(multi, handle);
        running.clear();
    }

    void beginWaiting() {
        std::lock_guard lock(mutex);
        for (std::unique_ptr<Transfer>& transfer : waiting) {
            CURL* handle = transfer->begin();
            if (handle && curl_multi_add_handle(multi, handle) == CURLM_OK) {
                running[handle] = std::move(transfer);
            } else {
                transfer->fail("cannot begin");
            }
        }
        waiting.clear();
    }

    void finishDone() {
        int left = 0;
        while (const CURLMsg* message = curl_multi_info_read(multi, &left)) {
            if (message->msg != CURLMSG_DONE) continue;
            CURL* handle = message->easy_handle;
            const CURLcode result = message->data.result;  // the message goes with the handle
            curl_multi_remove_handle(multi, handle);
            running[handle]->finish(result);
            running.erase(handle);
        }
    }

    const std::shared_ptr<const bool> session = std::make_shared<const bool>(true);
    CURLM* multi;
    std::atomic<bool> ending = false;
    std::mutex mutex;
    std::deque<std::unique_ptr<Transfer>> waiting;
    std::map<CURL*, std::unique_ptr<Transfer>> running;
    std::thread thread;  // last: it uses all of the above
};

struct DownloadState {
    std::mutex mutex;
    std::unique_ptr<TransferWorker> worker;
};

DownloadState& state() {
    static DownloadState instance;
    return instance;
}

}  // namespace

void Download::start(std::string address, std::string_view targetPath, Callbacks callbacks) {
    std::lock_guard lock(state().mutex);
    if (!state().worker) state().worker = std::make_unique<TransferWorker>();
    state().worker->add(std::move(address), Files::pathToWrite(targetPath), std::move(callbacks));
}

void Download::endAll() {
    std::unique_ptr<TransferWorker> ending;
    std::lock_guard lock(state().mutex);
    ending = std::move(state().worker);
}

void Download::allowLocalFiles(bool allowed) {
    localFilesAllowed = allowed;
}

}  // namespace engine
