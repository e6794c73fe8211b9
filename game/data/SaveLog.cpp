#include "game/data/SaveLog.h"

#include <sqlite3.h>

#include <chrono>
#include <filesystem>

#include "engine/core/Log.h"

namespace {

constexpr std::chrono::seconds pauseAfterWrite{1};

// Offsets in bytes, from SQLite's file format. Each log begins with a copy of the file's first
// page, because beginNextLog changes the file's header.
constexpr int userVersionAt = 60, applicationIdAt = 68, firstPageInLog = 56;

// Zeros when the file is too short. Reads through SQLite, because closing a stream of the save would release
// SQLite's locks, and another program could then delete the log of the running game.
std::string fourBytes(const std::string& path, int offset) {
    std::string bytes(4, '\0');
    sqlite3* connection = nullptr;
    sqlite3_file* file = nullptr;
    if (sqlite3_open_v2(path.c_str(), &connection, SQLITE_OPEN_READONLY, nullptr) == SQLITE_OK &&
        sqlite3_file_control(connection, nullptr, SQLITE_FCNTL_FILE_POINTER, &file) == SQLITE_OK)
        file->pMethods->xRead(file, bytes.data(), 4, offset);
    sqlite3_close(connection);
    return bytes;
}

bool hasForeignLog(const std::string& path) {
    const auto isShared = [&](int offset) {
        return fourBytes(path, offset) == fourBytes(path + "-wal", firstPageInLog + offset);
    };
    const bool beginsWithFirstPage = isShared(0);
    return beginsWithFirstPage && !isShared(userVersionAt) && !isShared(applicationIdAt);
}

constexpr const char* readAnything = "SELECT count(*) FROM sqlite_master";

void run(sqlite3* connection, const std::string& sql) {
    sqlite3_exec(connection, sql.c_str(), nullptr, nullptr, nullptr);
}

}  // namespace

void SaveLog::moveForeignLogAside(const std::string& path) {
    if (!hasForeignLog(path)) return;
    engine::logLine("The log beside {} belongs to another file and is put aside", path);
    std::error_code error;
    std::filesystem::rename(path + "-wal", path + "-wal.other", error);
    std::filesystem::remove(path + "-shm", error);
}

SaveLog::SaveLog(sqlite3* gameConnection, OwnedMutex& mutexOfGame)
    : game(gameConnection), gameMutex(mutexOfGame) {
    sqlite3_wal_hook(game, noteWrite, this);
    const char* path = sqlite3_db_filename(game, "main");
    for (sqlite3** each : {&checkpointer, &marker}) {
        sqlite3_open_v2(path, each, SQLITE_OPEN_READWRITE | SQLITE_OPEN_FULLMUTEX, nullptr);
        sqlite3_wal_autocheckpoint(*each, 0);
        run(*each, readAnything);  // because a connection opens the log only when it reads
    }
    // Flushing is only needed when a new log overwrites an old one, but here the old one was truncated.
    run(marker, "PRAGMA synchronous=OFF");
    // Twice, because each time only one of the two header fields changes. Afterwards no earlier copy of the
    // file shares a field with the log.
    checkpoint();
    checkpoint();
    thread = std::thread([this] { checkpointAfterWrites(); });
}

SaveLog::~SaveLog() {
    {
        const std::lock_guard held(gameMutex);
        sqlite3_wal_hook(game, nullptr, nullptr);
        // Otherwise the game's connection copies the log into the file when it closes.
        if (hasForeignLog(sqlite3_db_filename(game, "main")))
            sqlite3_db_config(game, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
    }
    {
        const std::lock_guard lock(mutex);
        isEnding = true;
    }
    changed.notify_all();
    thread.join();
    sqlite3_close(marker);
    sqlite3_close(checkpointer);
}

// SQLite calls it after each write of the game. It replaces SQLite's automatic checkpoints.
int SaveLog::noteWrite(void* self, sqlite3*, const char*, int) {
    SaveLog& log = *static_cast<SaveLog*>(self);
    const std::lock_guard lock(log.mutex);
    if (log.writes++ == log.checkpointedWrites) log.changed.notify_all();
    return SQLITE_OK;
}

int SaveLog::writeCount() {
    const std::lock_guard lock(mutex);
    return writes;
}

void SaveLog::checkpoint() {
    const std::lock_guard alone(checkpointing);
    if (hasForeignLog(sqlite3_db_filename(game, "main"))) return;
    std::unique_lock held(gameMutex);
    int count;
    do {
        count = writeCount();
        // While a transaction reads the log, the game can append to it but not begin the next one. A write
        // between the count and the transaction would repeat the loop with a completely copied log, which
        // transactions no longer read.
        run(marker, std::string("BEGIN;") + readAnything);
        held.unlock();
        sqlite3_wal_checkpoint_v2(checkpointer, nullptr, SQLITE_CHECKPOINT_PASSIVE, nullptr, nullptr);
        held.lock();
        run(marker, "COMMIT");
    } while (writeCount() != count);
    beginNextLog();
    const std::lock_guard lock(mutex);
    checkpointedWrites = count;
}

// If another program is reading the old log, the game keeps using that log.
void SaveLog::beginNextLog() {
    if (sqlite3_wal_checkpoint_v2(checkpointer, nullptr, SQLITE_CHECKPOINT_TRUNCATE, nullptr, nullptr) !=
        SQLITE_OK)
        return;
    int number = 0;
    sqlite3_randomness(sizeof number, &number);
    run(marker, (startedLogs++ % 2 == 0 ? "PRAGMA application_id=" : "PRAGMA user_version=") +
                    std::to_string(number));
}

void SaveLog::checkpointAfterWrites() {
    std::unique_lock lock(mutex);
    for (;;) {
        changed.wait(lock, [this] { return isEnding || writes != checkpointedWrites; });
        if (changed.wait_for(lock, pauseAfterWrite, [this] { return isEnding; })) return;
        if (writes == checkpointedWrites) continue;  // the game called checkpoint() itself
        lock.unlock();
        checkpoint();
        lock.lock();
    }
}
