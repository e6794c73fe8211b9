#include "game/app/SqlScript.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "game/app/Texts.h"
#include "game/data/Databases.h"

namespace {

constexpr std::chrono::seconds timeLimit{3};            // for a whole update
constexpr std::size_t longestScript = 4 * 1024 * 1024;  // short lines need many times their size in memory
constexpr int maxNewPages = 4096;                       // 16 MB in the save

// Limits the growth of the save while this object exists.
class GrowthLimit {
public:
    GrowthLimit() { set(Databases::save.integer("PRAGMA page_count") + maxNewPages); }
    ~GrowthLimit() { set(1'073'741'823); }  // SQLite's default
    GrowthLimit(const GrowthLimit&) = delete;
    GrowthLimit& operator=(const GrowthLimit&) = delete;

private:
    static void set(int pages) { Databases::save.run("PRAGMA max_page_count=" + std::to_string(pages)); }
};

bool isBlank(const std::string& line) {
    return line.find_first_not_of(" \t\r") == std::string::npos;
}

}  // namespace

bool executeSQLFromArray(std::vector<std::string> statements) {
    std::erase_if(statements, isBlank);
    const auto held = Databases::save.lock();
    const GrowthLimit limit;
    const Database::RealTime deadline = std::chrono::steady_clock::now() + timeLimit;
    while (true) {
        Transaction transaction(Databases::save);
        const auto failed = std::ranges::find_if(statements, [deadline](const std::string& sql) {
            return Databases::save.runDownloaded(sql, deadline) == Database::Outcome::needsRollback;
        });
        if (failed == statements.end()) return transaction.commit();
        if (std::chrono::steady_clock::now() > deadline) break;
        statements.erase(failed);  // it may have rolled back the previous statements, so run all again
    }
    engine::logLine("Left out an update of the save that takes too long");
    return false;
}

bool executeSQLFromText(std::string_view script) {
    return script.size() <= longestScript && executeSQLFromArray(componentsSeparatedByString(script, "\n"));
}

bool executeSQLFromFile(const std::string& path) {
    return executeSQLFromText(engine::Files::readText(path));
}
