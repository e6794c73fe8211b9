// Checkpoints the save's write-ahead log in the background, and protects the save from foreign logs.
//
// A second after a write, a thread copies the log into the file and begins the next one. It uses its own two
// connections, so that the game never waits for the disk.
//
// A killed game leaves its log behind, and SQLite would apply it to whatever file has that name at the next
// start, even to a backup that the player has restored. So each log begins with a new number in the file's
// header, alternately in one of two fields. A log that shares neither field with the file belongs to another
// one and is moved aside. If the player writes a backup over the file while the game is running, the log is no
// longer copied into it.
#pragma once

#include <condition_variable>
#include <mutex>
#include <string>
#include <thread>

#include "game/data/OwnedMutex.h"

struct sqlite3;

class SaveLog {
public:
    // Call it before the file is opened.
    static void moveForeignLogAside(const std::string& path);

    // The game uses its connection only while it holds the mutex.
    SaveLog(sqlite3* gameConnection, OwnedMutex& mutexOfGame);
    // Don't destroy it while holding the game's mutex: its thread may be waiting for the mutex.
    ~SaveLog();
    SaveLog(const SaveLog&) = delete;
    SaveLog& operator=(const SaveLog&) = delete;

    // Copies everything written so far into the file and waits for the disk. Don't call it while holding the
    // game's mutex.
    void checkpoint();

private:
    static int noteWrite(void* log, sqlite3* connection, const char* database, int pages);
    int writeCount();
    void beginNextLog();
    void checkpointAfterWrites();

    sqlite3* game;
    OwnedMutex& gameMutex;
    const std::string path;
    sqlite3* checkpointer = nullptr;  // the only connection that waits for the disk
    sqlite3* marker = nullptr;  // keeps the game from beginning a log, and writes the number into new ones
    unsigned startedLogs = 0;
    int logNumber = 0;         // the number in the file's header with which the current log began
    std::mutex checkpointing;  // guards the four members above

    std::mutex mutex;  // guards the three members below; locked after the others
    int writes = 0, checkpointedWrites = 0;
    bool isEnding = false;
    std::condition_variable changed;
    std::thread thread;  // last member, because it uses all of the above
};
