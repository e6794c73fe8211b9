// The key-value store for small settings and states. Usable from any thread; a write is visible at once.
// It goes to the application's SettingsKeeper, and nobody needs to flush. Without one the values are in memory only.
#pragma once

#include <string>
#include <string_view>

namespace engine {

namespace Settings {

// Reads convert: what was written as 1 is also the flag true, the number 1.0 and the text "1".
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
