#include "game/app/SqlScript.h"

#include "engine/files/Files.h"
#include "game/app/Texts.h"
#include "game/data/Databases.h"

void executeSQLFromText(std::string_view script) {
    Transaction transaction(Databases::save);
    for (const std::string& line : componentsSeparatedByString(script, "\n")) {
        if (line.find_first_not_of(" \t\r") != std::string::npos) Databases::save.runDownloaded(line);
    }
    transaction.commit();
}

void executeSQLFromFile(const std::string& path) {
    executeSQLFromText(engine::Files::readText(path));
}
