// File access. Relative paths are joined to the asset root for reading and to the writable folder for
// writing; absolute ones are used as they are. Usable from any thread. Failures are returned as false or
// empty, never thrown.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

namespace Files {

// Call both once at start. The folders are stored as absolute paths that end with "/".
void setAssetRoot(const std::string& folder);
void setWritableFolder(const std::string& folder);
// Makes the files of this packaged folder replace other packaged files: after
// preferFolder("Languages/thai/"), reading "Images/go.png" returns "Languages/thai/Images/go.png" if that
// existed at the time of the call. Lasts until the next call or until the asset root is set.
void preferFolder(const std::string& folder);
std::string assetRoot();
std::string writableFolder();

// The absolute path for reading or writing, for libraries that open files themselves.
std::string pathToRead(std::string_view path);
std::string pathToWrite(std::string_view path);

// Also true for folders, with or without a final "/".
bool exists(std::string_view path);

std::vector<std::uint8_t> readBytes(std::string_view path);
std::string readText(std::string_view path);

// Writes atomically through a temporary file: after a crash or power cut the old or the new file is complete.
// Fails if the folder doesn't exist. Waits for the disk for some milliseconds; during play, write on a
// Worker.
bool write(std::string_view path, std::string_view content);
bool write(std::string_view path, const std::vector<std::uint8_t>& content);

bool createFolder(std::string_view path);  // creates its parents too; also true when it exists
bool remove(std::string_view path);        // removes a file
bool removeFolder(std::string_view path);  // removes a folder with everything in it
bool rename(std::string_view from, std::string_view to);

}  // namespace Files

}  // namespace engine
