// Caches the parsed content of files by path and parses a file again only when it has changed on disk. Usable
// from any thread. The returned content is immutable and stays valid as long as it is referenced.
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

    // `read` parses the file and must never return null, even for a missing or broken file.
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
