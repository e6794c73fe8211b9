#include "game/app/Texts.h"

namespace {

char upper(char letter) {
    return letter >= 'a' && letter <= 'z' ? static_cast<char>(letter - 'a' + 'A') : letter;
}

char lower(char letter) {
    return letter >= 'A' && letter <= 'Z' ? static_cast<char>(letter - 'A' + 'a') : letter;
}

}  // namespace

std::vector<std::string> componentsSeparatedByString(std::string_view text, std::string_view delimiters) {
    std::vector<std::string> pieces;
    while (!text.empty()) {
        const size_t end = text.find_first_of(delimiters);
        pieces.emplace_back(text.substr(0, end));
        if (end == std::string_view::npos) break;
        text.remove_prefix(end + 1);
    }
    return pieces;
}

std::vector<std::string> componentsSeparatedByWord(std::string_view text, std::string_view separator) {
    std::vector<std::string> pieces;
    size_t end = separator.empty() ? std::string_view::npos : text.find(separator);
    while (end != std::string_view::npos) {
        pieces.emplace_back(text.substr(0, end));
        text.remove_prefix(end + separator.size());
        end = text.find(separator);
    }
    pieces.emplace_back(text);
    return pieces;
}

std::string replaceAll(std::string text, std::string_view search, std::string_view replacement) {
    if (search.empty()) return text;
    for (size_t at = text.find(search); at != std::string::npos;
         at = text.find(search, at + replacement.size())) {
        text.replace(at, search.size(), replacement);
    }
    return text;
}

std::string capitalize(std::string text) {
    text = toLowerString(std::move(text));
    if (!text.empty()) text[0] = upper(text[0]);
    return text;
}

std::string capitalizeWord(std::string text) {
    for (char& letter : text) letter = upper(letter);
    return text;
}

std::string toLowerString(std::string text) {
    for (char& letter : text) letter = lower(letter);
    return text;
}

std::string convertCharToString(const unsigned char* text) {
    return text ? std::string(reinterpret_cast<const char*>(text)) : std::string();
}
