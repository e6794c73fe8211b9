#include "engine/files/Settings.h"

#include <atomic>
#include <mutex>
#include <utility>

#include "engine/files/SettingsStorage.h"

namespace engine {
namespace {

std::atomic<SettingsStorage*> chosenStorage = nullptr;

std::mutex mutex;  // guards `entries`
ValueMap entries;  // used while no storage is ready

SettingsStorage* readyStorage() {
    SettingsStorage* storage = chosenStorage;
    return storage && storage->isReady() ? storage : nullptr;
}

Value valueOf(std::string_view key) {
    if (const SettingsStorage* storage = readyStorage()) return storage->find(key).value_or(Value());
    const std::lock_guard lock(mutex);
    const auto found = entries.find(key);
    return found == entries.end() ? Value() : found->second;
}

// An empty value removes its key.
void change(std::string_view key, Value value) {
    if (valueOf(key) == value) return;
    if (SettingsStorage* storage = readyStorage()) return storage->store(key, value);
    const std::lock_guard lock(mutex);
    entries[std::string(key)] = std::move(value);
}

ValueMap takeEntries() {
    const std::lock_guard lock(mutex);
    return std::exchange(entries, {});
}

}  // namespace

void SettingsStorage::use(SettingsStorage* storage) {
    chosenStorage = storage;
    for (const auto& [key, value] : takeEntries())
        if (storage && !storage->find(key)) storage->store(key, value);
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

// Flags are stored as 0 and 1, so that they read the same before and after a restart.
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
