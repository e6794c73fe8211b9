#include "engine/text/Label.h"

#include <algorithm>
#include <cmath>
#include <vector>

#include "engine/draw/Painter.h"
#include "engine/text/GlyphPictures.h"
#include "engine/text/TextLayout.h"

namespace engine {

namespace {

constexpr float stepsPerPixel = 4;    // glyph sizes, outlines and blurs are rounded to quarter pixels
constexpr float largestGlyphs = 200;  // in pixels; larger text is scaled up
constexpr float smallestText = 4;     // in points; shrinkToFit stops here

template <class Number>
Number quarterPixels(float pixels, float limit) {
    return static_cast<Number>(std::clamp(std::round(pixels * stepsPerPixel), 0.f, limit));
}

float scaleOf(const Affine& t) {
    return std::sqrt(std::abs(t.a * t.d - t.b * t.c));
}

}  // namespace

struct Label::Layout {
    enum Layer : std::uint8_t { shadow, outline, fill };
    struct Piece {
        RefPtr<Texture> picture;
        Rect where;  // in the label's points, from the text's top left
        Layer layer;
    };
    TextLayout text;
    Vec2 topLeft;        // in the label's space
    float fontSize = 0;  // after shrinking
    bool thick = false;  // synthetic bold, because the font has no bold face
    std::vector<Piece> pieces;
    float drawnScale = 0;  // at which the pieces were made; 0 when outdated
    Affine lastPlace;

