// An SQLite database: opens the file, runs statements with bound values and caches prepared statements.
// Usable from any thread. Statements and transactions lock the database until they end, so related operations
// (an insert and reading its key, all writes of a purchase) are never interleaved with other threads.
#pragma once

#include <atomic>
#include <chrono>
#include <functional>
#include <memory>
#include <mutex>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "game/data/OwnedMutex.h"

struct sqlite3;
struct sqlite3_stmt;

class Database;
class SaveLog;
class Transaction;

// Executes a prepared statement: bind the values, then iterate over the rows.
class Statement {
public:
    Statement(Database& database, std::string_view sql);
    ~Statement();
    Statement(const Statement&) = delete;
    Statement& operator=(const Statement&) = delete;

    Statement& bind(int value);
    Statement& bind(double value);
    Statement& bind(const std::string& value);

    // Steps to the next row; false when there is none or the statement failed.
    bool next();
    // Runs the statement to its end. False when it failed; nothing is changed then.
    bool run();
    // Runs an insert and returns the new row's key; 0 on failure.
    int insert();

    // Columns of the current row, from 0. NULL reads as 0 or an empty text.
    void read(int column, int& value) const;
    void read(int column, double& value) const;
    void read(int column, std::string& value) const;
    int integer(int column) const;
    enum class Type { null, integer, real, text };
    Type type(int column) const;

private:
    Database& database;
    std::unique_lock<OwnedMutex> lock;
    std::string sql;
    sqlite3_stmt* handle = nullptr;
    int bound = 0;
    int result;
};

class Database {
public:
    enum class Use {
        readOnly,  // the game's own data; refuses all writes
        save       // the player's file: uses a write-ahead log, so it survives a killed process
    };

    Database();
    ~Database();
    Database(const Database&) = delete;
    Database& operator=(const Database&) = delete;

    // Returns false when the file isn't a valid database; then none is open. ":memory:" opens an empty one.
    bool open(const std::string& path, Use use);
    void close();  // don't call any of open, close and flush while the thread holds the lock
    bool isOpen() const { return connection != nullptr; }
    // Changes whenever a file is opened, so that caches notice that their rows are outdated.
    int timesOpened() const { return openCount; }

    // Runs one statement with the given values; false on failure.
    template <class... Values>
    bool run(std::string_view sql, const Values&... values) {
        Statement statement(*this, sql);
        (statement.bind(values), ...);
        return statement.run();
    }
    // The first column of the first row; 0 when there is none.
    template <class... Values>
    int integer(std::string_view sql, const Values&... values) {
        Statement statement(*this, sql);
        (statement.bind(values), ...);
        return statement.next() ? statement.integer(0) : 0;
    }

    // Runs one statement that came from a server. It may read and write rows and create tables;
    // SqlSandbox.h forbids everything else. `needsRollback` means that it took too long, wrote too much or
    // rolled back all open transactions: roll back and start again without it.
    enum class Outcome { done, failed, needsRollback };
    using RealTime = std::chrono::steady_clock::time_point;
    Outcome runDownloaded(const std::string& sql, RealTime deadline);

    // Inside a transaction: registers a function that restores in-memory state on rollback.
    void onRollback(std::function<void()> restore);
    // Calls the function once the outermost transaction is committed, never after a rollback. Without an open
    // transaction it is called at once.
    void afterCommit(std::function<void()> action);
    // The handler is called on the thread of a failed write when the disk is full, read-only or broken.
    void setTroubleHandler(std::function<void()> handler);

    // Locks this database for other threads until the result is destroyed. The lock also guards in-memory
    // copies of its tables. To lock two databases, lock the save first.
    [[nodiscard]] std::unique_lock<OwnedMutex> lock() const { return std::unique_lock(mutex); }

    // Checkpoints the write-ahead log into the file. Call it when the app goes to the background.
    void flush();
    std::string lastError() const;

    // Whether the file and the log beside it form a complete, undamaged database. Detects truncated files and
    // changes neither file.
    static bool isSound(const std::string& path);
    // Replaces the database file at `path`: writes a temporary file, checks it, then renames it. On failure
    // the old file stays.
    static bool install(std::string_view contents, const std::string& path);

private:
    friend class Statement;
    friend class Transaction;

    // Take a prepared statement from the cache, or prepare it, and put it back.
    sqlite3_stmt* take(const std::string& sql);
    void giveBack(const std::string& sql, sqlite3_stmt* statement);
    void noteFailure();

    mutable OwnedMutex mutex;
    std::atomic<sqlite3*> connection = nullptr;
    std::atomic<int> openCount = 0;
    std::unordered_map<std::string, std::vector<sqlite3_stmt*>> idle;  // prepared statements not in use
    Transaction* innermost = nullptr;
    bool needsRollback = false;  // because a statement of the open transactions has failed
    std::function<void()> troubleHandler;
    std::unique_ptr<SaveLog> log;  // only for a save
};

// An atomic group of writes, rolled back unless `commit` is called. Transactions nest: an inner one is
// committed only with the outer one. After a failed statement all open transactions refuse further writes and
// can't be committed. The game's own code uses Trade.h instead, whose results can't be ignored.
class Transaction {
public:
    explicit Transaction(Database& database);
    ~Transaction();
    Transaction(const Transaction&) = delete;
    Transaction& operator=(const Transaction&) = delete;

    // False when it was rolled back instead. Either way it ends, and other threads may use the database.
    bool commit();

private:
    friend class Database;
    void rollBack();
    void end();

    Database& database;
    std::unique_lock<OwnedMutex> lock;
    Transaction* outer;
    bool begun = false;
    std::vector<std::function<void()>> restores, actions;
};
