// The write-ahead log beside the player's file. A killed game leaves it there, and SQLite plays it into whatever file has the
// name next time, also into a copy that the player has put back. So each log begins with the mark of its file, which gets a
// new one with it; and a log that belongs to another file is put aside. Whenever the game has rested for a moment, the log
// goes into the file, so that seldom one remains at all.
#pragma once

#include <atomic>
#include <condition_variable>
#include <mutex>
#include <string>
#include <thread>

struct sqlite3;

class SaveLog {
public:
    // Before anything opens the file.
    static void putForeignAside(const std::string& path);

    // The mutex guards the connection.
    SaveLog(sqlite3* connection, std::recursive_mutex& mutex);
    ~SaveLog();
    SaveLog(const SaveLog&) = delete;
    SaveLog& operator=(const SaveLog&) = delete;

    // Moves all of it into the file. Only for who holds the mutex.
    void fold();

private:
    static int noteWrite(void* log, sqlite3* connection, const char* database, int pages);
    void foldAtRests();
    bool foldQuietly();

    sqlite3* connection;
    std::recursive_mutex& guard;
    std::atomic<bool> bearsMark = false;
    std::atomic<int> pages = 0;

    std::mutex mutex;  // for the two below
    std::condition_variable changed;
    bool isWritten = false;  // since the last look
    bool isEnding = false;
    std::thread folder;  // last: it uses all of the above
};
