#include "engine/files/Settings.h"

#include <sqlite3.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <condition_variable>
#include <cstdio>
#include <map>
#include <memory>
#include <mutex>
#include <set>
#include <thread>

#include "engine/core/Log.h"
#include "engine/core/Value.h"
#include "engine/files/Files.h"
#include "engine/files/SettingsKeeper.h"

namespace engine {
namespace {

constexpr std::chrono::seconds longestDelay{3};  // from a change to the file

using Entries = std::map<std::string, Value, std::less<>>;

struct CloseDatabase {
    void operator()(sqlite3* database) const { sqlite3_close_v2(database); }
};
struct FinishStatement {
    void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
};
using Statement = std::unique_ptr<sqlite3_stmt, FinishStatement>;

// The file: one table of keys and values. Not locked by itself.
class SettingsFile {
public:
    enum class Opened { good, unusable, impossible };

    // Fills in what can be read, also from a damaged file.
    Opened open(const std::string& path, Entries& entries) {
        sqlite3* opened = nullptr;
        const int result = sqlite3_open(path.c_str(), &opened);
        database.reset(opened);
        if (result != SQLITE_OK) return Opened::impossible;
        sqlite3_busy_timeout(opened, 1000);
        // With a write-ahead log a flush needs no wait for the disk, and a power cut never harms the file.
        const bool good =
            run("PRAGMA journal_mode = WAL") && run("PRAGMA synchronous = NORMAL") &&
            run("CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value) WITHOUT ROWID") &&
            readAll(entries) && isWhole() && run("BEGIN IMMEDIATE") && run("COMMIT");
        if (good) {
            sqlite3_wal_autocheckpoint(opened, 0);
            sqlite3* second = nullptr;
            sqlite3_open(path.c_str(), &second);
            tidier.reset(second);
            return Opened::good;
        }
        const int reason = sqlite3_errcode(opened);
        database.reset();
        // Others are using it, or the device is in trouble: no fault of the file, and no reason to begin a new one.
        const int innocentReasons[] = {SQLITE_BUSY,  SQLITE_LOCKED, SQLITE_FULL,
                                       SQLITE_NOMEM, SQLITE_IOERR,  SQLITE_CANTOPEN};
        const bool innocent = std::ranges::count(innocentReasons, reason) > 0;
        return innocent ? Opened::impossible : Opened::unusable;
    }

    void close() {
        tidier.reset();
        database.reset();
    }

    // Moves what the log has gathered into the database. This waits for the disk, so it has a connection of its own
    // and disturbs no flush.
    void tidyUp() {
        if (tidier)
            sqlite3_wal_checkpoint_v2(tidier.get(), nullptr, SQLITE_CHECKPOINT_PASSIVE, nullptr, nullptr);
    }

    // An empty value removes its key. All or nothing.
    bool write(const Entries& changes) {
        if (!database || !run("BEGIN IMMEDIATE")) return false;
        bool good = true;
        for (const auto& [key, value] : changes) good = good && writeOne(key, value);
        if (good && run("COMMIT")) return true;
        run("ROLLBACK");
        return false;
    }

private:
    bool run(const char* sql) {
        return sqlite3_exec(database.get(), sql, nullptr, nullptr, nullptr) == SQLITE_OK;
    }

    Statement prepare(const char* sql) {
        sqlite3_stmt* statement = nullptr;
        sqlite3_prepare_v2(database.get(), sql, -1, &statement, nullptr);
        return Statement(statement);
    }

    static std::string textAt(sqlite3_stmt* row, int column) {
        const void* text = sqlite3_column_blob(row, column);
        return text ? std::string(static_cast<const char*>(text),
                                  std::size_t(sqlite3_column_bytes(row, column)))
                    : "";
    }

    bool readAll(Entries& entries) {
        const Statement rows = prepare("SELECT key, value FROM settings");
        if (!rows) return false;
        int result = SQLITE_ROW;
        while ((result = sqlite3_step(rows.get())) == SQLITE_ROW) {
            Value& value = entries[textAt(rows.get(), 0)];
            switch (sqlite3_column_type(rows.get(), 1)) {
                case SQLITE_INTEGER:
                    value = sqlite3_column_int(rows.get(), 1);
                    break;
                case SQLITE_FLOAT:
                    value = sqlite3_column_double(rows.get(), 1);
                    break;
                default:
                    value = textAt(rows.get(), 1);
            }
        }
        return result == SQLITE_DONE;
    }

    // Damage that reading does not meet would make some later write fail.
    bool isWhole() {
        const Statement check = prepare("PRAGMA quick_check(1)");
        return check && sqlite3_step(check.get()) == SQLITE_ROW && textAt(check.get(), 0) == "ok";
    }

    bool writeOne(const std::string& key, const Value& value) {
        const Statement statement = prepare(value.isEmpty() ? "DELETE FROM settings WHERE key = ?1"
                                                            : "REPLACE INTO settings VALUES (?1, ?2)");
        if (!statement) return false;
        sqlite3_bind_text(statement.get(), 1, key.data(), static_cast<int>(key.size()), SQLITE_STATIC);
        const std::string text = value.isText() ? value.asText() : std::string();
        if (value.isInt()) sqlite3_bind_int(statement.get(), 2, value.asInt());
        if (value.isDouble()) sqlite3_bind_double(statement.get(), 2, value.asDouble());
        if (value.isText()) {
            sqlite3_bind_text(statement.get(), 2, text.data(), static_cast<int>(text.size()), SQLITE_STATIC);
        }
        return sqlite3_step(statement.get()) == SQLITE_DONE;
    }

    std::unique_ptr<sqlite3, CloseDatabase> database;
    std::unique_ptr<sqlite3, CloseDatabase> tidier;
};

// All values in memory, the file behind them, and a thread that writes what nobody flushes.
class SettingsStore {
public:
    ~SettingsStore() { close(); }

