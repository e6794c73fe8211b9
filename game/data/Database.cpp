#include "game/data/Database.h"

#include <sqlite3.h>

#include <algorithm>
#include <cassert>
#include <chrono>
#include <filesystem>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "game/data/SaveLog.h"
#include "game/data/SqlSandbox.h"

namespace {

const int lockTimeout = 3000;  // milliseconds to wait while another program locks the file

bool isStorageError(int error) {
    const int storageErrors[] = {SQLITE_FULL,     SQLITE_IOERR,   SQLITE_READONLY,
                                 SQLITE_CANTOPEN, SQLITE_CORRUPT, SQLITE_BUSY};
    return std::ranges::count(storageErrors, error) > 0;
}

// 0 when there is no such file.
std::uint64_t sizeOf(const std::string& path) {
    std::error_code error;
    const auto size = std::filesystem::file_size(path, error);
    return error ? 0 : size;
}

}  // namespace

// ---------------------------------------------------------------- Statement

Statement::Statement(Database& owner, std::string_view text)
    : database(owner),
      lock(owner.lock()),
      sql(text),
      handle(owner.take(sql)),
      result(handle ? SQLITE_OK : SQLITE_ERROR) {
    if (!handle) database.noteFailure();
}

Statement::~Statement() {
    if (handle) database.giveBack(sql, handle);
}

Statement& Statement::bind(int value) {
    sqlite3_bind_int(handle, ++bound, value);
    return *this;
}

Statement& Statement::bind(double value) {
    sqlite3_bind_double(handle, ++bound, value);
    return *this;
}

Statement& Statement::bind(const std::string& value) {
    sqlite3_bind_text(handle, ++bound, value.data(), static_cast<int>(value.size()), SQLITE_TRANSIENT);
    return *this;
}

bool Statement::next() {
    if (result != SQLITE_OK && result != SQLITE_ROW) return false;
    if (database.needsRollback && !sqlite3_stmt_readonly(handle)) {
        result = SQLITE_ABORT;
        return false;
    }
    result = sqlite3_step(handle);
    if (result != SQLITE_ROW && result != SQLITE_DONE) {
        engine::logLine("Error: failed to insert into the database with message '{}'. {}",
                        database.lastError(), sql);
        database.noteFailure();
    }
    return result == SQLITE_ROW;
}

bool Statement::run() {
    while (next()) {
    }
    return result == SQLITE_DONE;
}

int Statement::insert() {
    return run() ? static_cast<int>(sqlite3_last_insert_rowid(database.connection)) : 0;
}

void Statement::read(int column, int& value) const {
    value = integer(column);
}
void Statement::read(int column, double& value) const {
    value = sqlite3_column_double(handle, column);
}
void Statement::read(int column, std::string& value) const {
    const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(handle, column));
    value.assign(text ? text : "", static_cast<std::size_t>(sqlite3_column_bytes(handle, column)));
}
int Statement::integer(int column) const {
    return static_cast<int>(
        std::clamp<sqlite3_int64>(sqlite3_column_int64(handle, column), INT32_MIN, INT32_MAX));
}

Statement::Type Statement::type(int column) const {
    switch (sqlite3_column_type(handle, column)) {
        case SQLITE_NULL:
            return Type::null;
        case SQLITE_INTEGER:
            return Type::integer;
        case SQLITE_FLOAT:
            return Type::real;
        default:
            return Type::text;
    }
}

// ---------------------------------------------------------------- Database

Database::Database() = default;
Database::~Database() {
    close();
}

