// Fetches a file into the writable folder. An archive ("zip" in its name) holds a folder of its own name, which is
// unpacked there whole or not at all; the SQL that it brings along in "update.txt" runs on the save.
#pragma once

#include <memory>
#include <string>
#include <string_view>

class ResourceDownloaderDelegate {
public:
    virtual ~ResourceDownloaderDelegate() = default;
    virtual void downloadSuccess(const std::string& /*fileName*/) {}
    virtual void downloadFailed(const std::string& /*fileName*/) {}
};

class ResourceDownloader {
public:
    // Returns at once, from any thread. The delegate hears of the end on the engine thread if it is still there.
    static void create(const std::string& url, std::weak_ptr<ResourceDownloaderDelegate> delegate);

    // What follows the last "/" or "\", the whole text without one.
    static std::string fileNameFromUrl(std::string_view url);
};
