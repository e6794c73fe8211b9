// An advertisement format of a network, in a mediation's table: its placement codes and functions.
#pragma once

#include <algorithm>
#include <span>
#include <string>

struct AdFormat {
    using UnitId = const std::string&;

    int type;  // a value of the mediation's own enumeration
    int firstCode, lastCode;
    void (*load)(UnitId);
    bool (*isLoaded)(UnitId);
    void (*show)(UnitId);

    // Null when no format in the table has this code.
    static const AdFormat* find(std::span<const AdFormat> table, int code) {
        const auto found = std::ranges::find_if(table, [code](const AdFormat& format) {
            return format.firstCode <= code && code <= format.lastCode;
        });
        return found == table.end() ? nullptr : &*found;
    }
};

// Adapts a function without a unit id, for networks that hold only one advertisement.
template <auto request>
auto withoutUnit(AdFormat::UnitId) {
    return request();
}