bool Database::open(const std::string& path, Use use) {
    close();
    const auto held = lock();
    ++openCount;
    const bool inMemory = path == ":memory:";
    if (!inMemory && sizeOf(path) == 0) return false;  // SQLite would create a new, empty one
    const int flags = use == Use::readOnly && !inMemory ? SQLITE_OPEN_READONLY : SQLITE_OPEN_READWRITE;
    sqlite3* handle = nullptr;
    bool good = sqlite3_open_v2(path.c_str(), &handle, flags | SQLITE_OPEN_FULLMUTEX, nullptr) == SQLITE_OK;
    if (good) {
        sqlite3_busy_timeout(handle, lockTimeout);
        // With WAL, "normal" syncs only at checkpoints: a killed process loses nothing, a power cut at most
        // the last moments, and neither damages the file.
        const char* settings = use == Use::save ? "PRAGMA journal_mode=WAL; PRAGMA synchronous=NORMAL" : "";
        good = sqlite3_exec(handle, "SELECT count(*) FROM sqlite_master", nullptr, nullptr, nullptr) ==
                   SQLITE_OK &&
               sqlite3_exec(handle, settings, nullptr, nullptr, nullptr) == SQLITE_OK;
    }
    if (!good) {
        engine::logLine("Database: cannot open {}: {}", path, sqlite3_errmsg(handle));
        sqlite3_close(handle);
        return false;
    }
    connection = handle;
    if (use == Use::save && !inMemory) log = std::make_unique<SaveLog>(handle, mutex);
    return true;
}

void Database::close() {
    assert(!mutex.isHeldByThisThread());
    log = nullptr;
    const auto held = lock();
    for (auto& [sql, statements] : idle)
        for (sqlite3_stmt* statement : statements) sqlite3_finalize(statement);
    idle.clear();
    sqlite3_close_v2(connection);
    connection = nullptr;
}

Database::Outcome Database::runDownloaded(const std::string& sql, RealTime deadline) {
    const auto held = lock();
    if (!isOpen() || needsRollback) return Outcome::failed;
    if (std::chrono::steady_clock::now() > deadline) return Outcome::needsRollback;
    int result;
    {
        const SqlSandbox rules(connection, deadline);
        sqlite3_stmt* statement = nullptr;
        result = sqlite3_prepare_v2(connection, sql.c_str(), -1, &statement, nullptr);
        if (result == SQLITE_OK && statement) {
            do result = sqlite3_step(statement);
            while (result == SQLITE_ROW);
        }
        if (result != SQLITE_DONE && result != SQLITE_OK)  // a comment gives SQLITE_OK instead of SQLITE_DONE
            engine::logLine("Database: {} in a downloaded statement: {}", lastError(), sql);
        sqlite3_finalize(statement);
    }
    // SQLITE_FULL may only mean that the statement wrote more than an update may. If the disk is full, the
    // game's next write reports it.
    if (result != SQLITE_FULL && isStorageError(result)) {
        noteFailure();
        return Outcome::failed;
    }
    const bool hasRolledBack = innermost && sqlite3_get_autocommit(connection);
    if (hasRolledBack) needsRollback = true;
    if (result == SQLITE_INTERRUPT || result == SQLITE_FULL || hasRolledBack) return Outcome::needsRollback;
    return result == SQLITE_DONE ? Outcome::done : Outcome::failed;
}

void Database::onRollback(std::function<void()> restore) {
    const auto held = lock();
    if (innermost) innermost->restores.push_back(std::move(restore));
}

void Database::afterCommit(std::function<void()> action) {
    auto held = lock();
    if (innermost) return innermost->actions.push_back(std::move(action));
    held.unlock();
    action();
}

void Database::setTroubleHandler(std::function<void()> handler) {
    const auto held = lock();
    troubleHandler = std::move(handler);
}

void Database::noteFailure() {
    if (innermost) needsRollback = true;
    if (!isOpen() || !troubleHandler || !isStorageError(sqlite3_errcode(connection))) return;
    // No writes until the file is opened again: a later one could depend on the one that was lost.
    sqlite3_exec(connection, "PRAGMA query_only=1", nullptr, nullptr, nullptr);
    troubleHandler();
}

void Database::flush() {
    assert(!mutex.isHeldByThisThread());
    if (log) log->checkpoint();
}

std::string Database::lastError() const {
    const auto held = lock();
    return isOpen() ? sqlite3_errmsg(connection) : "no database is open";
}

