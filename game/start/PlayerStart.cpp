#include "game/start/PlayerStart.h"

#include <algorithm>
#include <filesystem>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/files/Settings.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/Texts.h"
#include "game/app/Times.h"
#include "game/challenges/DBChallenge.h"
#include "game/data/BuildingData.h"
#include "game/data/DBInAppEvent.h"
#include "game/data/DBUserInfo.h"
#include "game/data/FarmData.h"
#include "game/data/ProductData.h"
#include "game/data/ProductLandData.h"
#include "game/data/SaveLog.h"
#include "game/data/SavedSettings.h"
#include "game/data/Trade.h"
#include "game/start/NewIsland.h"
#include "game/start/SaveTrouble.h"

namespace {

constexpr ConstantText saveFile = "scores.sqlite";
constexpr ConstantText copyFolder = "BinaryDatabase/";
constexpr int fourHours = 14400;

// If the player has replaced the save by a link, returns the linked file, even if it doesn't exist, because
// SQLite keeps its log beside that file.
std::string savePath() {
    namespace fs = std::filesystem;
    std::error_code error;
    const fs::path path = engine::Files::pathToWrite(saveFile);
    const fs::path linked = fs::read_symlink(path, error);
    return error ? path.string() : fs::weakly_canonical(path.parent_path() / linked, error).string();
}

std::string designFile() {
    return "scores-" + GameApplication::getUserDomain() + ".sqlite";
}

// Copies a packaged database to the writable folder, unless an identical copy exists.
bool refreshCopy(const std::string& name) {
    const std::string target = engine::Files::pathToWrite(copyFolder + name);
    const std::string packaged = engine::Files::readText(replacePath + name);
    return (!packaged.empty() && engine::Files::readText(target) == packaged) ||
           Database::install(packaged, target);
}

// Checks for free space, because without space for its log files SQLite can't even read the save.
bool canWriteSave() {
    constexpr std::size_t sizeOfLogFiles = 256 * 1024;
    const std::string probe = engine::Files::pathToWrite("room.probe");
    const bool written = engine::Files::write(probe, std::string(sizeOfLogFiles, ' '));
    engine::Files::remove(probe);
    return written;
}

bool failWith(SaveTrouble trouble) {
    engine::logLine("The save {} {}. It stays as it is.", savePath(),
                    trouble == SaveTrouble::damaged ? "is damaged" : "can't be written");
    showSaveTrouble(trouble);
    return false;
}

struct Column {
    std::string name, type, initial;  // `initial` is an SQL expression
};

std::vector<Column> columnsOf(Database& database, const std::string& table) {
    Statement statement(database, "SELECT name, type, coalesce(dflt_value, 0) FROM pragma_table_info(?)");
    statement.bind(table);
    std::vector<Column> columns;
    while (statement.next()) {
        Column& column = columns.emplace_back();
        statement.read(0, column.name);
        statement.read(1, column.type);
        statement.read(2, column.initial);
    }
    return columns;
}

// Adds tables and columns that are newer than this save.
void addNewTables() {
    Statement tables(Databases::saveTemplate,
                     "SELECT name, sql FROM sqlite_master WHERE type='table' AND name NOT LIKE 'sqlite%'");
    for (std::string name, sql; tables.next();) {
        tables.read(0, name);
        tables.read(1, sql);
        const std::vector<Column> present = columnsOf(Databases::save, name);
        if (present.empty()) {
            Databases::save.run(sql);
            continue;
        }
        for (const Column& column : columnsOf(Databases::saveTemplate, name))
            if (std::ranges::find(present, column.name, &Column::name) == present.end())
                Databases::save.run(engine::formatText("ALTER TABLE {} ADD COLUMN {} {} DEFAULT {}",
                                                       {name, column.name, column.type, column.initial}));
    }
}

// Older islands had the same rock twice in one cell, and players had to pay for removing both. Deletes one of
// them; if the removal of one has begun, that one stays.
void removeDuplicateRock() {
    Databases::save.run(
        "DELETE FROM active_decor WHERE active_decorid IN (SELECT active_decorid FROM active_decor "
        "WHERE decorid=1001 AND tilex=48 AND tiley=146 ORDER BY c4=0, active_decorid LIMIT -1 OFFSET 1)");
}

// Adds the rows of the packaged save that this save lacks. Omits those in its list of received rows, because
// a server update may have deleted them.
template <class TemplateRow>
void addNewRows() {
    const std::string key = std::string("receivedRows-") + TemplateRow::tableName;
    (void)Trade::write([&key] {
        std::string received = engine::Settings::getText(key);
        const std::vector<std::string> receivedIds = componentsSeparatedByString(received, ",");
        for (const TemplateRow& row : TemplateRow::allPackaged()) {
            const std::string id = std::to_string(row.primaryKey());
            if (std::ranges::count(receivedIds, id)) continue;
            if (TemplateRow::create(row.primaryKey()).primaryKey() == 0) row.insertIntoDatabaseWithPk();
            received += id + ",";
        }
        engine::Settings::setText(key, received);
    });
}

}  // namespace

