// The two things about files that the standard library cannot do: make sure that they are on the disk, and tell
// cheaply whether one has changed. Absolute paths.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// True once the whole content has reached the disk itself and would survive a power cut.
bool writeToDisk(const std::string& path, std::string_view content);
bool syncToDisk(const std::string& path);

// Tells two states of a file apart. A missing file has the default stamp.
struct FileStamp {
    std::uint64_t file = 0;
    std::int64_t size = 0;
    std::int64_t changed = 0;  // in nanoseconds

    static FileStamp of(const std::string& path);
    bool operator==(const FileStamp&) const = default;
};

}  // namespace engine
