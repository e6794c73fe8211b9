#include "engine/text/TextLayout.h"

#include <fribidi.h>
#include <hb.h>
#include <unicode/ubrk.h>
#include <unicode/uchar.h>

#include <algorithm>
#include <string>
#include <string_view>

#include "engine/app/Application.h"
#include "engine/text/FontFace.h"

namespace engine {

namespace {

constexpr char32_t firstWithoutSpaces = 0x0e00;  // Thai, the first script without spaces between words
constexpr char32_t firstRightToLeft = 0x0590;
constexpr std::u32string_view japaneseParticles = U"をがはにへともでての";
constexpr std::u32string_view japaneseStems =
    U"えきけぎげしせちびべみめりれ";  // verb stems end with them, as in the compound 受け取る
constexpr char32_t firstKana = 0x3041, lastHiragana = 0x309f, lastKana = 0x30ff, firstHangul = 0xac00,
                   lastHangul = 0xd7a3, lastCharacter = 0x10ffff;
// These marks never begin a line, even in languages that write a space before them.
constexpr std::u32string_view closingMarks = U"!?:;\u00bb";

// Characters of one font, script and direction.
struct Run {
    int first, end;  // indices of characters
    FontFace* face;
    hb_script_t script;
    FriBidiLevel level;
    int firstGlyph, endGlyph;
};
struct ShapedGlyph {
    std::uint32_t glyph;
    int character;
    float advance;
    Vec2 offset;
};
struct PlacedLine {
    std::size_t firstGlyph;
    float width;
    bool rightToLeft;
};
enum class Break : char { none, withinPhrase, betweenPhrases };
struct Line {
    int first, end;  // indices of characters, without the spaces at the end of the line
    float width;
};

// Buffers reused by every text, to avoid allocations.
struct Workspace {
    std::u32string text;
    std::vector<FriBidiCharType> types;
    std::vector<FriBidiBracketType> brackets;
    std::vector<FriBidiLevel> levels;  // one for each character; odd ones run from right to left
    bool rightToLeft = false;          // the direction of the whole paragraph
    std::vector<Run> runs;
    std::vector<ShapedGlyph> glyphs;
    std::vector<float> widths;  // one for each character
    std::vector<Break> breaks;  // one for each character: whether a line may break before it
    std::vector<Line> lines;
    std::vector<Run> visual;  // the runs of one line, from left to right
    hb_buffer_t* buffer = hb_buffer_create();
    hb_unicode_funcs_t* unicode = hb_unicode_funcs_get_default();
    ~Workspace() { hb_buffer_destroy(buffer); }
};

bool isSpace(char32_t c) {
    return c == ' ' || c == '\t' || c == 0x3000;
}

// Invalid UTF-8 becomes the replacement character.
char32_t nextCharacter(std::string_view text, std::size_t& at) {
    const auto lead = static_cast<unsigned char>(text[at++]);
    if (lead < 0x80) return lead;
    const int more = lead >= 0xf0 && lead < 0xf5 ? 3 : lead >= 0xe0 ? 2 : 1;
    if (lead < 0xc2 || lead >= 0xf5) return 0xfffd;
    char32_t result = lead & (0x3fu >> more);
    for (int i = 0; i < more; ++i) {
        if (at >= text.size() || (static_cast<unsigned char>(text[at]) & 0xc0) != 0x80) return 0xfffd;
        result = result << 6 | (static_cast<unsigned char>(text[at++]) & 0x3fu);
    }
    return result > 0x10ffff || (result >= 0xd800 && result < 0xe000) ? 0xfffd : result;
}

void findLevels(Workspace& w) {
    const auto count = static_cast<FriBidiStrIndex>(w.text.size());
    w.levels.assign(w.text.size(), 0);
    w.rightToLeft = false;
    if (std::none_of(w.text.begin(), w.text.end(), [](char32_t c) { return c >= firstRightToLeft; })) return;
    w.types.resize(w.text.size());
    w.brackets.resize(w.text.size());
    const auto* characters = reinterpret_cast<const FriBidiChar*>(w.text.data());
    fribidi_get_bidi_types(characters, count, w.types.data());
    fribidi_get_bracket_types(characters, count, w.types.data(), w.brackets.data());
    // Keeps a sign together with its number.
    for (std::size_t i = 0; i + 1 < w.text.size(); ++i)
        if ((w.text[i] == '+' || w.text[i] == '-') && w.types[i + 1] == FRIBIDI_TYPE_EN &&
            (i == 0 || w.types[i - 1] != FRIBIDI_TYPE_EN))
            w.types[i] = FRIBIDI_TYPE_EN;
    // Keeps a single letter together with the number before it: "20 K".
    for (std::size_t i = 0; i + 2 < w.text.size(); ++i)
        if (w.types[i] == FRIBIDI_TYPE_EN && w.text[i + 1] == ' ' && w.types[i + 2] == FRIBIDI_TYPE_LTR &&
            (i + 3 == w.text.size() || w.types[i + 3] != FRIBIDI_TYPE_LTR))
            w.types[i + 1] = w.types[i + 2] = FRIBIDI_TYPE_EN;
    FriBidiParType direction = FRIBIDI_PAR_ON;
    if (!fribidi_get_par_embedding_levels_ex(w.types.data(), w.brackets.data(), count, &direction,
                                             w.levels.data()))
        w.levels.assign(w.text.size(), 0);
    w.rightToLeft = direction == FRIBIDI_PAR_RTL;
}

bool staysWithPrevious(const Workspace& w, char32_t c) {
    if (c < 0x300) return false;
    const auto category = hb_unicode_general_category(w.unicode, c);
    return category == HB_UNICODE_GENERAL_CATEGORY_NON_SPACING_MARK ||
           category == HB_UNICODE_GENERAL_CATEGORY_SPACING_MARK ||
           category == HB_UNICODE_GENERAL_CATEGORY_ENCLOSING_MARK ||
           category == HB_UNICODE_GENERAL_CATEGORY_FORMAT;
}

void findRuns(Workspace& w, const TextStyle& style) {
    w.runs.clear();
    for (int i = 0; i < static_cast<int>(w.text.size()); ++i) {
        const char32_t c = w.text[static_cast<std::size_t>(i)];
        const FriBidiLevel level = w.levels[static_cast<std::size_t>(i)];
        Run* last = w.runs.empty() ? nullptr : &w.runs.back();
        FontFace* face = style.font.face;
        if (last && staysWithPrevious(w, c)) {
            face = last->face;
        } else if (!face->has(c)) {
            FontFace* other = FontBook::withCharacter(c, style.bold || style.font.isBold);
            if (other) face = other;
        }
        hb_script_t script =
            c < 0x80 && (c < 'A' || c > 'z') ? HB_SCRIPT_COMMON : hb_unicode_script(w.unicode, c);
        const bool anyScript = script == HB_SCRIPT_COMMON || script == HB_SCRIPT_INHERITED;
        if (last && last->face == face && last->level == level &&
            (anyScript || last->script == script || last->script == HB_SCRIPT_COMMON)) {
            last->end = i + 1;
            if (!anyScript) last->script = script;
        } else {
            w.runs.push_back({i, i + 1, face, anyScript ? HB_SCRIPT_COMMON : script, level, 0, 0});
        }
    }
}

void shape(Workspace& w, Run& run, float size) {
    hb_buffer_clear_contents(w.buffer);
    hb_buffer_add_utf32(w.buffer, reinterpret_cast<const std::uint32_t*>(w.text.data()),
                        static_cast<int>(w.text.size()), static_cast<unsigned>(run.first),
                        run.end - run.first);
    hb_buffer_set_direction(w.buffer, run.level % 2 ? HB_DIRECTION_RTL : HB_DIRECTION_LTR);
    hb_buffer_set_script(w.buffer, run.script == HB_SCRIPT_COMMON ? HB_SCRIPT_LATIN : run.script);
    hb_buffer_set_language(w.buffer, hb_language_from_string(Application::languageCode(), -1));
    hb_shape(run.face->shaper(), w.buffer, nullptr, 0);

    unsigned count = 0;
    const hb_glyph_info_t* infos = hb_buffer_get_glyph_infos(w.buffer, &count);
    const hb_glyph_position_t* positions = hb_buffer_get_glyph_positions(w.buffer, &count);
    const float unit = run.face->unit() * size;
    run.firstGlyph = static_cast<int>(w.glyphs.size());
    for (unsigned i = 0; i < count; ++i) {
        const float advance = static_cast<float>(positions[i].x_advance) * unit;
        w.glyphs.push_back(
            {infos[i].codepoint, static_cast<int>(infos[i].cluster), advance,
             Vec2{static_cast<float>(positions[i].x_offset), static_cast<float>(positions[i].y_offset)} *
                 unit});
        w.widths[infos[i].cluster] += advance;
    }
    run.endGlyph = static_cast<int>(w.glyphs.size());
}

bool isLetterOrDigit(const Workspace& w, char32_t c) {
    const auto category = hb_unicode_general_category(w.unicode, c);
    return (category >= HB_UNICODE_GENERAL_CATEGORY_LOWERCASE_LETTER &&
            category <= HB_UNICODE_GENERAL_CATEGORY_UPPERCASE_LETTER) ||
           category == HB_UNICODE_GENERAL_CATEGORY_DECIMAL_NUMBER;
}

// Whether ICU's break would separate a Japanese word from its hiragana ending. A phrase can begin with
// hiragana only after a particle or a mark.
bool separatesEnding(const Workspace& w, std::size_t at) {
    const char32_t before = w.text[at - 1], after = w.text[at];
    return after >= firstKana && after <= lastHiragana && isLetterOrDigit(w, before) &&
           japaneseParticles.find(before) == japaneseParticles.npos;
}

// Compounds such as 無料パック and レベル15 are read as one word, though ICU would break them.
bool isWithinCompound(const Workspace& w, std::size_t at) {
    const char32_t before = w.text[at - 1], after = w.text[at];
    if (!isLetterOrDigit(w, before) || !isLetterOrDigit(w, after)) return false;
    return before < firstKana || before > lastHiragana || japaneseStems.find(before) != japaneseStems.npos;
}

bool hasCharacter(const Workspace& w, char32_t first, char32_t last) {
    return std::ranges::any_of(w.text, [&](char32_t c) { return c >= first && c <= last; });
}

// Lines may break after spaces and hyphens, and in scripts without spaces where ICU allows it.
void findBreaks(Workspace& w) {
    w.breaks.assign(w.text.size() + 1, Break::none);
    for (std::size_t i = 1; i < w.text.size(); ++i)
        if ((isSpace(w.text[i - 1]) && !isSpace(w.text[i]) &&
             closingMarks.find(w.text[i]) == closingMarks.npos) ||
            (w.text[i - 1] == '-' && i > 1 && !isSpace(w.text[i - 2]) && !isSpace(w.text[i])))
            w.breaks[i] = Break::betweenPhrases;
    // Korean uses spaces, though ICU would allow a break between any two letters.
    if (!hasCharacter(w, firstWithoutSpaces, lastCharacter) || hasCharacter(w, firstHangul, lastHangul))
        return;

    std::u16string units;
    std::vector<std::size_t> characterOf;
    for (std::size_t i = 0; i < w.text.size(); ++i) {
        const char32_t c = w.text[i];
        if (c >= 0x10000) {
            units += static_cast<char16_t>(0xd7c0 + (c >> 10));
            characterOf.push_back(i);
        }
        units += static_cast<char16_t>(c >= 0x10000 ? 0xdc00 | (c & 0x3ff) : c);
        characterOf.push_back(i);
    }
    const bool isJapanese = hasCharacter(w, firstKana, lastKana);
    UErrorCode error = U_ZERO_ERROR;
    UBreakIterator* rules = ubrk_open(UBRK_LINE, isJapanese ? "ja@lw=phrase" : "", units.data(),
                                      static_cast<std::int32_t>(units.size()), &error);
    if (U_FAILURE(error)) return;
    for (std::int32_t at = ubrk_first(rules); at != UBRK_DONE; at = ubrk_next(rules))
        if (at > 0 && at < static_cast<std::int32_t>(units.size())) {
            const std::size_t character = characterOf[static_cast<std::size_t>(at)];
            w.breaks[character] = separatesEnding(w, character)                  ? Break::none
                                  : isJapanese && isWithinCompound(w, character) ? Break::withinPhrase
                                                                                 : Break::betweenPhrases;
        }
    ubrk_close(rules);
}

// False for marks that end a phrase, such as 。 and 」, the long vowel ー, and small kana.
bool mayBeginLine(const Workspace& w, int at) {
    const char32_t c = w.text[static_cast<std::size_t>(at)];
    switch (u_getIntPropertyValue(static_cast<UChar32>(c), UCHAR_LINE_BREAK)) {
        case U_LB_CLOSE_PUNCTUATION:
        case U_LB_CLOSE_PARENTHESIS:
        case U_LB_EXCLAMATION:
        case U_LB_INFIX_NUMERIC:
        case U_LB_NONSTARTER:
        case U_LB_CONDITIONAL_JAPANESE_STARTER:
            return false;
        default:
            return !staysWithPrevious(w, c);
    }
}

// Where to break an overlong word: at `at`, or earlier so that the next line doesn't begin with a mark.
int breakWithinWord(const Workspace& w, int first, int at) {
    int end = at;
    while (end > first && !mayBeginLine(w, end)) --end;
    return end > first ? end : at;
}

void findLines(Workspace& w, float wrapWidth) {
    w.lines.clear();
    const int count = static_cast<int>(w.text.size());
    const auto add = [&](int first, int end) {
        while (end > first && isSpace(w.text[static_cast<std::size_t>(end) - 1])) --end;
        float width = 0;
        for (int i = first; i < end; ++i) width += w.widths[static_cast<std::size_t>(i)];
        w.lines.push_back({first, end, width});
    };
    if (wrapWidth > 0) findBreaks(w);
    int first = 0, lastBreak = 0, lastWithinPhrase = 0;
    float width = 0, widthAtBreak = 0;
    for (int i = 0; wrapWidth > 0 && i < count; ++i) {
        const float own = w.widths[static_cast<std::size_t>(i)];
        if (w.breaks[static_cast<std::size_t>(i)] == Break::betweenPhrases)
            lastBreak = i, widthAtBreak = width;
        if (w.breaks[static_cast<std::size_t>(i)] == Break::withinPhrase) lastWithinPhrase = i;
        // Tolerates rounding: the text's own measured width may have been set as the box.
        if (i > first && own > 0 && width + own > wrapWidth + 0.01f &&
            !isSpace(w.text[static_cast<std::size_t>(i)])) {
            // Breaks within a phrase only if the line would stay half empty, and within a word only if it is
            // longer than the line.
            if (lastWithinPhrase > std::max(first, lastBreak) &&
                (lastBreak <= first || widthAtBreak < wrapWidth / 2))
                lastBreak = lastWithinPhrase;
            const int end = lastBreak > first ? lastBreak : breakWithinWord(w, first, i);
            add(first, end);
            first = end;
            width = 0;
            for (int j = first; j < i; ++j) width += w.widths[static_cast<std::size_t>(j)];
        }
        width += own;
    }
    add(first, count);
}

// Puts the line's runs into visual order, from left to right.
void orderVisually(Workspace& w, const Line& line) {
    w.visual.clear();
    int highest = 0, lowestOdd = 255;
    for (Run run : w.runs) {
        run.first = std::max(run.first, line.first);
        run.end = std::min(run.end, line.end);
        if (run.first >= run.end) continue;
        highest = std::max<int>(highest, run.level);
        if (run.level % 2) lowestOdd = std::min<int>(lowestOdd, run.level);
        w.visual.push_back(run);
    }
    for (int level = highest; level >= lowestOdd; --level)
        for (auto from = w.visual.begin(); from != w.visual.end();) {
            from = std::find_if(from, w.visual.end(), [&](const Run& run) { return run.level >= level; });
            const auto to =
                std::find_if(from, w.visual.end(), [&](const Run& run) { return run.level < level; });
            std::reverse(from, to);
            from = to;
        }
}

}  // namespace

void TextLayout::set(std::string_view utf8, const TextStyle& style) {
    static Workspace w;
    placed.clear();
    size = {};
    if (!style.font.face || style.size <= 0) return;

    const FontFace& main = *style.font.face;
    const float ownHeight = main.lineHeight() * style.size;
    const float step = style.lineSpacing > 0 ? style.lineSpacing * style.size : ownHeight;
    // Glyphs are centred vertically in their line.
    const float middle = (main.ascent() - main.descent()) / 2 * style.size;
    float top = 0;
    static std::vector<PlacedLine> lineStarts;
    lineStarts.clear();

    std::size_t at = 0;
    do {
        w.text.clear();
        while (at < utf8.size() && utf8[at] != '\n')
            if (const char32_t c = nextCharacter(utf8, at); c >= 0x20 || c == '\t') w.text += c;
        w.widths.assign(w.text.size(), 0);
        w.glyphs.clear();
        findLevels(w);
        findRuns(w, style);
        for (Run& run : w.runs) shape(w, run, style.size);
        findLines(w, style.wrapWidth);
        for (const Line& line : w.lines) {
            lineStarts.push_back({placed.size(), line.width, w.rightToLeft});
            size.width = std::max(size.width, line.width);
            orderVisually(w, line);
            Vec2 pen{0, top - ownHeight / 2 - middle};
            for (const Run& run : w.visual)
                for (int i = run.firstGlyph; i < run.endGlyph; ++i) {
                    const ShapedGlyph& glyph = w.glyphs[static_cast<std::size_t>(i)];
                    if (glyph.character < run.first || glyph.character >= run.end) continue;
                    placed.push_back({run.face, glyph.glyph, pen + glyph.offset});
                    pen.x += glyph.advance;
                }
            top -= step;
        }
    } while (at++ < utf8.size());
    size.height = ownHeight - step - top;

    const float room = style.wrapWidth > 0 ? style.wrapWidth : size.width;
    for (std::size_t line = 0; line < lineStarts.size(); ++line) {
        const auto [first, width, rightToLeft] = lineStarts[line];
        const std::size_t end =
            line + 1 < lineStarts.size() ? lineStarts[line + 1].firstGlyph : placed.size();
        // Left-aligned right-to-left lines are aligned at their right edges, within the text's own width.
        const float shift =
            rightToLeft && style.align == 0 ? size.width - width : (room - width) * style.align;
        for (std::size_t i = first; i < end; ++i) placed[i].place.x += shift;
    }
}

}  // namespace engine
