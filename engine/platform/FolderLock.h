// Keeps other copies of the program away from a folder for as long as it lives. The system frees the folder when the process
// ends, however that happens, and nothing is written.
#pragma once

#include <string>

namespace engine {

class FolderLock {
public:
    FolderLock() = default;
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

    // False when somebody else has it. Where the file system knows no locks, everybody gets it.
    bool take(const std::string& folder);

private:
    int descriptor = -1;
};

}  // namespace engine
