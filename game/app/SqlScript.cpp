#include "game/app/SqlScript.h"

#include "engine/files/Files.h"
#include "game/app/Texts.h"
#include "game/data/Databases.h"

void executeSQLFromArray(const std::vector<std::string>& statements) {
    Transaction transaction(Databases::save);
    for (const std::string& sql : statements)
        if (sql.find_first_not_of(" \t\r") != std::string::npos) Databases::save.runDownloaded(sql);
    transaction.commit();
}

void executeSQLFromText(std::string_view script) {
    executeSQLFromArray(componentsSeparatedByString(script, "\n"));
}

void executeSQLFromFile(const std::string& path) {
    executeSQLFromText(engine::Files::readText(path));
}
