#include "game/data/DatabaseFile.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <string_view>
#include <vector>

namespace {

// Offsets from SQLite's description of its file format.
constexpr int headerSize = 100, pageSizeAt = 16, pageCountAt = 28, markAt = 60;
constexpr int logHeaderSize = 32, logPageSizeAt = 8, logSaltAt = 16, saltSize = 8;
constexpr int frameHeaderSize = 24, frameSaltAt = 8;  // before each page in the write-ahead log

std::uint32_t bigEndian(const std::string& bytes, int offset, int count = 4) {
    std::uint32_t number = 0;
    for (int i = offset; i < offset + count; ++i) number = number << 8 | static_cast<unsigned char>(bytes[i]);
    return number;
}

// Empty when the file is too short.
std::string bytesOf(std::ifstream& file, std::uint64_t offset, int count) {
    std::string bytes(count, '\0');
    file.seekg(static_cast<std::streamoff>(offset));
    return file.read(bytes.data(), count) ? bytes : "";
}

struct LoggedPage {
    std::uint32_t number;
    std::uint32_t mark;  // the file's mark, only on page 1
};

// The frames that SQLite will apply when it opens the file. Older ones behind them have another salt.
std::vector<LoggedPage> pagesInLog(const std::string& path) {
    std::vector<LoggedPage> pages;
    std::ifstream file(path + "-wal", std::ios::binary);
    const std::string header = bytesOf(file, 0, logHeaderSize);
    if (header.empty()) return pages;
    const std::uint64_t frameSize = frameHeaderSize + std::uint64_t(bigEndian(header, logPageSizeAt));
    for (std::uint64_t offset = logHeaderSize;; offset += frameSize) {
        const std::string frame = bytesOf(file, offset, frameHeaderSize + headerSize);
        if (frame.empty() || frame.compare(frameSaltAt, saltSize, header, logSaltAt, saltSize) != 0)
            return pages;
        pages.push_back({bigEndian(frame, 0), bigEndian(frame, frameHeaderSize + markAt)});
    }
}

}  // namespace

std::uint64_t DatabaseFile::sizeOf(const std::string& path) {
    std::error_code error;
    const auto size = std::filesystem::file_size(path, error);
    return error ? 0 : size;
}

// The header contains the number of pages. SQLite itself reads a truncated page as if it ended in zeros.
bool DatabaseFile::hasAllPages(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    const std::string header = bytesOf(file, 0, headerSize);
    if (!header.starts_with("SQLite format 3")) return false;
    const std::uint32_t stored = bigEndian(header, pageSizeAt, 2);
    const std::uint32_t pageSize = stored == 1 ? 65536 : stored;
    if (pageSize < 512) return false;
    const std::uint64_t size = sizeOf(path);
    const std::uint32_t pages = bigEndian(header, pageCountAt);
    if (size >= std::uint64_t(pages) * pageSize) return size % pageSize == 0;
    const std::vector<LoggedPage> logged = pagesInLog(path);
    for (std::uint32_t page = size / pageSize + 1; page <= pages; ++page)
        if (std::ranges::find(logged, page, &LoggedPage::number) == logged.end()) return false;
    return true;
}

// An interrupted checkpoint may already have written a later page 1 to the file, so any of them may match.
bool DatabaseFile::ownsItsLog(const std::string& path) {
    std::ifstream file(path, std::ios::binary);
    const std::string header = bytesOf(file, 0, headerSize);
    std::vector<LoggedPage> firstPages = pagesInLog(path);
    std::erase_if(firstPages, [](const LoggedPage& page) { return page.number != 1; });
    return header.empty() || firstPages.empty() ||
           std::ranges::find(firstPages, bigEndian(header, markAt), &LoggedPage::mark) != firstPages.end();
}
