#include "engine/net/Download.h"

#include <atomic>
#include <cctype>
#include <chrono>
#include <cstdio>
#include <fstream>
#include <utility>

#include "engine/files/Files.h"
#include "engine/net/Transfer.h"
#include "engine/platform/DiskFile.h"

namespace engine {
namespace {

using Clock = std::chrono::steady_clock;
constexpr std::chrono::milliseconds progressInterval{100};

std::atomic<bool> localFilesAllowed = false;

class FileTransfer : public Transfer {
public:
    FileTransfer(const std::string& from, std::string to, Download::Callbacks reports)
        : Transfer(from),
          isEncrypted(from.starts_with("https:")),
          target(std::move(to)),
          callbacks(std::move(reports)) {
        static std::atomic<unsigned> transfers = 0;
        temporary = target + ".part" + std::to_string(transfers++);
    }

    ~FileTransfer() override {
        file.close();
        if (!isComplete) std::remove(temporary.c_str());
    }

private:
    bool prepare() override {
        if (localFilesAllowed) curl_easy_setopt(handle, CURLOPT_PROTOCOLS_STR, "http,https,file");
        curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, isEncrypted ? "https" : "http,https");
        curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 5L);
        curl_easy_setopt(handle, CURLOPT_FAILONERROR, 1L);
        curl_easy_setopt(handle, CURLOPT_NOPROGRESS, 0L);
        curl_easy_setopt(handle, CURLOPT_XFERINFODATA, this);
        curl_easy_setopt(handle, CURLOPT_XFERINFOFUNCTION, onProgress);
        file.open(temporary, std::ios::binary);
        return file.good();
    }

    bool receive(const char* bytes, std::size_t count) override {
        receivedBytes += static_cast<std::int64_t>(count);
        return receivedBytes <= Download::largestFile &&
               file.write(bytes, static_cast<std::streamsize>(count)).good();
    }

    void finish() override {
        if (!hasDetectableEnd()) return fail("the answer has no length: it may have been cut off");
        file.close();
        const bool written = file && syncToDisk(temporary);
        isComplete = written && std::rename(temporary.c_str(), target.c_str()) == 0;
        if (!isComplete) return fail("cannot write " + target);
        report(callbacks.success);
    }

    // An HTTP/1 answer with neither a length nor chunks ends when the connection closes, so a lost connection
    // would look like the end of the file.
    bool hasDetectableEnd() const {
        curl_off_t length = -1;
        long protocol = 0;
        curl_header* encoding = nullptr;
        curl_easy_getinfo(handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &length);
        curl_easy_getinfo(handle, CURLINFO_HTTP_VERSION, &protocol);
        const bool isOldHttp = protocol == CURL_HTTP_VERSION_1_0 || protocol == CURL_HTTP_VERSION_1_1;
        return length >= 0 || !isOldHttp ||
               curl_easy_header(handle, "Transfer-Encoding", 0, CURLH_HEADER, -1, &encoding) == CURLHE_OK;
    }

    void fail(const std::string& reason) override {
        if (callbacks.error) report([error = callbacks.error, reason] { error(reason); });
    }

    static int onProgress(void* data, curl_off_t total, curl_off_t received, curl_off_t, curl_off_t) {
        auto& transfer = *static_cast<FileTransfer*>(data);
        const Clock::time_point now = Clock::now();
        const auto& progress = transfer.callbacks.progress;
        if (progress && received > 0 && now - transfer.lastProgress >= progressInterval) {
            transfer.lastProgress = now;
            transfer.report([progress, received, total] { progress(received, total); });
        }
        return 0;
    }

    bool isEncrypted;  // if so, redirects to addresses without encryption are refused
    std::string target, temporary;
    Download::Callbacks callbacks;
    std::ofstream file;
    std::int64_t receivedBytes = 0;
    bool isComplete = false;
    Clock::time_point lastProgress;
};

}  // namespace

void Download::start(std::string address, std::string_view targetPath, Callbacks callbacks) {
    Transfer::start(
        std::make_unique<FileTransfer>(address, Files::pathToWrite(targetPath), std::move(callbacks)));
}

void Download::endAll() {
    Transfer::endAll();
}

std::string Download::addressOfFile(std::string_view absolutePath) {
    constexpr const char* digits = "0123456789ABCDEF";
    std::string address = "file://";
    for (const unsigned char letter : absolutePath) {
        if (letter == '/' || (letter < 128 && std::isalnum(letter)))
            address += static_cast<char>(letter);
        else
            address += {'%', digits[letter / 16], digits[letter % 16]};
    }
    return address;
}

void Download::allowLocalFiles(bool allowed) {
    localFilesAllowed = allowed;
}

}  // namespace engine
