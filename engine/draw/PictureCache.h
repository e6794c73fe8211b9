// Shared by the caches of pictures and glyphs: evicts the least recently used textures beyond a limit.
#pragma once

#include <algorithm>
#include <cstdint>
#include <functional>
#include <vector>

#include "engine/draw/Texture.h"

namespace engine {

// A counter for least-recently-used order across all caches.
inline std::uint64_t nextPictureUse() {
    static std::uint64_t uses = 0;
    return ++uses;
}

// Evicts textures that only the cache references. The map's values need a member `lastUse`. `textureOf`
// returns the texture of a value, or null to exclude the value from this limit.
template <class Map, class TextureOf>
void limitUnusedPictures(Map& cache, float maxPixels, const TextureOf& textureOf) {
    std::vector<typename Map::iterator> unused;
    const std::uint64_t currentUse = nextPictureUse();
    for (auto entry = cache.begin(); entry != cache.end(); ++entry) {
        const Texture* texture = textureOf(entry->second);
        if (!texture) continue;
        if (texture->referenceCount() == 1)
            unused.push_back(entry);
        else
            entry->second.lastUse = currentUse;
    }
    std::ranges::sort(unused, std::greater(), [](const auto& entry) { return entry->second.lastUse; });
    float pixels = 0;
    for (const auto& entry : unused) {
        const Size size = textureOf(entry->second)->size();
        pixels += size.width * size.height;
        if (pixels > maxPixels) cache.erase(entry);
    }
}

}  // namespace engine
