#include "game/app/SqlScript.h"

#include <algorithm>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "game/app/Texts.h"
#include "game/data/Databases.h"

namespace {

constexpr std::chrono::seconds patience{3};             // with a whole update
constexpr std::size_t longestScript = 4 * 1024 * 1024;  // a text of short lines takes many times its length
constexpr int mostNewPages = 4096;                      // 16 MB in the save

// While it lives, the save grows by so much at most.
class GrowthLimit {
public:
    GrowthLimit() { set(Databases::save.integer("PRAGMA page_count") + mostNewPages); }
    ~GrowthLimit() { set(1'073'741'823); }  // as without a limit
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
    const auto held = Databases::save.hold();
    const GrowthLimit limit;
    const Database::RealTime end = std::chrono::steady_clock::now() + patience;
    while (true) {
        Transaction transaction(Databases::save);
        const auto spoiling = std::ranges::find_if(statements, [end](const std::string& sql) {
            return Databases::save.runDownloaded(sql, end) == Database::Outcome::spoiling;
        });
        if (spoiling == statements.end()) return transaction.commit();
        if (std::chrono::steady_clock::now() > end) break;
        statements.erase(spoiling);  // it may have undone the lines before it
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
