#include "game/app/LocalizationManager.h"

#include "engine/app/Application.h"
#include "engine/files/Files.h"
#include "engine/files/PropertyList.h"
#include "game/app/Constants.h"
#include "game/app/GameApplication.h"
#include "game/app/Texts.h"

namespace {

struct Language {
    std::string_view code;
    const char* dictionary;
};

constexpr Language languages[] = {
    {"id", "indonesian"}, {"in", "indonesian"}, {"vi", "vietnamese"}, {"bn", "bengali"}, {"hi", "hindi"},
    {"th", "thai"},       {"pt", "portuguese"}, {"es", "spanish"},    {"ko", "korean"},  {"zh", "chinese-sm"},
    {"de", "german"},     {"fr", "french"},     {"ja", "japanese"},   {"tr", "turkish"}, {"ar", "arabic"},
    {"it", "italian"},    {"ru", "russian"},    {"fil", "filipino"},
};

const char* dictionaryOf(std::string_view code) {
    for (const Language& language : languages) {
        if (language.code == code) return language.dictionary;
    }
    return "english";
}

}  // namespace

const LocalizationManager* LocalizationManager::sharedManager() {
    static const LocalizationManager manager(engine::Application::languageCode());
    return &manager;
}

void LocalizationManager::preferTranslatedPictures() {
    engine::Files::preferFolder(std::string("Languages/") +
                                dictionaryOf(engine::Application::languageCode()));
}

LocalizationManager::LocalizationManager(std::string_view languageCode)
    : dictionaryName(dictionaryOf(languageCode)),
      localizedTexts(engine::PropertyList::read(plistPath + "localization.plist")[dictionaryName]) {}

std::string LocalizationManager::getLocalizedString(const std::string& text) const {
    const engine::ValueMap& texts = localizedTexts.asMap();
    const auto found = texts.find(text);
    return found == texts.end() ? text : found->second.asText();
}

bool LocalizationManager::isTranslated() const {
    return dictionaryName != "english" && !localizedTexts.asMap().empty();
}

std::string localizedSentence(std::string_view english, std::initializer_list<std::string> values) {
    constexpr std::string_view placeholder = "%@";
    const LocalizationManager& texts = *LocalizationManager::sharedManager();
    std::string sentence = texts.getLocalizedString(std::string(english));
    size_t from = 0;
    for (const std::string& value : values) {
        from = sentence.find(placeholder, from);
        if (from == std::string::npos) break;
        const std::string word = texts.getLocalizedString(value);
        sentence.replace(from, placeholder.size(), word);
        from += word.size();
    }
    return sentence;
}

std::string withGameKind(std::string text) {
    if (LocalizationManager::sharedManager()->isTranslated()) return text;
    const std::string& kind = GameApplication::sharedApplication()->gameKind;
    return replaceAll(replaceAll(std::move(text), "dragon", kind), "Dragon", kind);
}

std::string keyIfTranslated(std::string_view key, std::string_view english) {
    const std::string text(key);
    const bool hasTranslation = LocalizationManager::sharedManager()->getLocalizedString(text) != text;
    return hasTranslation ? text : std::string(english);
}
