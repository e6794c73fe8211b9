#include "desktop/MissingAssets.h"

#include <algorithm>
#include <cstdio>

#include "engine/core/Log.h"

namespace {

constexpr const char* complaints[] = {"Missing ",    "Cannot play ", "No rig ",
                                      "Broken font", "No font ",     "Shader "};

}  // namespace

MissingAssets::MissingAssets() {
    engine::setLogOutput([this](const std::string& line) {
        std::fprintf(stderr, "%s\n", line.c_str());
        if (std::ranges::none_of(complaints, [&](const char* start) { return line.starts_with(start); }))
            return;
        const std::lock_guard lock(guard);
        heard += (heard.empty() ? "" : "; ") + line;
    });
}

MissingAssets::~MissingAssets() {
    engine::setLogOutput({});
}

std::string MissingAssets::lines() const {
    const std::lock_guard lock(guard);
    return heard;
}
