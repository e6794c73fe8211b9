// One SQLite file: opens it, runs statements with bound values, and keeps them prepared.
// Any thread may use it. A statement or a transaction holds the database until it ends, so what belongs together
// (an insert and the key it got, all writes of one purchase) is never mixed with the work of another thread.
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

struct sqlite3;
struct sqlite3_stmt;

class Database;
class SaveLog;
class Transaction;

// One run of a statement: bind the values, then step through the rows.
class Statement {
public:
    Statement(Database& database, std::string_view sql);
    ~Statement();
    Statement(const Statement&) = delete;
    Statement& operator=(const Statement&) = delete;

    Statement& bind(int value);
    Statement& bind(double value);
    Statement& bind(const std::string& value);

    // True while there is a row to read.
    bool next();
    // Steps to the end. False when the statement failed; nothing is changed then.
    bool run();
    // Runs an insert and returns the new row's key, 0 when it failed.
    int insert();

    // Columns of the current row, counted from 0. NULL reads as 0 and as an empty text.
    void read(int column, int& value) const;
    void read(int column, double& value) const;
    void read(int column, std::string& value) const;
    int integer(int column) const;
    enum class Type { null, integer, real, text };
    Type type(int column) const;

private:
    Database& database;
    std::unique_lock<std::recursive_mutex> lock;
    std::string sql;
    sqlite3_stmt* handle = nullptr;
    int bound = 0;
    int result;
};

class Database {
public:
    enum class Use {
        readOnly,  // data of the game; refuses every write
        save       // the player's file: write-ahead log, survives a killed process at any moment
    };

    Database();
    ~Database();
    Database(const Database&) = delete;
    Database& operator=(const Database&) = delete;

    // False when the file is missing or no database; the object is then closed. ":memory:" opens an empty one.
    bool open(const std::string& path, Use use);
    void close();
    bool isOpen() const { return connection != nullptr; }
    // Another number after every opening: tells caches that their rows are old.
    int opening() const { return openings; }

    // Runs one statement with the given values; false when it failed.
    template <class... Values>
    bool run(std::string_view sql, const Values&... values) {
        Statement statement(*this, sql);
        (statement.bind(values), ...);
        return statement.run();
    }
    // First column of the first row, 0 when there is none.
    template <class... Values>
    int integer(std::string_view sql, const Values&... values) {
        Statement statement(*this, sql);
        (statement.bind(values), ...);
        return statement.next() ? statement.integer(0) : 0;
    }

    // Runs one statement that came from a server. It may read and write rows and create tables, but not change a table,
    // hold a transaction open, or reach another file, a setting or an extension (DownloadedSql.h). "Spoiling" is one that
    // took too long or wrote too much, or has undone all open transactions: begin again without it.
    enum class Outcome { done, failed, spoiling };
    using RealTime = std::chrono::steady_clock::time_point;
    Outcome runDownloaded(const std::string& sql, RealTime end);

    // For the open transaction, if there is one: how to put memory right when it is undone.
    void onUndo(std::function<void()> restore);
    // Runs when the outermost transaction is final, never when it is undone; at once when there is none.
    void afterCommit(std::function<void()> action);
    // Told, on the thread that met it, when the device refuses a write: it is full, read-only or broken.
    void setTroubleHandler(std::function<void()> handler);

    // Keeps other threads out of this database until the result is gone. It also guards what is kept in memory of the
    // tables. Whoever needs two databases takes the save first.
    [[nodiscard]] std::unique_lock<std::recursive_mutex> hold() const { return std::unique_lock(mutex); }

    // Moves the write-ahead log into the file. For the moment when the app goes to the background.
    void flush();
    std::string lastError() const;

    // Whether a file is a whole, undamaged database, with the log beside it. Notices a file that was cut off at any byte,
    // and changes neither of the two.
    static bool isSound(const std::string& path);
    // Puts a database file in place of `path`: written under a temporary name, checked, then renamed. When it fails,
    // what was at `path` is still there.
    static bool install(std::string_view contents, const std::string& path);

private:
    friend class Statement;
    friend class Transaction;

    sqlite3_stmt* take(const std::string& sql);
    void giveBack(const std::string& sql, sqlite3_stmt* statement);
    void noteFailure();

    mutable std::recursive_mutex mutex;
    std::atomic<sqlite3*> connection = nullptr;
    std::atomic<int> openings = 0;
    std::unordered_map<std::string, std::vector<sqlite3_stmt*>> idle;  // prepared, in nobody's use
    Transaction* innermost = nullptr;
    bool spoiled = false;  // a statement of the open transactions has failed
    std::function<void()> troubleHandler;
    std::unique_ptr<SaveLog> log;  // of a save
};

// What one action of the player writes, whole or not at all. Undone unless `commit` is reached. Transactions nest: an
// inner one is final only with the outer one. A statement that fails spoils all that are open: they refuse further
// writes and can't be committed. The game's own code goes through Trade.h, whose results can't be overlooked.
class Transaction {
public:
    explicit Transaction(Database& database);
    ~Transaction();
    Transaction(const Transaction&) = delete;
    Transaction& operator=(const Transaction&) = delete;

    // False when it was undone instead. Either way it is over, and other threads may use the database again.
    bool commit();

private:
    friend class Database;
    void undo();
    void end();

    Database& database;
    std::unique_lock<std::recursive_mutex> lock;
    Transaction* outer;
    bool begun = false;
    std::vector<std::function<void()>> restores, actions;
};
