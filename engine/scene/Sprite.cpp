#include "engine/scene/Sprite.h"

#include <algorithm>

#include "engine/draw/Textures.h"

namespace engine {

Sprite::Sprite() {
    setAnchor(0.5f, 0.5f);
}
Sprite::~Sprite() = default;

Sprite* Sprite::create(std::string_view path) {
    return create(Textures::load(path));
}

Sprite* Sprite::create(std::string_view path, const Rect& pixels) {
    return create(Textures::load(path), pixels);
}

Sprite* Sprite::create(Texture* texture) {
    return texture ? create(texture, Rect::of(texture->size())) : create();
}

Sprite* Sprite::create(Texture* texture, const Rect& pixels) {
    return make<Sprite>(texture, pixels);
}

Sprite* Sprite::create() {
    return make<Sprite>();
}

Sprite* Sprite::find(std::string_view path) {
    Texture* texture = Textures::find(path);
    return texture ? create(texture) : nullptr;
}

bool Sprite::init() {
    return true;
}

bool Sprite::init(Texture* texture, const Rect& rectangle) {
    setPicture(texture, rectangle);
    return true;
}

void Sprite::setPicture(std::string_view path) {
    setPicture(Textures::load(path));
}

void Sprite::setPicture(Texture* texture) {
    setPicture(texture, texture ? Rect::of(texture->size()) : Rect{});
}

void Sprite::setPicture(Texture* texture, const Rect& rectangle) {
    picture = texture;
    setTextureRect(rectangle);
}

void Sprite::copyPicture(const Sprite& other) {
    setPicture(other.picture.get(), other.pixels);
}

void Sprite::setTextureRect(const Rect& rectangle) {
    // The placeholder keeps its size whatever rectangle is set, so that callers can divide by it.
    pixels = pictureMissing() ? Rect::of(picture->size()) : rectangle;
    Node::setSize(pixels.size());
}

bool Sprite::pictureMissing() const {
    return picture && picture->missing();
}

void Sprite::setShader(Shader* program) {
    shader = program;
}

void Sprite::draw(Painter& painter, const Affine& toWorld, Color4B tint) {
    if (!picture || tint.a == 0) return;
    const Rect inside = pixels.clippedTo(Rect::of(picture->size()));
    if (inside.width <= 0 || inside.height <= 0) return;
    Rect where = Rect::of(size());
    if (inside != pixels) {
        // Draw only the part of the rectangle that lies inside the picture.
        const float perX = where.width / pixels.width, perY = where.height / pixels.height;
        where = {(inside.x - pixels.x) * perX, (pixels.top() - inside.top()) * perY, inside.width * perX,
                 inside.height * perY};
    }
    if (flippedX) where = {size().width - where.x, where.y, -where.width, where.height};
    painter.picture(*picture, inside, where, toWorld, tint, blend, shader.get());
}

}  // namespace engine
