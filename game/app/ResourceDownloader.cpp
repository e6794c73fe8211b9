#include "game/app/ResourceDownloader.h"

#include <algorithm>
#include <filesystem>
#include <vector>

#include "engine/core/EngineThread.h"
#include "engine/core/Log.h"
#include "engine/files/Archive.h"
#include "engine/files/Files.h"
#include "engine/net/Download.h"
#include "game/app/SqlScript.h"

namespace {

namespace fs = std::filesystem;

// Moves a file or folder in one step. If the target folder exists, its files are replaced one by one, and all
// others in it are kept.
bool moveTo(const fs::path& from, const fs::path& to) {
    std::error_code error;
    if (!fs::is_directory(from, error) || !fs::is_directory(to, error)) {
        fs::rename(from, to, error);
        return !error;
    }
    const std::vector<fs::directory_entry> entries(fs::directory_iterator(from, error), {});
    return !error && std::ranges::all_of(entries, [&](const fs::directory_entry& entry) {
        return moveTo(entry.path(), to / entry.path().filename());
    });
}

// A pack counts as installed as soon as its folder exists. So it is unpacked elsewhere, its update is run,
// and only then is it moved to its place in one step. If the game is killed before that, the archive is
// downloaded again.
bool installArchive(const std::string& archivePath, const std::string& fileName) {
    const std::string writable = engine::Files::writableFolder();
    const std::string unpacked = writable + "unpacked/";
    engine::Files::removeFolder(unpacked);
    // Moves only the pack's own folder, because other files in the archive could overwrite the save.
    const std::string pack = fileName.substr(0, fileName.rfind('.'));
    std::error_code error;
    const char* const fault =
        !engine::Files::createFolder(unpacked) || !engine::unpackArchive(archivePath, unpacked)
            ? "it can't be unpacked"
        : !fs::is_directory(unpacked + pack, error)            ? "it holds no folder of its own name"
        : !executeSQLFromFile(unpacked + pack + "/update.txt") ? "the save doesn't take its update"
        : !moveTo(unpacked + pack, writable + pack)            ? "its folder can't be replaced"
                                                               : nullptr;
    if (fault) engine::logLine("{} was left out: {}", fileName, fault);
    engine::Files::removeFolder(unpacked);
    engine::Files::remove(archivePath);
    return !fault;
}

void notifyDelegate(const std::string& fileName, const std::weak_ptr<ResourceDownloaderDelegate>& delegate,
                    bool success) {
    const auto listener = delegate.lock();
    if (!listener) return;
    if (success) {
        listener->downloadSuccess(fileName);
    } else {
        listener->downloadFailed(fileName);
    }
}

}  // namespace

void ResourceDownloader::create(const std::string& url, std::weak_ptr<ResourceDownloaderDelegate> delegate) {
    const std::string fileName = fileNameFromUrl(url);
    if (fileName.empty() || fileName == "." || fileName == "..") {
        engine::runOnEngineThread([=] { notifyDelegate(fileName, delegate, false); });
        return;
    }
    const std::string path = engine::Files::pathToWrite(fileName);
    const bool isArchive = fileName.find("zip") != std::string::npos;
    engine::Download::start(
        url, path,
        {.success = [=] { notifyDelegate(fileName, delegate, !isArchive || installArchive(path, fileName)); },
         .error =
             [=](const std::string& reason) {
                 engine::logLine("Download of {} failed: {}", fileName, reason);
                 notifyDelegate(fileName, delegate, false);
             }});
}

std::string ResourceDownloader::fileNameFromUrl(std::string_view url) {
    const size_t slash = url.find_last_of("/\\");
    return std::string(slash == std::string_view::npos ? url : url.substr(slash + 1));
}
