// Reads zip archives: entry by entry, or a whole archive into a folder.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// Walks the entries of one archive. Every call says whether it worked; after a failure only close makes
// sense.
class ArchiveReader {
public:
    ArchiveReader() = default;
    ~ArchiveReader();
    ArchiveReader(const ArchiveReader&) = delete;
    ArchiveReader& operator=(const ArchiveReader&) = delete;

    bool open(std::string_view path);  // stands at the first entry then
    void close();

    int entryCount() const { return count; }

    struct Entry {
        std::string name;  // at most 512 bytes; folders end in "/"
        std::uint64_t size = 0;
    };
    bool readEntry(Entry& entry);  // name and size of the current one
    bool goToNextEntry();          // false after the last one too

    bool openEntry();
    int read(void* buffer, std::size_t size);  // bytes read, 0 at the end, below 0 for broken data
    bool closeEntry();  // false when the whole entry was read and its check sum is wrong

private:
    void* archive = nullptr;
    int count = 0;
};

// Unpacks all entries below the folder, which may exist and keeps its other files. Works in a temporary
// folder and moves the files to their places once all are complete: a broken archive changes nothing. Entries
// that would land outside the folder are refused, the system files of a Mac left out. One that holds more than 64 MB or 1,000
// entries counts as broken.
bool unpackArchive(std::string_view archivePath, std::string_view folder);

}  // namespace engine
