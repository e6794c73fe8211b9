#include "game/app/SqlScript.h"

#include <algorithm>

#include "engine/files/Files.h"
#include "game/app/Texts.h"
#include "game/data/Databases.h"

namespace {

constexpr std::chrono::seconds patience{3};  // with all endless statements of an update together

bool isBlank(const std::string& line) {
    return line.find_first_not_of(" \t\r") == std::string::npos;
}

}  // namespace

bool executeSQLFromArray(std::vector<std::string> statements) {
    std::erase_if(statements, isBlank);
    const Database::RealTime end = std::chrono::steady_clock::now() + patience;
    while (true) {
        Transaction transaction(Databases::save);
        const auto endless = std::ranges::find_if(statements, [end](const std::string& sql) {
            return Databases::save.runDownloaded(sql, end) == Database::Outcome::endless;
        });
        if (endless == statements.end()) return transaction.commit();
        statements.erase(endless);  // ending it may have undone the lines before it
    }
}

bool executeSQLFromText(std::string_view script) {
    return executeSQLFromArray(componentsSeparatedByString(script, "\n"));
}

bool executeSQLFromFile(const std::string& path) {
    return executeSQLFromText(engine::Files::readText(path));
}
