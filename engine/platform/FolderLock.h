// Locks a folder against other running copies of the program until this object is destroyed. Creates no file.
// The system releases the lock when the process ends, even after a crash.
#pragma once

#include <string>

namespace engine {

class FolderLock {
public:
    FolderLock() = default;
    ~FolderLock();
    FolderLock(const FolderLock&) = delete;
    FolderLock& operator=(const FolderLock&) = delete;

    // False when another process has the lock. Also true when the folder can't be locked at all, for
    // example on a file system without locks.
    bool take(const std::string& folder);

private:
    int descriptor = -1;
};

}  // namespace engine
