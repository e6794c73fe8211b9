// Turns the game's English texts into those of the device's language. The language is chosen at the start and stays for
// the run; a text without a translation stays English. Any thread.
#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

#include "engine/core/Value.h"

class LocalizationManager {
public:
    static const LocalizationManager* sharedManager();
    explicit LocalizationManager(std::string_view languageCode);

    std::string getLocalizedString(const std::string& text) const;

    // The name of the language in "localization.plist" and in reports, such as "english".
    std::string dictionaryName;

private:
    engine::Value localizedTexts;
};

// The same in short, for texts on the screen. The values take the places of "%@".
std::string localized(std::string_view text, std::initializer_list<std::string_view> values = {});
