#include "game/app/ValueMapFromJSON.h"

#include <rapidjson/document.h>

#include "engine/files/Files.h"

namespace {

constexpr int maxNesting = 64;

// Values that are nested too deeply become empty.
engine::Value convert(const rapidjson::Value& json, int depth) {
    if (json.IsBool()) return json.GetBool();
    if (json.IsString()) return std::string(json.GetString());
    if (json.IsInt()) return json.GetInt();
    if (json.IsUint()) return static_cast<int>(json.GetUint());  // keeps its 32 bits
    if (json.IsDouble()) return json.GetDouble();
    if (depth == maxNesting) return {};
    if (json.IsArray()) {
        engine::ValueVector list;
        for (const auto& element : json.GetArray()) list.push_back(convert(element, depth + 1));
        return list;
    }
    if (json.IsObject()) {
        engine::ValueMap map;
        for (const auto& member : json.GetObject())
            map[member.name.GetString()] = convert(member.value, depth + 1);
        return map;
    }
    return {};
}

engine::Value parse(const std::string& text) {
    rapidjson::Document document;
    document.Parse<rapidjson::kParseIterativeFlag>(text.c_str());  // not recursive, to save the stack
    return document.HasParseError() ? engine::Value() : convert(document, 0);
}

}  // namespace

engine::ValueMap ValueMapFromJSON::getValueMapFromJsonString(const std::string& text) {
    return parse(text).asMap();
}

engine::ValueMap ValueMapFromJSON::getValueMapFromJsonFile(std::string_view path) {
    return getValueMapFromJsonString(engine::Files::readText(path));
}

engine::ValueVector ValueMapFromJSON::getValueVectorFromJsonFile(std::string_view path) {
    return parse(engine::Files::readText(path)).asVector();
}
