#include "engine/text/FontBook.h"

#include <fontconfig/fontconfig.h>

#include <algorithm>
#include <map>
#include <unordered_map>
#include <vector>

#include "engine/app/Application.h"
#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/text/FontFace.h"

namespace engine {

namespace {

// Each file is opened once.
FontFace* openFace(const std::string& file, int index) {
    static std::map<std::pair<std::string, int>, std::unique_ptr<FontFace>> faces;
    const auto [entry, isNew] = faces.try_emplace({file, index});
    if (isNew) entry->second = FontFace::open(file, index);
    return entry->second.get();
}

// Fallback fonts: the packaged one first, then the fonts of the device that were found for missing characters
// before, because searching the device is slow.
std::vector<FontFace*>& fallbackFonts(bool bold) {
    static std::vector<FontFace*> faces[2];
    return faces[bold];
}

struct Wanted {
    std::string family;
    bool bold = false;
    char32_t character = 0;
};

FontBook::Choice findInstalled(const Wanted& wanted) {
    // Releases fontconfig's caches at exit.
    static const struct Library {
        ~Library() { FcFini(); }
    } library;
    FcPattern* pattern = FcPatternCreate();
    if (!wanted.family.empty())
        FcPatternAddString(pattern, FC_FAMILY, reinterpret_cast<const FcChar8*>(wanted.family.c_str()));
    FcPatternAddString(pattern, FC_FAMILY, reinterpret_cast<const FcChar8*>("sans-serif"));
    FcPatternAddInteger(pattern, FC_WEIGHT, wanted.bold ? FC_WEIGHT_BOLD : FC_WEIGHT_REGULAR);
    FcPatternAddBool(pattern, FC_SCALABLE, FcTrue);
    FcPatternAddBool(pattern, FC_COLOR, FcFalse);
    // Chinese, Japanese and Korean draw many characters differently. Chinese without a region is simplified.
    const std::string_view code = Application::languageCode();
    const char* language = code == "zh" ? "zh-cn" : code.data();
    FcPatternAddString(pattern, FC_LANG, reinterpret_cast<const FcChar8*>(language));
    if (wanted.character) {
        FcCharSet* characters = FcCharSetCreate();
        FcCharSetAddChar(characters, wanted.character);
        FcPatternAddCharSet(pattern, FC_CHARSET, characters);
        FcCharSetDestroy(characters);
    }
    FcConfigSubstitute(nullptr, pattern, FcMatchPattern);
    FcDefaultSubstitute(pattern);
    FcResult result = FcResultMatch;
    FcPattern* match = FcFontMatch(nullptr, pattern, &result);
    FcPatternDestroy(pattern);

    FontBook::Choice choice;
    if (!match) return choice;
    FcChar8* file = nullptr;
    int index = 0, weight = FC_WEIGHT_REGULAR;
    FcPatternGetInteger(match, FC_INDEX, 0, &index);
    FcPatternGetInteger(match, FC_WEIGHT, 0, &weight);
    if (FcPatternGetString(match, FC_FILE, 0, &file) == FcResultMatch)
        choice.face = openFace(reinterpret_cast<const char*>(file), index);
    choice.isBold = weight >= FC_WEIGHT_DEMIBOLD;
    FcPatternDestroy(match);
    return choice;
}

// "fonts/Georgia Bold.ttf" asks for the family Georgia, bold.
Wanted parseFontName(std::string_view name, bool bold) {
    if (const auto slash = name.rfind('/'); slash != name.npos) name.remove_prefix(slash + 1);
    for (const std::string_view ending : {".ttf", ".otf", ".ttc"})
        if (name.ends_with(ending)) name.remove_suffix(ending.size());
    for (const std::string_view weight : {" Bold", "-Bold", "-Regular"})
        if (name.ends_with(weight)) {
            name.remove_suffix(weight.size());
            bold = bold || weight != "-Regular";
        }
    return {std::string(name), bold};
}

FontBook::Choice choose(const std::string& name, bool bold) {
    if ((name.ends_with(".ttf") || name.ends_with(".otf")) && Files::exists(name)) {
        if (FontFace* face = openFace(Files::pathToRead(name), 0))
            return {face, (face->drawer()->style_flags & FT_STYLE_FLAG_BOLD) != 0};
        logMissing("font", name);
    }
    const FontBook::Choice choice = findInstalled(parseFontName(name, bold));
    if (!choice.face) logMissing("font", name);
    return choice;
}

}  // namespace

FontBook::Choice FontBook::find(std::string_view name, bool bold) {
    static std::map<std::string, Choice, std::less<>> known[2];
    auto& choices = known[bold];
    const auto found = choices.find(name);
    if (found != choices.end()) return found->second;
    return choices.emplace(name, choose(std::string(name), bold)).first->second;
}

FontFace* FontBook::withCharacter(char32_t character, bool bold) {
    static std::unordered_map<char32_t, FontFace*> known[2];
    const auto [entry, isNew] = known[bold].try_emplace(character, nullptr);
    if (!isNew) return entry->second;
    const auto has = [character](const FontFace* face) { return face->has(character); };
    const auto fallback = std::ranges::find_if(fallbackFonts(bold), has);
    if (fallback != fallbackFonts(bold).end()) return entry->second = *fallback;

    FontFace* face = findInstalled({{}, bold, character}).face;
    if (face && has(face)) {
        fallbackFonts(bold).push_back(face);
        entry->second = face;
    } else {
        logLine("No installed font has the character {}", static_cast<unsigned>(character));
    }
    return entry->second;
}

void FontBook::setFallbackFonts(std::string_view regular, std::string_view bold) {
    for (const bool isBold : {false, true})
        if (FontFace* face = FontBook::find(isBold ? bold : regular, isBold).face)
            fallbackFonts(isBold) = {face};
}

}  // namespace engine