bool Database::isSound(const std::string& path) {
    // SQLite reads a page that is cut off as if it ended in zeros, so the size is compared. Pages that an
    // interrupted checkpoint left out are still in the log.
    // pragma_integrity_check has no argument, because newer SQLite versions take a number for a table's name.
    const auto size = static_cast<sqlite3_int64>(sizeOf(path));
    const bool hasLog = sizeOf(path + "-wal") > 0;
    sqlite3* handle = nullptr;
    sqlite3_stmt* check = nullptr;
    const bool sound =
        sqlite3_open_v2(path.c_str(), &handle, SQLITE_OPEN_READWRITE, nullptr) == SQLITE_OK &&
        sqlite3_db_config(handle, SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, hasLog, nullptr) == SQLITE_OK &&
        sqlite3_prepare_v2(handle,
                           "SELECT page_count * page_size FROM pragma_page_count, pragma_page_size, "
                           "pragma_integrity_check WHERE page_count > 0 AND integrity_check = 'ok'",
                           -1, &check, nullptr) == SQLITE_OK &&
        sqlite3_step(check) == SQLITE_ROW && (hasLog || sqlite3_column_int64(check, 0) <= size);
    sqlite3_finalize(check);
    sqlite3_close(handle);
    return sound;
}

bool Database::install(std::string_view contents, const std::string& path) {
    namespace fs = std::filesystem;
    const std::string temporary = path + ".new";
    // Syncs to disk before renaming, so that a power cut never leaves half a file.
    const bool written = engine::Files::write(fs::absolute(temporary).string(), contents);
    std::error_code error;
    if (!written || !isSound(temporary)) {
        engine::logLine("Database: no sound copy for {}", path);
        fs::remove(temporary, error);
        return false;
    }
    // SQLite would apply the replaced file's log to the new one.
    for (const char* companion : {"-wal", "-shm", "-journal"}) fs::remove(path + companion, error);
    fs::rename(temporary, path, error);
    return !error;
}

sqlite3_stmt* Database::take(const std::string& sql) {
    if (!isOpen()) return nullptr;
    auto& free = idle[sql];
    if (!free.empty()) {
        sqlite3_stmt* statement = free.back();
        free.pop_back();
        return statement;
    }
    sqlite3_stmt* statement = nullptr;
    if (sqlite3_prepare_v3(connection, sql.c_str(), -1, SQLITE_PREPARE_PERSISTENT, &statement, nullptr) !=
        SQLITE_OK)
        engine::logLine("Error: failed to prepare statement with message '{}'. {}", lastError(), sql);
    return statement;
}

void Database::giveBack(const std::string& sql, sqlite3_stmt* statement) {
    sqlite3_reset(statement);
    sqlite3_clear_bindings(statement);
    idle[sql].push_back(statement);
}

// ---------------------------------------------------------------- Transaction

Transaction::Transaction(Database& owner) : database(owner), lock(owner.lock()), outer(owner.innermost) {
    database.innermost = this;
    begun = !database.needsRollback && database.run("SAVEPOINT step");
}

Transaction::~Transaction() {
    if (lock) rollBack();
}

bool Transaction::commit() {
    if (!lock) return false;
    if (database.needsRollback || !database.run("RELEASE step")) {
        rollBack();
        return false;
    }
    if (outer) {
        std::ranges::move(restores, std::back_inserter(outer->restores));
        std::ranges::move(actions, std::back_inserter(outer->actions));
        actions.clear();
    }
    end();
    lock.unlock();
    for (const auto& action : actions) action();
    return true;
}

void Transaction::rollBack() {
    // After some errors, such as a full disk, SQLite has already rolled back.
    if (begun && database.isOpen() && !sqlite3_get_autocommit(database.connection))
        sqlite3_exec(database.connection, outer ? "ROLLBACK TO step; RELEASE step" : "ROLLBACK", nullptr,
                     nullptr, nullptr);
    end();
    std::for_each(restores.rbegin(), restores.rend(), [](const auto& restore) { restore(); });
    lock.unlock();
}

void Transaction::end() {
    database.innermost = outer;
    if (!outer) database.needsRollback = false;
}
