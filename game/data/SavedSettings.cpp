#include "game/data/SavedSettings.h"

#include "engine/files/Files.h"
#include "engine/files/SettingsStorage.h"
#include "game/data/Databases.h"

using engine::Value;

namespace {

Value valueOf(const Statement& row, int column) {
    const auto read = [&](auto value) {
        row.read(column, value);
        return Value(std::move(value));
    };
    switch (row.type(column)) {
        case Statement::Type::integer:
            return read(0);
        case Statement::Type::real:
            return read(0.0);
        case Statement::Type::text:
            return read(std::string());
        default:
            return {};
    }
}

bool readRows(Database& database, engine::ValueMap& entries) {
    Statement rows(database, "SELECT key, value FROM settings");
    while (rows.next()) entries[valueOf(rows, 0).asText()] = valueOf(rows, 1);
    return rows.run();
}

// A removed key keeps its row with the value NULL, so that an older settings file can't restore it.
bool writeRow(const std::string& key, const Value& value) {
    Statement statement(Databases::save, "REPLACE INTO settings VALUES (?,?)");
    statement.bind(key);
    if (value.isInt()) statement.bind(value.asInt());
    if (value.isDouble()) statement.bind(value.asDouble());
    if (value.isText()) statement.bind(value.asText());
    return statement.run();
}

// Migrates settings.sqlite, in which earlier versions kept data of the device and, before that, all settings.
// Only values missing in the save are taken. Deletes the file afterwards, unless it is damaged. False when
// writing to the save failed.
bool migrateOldFile(engine::ValueMap& entries) {
    const std::string path = engine::Files::pathToWrite("settings.sqlite");
    if (!engine::Files::exists(path)) return true;
    engine::ValueMap older;
    Database file;
    const bool isWhole = file.open(path, Database::Use::readOnly) && readRows(file, older);
    file.close();
    Transaction migration(Databases::save);
    for (const auto& [key, value] : older)
        if (entries.emplace(key, value).second) writeRow(key, value);
    if (!migration.commit()) return false;
    if (!isWhole) return true;
    Databases::save.flush();  // otherwise a power cut could lose both the old file and the migrated values
    // Deletes the file before its log, because without the log it would look damaged and never be deleted.
    for (const char* ending : {"", "-wal", "-shm"}) engine::Files::remove(path + ending);
    return true;
}

class SettingsTable : public engine::SettingsStorage {
public:
    bool load() {
        if (!Databases::save.run(
                "CREATE TABLE IF NOT EXISTS settings (key TEXT PRIMARY KEY, value) WITHOUT ROWID"))
            return false;
        engine::ValueMap read;
        if (!readRows(Databases::save, read)) return false;
        if (!migrateOldFile(read)) return false;
        const std::lock_guard lock(mutex);
        entries = std::move(read);
        timesOpened = Databases::save.timesOpened();
        return true;
    }
    void forget() { timesOpened = 0; }

    bool isReady() const override {
        return Databases::save.isOpen() && timesOpened == Databases::save.timesOpened();
    }

    std::optional<Value> find(std::string_view key) const override {
        const std::lock_guard lock(mutex);
        const auto found = entries.find(key);
        return found == entries.end() ? std::nullopt : std::optional(found->second);
    }

    void store(std::string_view key, const Value& value) override {
        const auto held = Databases::save.lock();
        const std::string name(key);
        if (!writeRow(name, value)) return;
        Databases::save.onRollback([this, name, before = find(name)] { remember(name, before); });
        remember(name, value);
    }

private:
    void remember(const std::string& key, const std::optional<Value>& value) {
        const std::lock_guard lock(mutex);
        if (value)
            entries[key] = *value;
        else
            entries.erase(key);
    }

    std::atomic<int> timesOpened = 0;  // identifies the opened save that the entries were read from
    mutable std::mutex mutex;          // no other lock is taken while this one is held
    engine::ValueMap entries;
};

SettingsTable& table() {
    static SettingsTable instance;
    return instance;
}

}  // namespace

bool SavedSettings::attach() {
    if (!table().load()) return false;
    engine::SettingsStorage::use(&table());
    return true;
}

bool SavedSettings::isAttached() {
    return table().isReady();
}

void SavedSettings::detach() {
    engine::SettingsStorage::use(nullptr);
    table().forget();
}