bool PlayerStart::createEditableCopyOfDatabaseIfNeeded() {
    const std::string target = savePath();
    // An empty file is left over from an interrupted copy.
    std::error_code error;
    if (std::filesystem::file_size(target, error) > 0 && !error) {
        SaveLog::moveForeignLogAside(target);
        return Database::isSound(target);
    }
    return Database::install(engine::Files::readText(replacePath + saveFile), target);
}

bool PlayerStart::createEditableCopyOfDatabaseBinaryIfNeeded() {
    engine::Files::createFolder(engine::Files::pathToWrite(copyFolder));
    return refreshCopy(designFile()) && refreshCopy(saveFile);
}

bool PlayerStart::openSave() {
    return SavedSettings::isAttached() ||
           (createEditableCopyOfDatabaseIfNeeded() && Databases::save.open(savePath(), Database::Use::save) &&
            SavedSettings::attach());
}

void PlayerStart::closeSave() {
    SavedSettings::detach();
    Databases::save.setTroubleHandler(nullptr);
    Databases::save.close();
}

bool PlayerStart::initializeDatabase() {
    if (!openSave()) {
        std::error_code error;
        const bool exists = std::filesystem::file_size(savePath(), error) > 0 && !error;
        const bool isUnwritable = Databases::save.isOpen() || !exists || !canWriteSave();
        return failWith(isUnwritable ? SaveTrouble::unwritable : SaveTrouble::damaged);
    }
    Databases::save.setTroubleHandler([] { showSaveTrouble(SaveTrouble::unwritable); });
    const std::string copies = engine::Files::pathToWrite(copyFolder);
    if (!createEditableCopyOfDatabaseBinaryIfNeeded() ||
        !Databases::design.open(copies + designFile(), Database::Use::readOnly) ||
        !Databases::saveTemplate.open(copies + saveFile.c_str(), Database::Use::readOnly))
        return failWith(SaveTrouble::unwritable);

    Transaction start(Databases::save);
    executeUpdateSql();
    reloadTanks();
    loadUserInfo();
    loadScoresFromDB();
    if (start.commit() && PlayerState::currentUser->uid != 0) {
        addNewRows<DBChallenge>();
        addNewRows<DBInAppEvent>();
        return true;
    }
    const bool isReadOnly = Databases::save.integer("PRAGMA query_only");
    return failWith(isReadOnly ? SaveTrouble::unwritable : SaveTrouble::damaged);
}

void PlayerStart::loadScoresFromDB() {
    if (DBActiveDecor::numberOfDecorid(firstNurseryDecorId) == 0) addDefaultObjects();
    ProductData::reloadProductData();
    ProductLandData::reloadProductLandData();
    DecorData::reloadDecorData();
    FarmData::reloadFarmData();
}

void PlayerStart::executeUpdateSql() {
    addNewTables();
    removeDuplicateRock();
    // Some saves lack the row for the evolution material.
    Databases::save.run(
        "INSERT OR IGNORE INTO resources (resid, res_name, display_name, amount, capacity, bucks_value) "
        "VALUES (4,'evo-matarials','evo-matarials',130,1000,0)");
}

void PlayerStart::reloadTanks() {
    PlayerState::screens = DBScreenInfo::select("ORDER BY screenid ASC LIMIT 1000");
    if (!PlayerState::screens.empty()) return;
    DBScreenInfo island = DBScreenInfo::create();
    island.name = "Village 1";
    island.decorid = 1;
    island.last_fed = island.last_cleaned = getTime();
    island.last_tapped = island.last_loved = nowMinus(fourHours);
    island.insertIntoDatabase();
    PlayerState::screens.push_back(island);
    PlayerState::currentScreenIndex = 0;
}

void PlayerStart::loadUserInfo() {
    const std::vector<DBUserInfo> profiles = DBUserInfo::select("ORDER BY uid");
    if (!profiles.empty()) {
        PlayerState::currentUser = std::make_shared<DBUserInfo>(profiles.back());
        PlayerState::currentScreenIndex = std::clamp(PlayerState::currentUser->active_screenid, 1,
                                                     static_cast<int>(PlayerState::screens.size())) -
                                          1;
        PlayerState::currentUser->last_visited = getTime();
        PlayerState::currentUser->updateDatabase(false);
        return;
    }
    DBUserInfo profile = DBUserInfo::create();
    profile.UDID = "deviceUDID";
    profile.coins = 1800;
    profile.bucks = 24;
    profile.active_screenid = 1;
    profile.level = 1;
    profile.last_visited = getTime();
    PlayerState::currentUser = std::make_shared<DBUserInfo>(DBUserInfo::create(profile.insertIntoDatabase()));
    PlayerState::currentScreenIndex = 0;
}
