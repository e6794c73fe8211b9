// The key-value store for small settings and states. Usable from any thread; a write is visible at once and
// needs no flush, because it goes to the application's SettingsStorage. Without one, values exist only in
// memory.
#pragma once

#include <string>
#include <string_view>

namespace engine {

namespace Settings {

// Values are converted when read: 1 also reads as true, 1.0 and "1".
bool getBool(std::string_view key, bool fallback = false);
int getInt(std::string_view key, int fallback = 0);
float getFloat(std::string_view key, float fallback = 0);
std::string getText(std::string_view key, std::string_view fallback = {});

void setBool(std::string_view key, bool flag);
void setInt(std::string_view key, int number);
void setFloat(std::string_view key, float number);
void setText(std::string_view key, std::string text);

bool has(std::string_view key);
void remove(std::string_view key);

}  // namespace Settings

}  // namespace engine
