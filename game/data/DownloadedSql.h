// The rules for one statement that came from a server, in force on a connection while this object lives: what it may touch
// and call, how large its texts and its memory may get, and when it has to end.
#pragma once

#include <array>
#include <chrono>
#include <cstdint>

struct sqlite3;

class DownloadedSql {
public:
    using RealTime = std::chrono::steady_clock::time_point;

    // A statement that isn't done by `end`, or takes half a million steps, is interrupted.
    DownloadedSql(sqlite3* connection, RealTime end);
    ~DownloadedSql();
    DownloadedSql(const DownloadedSql&) = delete;
    DownloadedSql& operator=(const DownloadedSql&) = delete;

private:
    struct Limit {
        int kind, value;
    };
    static const std::array<Limit, 3> limits;
    static int mustEnd(void* rules);

    sqlite3* connection;
    RealTime end;  // real time, not the game's: a statement that never ends would stand still with it
    int looks = 0;
    std::array<int, 3> formerLimits;
    std::int64_t formerSoftLimit, formerHardLimit;  // of SQLite's memory in the whole process
};
