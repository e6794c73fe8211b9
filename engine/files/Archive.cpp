#include "engine/files/Archive.h"

#include <minizip/unzip.h>

#include <algorithm>
#include <array>
#include <filesystem>
#include <fstream>
#include <vector>

#include "engine/core/Log.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

constexpr std::size_t longestName = 512;     // in bytes
constexpr std::int64_t maxBytes = 64 << 20;  // unpacked size of all entries together
constexpr int maxEntries = 1000;

bool leavesFolder(std::string_view name) {
    if (name.starts_with('/') || name.starts_with('\\')) return true;
    while (!name.empty()) {
        const std::size_t end = std::min(name.find_first_of("/\\"), name.size());
        if (name.substr(0, end) == "..") return true;
        name.remove_prefix(std::min(end + 1, name.size()));
    }
    return false;
}

// Subtracts the bytes written from `bytesLeft`. Doesn't rely on the size given in the archive.
bool writeEntry(ArchiveReader& archive, const std::string& path, std::int64_t& bytesLeft) {
    if (!archive.openEntry()) return false;
    std::ofstream file(path, std::ios::binary);
    std::array<char, 8192> buffer;
    int count = 0;
    while (file && (count = archive.read(buffer.data(), buffer.size())) > 0 && (bytesLeft -= count) >= 0)
        file.write(buffer.data(), count);
    file.close();
    return archive.closeEntry() && file && count == 0;
}

// Unpacks into an empty folder and collects the relative paths of the files and folders created.
bool unpackEntries(ArchiveReader& archive, const std::string& folder, std::vector<std::string>& files) {
    if (archive.entryCount() > maxEntries) return false;
    std::int64_t bytesLeft = maxBytes;
    for (int i = 0; i < archive.entryCount(); ++i) {
        if (i > 0 && !archive.goToNextEntry()) return false;
        ArchiveReader::Entry entry;
        if (!archive.readEntry(entry)) return false;
        if (entry.name.find("__MACOSX") != std::string::npos) continue;
        if (entry.name.empty() || leavesFolder(entry.name)) {
            logLine("Refused archive entry {}", entry.name);
            continue;
        }
        const bool isFolder = entry.name.ends_with('/');
        const std::string path = folder + entry.name;
        if (!Files::createFolder(path.substr(0, path.rfind('/')))) return false;
        if (!isFolder && !writeEntry(archive, path, bytesLeft)) return false;
        files.push_back(entry.name);
    }
    return true;
}

bool moveIntoPlace(const std::string& from, const std::string& to, const std::vector<std::string>& files) {
    for (const std::string& file : files) {
        const std::string target = to + file;
        if (!Files::createFolder(target.substr(0, target.rfind('/')))) return false;
        // An archive may contain a file twice; the second time it has already been moved.
        if (!file.ends_with('/') && Files::exists(from + file) && !Files::rename(from + file, target))
            return false;
    }
    return true;
}

}  // namespace

ArchiveReader::~ArchiveReader() {
    close();
}

bool ArchiveReader::open(std::string_view path) {
    close();
    archive = unzOpen64(Files::pathToRead(path).c_str());
    unz_global_info64 info{};
    if (!archive || unzGetGlobalInfo64(archive, &info) != UNZ_OK) {
        close();
        return false;
    }
    count = static_cast<int>(std::min<std::uint64_t>(info.number_entry, 1 << 30));
    return true;
}

void ArchiveReader::close() {
    if (archive) unzClose(archive);
    archive = nullptr;
    count = 0;
}

bool ArchiveReader::readEntry(Entry& entry) {
    std::array<char, longestName + 1> name{};
    unz_file_info64 info{};
    if (!archive ||
        unzGetCurrentFileInfo64(archive, &info, name.data(), name.size(), nullptr, 0, nullptr, 0) != UNZ_OK ||
        info.size_filename > longestName) {
        return false;
    }
    entry = {name.data(), info.uncompressed_size};
    return true;
}

bool ArchiveReader::goToNextEntry() {
    return archive && unzGoToNextFile(archive) == UNZ_OK;
}
bool ArchiveReader::openEntry() {
    return archive && unzOpenCurrentFile(archive) == UNZ_OK;
}
bool ArchiveReader::closeEntry() {
    return archive && unzCloseCurrentFile(archive) == UNZ_OK;
}

int ArchiveReader::read(void* buffer, std::size_t size) {
    return archive ? unzReadCurrentFile(archive, buffer, static_cast<unsigned>(size)) : -1;
}

bool unpackArchive(std::string_view archivePath, std::string_view folder) {
    std::string target = Files::pathToWrite(folder);
    if (!target.ends_with('/')) target += '/';
    // Inside the target folder, and so on the same disk, because files are moved by renaming them.
    const std::string temporary =
        target + ".unpacking-" + std::filesystem::path(archivePath).filename().string() + "/";
    std::vector<std::string> files;
    ArchiveReader archive;
    Files::removeFolder(temporary);  // left over from an interrupted run
    const bool succeeded = archive.open(archivePath) && Files::createFolder(temporary) &&
                           unpackEntries(archive, temporary, files) &&
                           moveIntoPlace(temporary, target, files);
    Files::removeFolder(temporary);
    if (!succeeded) logLine("Cannot unpack {}", archivePath);
    return succeeded;
}

}  // namespace engine
