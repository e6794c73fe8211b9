// A sandbox for one statement from a server: while this object exists, it restricts what the connection may
// access and call, the size of texts, the memory, and the running time.
#pragma once

#include <array>
#include <chrono>
#include <cstdint>

struct sqlite3;

class SqlSandbox {
public:
    using RealTime = std::chrono::steady_clock::time_point;

    // Interrupts the statement at the deadline, or after half a million steps.
    SqlSandbox(sqlite3* connection, RealTime deadline);
    ~SqlSandbox();
    SqlSandbox(const SqlSandbox&) = delete;
    SqlSandbox& operator=(const SqlSandbox&) = delete;

private:
    struct Limit {
        int kind, value;
    };
    static const std::array<Limit, 3> limits;
    static int mustEnd(void* rules);

    sqlite3* connection;
    RealTime deadline;  // real time, because game time stops while a statement runs
    int checks = 0;
    std::array<int, 3> formerLimits;
    std::int64_t formerSoftLimit, formerHardLimit;  // SQLite's memory limits for the whole process
};
