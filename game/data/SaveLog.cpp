#include "game/data/SaveLog.h"

#include <sqlite3.h>

#include <chrono>
#include <filesystem>

#include "engine/core/Log.h"

namespace fs = std::filesystem;

namespace {

constexpr std::chrono::seconds checkInterval{1};

// In bytes, from SQLite's file format. Each log begins with a copy of the file's first page, because
// beginNextLog changes the file's header.
constexpr int headerSize = 100, userVersionAt = 60, applicationIdAt = 68, firstPageInLog = 56;

// Returns zeros when the file is too short. Reads through SQLite, because closing a stream of the save would
// release SQLite's locks, and another program could then delete the log of the running game.
std::string headerAt(const std::string& path, int offset) {
    std::string header(headerSize, '\0');
    sqlite3* connection = nullptr;
    sqlite3_file* file = nullptr;
    if (sqlite3_open_v2(path.c_str(), &connection, SQLITE_OPEN_READONLY, nullptr) == SQLITE_OK &&
        sqlite3_file_control(connection, nullptr, SQLITE_FCNTL_FILE_POINTER, &file) == SQLITE_OK)
        file->pMethods->xRead(file, header.data(), headerSize, offset);
    sqlite3_close(connection);
    return header;
}

bool hasForeignLog(const std::string& path) {
    const std::string inFile = headerAt(path, 0), inLog = headerAt(path + "-wal", firstPageInLog);
    const auto isShared = [&](int offset) { return inFile.compare(offset, 4, inLog, offset, 4) == 0; };
    return inLog.starts_with("SQLite") && !isShared(userVersionAt) && !isShared(applicationIdAt);
}

constexpr const char* readAnything = "SELECT count(*) FROM sqlite_master";

void run(sqlite3* connection, const std::string& sql) {
    sqlite3_exec(connection, sql.c_str(), nullptr, nullptr, nullptr);
}

// Returns an empty text on systems without such links.
std::string linkToOpenFile(const std::string& path) {
    std::error_code error;
    for (const auto& link : fs::directory_iterator("/proc/self/fd", error))
        if (fs::equivalent(link, path, error)) return link.path();
    return {};
}

}  // namespace

bool SaveLog::moveForeignLogAside(const std::string& path) {
    if (!hasForeignLog(path)) return false;
    engine::logLine("The log beside {} belongs to another file and is put aside", path);
    std::error_code error;
    fs::rename(path + "-wal", path + "-wal.other", error);
    fs::remove(path + "-shm", error);
    return true;
}

SaveLog::SaveLog(sqlite3* gameConnection, OwnedMutex& mutexOfGame)
    : game(gameConnection),
      gameMutex(mutexOfGame),
      path(sqlite3_db_filename(game, "main")),
      openFile(linkToOpenFile(path)) {
    sqlite3_wal_hook(game, noteWrite, this);
    for (sqlite3** each : {&checkpointer, &marker}) {
        sqlite3_open_v2(path.c_str(), each, SQLITE_OPEN_READWRITE | SQLITE_OPEN_FULLMUTEX, nullptr);
        sqlite3_wal_autocheckpoint(*each, 0);
        run(*each, readAnything);  // because a connection opens the log only when it reads
    }
    // Flushing is only needed when a new log overwrites an old one, but here the old one was truncated.
    run(marker, "PRAGMA synchronous=OFF");
    // Twice, because each time only one of the two header fields changes. Afterwards no earlier copy of the
    // file shares a field with the log.
    beginNextLog();
    beginNextLog();
    thread = std::thread([this] { checkpointEachSecond(); });
}

SaveLog::~SaveLog() {
    {
        const std::lock_guard held(gameMutex);
        sqlite3_wal_hook(game, nullptr, nullptr);
    }
    {
        const std::lock_guard lock(mutex);
        isEnding = true;
    }
    changed.notify_all();
    thread.join();
    // When the game's connection closes, it copies the log even into a backup, but not into a renamed file.
    if (ownsFile())
        sqlite3_wal_checkpoint_v2(checkpointer, nullptr, SQLITE_CHECKPOINT_TRUNCATE, nullptr, nullptr);
    else
        sqlite3_db_config(game, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, 1, nullptr);
    sqlite3_close(marker);
    sqlite3_close(checkpointer);
}

// SQLite calls it after each write of the game. It replaces SQLite's automatic checkpoints.
int SaveLog::noteWrite(void* self, sqlite3*, const char*, int) {
    SaveLog& log = *static_cast<SaveLog*>(self);
    const std::lock_guard lock(log.mutex);
    ++log.writes;
    return SQLITE_OK;
}

int SaveLog::writeCount() {
    const std::lock_guard lock(mutex);
    return writes;
}

// Renames the log if another program has renamed the file.
void SaveLog::followFile() {
    std::error_code error;
    const fs::path current = fs::read_symlink(openFile, error);
    if (current == path || !fs::exists(current, error)) return;
    for (const char* companion : {"-shm", "-wal"})
        fs::rename(path + companion, current.string() + companion, error);
    path = current;
}

// Returns whether the log may still be copied into the file.
bool SaveLog::ownsFile() {
    followFile();
    if (hasForeignLog(path)) {
        followFile();  // again, because the file may have been renamed during the check
        if (moveForeignLogAside(path)) isReplaced = true;
    }
    std::error_code error;
    if (fs::hard_link_count(openFile, error) == 0) isReplaced = true;
    return !isReplaced;
}

void SaveLog::checkpoint() {
    const std::lock_guard alone(checkpointing);
    if (!ownsFile() || writeCount() == checkpointedWrites) return;
    std::unique_lock held(gameMutex);
    int count;
    do {
        count = writeCount();
        // While a transaction reads the log, the game can append to it but not begin the next one. Without the
        // lock, a write between the count and the transaction would repeat the loop with a completely copied log,
        // which transactions no longer read.
        run(marker, std::string("BEGIN;") + readAnything);
        held.unlock();
        sqlite3_wal_checkpoint_v2(checkpointer, nullptr, SQLITE_CHECKPOINT_PASSIVE, nullptr, nullptr);
        held.lock();
        run(marker, "COMMIT");
    } while (writeCount() != count);
    if (!ownsFile()) return;  // the player restored a backup during the checkpoint
    beginNextLog();
    checkpointedWrites = count;
}

// If another program is reading the old log, the game keeps using that log. Then the last number is written
// again, because the game would begin a log without a number if the old one were completely copied.
void SaveLog::beginNextLog() {
    if (sqlite3_wal_checkpoint_v2(checkpointer, nullptr, SQLITE_CHECKPOINT_TRUNCATE, nullptr, nullptr) ==
        SQLITE_OK) {
        ++startedLogs;
        sqlite3_randomness(sizeof logNumber, &logNumber);
    }
    run(marker, (startedLogs % 2 == 0 ? "PRAGMA application_id=" : "PRAGMA user_version=") +
                    std::to_string(logNumber));
}

void SaveLog::checkpointEachSecond() {
    std::unique_lock lock(mutex);
    while (!changed.wait_for(lock, checkInterval, [this] { return isEnding; })) {
        lock.unlock();
        checkpoint();
        lock.lock();
    }
}
