#include "engine/text/FontBook.h"

#include <fontconfig/fontconfig.h>

#include <algorithm>
#include <map>
#include <unordered_map>

#include "engine/core/Log.h"
#include "engine/files/Files.h"
#include "engine/text/Label.h"

#if defined(__SANITIZE_ADDRESS__)
// Fontconfig never gives back what it learns about the device.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libfontconfig\n";
}
#endif

namespace engine {

namespace {

using Faces = std::map<std::pair<std::string, int>, std::unique_ptr<FontFace>>;
std::map<std::string, std::string, std::less<>>& aliases() {
    static std::map<std::string, std::string, std::less<>> names;
    return names;
}

// Each file is opened once.
FontFace* openFace(const std::string& file, int index) {
    static Faces faces;
    const auto [entry, isNew] = faces.try_emplace({file, index});
    if (isNew) entry->second = FontFace::open(file, index);
    return entry->second.get();
}

// Packaged fonts for what others lack, the bold one second.
std::string& widest(bool bold) {
    static std::string files[2];
    return files[bold];
}

struct Wanted {
    std::string family;
    bool bold = false;
    char32_t character = 0;
};

FontBook::Choice installed(const Wanted& wanted) {
    FcPattern* pattern = FcPatternCreate();
    if (!wanted.family.empty())
        FcPatternAddString(pattern, FC_FAMILY, reinterpret_cast<const FcChar8*>(wanted.family.c_str()));
    FcPatternAddString(pattern, FC_FAMILY, reinterpret_cast<const FcChar8*>("sans-serif"));
    FcPatternAddInteger(pattern, FC_WEIGHT, wanted.bold ? FC_WEIGHT_BOLD : FC_WEIGHT_REGULAR);
    FcPatternAddBool(pattern, FC_SCALABLE, FcTrue);
    FcPatternAddBool(pattern, FC_COLOR, FcFalse);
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
Wanted familyOf(std::string_view name, bool bold) {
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

FontBook::Choice choose(std::string_view name, bool bold) {
    std::string target(name);
    for (int step = 0; step < 4; ++step) {
        const auto alias = aliases().find(target);
        if (alias == aliases().end()) break;
        target = alias->second;
    }
    for (const std::string& file : {target, "fonts/" + target}) {
        if (!target.ends_with(".ttf") && !target.ends_with(".otf")) break;
        if (!Files::exists(file)) continue;
        if (FontFace* face = openFace(Files::pathToRead(file), 0))
            return {face, (face->drawer()->style_flags & FT_STYLE_FLAG_BOLD) != 0};
        logLine("Broken font: {}", file);
    }
    const FontBook::Choice choice = installed(familyOf(target, bold));
    if (!choice.face) logLine("No font for {}", name);
    return choice;
}

}  // namespace

FontBook::Choice FontBook::find(std::string_view name, bool bold) {
    static std::map<std::string, Choice, std::less<>> known[2];
    auto& choices = known[bold];
    const auto found = choices.find(name);
    if (found != choices.end()) return found->second;
    return choices.emplace(name, choose(name, bold)).first->second;
}

FontFace* FontBook::withCharacter(char32_t character, bool bold) {
    static std::unordered_map<char32_t, FontFace*> known[2];
    const auto [entry, isNew] = known[bold].try_emplace(character, nullptr);
    if (isNew) {
        FontFace* face = widest(bold).empty() ? nullptr : find(widest(bold), bold).face;
        if (!face || !face->has(character)) face = installed({{}, bold, character}).face;
        if (face && face->has(character))
            entry->second = face;
        else
            logLine("No installed font has the character {}", static_cast<unsigned>(character));
    }
    return entry->second;
}

void Fonts::alias(std::string_view name, std::string_view target) {
    aliases().insert_or_assign(std::string(name), std::string(target));
}

void Fonts::fallBackTo(std::string_view regular, std::string_view bold) {
    widest(false) = regular;
    widest(true) = bold;
}

}  // namespace engine
