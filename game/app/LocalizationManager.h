// Turns the game's English texts into those of the device's language. The language is chosen at the start and stays for
// the run; a text without a translation stays English. Any thread.
#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

#include "engine/core/Log.h"
#include "engine/core/Value.h"

class LocalizationManager {
public:
    static const LocalizationManager* sharedManager();
    // From now on pictures with painted words show them in the device's language. Before the first picture is loaded.
    static void preferTranslatedPictures();
    explicit LocalizationManager(std::string_view languageCode);

    std::string getLocalizedString(const std::string& text) const;
    bool isTranslated() const;  // false where the player reads English

    // The name of the language in "localization.plist" and in reports, such as "english".
    std::string dictionaryName;

private:
    engine::Value localizedTexts;
};

// A text in the player's language, with its values in the places marked "%@": localized("Level %@ required", 5). Values
// that are words are translated too. Labels look up plain texts by themselves.
std::string localizedSentence(std::string_view english, std::initializer_list<std::string> values);
template <class... Values>
std::string localized(std::string_view english, const Values&... values) {
    return localizedSentence(english, {engine::textOf(values)...});
}

// The same for a word that other languages have several of: localizedAs("Start (place)", "Start"). The first is a row of its
// own; English readers, and languages without it, get the second.
std::string rowOr(std::string_view row, std::string_view english);
template <class... Values>
std::string localizedAs(std::string_view row, std::string_view english, const Values&... values) {
    return localized(rowOr(row, english), values...);
}