    bool open(const std::string& path) {
        close();
        std::lock_guard fileLock(fileMutex);
        Entries read;
        SettingsFile::Opened opened = file.open(path, read);
        if (opened == SettingsFile::Opened::unusable) {
            logLine("The settings file {} is damaged and put aside; {} entries of it are kept", path,
                    read.size());
            std::rename(path.c_str(), (path + ".damaged").c_str());
            std::remove((path + "-wal").c_str());
            std::remove((path + "-shm").c_str());
            Entries none;
            opened = file.open(path, none);
            if (opened == SettingsFile::Opened::good) file.write(read);
        }
        if (opened != SettingsFile::Opened::good) logLine("Cannot use the settings file {}", path);
        std::lock_guard lock(mutex);
        entries = std::move(read);
        ending = false;
        writer = std::thread([this] { writeNowAndThen(); });
        return opened == SettingsFile::Opened::good;
    }

    void close() {
        {
            std::lock_guard lock(mutex);
            ending = true;
        }
        changed.notify_all();
        if (writer.joinable()) writer.join();
        flush();
        std::lock_guard fileLock(fileMutex);
        file.close();
        std::lock_guard lock(mutex);
        entries.clear();
        due.clear();
    }

    Value get(std::string_view key) {
        std::lock_guard lock(mutex);
        const auto found = entries.find(key);
        return found == entries.end() ? Value() : found->second;
    }

    void set(std::string_view key, Value value) {
        std::lock_guard lock(mutex);
        auto found = entries.find(key);
        if (found == entries.end()) found = entries.emplace(key, Value()).first;
        if (found->second == value) return;
        found->second = std::move(value);
        markDue(key);
    }

    void remove(std::string_view key) {
        std::lock_guard lock(mutex);
        const auto found = entries.find(key);
        if (found == entries.end()) return;
        entries.erase(found);
        markDue(key);
    }

    // Readers and writers of values never wait for the disk: the file has its own lock, taken first.
    bool flush() {
        std::lock_guard fileLock(fileMutex);
        Entries changes;
        {
            std::lock_guard lock(mutex);
            for (const std::string& key : due) {
                const auto found = entries.find(key);
                changes[key] = found == entries.end() ? Value() : found->second;
            }
            due.clear();
        }
        if (changes.empty() || file.write(changes)) return true;
        std::lock_guard lock(mutex);
        for (const auto& [key, value] : changes) due.insert(key);
        return false;
    }

private:
    void markDue(std::string_view key) {
        if (due.empty()) changed.notify_all();
        if (!due.contains(key)) due.emplace(key);
    }

    void writeNowAndThen() {
        std::unique_lock lock(mutex);
        while (!ending) {
            changed.wait(lock, [this] { return ending || !due.empty(); });
            changed.wait_for(lock, longestDelay, [this] { return ending; });
            lock.unlock();
            flush();
            file.tidyUp();
            lock.lock();
        }
    }

    std::mutex fileMutex;
    SettingsFile file;

    std::mutex mutex;  // for all below
    std::condition_variable changed;
    Entries entries;
    std::set<std::string, std::less<>> due;  // keys whose change is not in the file yet
    bool ending = false;
    std::thread writer;
};

SettingsStore& store() {
    static SettingsStore instance;
    return instance;
}

std::atomic<SettingsKeeper*> chosenKeeper = nullptr;

SettingsKeeper* readyKeeper() {
    SettingsKeeper* keeper = chosenKeeper;
    return keeper && keeper->isReady() ? keeper : nullptr;
}

Value valueOf(std::string_view key) {
    if (const SettingsKeeper* keeper = readyKeeper())
        if (auto value = keeper->find(key)) return std::move(*value);
    return store().get(key);
}

// An empty value removes its key.
void change(std::string_view key, Value value) {
    SettingsKeeper* keeper = readyKeeper();
    if (!keeper) return value.isEmpty() ? store().remove(key) : store().set(key, std::move(value));
    if (valueOf(key) != value) keeper->keep(key, value);
}

}  // namespace

void SettingsKeeper::use(SettingsKeeper* keeper) {
    chosenKeeper = keeper;
}

bool Settings::open(std::string_view path) {
    return store().open(Files::pathToWrite(path));
}
void Settings::close() {
    SettingsKeeper::use(nullptr);
    store().close();
}
bool Settings::flush() {
    return store().flush();
}

bool Settings::getBool(std::string_view key, bool fallback) {
    const Value value = valueOf(key);
    return value.isEmpty() ? fallback : value.asBool();
}

int Settings::getInt(std::string_view key, int fallback) {
    const Value value = valueOf(key);
    return value.isEmpty() ? fallback : value.asInt();
}

float Settings::getFloat(std::string_view key, float fallback) {
    const Value value = valueOf(key);
    return value.isEmpty() ? fallback : value.asFloat();
}

std::string Settings::getText(std::string_view key, std::string_view fallback) {
    const Value value = valueOf(key);
    return value.isEmpty() ? std::string(fallback) : value.asText();
}

// Flags are kept as 0 and 1, so that they read the same before and after a restart.
void Settings::setBool(std::string_view key, bool flag) {
    change(key, flag ? 1 : 0);
}
void Settings::setInt(std::string_view key, int number) {
    change(key, number);
}
void Settings::setFloat(std::string_view key, float number) {
    change(key, static_cast<double>(number));
}
void Settings::setText(std::string_view key, std::string text) {
    change(key, std::move(text));
}

bool Settings::has(std::string_view key) {
    return !valueOf(key).isEmpty();
}
void Settings::remove(std::string_view key) {
    change(key, {});
}

}  // namespace engine
