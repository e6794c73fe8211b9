#include "engine/files/PropertyList.h"

#include <memory>
#include <pugixml.hpp>
#include <sstream>

#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/files/FileCache.h"
#include "engine/files/Files.h"

namespace engine {
namespace {

constexpr int deepestLevel = 100;  // recursion limit, so that a malicious file can't exhaust the stack

Value valueOf(const pugi::xml_node& node, int level);

Value dictionaryOf(const pugi::xml_node& node, int level) {
    ValueMap map;
    for (pugi::xml_node key = node.child("key"); key; key = key.next_sibling("key")) {
        pugi::xml_node value = key.next_sibling();
        while (value && value.type() != pugi::node_element) value = value.next_sibling();
        if (value) map[key.text().get()] = valueOf(value, level);
    }
    return map;
}

Value arrayOf(const pugi::xml_node& node, int level) {
    ValueVector values;
    for (const pugi::xml_node& child : node.children()) {
        if (child.type() == pugi::node_element) values.push_back(valueOf(child, level));
    }
    return values;
}

Value valueOf(const pugi::xml_node& node, int level) {
    if (level > deepestLevel) return {};
    const std::string_view kind = node.name();
    if (kind == "dict") return dictionaryOf(node, level + 1);
    if (kind == "array") return arrayOf(node, level + 1);
    if (kind == "true") return true;
    if (kind == "false") return false;
    const char* text = node.text().get();
    if (kind == "integer") return toInt(text);
    if (kind == "real") return toDouble(text);
    if (kind == "string" || kind == "date" || kind == "data") return text;
    return {};
}

void append(pugi::xml_node parent, const Value& value) {
    if (value.isMap()) {
        pugi::xml_node dictionary = parent.append_child("dict");
        for (const auto& [key, entry] : value.asMap()) {
            if (entry.isEmpty()) continue;  // property lists have no null value
            dictionary.append_child("key").text().set(key.c_str());
            append(dictionary, entry);
        }
    } else if (value.isVector()) {
        pugi::xml_node array = parent.append_child("array");
        for (const Value& entry : value.asVector()) append(array, entry);
    } else if (value.isBool()) {
        parent.append_child(value.asBool() ? "true" : "false");
    } else {
        const char* kind = value.isInt() ? "integer" : value.isDouble() ? "real" : "string";
        parent.append_child(kind).text().set(value.asText().c_str());
    }
}

std::shared_ptr<const Value> readFile(const std::string& path) {
    Value value = PropertyList::parse(Files::readText(path));
    if (value.isEmpty()) {
        logMissing("property list", path);
        value = ValueMap();
    }
    return std::make_shared<const Value>(std::move(value));
}

}  // namespace

Value PropertyList::read(std::string_view path) {
    static FileCache<Value> cache;
    return *cache.get(Files::pathToRead(path), readFile);
}

bool PropertyList::write(std::string_view path, const Value& value) {
    return Files::write(path, textOf(value));
}

Value PropertyList::parse(std::string_view text) {
    pugi::xml_document document;
    // Keeps texts that consist only of blanks.
    const unsigned options = pugi::parse_default | pugi::parse_ws_pcdata_single;
    if (!document.load_buffer(text.data(), text.size(), options)) return {};
    for (const pugi::xml_node& node : document.child("plist").children()) {
        if (node.type() == pugi::node_element) return valueOf(node, 0);
    }
    return {};
}

std::string PropertyList::textOf(const Value& value) {
    pugi::xml_document document;
    pugi::xml_node declaration = document.append_child(pugi::node_declaration);
    declaration.append_attribute("version") = "1.0";
    declaration.append_attribute("encoding") = "UTF-8";
    pugi::xml_node list = document.append_child("plist");
    list.append_attribute("version") = "1.0";
    append(list, value);
    std::ostringstream text;
    document.save(text, "  ");
    return text.str();
}

}  // namespace engine
