#include "engine/files/Files.h"

#include <atomic>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <set>

#include "engine/core/Log.h"
#include "engine/platform/DiskFile.h"

namespace engine {
namespace {

struct Folders {
    std::mutex mutex;
    std::string assetRoot;
    std::string writableFolder;
    std::string preferredFolder;
    std::set<std::string, std::less<>> preferredFiles;
};

Folders& folders() {
    static Folders instance;
    return instance;
}

// Returns the absolute path with a final "/". Because it is absolute, the results of pathToRead and
// pathToWrite can be passed to all functions of Files.
std::string absoluteFolder(const std::string& folder) {
    std::error_code error;
    std::string path = std::filesystem::absolute(folder, error).string();
    if (!path.ends_with('/') && !path.empty()) path += '/';
    return path;
}

std::string join(const std::string& folder, std::string_view path) {
    return path.starts_with('/') ? std::string(path) : folder + std::string(path);
}

template <class Bytes>
Bytes readWhole(std::string_view path) {
    Bytes content;
    const std::string fullPath = Files::pathToRead(path);
    std::error_code error;
    if (!std::filesystem::is_regular_file(fullPath, error)) return content;
    std::ifstream file(fullPath, std::ios::binary);
    // The size is a hint only: the file may grow or shrink while it is read.
    const auto size = std::filesystem::file_size(fullPath, error);
    content.resize(error ? 4096 : size + 1);
    std::size_t filled = 0;
    while (file.read(reinterpret_cast<char*>(&content[filled]), std::streamsize(content.size() - filled))) {
        filled = content.size();
        content.resize(filled * 2);
    }
    content.resize(file.bad() ? 0 : filled + std::size_t(file.gcount()));
    return content;
}

}  // namespace

void Files::setAssetRoot(const std::string& folder) {
    std::lock_guard lock(folders().mutex);
    folders().assetRoot = absoluteFolder(folder);
    folders().preferredFiles.clear();
}

void Files::preferFolder(const std::string& folder) {
    const std::string fullPath = absoluteFolder(join(assetRoot(), folder));
    std::set<std::string, std::less<>> files;
    std::error_code error;
    for (std::filesystem::recursive_directory_iterator entry(fullPath, error), end; !error && entry != end;
         entry.increment(error))
        if (entry->is_regular_file(error)) files.insert(entry->path().string().substr(fullPath.size()));

    std::lock_guard lock(folders().mutex);
    folders().preferredFolder = fullPath;
    folders().preferredFiles = std::move(files);
}

void Files::setWritableFolder(const std::string& folder) {
    std::lock_guard lock(folders().mutex);
    folders().writableFolder = absoluteFolder(folder);
}

std::string Files::assetRoot() {
    std::lock_guard lock(folders().mutex);
    return folders().assetRoot;
}

std::string Files::writableFolder() {
    std::lock_guard lock(folders().mutex);
    return folders().writableFolder;
}

std::string Files::pathToRead(std::string_view path) {
    Folders& all = folders();
    std::lock_guard lock(all.mutex);
    // Absolute paths below the asset root, such as a picture beside a skeleton's file, are overridden too.
    const std::string_view packaged =
        path.starts_with(all.assetRoot) ? path.substr(all.assetRoot.size()) : path;
    return all.preferredFiles.contains(packaged) ? join(all.preferredFolder, packaged)
                                                 : join(all.assetRoot, path);
}
std::string Files::pathToWrite(std::string_view path) {
    return join(writableFolder(), path);
}

bool Files::exists(std::string_view path) {
    std::error_code error;
    return !path.empty() && std::filesystem::exists(pathToRead(path), error);
}

std::vector<std::uint8_t> Files::readBytes(std::string_view path) {
    return readWhole<std::vector<std::uint8_t>>(path);
}
std::string Files::readText(std::string_view path) {
    return readWhole<std::string>(path);
}

bool Files::write(std::string_view path, std::string_view content) {
    static std::atomic<unsigned> writes = 0;  // unique names, because two threads may write the same path
    const std::string target = pathToWrite(path);
    const std::string temporary = target + ".new" + std::to_string(writes++);
    if (writeToDisk(temporary, content) && std::rename(temporary.c_str(), target.c_str()) == 0) return true;
    std::remove(temporary.c_str());
    logLine("Cannot write {}", target);
    return false;
}

bool Files::write(std::string_view path, const std::vector<std::uint8_t>& content) {
    return write(path, std::string_view(reinterpret_cast<const char*>(content.data()), content.size()));
}

bool Files::createFolder(std::string_view path) {
    std::string folder = pathToWrite(path);
    while (folder.size() > 1 && folder.back() == '/') folder.pop_back();
    std::error_code error;
    std::filesystem::create_directories(folder, error);
    return std::filesystem::is_directory(folder, error);
}

bool Files::remove(std::string_view path) {
    return std::remove(pathToWrite(path).c_str()) == 0;
}

bool Files::removeFolder(std::string_view path) {
    std::error_code error;
    return !path.empty() && std::filesystem::remove_all(pathToWrite(path), error) > 0 && !error;
}

bool Files::rename(std::string_view from, std::string_view to) {
    return std::rename(pathToWrite(from).c_str(), pathToWrite(to).c_str()) == 0;
}

}  // namespace engine
