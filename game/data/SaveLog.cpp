#include "game/data/SaveLog.h"

#include <sqlite3.h>

#include <chrono>
#include <cstdlib>
#include <filesystem>
#include <memory>
#include <utility>

#include "engine/core/Log.h"
#include "game/data/DatabaseFile.h"

namespace {

constexpr std::chrono::seconds rest{1};  // a pause in writing after which the log is checkpointed
constexpr int longestLog = 1000;         // pages; a log of this length is checkpointed even without a pause

bool writeMark(sqlite3* connection, int mark) {
    return sqlite3_exec(connection, ("PRAGMA user_version=" + std::to_string(mark)).c_str(), nullptr, nullptr,
                        nullptr) == SQLITE_OK;
}

// Reads the file's current mark. False when it can't be read.
bool readMark(sqlite3* connection, int& mark) {
    const auto keep = [](void* target, int, char** values, char**) {
        *static_cast<int*>(target) = std::atoi(values[0]);
        return 0;
    };
    return sqlite3_exec(connection, "PRAGMA user_version", keep, &mark, nullptr) == SQLITE_OK;
}

// Writes the old mark first: if the log began with the new one, it wouldn't match its own file.
void writeNewMark(sqlite3* connection) {
    int mark = 0;
    if (!readMark(connection, mark) || !writeMark(connection, mark)) return;
    sqlite3_randomness(sizeof mark, &mark);
    writeMark(connection, mark);
}

}  // namespace

void SaveLog::moveForeignLogAside(const std::string& path) {
    if (DatabaseFile::ownsItsLog(path)) return;
    engine::logLine("The log beside {} belongs to another file and is put aside", path);
    std::error_code error;
    std::filesystem::rename(path + "-wal", path + "-wal.other", error);
    std::filesystem::remove(path + "-shm", error);
}

SaveLog::SaveLog(sqlite3* opened, std::recursive_mutex& mutexOfConnection)
    : connection(opened), guard(mutexOfConnection) {
    writeNewMark(connection);
    checkpoint();
    sqlite3_wal_hook(connection, noteWrite, this);
    checkpointer = std::thread([this] { checkpointWhenIdle(); });
}

SaveLog::~SaveLog() {
    {
        const std::lock_guard lock(mutex);
        isEnding = true;
    }
    changed.notify_all();
    checkpointer.join();
    sqlite3_wal_hook(connection, nullptr, nullptr);
}

// Called by SQLite after each write, on the writing thread.
int SaveLog::noteWrite(void* self, sqlite3* connection, const char*, int pages) {
    SaveLog& log = *static_cast<SaveLog*>(self);
    log.pages = pages;
    if (!log.hasMark.exchange(true)) writeNewMark(connection);
    const std::lock_guard lock(log.mutex);
    if (!std::exchange(log.isWritten, true)) log.changed.notify_all();
    return SQLITE_OK;
}

void SaveLog::checkpoint() {
    sqlite3_wal_checkpoint_v2(connection, nullptr, SQLITE_CHECKPOINT_TRUNCATE, nullptr, nullptr);
    hasMark = false;
}

void SaveLog::checkpointWhenIdle() {
    std::unique_lock lock(mutex);
    const auto ending = [this] { return isEnding; };
    while (!isEnding) {
        changed.wait(lock, [this] { return isEnding || isWritten; });
        do isWritten = false;
        while (!changed.wait_for(lock, rest, ending) && isWritten && pages < longestLog);
        if (isEnding) return;
        lock.unlock();
        const bool isDone = tryCheckpoint();
        lock.lock();
        isWritten = isWritten || !isDone;
    }
}

// Runs the slow part of the checkpoint on its own connection, so the game needn't wait; then only truncates
// the log. If another program reads the file, the next write tries again. False when the game was busy.
bool SaveLog::tryCheckpoint() {
    sqlite3* opened = nullptr;
    const char* path = sqlite3_db_filename(connection, "main");
    // A connection must read something before it sees the log.
    const bool isReady = sqlite3_open_v2(path, &opened, SQLITE_OPEN_READWRITE, nullptr) == SQLITE_OK &&
                         sqlite3_exec(opened, "PRAGMA user_version", nullptr, nullptr, nullptr) == SQLITE_OK;
    const std::unique_ptr<sqlite3, decltype(&sqlite3_close)> other(opened, sqlite3_close);
    if (!isReady) return true;
    sqlite3_wal_checkpoint_v2(opened, nullptr, SQLITE_CHECKPOINT_PASSIVE, nullptr, nullptr);
    hasMark = false;  // the next write may start a new log
    const std::unique_lock held(guard, std::try_to_lock);
    if (held) sqlite3_wal_checkpoint_v2(opened, nullptr, SQLITE_CHECKPOINT_TRUNCATE, nullptr, nullptr);
    return held.owns_lock();
}
