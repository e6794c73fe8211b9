// A node that shows a picture or a rectangle of one. Anchored at its centre.
#pragma once

#include <string_view>

#include "engine/draw/Painter.h"
#include "engine/draw/Shader.h"
#include "engine/draw/Texture.h"
#include "engine/scene/Node.h"

namespace engine {

class Sprite : public Node {
public:
    Sprite();
    // Never null: a missing picture gives an invisible sprite of 1 x 1.
    static Sprite* create(std::string_view path);
    static Sprite* create(std::string_view path, const Rect& pixels);  // from the picture's top left
    static Sprite* create(Texture* texture);
    static Sprite* create(Texture* texture, const Rect& pixels);
    static Sprite* create();
    // Null when the picture is missing.
    static Sprite* find(std::string_view path);

    bool init() override;
    bool init(Texture* texture, const Rect& pixels);

    void setPicture(std::string_view path);  // shows the whole picture and takes its size
    void setPicture(Texture* texture);
    void setPicture(Texture* texture, const Rect& pixels);
    void copyPicture(const Sprite& other);  // copies texture and rectangle
    Texture* texture() const { return picture.get(); }
    const Rect& textureRect() const { return pixels; }
    void setTextureRect(const Rect& pixels);
    bool pictureMissing() const;

    // Mirrors only the picture, neither children nor coordinates.
    void setFlippedX(bool flipped) { flippedX = flipped; }
    bool isFlippedX() const { return flippedX; }
    void setBlend(Blend mode) { blend = mode; }
    void setShader(Shader* program);  // null removes it

    void draw(Painter& painter, const Affine& toWorld, Color4B tint) override;

protected:
    ~Sprite() override;
    RefPtr<Texture> picture;
    RefPtr<Shader> shader;
    Rect pixels;
    Blend blend = Blend::normal;
    bool flippedX = false;
};

}  // namespace engine
