#include "engine/draw/Textures.h"

#include <map>

#include "engine/app/Stage.h"
#include "engine/core/EngineThread.h"
#include "engine/core/Log.h"
#include "engine/draw/PictureWorker.h"
#include "engine/files/Image.h"
#include "engine/text/GlyphPictures.h"

namespace engine::Textures {

namespace {

using Cache = std::map<std::string, RefPtr<Texture>, std::less<>>;

Cache& cache() {
    static Cache textures;
    return textures;
}

// Written and downloaded files may be broken or change, so they are read whole at once.
std::optional<Image> measureOrRead(std::string_view path) {
    return path.starts_with('/') ? Image::read(path) : Image::measure(path);
}

Texture* keep(std::string_view path, std::optional<Image> image) {
    if (!image) return nullptr;
    Texture* texture = make<Texture>(std::make_shared<Image>(std::move(*image)), path);
    if (texture) cache().insert_or_assign(std::string(path), texture);
    return texture;
}

}  // namespace

Texture* find(std::string_view path) {
    const auto known = cache().find(path);
    return known != cache().end() ? known->second.get() : keep(path, measureOrRead(path));
}

Texture* load(std::string_view path) {
    if (Texture* texture = find(path)) return texture;
    logOnce(path, "Missing picture: {}", path);
    static const RefPtr<Texture> standIn = make<Texture>();
    return standIn.get();
}

void loadAsync(std::string_view path, std::function<void(Texture*)> done) {
    if (const auto known = cache().find(path); known != cache().end()) {
        runOnEngineThread([texture = known->second, done = std::move(done)] { done(texture.get()); });
        return;
    }
    pictureWorker().run([file = std::string(path), whole = workAhead(), done = std::move(done)] {
        auto image = std::make_shared<std::optional<Image>>(whole ? Image::read(file) : measureOrRead(file));
        runOnEngineThread([file, image, done] {
            const auto known = cache().find(file);
            done(known != cache().end() ? known->second.get() : keep(file, std::move(*image)));
        });
    });
}

void drop(std::string_view path) {
    if (const auto known = cache().find(path); known != cache().end()) cache().erase(known);
}

void dropUnused() {
    Stage::atFrameEnd([] {
        std::erase_if(cache(), [](const auto& entry) { return entry.second->referenceCount() == 1; });
        GlyphPictures::dropUnused();
    });
}

void dropAll() {
    cache().clear();
}

}  // namespace engine::Textures
