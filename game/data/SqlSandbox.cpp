#include "game/data/SqlSandbox.h"

#include <sqlite3.h>

#include <algorithm>

namespace {

// The allowed functions: they have no access to files, extensions or memory, and are fast for long texts.
constexpr const char* functions[] = {
    "abs",    "avg",    "changes", "coalesce", "count",     "date",  "datetime",
    "glob",   "ifnull", "iif",     "instr",    "length",    "like",  "lower",
    "max",    "min",    "nullif",  "random",   "replace",   "round", "strftime",
    "substr", "sum",    "time",    "total",    "unixepoch", "upper", "last_insert_rowid"};

constexpr int stepsBetweenChecks = 100;
constexpr int maxChecks = 5000;                       // half a million steps, some hundredths of a second
constexpr int longestText = 10'000;                   // for a statement and for each value
constexpr int longestPattern = 100;                   // for LIKE
constexpr std::int64_t maxMemory = 32 * 1024 * 1024;  // nested WITH tables could double the use at each level

bool isNamed(const char* text, const char* name) {
    return text && sqlite3_stricmp(text, name) == 0;
}

// For most actions `first` is the table's name; for functions `second` is the name.
int allow(void*, int action, const char* first, const char* second, const char*, const char*) {
    if (isNamed(first, "settings")) return SQLITE_DENY;
    switch (action) {
        case SQLITE_SELECT:
        case SQLITE_READ:
        case SQLITE_INSERT:
        case SQLITE_UPDATE:
        case SQLITE_DELETE:
        case SQLITE_RECURSIVE:
        case SQLITE_CREATE_TABLE:
            return SQLITE_OK;
        case SQLITE_CREATE_INDEX:  // automatic indexes of a new table's keys; their names are reserved
            return first && sqlite3_strglob("sqlite_autoindex_*", first) == 0 ? SQLITE_OK : SQLITE_DENY;
        case SQLITE_FUNCTION:
            return std::ranges::any_of(functions, [&](const char* name) { return isNamed(second, name); })
                       ? SQLITE_OK
                       : SQLITE_DENY;
        default:
            return SQLITE_DENY;
    }
}

}  // namespace

const std::array<SqlSandbox::Limit, 3> SqlSandbox::limits{
    {{SQLITE_LIMIT_LENGTH, longestText},
     {SQLITE_LIMIT_SQL_LENGTH, longestText},
     {SQLITE_LIMIT_LIKE_PATTERN_LENGTH, longestPattern}}};

SqlSandbox::SqlSandbox(sqlite3* target, RealTime latest)
    : connection(target),
      deadline(latest),
      formerSoftLimit(sqlite3_soft_heap_limit64(-1)),
      formerHardLimit(sqlite3_hard_heap_limit64(-1)) {
    for (std::size_t i = 0; i < limits.size(); ++i)
        formerLimits[i] = sqlite3_limit(connection, limits[i].kind, limits[i].value);
    sqlite3_hard_heap_limit64(sqlite3_memory_used() + maxMemory);
    sqlite3_progress_handler(connection, stepsBetweenChecks, mustEnd, this);
    sqlite3_set_authorizer(connection, allow, nullptr);
}

SqlSandbox::~SqlSandbox() {
    sqlite3_set_authorizer(connection, nullptr, nullptr);
    sqlite3_progress_handler(connection, 0, nullptr, nullptr);
    sqlite3_hard_heap_limit64(formerHardLimit);
    sqlite3_soft_heap_limit64(formerSoftLimit);
    for (std::size_t i = 0; i < limits.size(); ++i)
        sqlite3_limit(connection, limits[i].kind, formerLimits[i]);
}

int SqlSandbox::mustEnd(void* data) {
    auto& rules = *static_cast<SqlSandbox*>(data);
    return ++rules.checks > maxChecks || std::chrono::steady_clock::now() > rules.deadline;
}
