// Protects the save from a foreign write-ahead log. A killed game leaves its log behind, and at the next
// start SQLite would apply it to any file with the save's name, even to a backup that the player has
// restored. So each log begins with the mark of its file, a random `user_version` that is renewed with each
// log, and a log with another mark is moved aside. A checkpoint after each short pause in writing empties the
// log, so that usually none is left.
#pragma once

#include <atomic>
#include <condition_variable>
#include <mutex>
#include <string>
#include <thread>

struct sqlite3;

class SaveLog {
public:
    // Call it before the file is opened.
    static void moveForeignLogAside(const std::string& path);

    // The mutex guards the connection.
    SaveLog(sqlite3* connection, std::recursive_mutex& mutex);
    ~SaveLog();
    SaveLog(const SaveLog&) = delete;
    SaveLog& operator=(const SaveLog&) = delete;

    // Checkpoints and truncates the log. The caller must hold the mutex.
    void checkpoint();

private:
    static int noteWrite(void* log, sqlite3* connection, const char* database, int pages);
    void checkpointWhenIdle();
    bool tryCheckpoint();

    sqlite3* connection;
    std::recursive_mutex& guard;
    std::atomic<bool> hasMark = false;  // whether the current log begins with a mark
    std::atomic<int> pages = 0;         // length of the log

    std::mutex mutex;  // guards the two members below
    std::condition_variable changed;
    bool isWritten = false;  // since the last check
    bool isEnding = false;
    std::thread checkpointer;  // last member, because it uses all of the above
};
