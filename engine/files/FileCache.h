// Keeps what was parsed from files, by path, and reads a file again only when it has changed on the disk.
// Usable from any thread. What it hands out never changes and stays valid as long as somebody holds it.
#pragma once

#include <map>
#include <memory>
#include <mutex>
#include <string>

#include "engine/platform/DiskFile.h"

namespace engine {

template <class Content>
class FileCache {
public:
    using Pointer = std::shared_ptr<const Content>;

    // The reader makes the content of a file, a missing or broken one included; it never gives null.
    template <class Reader>
    Pointer get(const std::string& absolutePath, const Reader& read) {
        const FileStamp stamp = FileStamp::of(absolutePath);
        {
            std::lock_guard lock(mutex);
            const auto found = entries.find(absolutePath);
            if (found != entries.end() && found->second.stamp == stamp) return found->second.content;
        }
        Pointer content = read(absolutePath);
        std::lock_guard lock(mutex);
        entries[absolutePath] = {stamp, content};
        return content;
    }

    void clear() {
        std::lock_guard lock(mutex);
        entries.clear();
    }

private:
    struct Entry {
        FileStamp stamp;
        Pointer content;
    };
    std::mutex mutex;
    std::map<std::string, Entry> entries;
};

}  // namespace engine
