// Translates the game's English texts into the device's language, which stays the same for the whole run.
// Texts without a translation stay English. Usable from any thread.
#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

#include "engine/core/Log.h"
#include "engine/core/Value.h"

class LocalizationManager {
public:
    static const LocalizationManager* sharedManager();
    // Makes pictures with painted words use the device's language. Call it before loading any picture.
    static void preferTranslatedPictures();
    explicit LocalizationManager(std::string_view languageCode);

    std::string getLocalizedString(const std::string& text) const;
    bool isTranslated() const;  // false for English

    // The language's name in "localization.plist" and in reports, such as "english".
    std::string dictionaryName;

private:
    engine::Value localizedTexts;
};

// Translates a text and inserts the values for "%@": localized("Level %@ required", 5). Values are translated
// too. Labels translate plain texts themselves.
std::string localizedSentence(std::string_view english, std::initializer_list<std::string> values);
template <class... Values>
std::string localized(std::string_view english, const Values&... values) {
    return localizedSentence(english, {engine::textOf(values)...});
}

// Replaces "dragon" and "Dragon" in a finished English text with the game's own word for its creatures.
// Translations contain that word already.
std::string withGameKind(std::string text);

// For words with several meanings: localizedAs("Start (place)", "Start") translates the first text. If it has
// no translation, and always in English, the second text is used.
std::string keyIfTranslated(std::string_view key, std::string_view english);
template <class... Values>
std::string localizedAs(std::string_view key, std::string_view english, const Values&... values) {
    return localized(keyIfTranslated(key, english), values...);
}
