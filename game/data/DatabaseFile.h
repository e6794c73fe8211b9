// Reads a database file and its write-ahead log directly, because SQLite would modify them: it applies any
// log it finds.
#pragma once

#include <cstdint>
#include <string>

namespace DatabaseFile {

// 0 when the file doesn't exist.
std::uint64_t sizeOf(const std::string& path);

// False when the file is truncated.
bool hasAllPages(const std::string& path);

// False when the log was written for another file, recognised by its mark (SaveLog.h).
bool ownsItsLog(const std::string& path);

}  // namespace DatabaseFile
