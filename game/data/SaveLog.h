// Checkpoints the save's write-ahead log in the background, and protects the save from foreign logs.
//
// Each second, a thread copies new writes from the log into the file and begins the next log. It uses its own
// two connections, so that the game never waits for the disk.
//
// A killed game leaves its log behind, and SQLite would apply it to whatever file has that name at the next
// start, even to a backup that the player has restored. So each log begins with a new number in the file's
// header, alternately in one of two fields. A log that shares neither field with the file belongs to another
// one and is moved aside.
//
// The thread also notices what other programs do to the file while the game is running. If they rename it, the
// log is renamed, too. If they replace it by a backup, the log is moved aside and no longer copied.
#pragma once

#include <condition_variable>
#include <mutex>
#include <string>
#include <thread>

#include "game/data/OwnedMutex.h"

struct sqlite3;

class SaveLog {
public:
    // Call it before the file is opened. The path must not be a link, because SQLite keeps the log beside the
    // file itself. Returns whether there was a foreign log.
    static bool moveForeignLogAside(const std::string& path);

    // The game uses its connection only while it holds the mutex. Create the log while holding it, too.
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
    void followFile();
    bool ownsFile();
    void beginNextLog();
    void checkpointEachSecond();

    sqlite3* game;
    OwnedMutex& gameMutex;
    std::string path;            // changes when another program renames the file
    const std::string openFile;  // the system's link to the open file, which always leads to its current path
    sqlite3* checkpointer = nullptr;  // the only connection that waits for the disk
    sqlite3* marker = nullptr;  // keeps the game from beginning a log, and writes the number into new ones
    unsigned startedLogs = 0;
    int logNumber = 0;  // the number in the file's header with which the current log began
    int checkpointedWrites = 0;
    bool isReplaced = false;   // whether another program has deleted or overwritten the file
    std::mutex checkpointing;  // guards the members above

    std::mutex mutex;  // guards the two members below; locked after the others
    int writes = 0;
    bool isEnding = false;
    std::condition_variable changed;
    std::thread thread;  // last member, because it uses all of the above
};
