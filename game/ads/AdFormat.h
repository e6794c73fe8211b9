// One format of one network in a mediation's table: its placement codes and its three requests.
#pragma once

#include <algorithm>
#include <span>
#include <string>

struct AdFormat {
    using Unit = const std::string&;

    int type;  // a value of the mediation's own enumeration
    int firstCode, lastCode;
    void (*load)(Unit);
    bool (*isLoaded)(Unit);
    void (*show)(Unit);

    // Null when the code is in no range of the table.
    static const AdFormat* find(std::span<const AdFormat> table, int code) {
        const auto found = std::ranges::find_if(table, [code](const AdFormat& format) {
            return format.firstCode <= code && code <= format.lastCode;
        });
        return found == table.end() ? nullptr : &*found;
    }
};

// For the table: a request of a network that holds one advertisement and needs no unit to find it.
template <auto request>
auto withoutUnit(AdFormat::Unit) {
    return request();
}