    float scaleFor(const Affine& toWorld, bool keepsScale) const;
};

// Glyphs are rasterised at the exact scale when the label isn't being scaled; during scaling the old ones are
// stretched, within limits.
float Label::Layout::scaleFor(const Affine& toWorld, bool keepsScale) const {
    const float scale = scaleOf(toWorld);
    if (drawnScale == 0 || keepsScale) return scale;
    const bool isCloseEnough = scale < drawnScale * 1.4f && scale > drawnScale * 0.4f;
    return isCloseEnough ? drawnScale : std::exp2(std::ceil(std::log2(scale) * 2) / 2);
}

Label::Label() : current(std::make_unique<Layout>()) {
    setAnchor(0.5f, 0.5f);
}
Label::~Label() = default;

Label* Label::create(std::string_view text, std::string_view font, float size) {
    return make<Label>(text, font, size);
}

Label* Label::create(std::string_view text, std::string_view font, float size, Size box, HAlign horizontal,
                     VAlign vertical) {
    Label* label = make<Label>(text, font, size);
    if (!label) return nullptr;
    label->box = box;
    label->setAlignment(horizontal, vertical);
    return label;
}

bool Label::init(std::string_view text, std::string_view font, float size) {
    content = text;
    fontName = font;
    fontHeight = size;
    layout();
    return true;
}

void Label::setText(std::string_view text) {
    if (content == text) return;
    content = text;
    layout();
}

void Label::setFont(std::string_view font) {
    fontName = font;
    layout();
}

void Label::setFontSize(float size) {
    fontHeight = size;
    layout();
}

void Label::setBox(Size newBox) {
    box = newBox;
    forcedSize = {};
    layout();
}

void Label::setSize(Size size) {
    forcedSize = size;
    layout();
}

void Label::setAlignment(HAlign toSide, VAlign toHeight) {
    horizontal = toSide;
    vertical = toHeight;
    layout();
}

void Label::setLineSpacing(float share) {
    lineSpacing = share;
    layout();
}

void Label::shrinkToFit(Size newRoom) {
    room = newRoom;
    layout();
}

float Label::shownFontSize() const {
    return current->fontSize;
}

void Label::setBold(bool on) {
    bold = on;
    layout();
}

void Label::setTextColor(Color4B color) {
    ink = color;
}

void Label::setOutline(Color4B color, float width) {
    outlineColor = color;
    outlineWidth = width;
    current->drawnScale = 0;
}

void Label::setShadow(Color4B color, Vec2 offset, float blur) {
    shadowColor = color;
    shadowOffset = offset;
    shadowBlur = blur;
    current->drawnScale = 0;
}

void Label::removeShadow() {
    setShadow({0, 0, 0, 0}, {});
}

void Label::layout() {
    const FontBook::Choice font = FontBook::find(fontName, bold);
    TextStyle style{font, fontHeight, lineSpacing, bold, box.width, 0.5f * static_cast<float>(horizontal)};
    current->text.set(content, style);
    const auto excess = [&] {
        const Size extent = current->text.extent();
        return std::max(room.width > 0 ? extent.width / room.width : 0,
                        room.height > 0 ? extent.height / room.height : 0);
    };
    // Wrapped text changes its lines as it shrinks, so it shrinks in small steps.
    for (float over = excess(); over > 1 && style.size > smallestText; over = excess()) {
        const float smaller = style.wrapWidth > 0 ? 0.94f : 0.999f / over;
        style.size *= smaller;
        current->text.set(content, style);
    }

    const Size extent = current->text.extent();
    const Size own{box.width > 0 ? box.width : extent.width, box.height > 0 ? box.height : extent.height};
    const bool isForced = forcedSize != Size{};
    const Size whole = isForced ? forcedSize : own;
    const float spare = whole.height - extent.height;
    const float shareBelow = isForced ? 0.5f : 1 - 0.5f * static_cast<float>(vertical);
    current->topLeft = {(whole.width - (box.width > 0 ? box.width : extent.width)) / 2,
                        whole.height - spare * (1 - shareBelow)};
    current->fontSize = style.size;
    current->thick = bold && !font.isBold;
    current->drawnScale = 0;
    Node::setSize(whole);
}

Rect Label::textArea() const {
    const Size extent = current->text.extent();
    const float spare = box.width > 0 ? box.width - extent.width : 0;
    return {current->topLeft.x + spare * 0.5f * static_cast<float>(horizontal),
            current->topLeft.y - extent.height, extent.width, extent.height};
}

void Label::createPieces(float scale) {
    Layout& l = *current;
    l.pieces.clear();
    l.drawnScale = scale;
    const float pixels = std::min(l.fontSize * scale, largestGlyphs);
    GlyphLook look{quarterPixels<std::uint16_t>(pixels, 60000), 0, 0, l.thick};
    if (look.size == 0) return;
    const float perPoint = static_cast<float>(look.size) / stepsPerPixel / l.fontSize;

    const auto add = [&](Layout::Layer layer, Vec2 offset) {
        for (const PlacedGlyph& glyph : l.text.glyphs()) {
            const GlyphPicture& drawn = GlyphPictures::get(*glyph.face, glyph.glyph, look);
            if (!drawn.texture) continue;
            const Vec2 pen = (glyph.place + offset) * perPoint;
            const Vec2 corner = Vec2{std::round(pen.x), std::round(pen.y)} + drawn.corner;
            const Size size = drawn.texture->size() * (1 / perPoint);
            l.pieces.push_back(
                {drawn.texture, {corner.x / perPoint, corner.y / perPoint, size.width, size.height}, layer});
        }
    };
    const auto outline = quarterPixels<std::uint8_t>(outlineWidth * perPoint, 255);
    if (shadowColor.a > 0) {
        look.outline = outline;
        look.blur = quarterPixels<std::uint8_t>(shadowBlur * perPoint, 255);
        add(Layout::shadow, shadowOffset);
        look.blur = 0;
    }
    if (outline > 0) {
        look.outline = outline;
        add(Layout::outline, {});
    }
    look.outline = 0;
    add(Layout::fill, {});
}

void Label::draw(Painter& painter, const Affine& toWorld, Color4B tint) {
    Layout& l = *current;
    if (tint.a == 0 || l.text.glyphs().empty()) return;
    const Rect drawnArea{-outlineWidth * 2, -l.fontSize, size().width + outlineWidth * 4,
                         size().height + l.fontSize * 2};
    if (!painter.sees(toWorld.apply(drawnArea))) return;

    const bool isNew = l.drawnScale == 0;
    const bool keepsScale = isNew || (toWorld.a == l.lastPlace.a && toWorld.b == l.lastPlace.b &&
                                      toWorld.c == l.lastPlace.c && toWorld.d == l.lastPlace.d);
    const bool isStill =
        isNew || (keepsScale && toWorld.tx == l.lastPlace.tx && toWorld.ty == l.lastPlace.ty);
    l.lastPlace = toWorld;
    if (const float scale = l.scaleFor(toWorld, keepsScale); scale != l.drawnScale) createPieces(scale);

    Affine text = toWorld * Affine{1, 0, 0, 1, l.topLeft.x, l.topLeft.y};
    // Whole pixels keep the strokes sharp. A moving label isn't rounded, so that it moves smoothly.
    if (isStill && text.b == 0 && text.c == 0) text.tx = std::round(text.tx), text.ty = std::round(text.ty);
    const Color4B onlyFade{255, 255, 255, tint.a};
    const Color4B colors[] = {shadowColor * onlyFade, outlineColor * onlyFade, ink * tint};
    for (const Layout::Piece& piece : l.pieces)
        painter.picture(*piece.picture, Rect::of(piece.picture->size()), piece.where, text,
                        colors[piece.layer]);
}

}  // namespace engine
