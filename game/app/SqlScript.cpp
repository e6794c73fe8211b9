#include "game/app/SqlScript.h"

#include "engine/files/Files.h"
#include "game/app/Texts.h"
#include "game/data/Databases.h"

bool executeSQLFromArray(const std::vector<std::string>& statements) {
    Transaction transaction(Databases::save);
    for (const std::string& sql : statements)
        if (sql.find_first_not_of(" \t\r") != std::string::npos) Databases::save.runDownloaded(sql);
    return transaction.commit();
}

bool executeSQLFromText(std::string_view script) {
    return executeSQLFromArray(componentsSeparatedByString(script, "\n"));
}

bool executeSQLFromFile(const std::string& path) {
    return executeSQLFromText(engine::Files::readText(path));
}
