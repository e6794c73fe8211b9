// Downloads a file to the writable folder. An archive ("zip" in its name) must contain a folder with the
// archive's name. A new folder appears completely or not at all; in an existing one, the files are replaced
// one by one. The SQL in its "update.txt" is run on the save.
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
    // Starts a download; callable from any thread. The delegate, if it still exists, is notified on the engine
    // thread.
    static void create(const std::string& url, std::weak_ptr<ResourceDownloaderDelegate> delegate);

    // The text after the last "/" or "\"; the whole text when there is none.
    static std::string fileNameFromUrl(std::string_view url);
};
