// Reads zip archives: entry by entry, or a whole archive into a folder.
#pragma once

#include <cstddef>
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// Iterates over the entries of an archive. Functions that return a bool return false on failure; after that
// only close() may be called.
class ArchiveReader {
public:
    ArchiveReader() = default;
    ~ArchiveReader();
    ArchiveReader(const ArchiveReader&) = delete;
    ArchiveReader& operator=(const ArchiveReader&) = delete;

    bool open(std::string_view path);  // starts at the first entry
    void close();

    int entryCount() const { return count; }

    struct Entry {
        std::string name;  // up to 512 bytes; folders end with "/"
        std::uint64_t size = 0;
    };
    bool readEntry(Entry& entry);  // name and size of the current entry
    bool goToNextEntry();          // also false after the last entry

    bool openEntry();
    int read(void* buffer, std::size_t size);  // number of bytes read, 0 at the end, negative for broken data
    bool closeEntry();  // false when the entry was read completely and its checksum is wrong

private:
    void* archive = nullptr;
    int count = 0;
};

// Unpacks all entries into the folder, keeping other files there. Unpacks to a temporary folder first and
// moves the files when all are complete, so a broken archive changes nothing. Skips macOS system files and
// entries that would be written outside the folder. Archives with more than 1,000 entries, or 64 MB when
// unpacked, count as broken.
bool unpackArchive(std::string_view archivePath, std::string_view folder);

}  // namespace engine
