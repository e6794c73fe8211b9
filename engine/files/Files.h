// Files of the game: packaged ones below the asset root, written ones below the writable folder.
// A relative path is joined to the asset root for reading and to the writable folder for writing; an absolute
// one is taken as it is. Usable from any thread. Failures come back as false or empty, never as exceptions.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

namespace Files {

// Set once at start. Both are kept as absolute paths with a "/" at the end.
void setAssetRoot(const std::string& folder);
void setWritableFolder(const std::string& folder);
// What lies in this packaged folder now is read instead of the packaged file with the same path: "Languages/thai/" may hold
// "Images/go.png". It lasts until the next call, or until the asset root is set.
void preferFolder(const std::string& folder);
std::string assetRoot();
std::string writableFolder();

// The absolute path of a file to read or to write, for libraries that open files themselves.
std::string pathToRead(std::string_view path);
std::string pathToWrite(std::string_view path);

// True for a folder too, with or without a "/" at the end.
bool exists(std::string_view path);

std::vector<std::uint8_t> readBytes(std::string_view path);
std::string readText(std::string_view path);

// Through a temporary name: a crash or power cut leaves the old or the new file, never half of one.
// Waits for the disk, some milliseconds; what is written during play belongs on a Worker.
bool write(std::string_view path, std::string_view content);
bool write(std::string_view path, const std::vector<std::uint8_t>& content);

bool createFolder(std::string_view path);  // with its parents; true when it is there already
bool remove(std::string_view path);        // a file
bool removeFolder(std::string_view path);  // with all that is in it
bool rename(std::string_view from, std::string_view to);

}  // namespace Files

}  // namespace engine
