// File operations that the standard library lacks: flushing to disk, and cheap detection of changes. Paths
// must be absolute.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// Both return true once the file's content is on disk and would survive a power cut.
bool writeToDisk(const std::string& path, std::string_view content);
bool syncToDisk(const std::string& path);

// Identifies a version of a file: the stamp changes whenever the file does. A missing file has the default
// stamp.
struct FileStamp {
    std::uint64_t file = 0;  // the inode's number
    std::int64_t size = 0;
    std::int64_t changed = 0;  // time of the last change, in nanoseconds since 1970

    static FileStamp of(const std::string& path);
    bool operator==(const FileStamp&) const = default;
};

}  // namespace engine
