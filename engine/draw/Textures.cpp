#include "engine/draw/Textures.h"

#include <map>

#include "engine/app/Stage.h"
#include "engine/core/EngineThread.h"
#include "engine/core/Log.h"
#include "engine/draw/PictureCache.h"
#include "engine/draw/PictureWorker.h"
#include "engine/files/Image.h"
#include "engine/platform/Heap.h"
#include "engine/text/GlyphPictures.h"

namespace engine::Textures {

namespace {

// Limits for cached pictures that nothing shows, in pixels: 40 MB of large ones, and half an atlas page of
// small ones.
constexpr float maxUnusedLarge = 10 << 20, maxUnusedSmall = 2 << 20;

struct Entry {
    RefPtr<Texture> texture;
    std::uint64_t lastUse = 0;

    bool isUnused() const { return texture->referenceCount() == 1; }
    bool isSmall() const {
        return Atlas::fits(static_cast<int>(texture->size().width), static_cast<int>(texture->size().height));
    }
    Texture* use() {
        lastUse = nextPictureUse();
        return texture.get();
    }
};
using Cache = std::map<std::string, Entry, std::less<>>;

Cache& cache() {
    static Cache textures;
    return textures;
}

void dropOldestUnused() {
    limitUnusedPictures(cache(), maxUnusedLarge,
                        [](const Entry& entry) { return entry.isSmall() ? nullptr : entry.texture.get(); });
    limitUnusedPictures(cache(), maxUnusedSmall,
                        [](const Entry& entry) { return entry.isSmall() ? entry.texture.get() : nullptr; });
}

// One clean-up for all pictures loaded in a frame. If the stage drops the callback, `request` expires too.
void tidyAtFrameEnd() {
    static std::weak_ptr<bool> request;
    if (!request.expired()) return;
    const auto asked = std::make_shared<bool>();
    request = asked;
    Stage::atFrameEnd([asked] {
        dropOldestUnused();
        GlyphPictures::dropUnused();
        if (decodesInBackground()) pictureWorker().run(touchFreeMemory);
    });
}

// Absolute paths lead to written or downloaded files. These may be broken or change, so they are decoded at
// once.
std::optional<Image> measureOrRead(std::string_view path) {
    return path.starts_with('/') ? Image::read(path) : Image::measure(path);
}

Texture* addToCache(std::string_view path, std::optional<Image> image) {
    if (!image) return nullptr;
    Texture* texture = make<Texture>(std::make_shared<Image>(std::move(*image)), path);
    if (!texture) return nullptr;
    tidyAtFrameEnd();
    return (cache()[std::string(path)] = {texture}).use();
}

}  // namespace

Texture* find(std::string_view path) {
    const auto known = cache().find(path);
    return known != cache().end() ? known->second.use() : addToCache(path, measureOrRead(path));
}

Texture* load(std::string_view path) {
    if (Texture* texture = find(path)) return texture;
    logMissing("picture", path);
    static const RefPtr<Texture> placeholder = make<Texture>();
    return placeholder.get();
}

void loadAsync(std::string_view path, std::function<void(Texture*)> done) {
    if (const auto known = cache().find(path); known != cache().end()) {
        runOnEngineThread([texture = RefPtr<Texture>(known->second.use()), done = std::move(done)] {
            done(texture.get());
        });
        return;
    }
    pictureWorker().run([file = std::string(path), whole = decodesInBackground(), done = std::move(done)] {
        auto image = std::make_shared<std::optional<Image>>(whole ? Image::read(file) : measureOrRead(file));
        runOnEngineThread([file, image, done] {
            const auto known = cache().find(file);
            done(known != cache().end() ? known->second.use() : addToCache(file, std::move(*image)));
        });
    });
}

void drop(std::string_view path) {
    if (const auto known = cache().find(path); known != cache().end()) cache().erase(known);
}

void dropUnused() {
    Stage::atFrameEnd([] {
        std::erase_if(cache(), [](const auto& entry) { return entry.second.isUnused(); });
        GlyphPictures::dropUnused();
    });
}

void dropAll() {
    cache().clear();
}

}  // namespace engine::Textures
