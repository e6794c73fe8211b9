#include "engine/net/Transfer.h"

#include <atomic>
#include <chrono>
#include <deque>
#include <map>
#include <mutex>
#include <thread>
#include <utility>

#include "engine/core/EngineThread.h"

namespace engine {

// The thread that runs all transfers.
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

    void add(std::unique_ptr<Transfer> transfer) {
        transfer->session = session;
        {
            std::lock_guard lock(mutex);
            queued.push_back(std::move(transfer));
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
            startQueued();
            int active = 0;
            curl_multi_perform(multi, &active);
            finishCompleted();
            // Without libcurl (`multi` is null) this returns at once.
            if (curl_multi_poll(multi, nullptr, 0, 1000, nullptr) != CURLM_OK)
                std::this_thread::sleep_for(std::chrono::milliseconds(100));
        }
        for (const auto& [handle, transfer] : running) curl_multi_remove_handle(multi, handle);
        running.clear();
    }

    void startQueued() {
        std::lock_guard lock(mutex);
        for (std::unique_ptr<Transfer>& transfer : queued) {
            if (transfer->createHandle() && curl_multi_add_handle(multi, transfer->handle) == CURLM_OK) {
                CURL* handle = transfer->handle;
                running[handle] = std::move(transfer);
            } else {
                transfer->fail("cannot begin");
            }
        }
        queued.clear();
    }

    void finishCompleted() {
        int left = 0;
        while (const CURLMsg* message = curl_multi_info_read(multi, &left)) {
            if (message->msg != CURLMSG_DONE) continue;
            CURL* handle = message->easy_handle;
            const CURLcode result = message->data.result;  // removing the handle frees `message`
            curl_multi_remove_handle(multi, handle);
            if (result == CURLE_OK)
                running[handle]->finish();
            else
                running[handle]->fail(curl_easy_strerror(result));
            running.erase(handle);
        }
    }

    // Expires with this worker, so that callbacks which are still queued don't run after endAll.
    const std::shared_ptr<const bool> session = std::make_shared<const bool>(true);
    CURLM* multi;
    std::atomic<bool> ending = false;
    std::mutex mutex;
    std::deque<std::unique_ptr<Transfer>> queued;
    std::map<CURL*, std::unique_ptr<Transfer>> running;
    std::thread thread;  // last member, because it uses all of the above
};

namespace {

constexpr long longestConnectSeconds = 30, longestSilenceSeconds = 60;

struct SharedWorker {
    std::mutex mutex;
    std::unique_ptr<TransferWorker> worker;
};

SharedWorker& shared() {
    static SharedWorker instance;
    return instance;
}

}  // namespace

void Transfer::start(std::unique_ptr<Transfer> transfer) {
    std::lock_guard lock(shared().mutex);
    if (!shared().worker) shared().worker = std::make_unique<TransferWorker>();
    shared().worker->add(std::move(transfer));
}

void Transfer::endAll() {
    std::unique_ptr<TransferWorker> ended;  // destroyed after unlocking, because that waits for its thread
    std::lock_guard lock(shared().mutex);
    ended = std::move(shared().worker);
}

Transfer::~Transfer() {
    curl_easy_cleanup(handle);
}

bool Transfer::createHandle() {
    // Refuses addresses without a protocol, because libcurl would use a file name as a host name.
    const auto startsWith = [this](std::string_view start) {
        return curl_strnequal(address.c_str(), start.data(), start.size()) != 0;
    };
    if (!startsWith("http://") && !startsWith("https://") && !startsWith("file://")) return false;
    handle = curl_easy_init();
    if (!handle) return false;
    curl_easy_setopt(handle, CURLOPT_URL, address.c_str());
    curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
    curl_easy_setopt(handle, CURLOPT_QUICK_EXIT, 1L);  // ending the program doesn't wait for DNS
    curl_easy_setopt(handle, CURLOPT_CONNECTTIMEOUT, longestConnectSeconds);
    curl_easy_setopt(handle, CURLOPT_LOW_SPEED_LIMIT, 1L);
    curl_easy_setopt(handle, CURLOPT_LOW_SPEED_TIME, longestSilenceSeconds);
    curl_easy_setopt(handle, CURLOPT_WRITEDATA, this);
    curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, onData);
    return prepare();
}

std::size_t Transfer::onData(const char* bytes, std::size_t, std::size_t count, void* transfer) {
    return static_cast<Transfer*>(transfer)->receive(bytes, count) ? count : 0;
}

void Transfer::report(std::function<void()> callback) const {
    if (!callback) return;
    runOnEngineThread([callback = std::move(callback), ofSession = session] {
        if (!ofSession.expired()) callback();
    });
}

}  // namespace engine
