// A database file and the write-ahead log beside it, read byte by byte. SQLite itself would change them: it plays any log
// that it finds into the file.
#pragma once

#include <cstdint>
#include <string>

namespace DatabaseFile {

// 0 when there is none.
std::uint64_t sizeOf(const std::string& path);

// False for a file that was cut off at any byte.
bool hasAllPages(const std::string& path);

// False when the log was written for another file, which then bore another mark (SaveLog.h).
bool ownsItsLog(const std::string& path);

}  // namespace DatabaseFile
