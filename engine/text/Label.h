// A text. Anchored at its centre; its size is updated immediately after every change.
#pragma once

#include <string>
#include <string_view>

#include "engine/scene/Node.h"

namespace engine {

enum class HAlign : std::uint8_t { left, center, right };
enum class VAlign : std::uint8_t { top, center, bottom };

class Label : public Node {
public:
    Label();
    // `font` is a packaged file or the name of an installed family.
    static Label* create(std::string_view text, std::string_view font, float size);
    static Label* create(std::string_view text, std::string_view font, float size, Size box,
                         HAlign = HAlign::center, VAlign = VAlign::top);
    bool init(std::string_view text, std::string_view font, float size);

    const std::string& text() const { return content; }
    void setText(std::string_view text);
    void setFont(std::string_view font);
    void setFontSize(float size);
    float fontSize() const { return fontHeight; }
    float shownFontSize() const;  // after shrinking
    // Sets the node's width, at which the text wraps, and its height, which the text may exceed. 0 means as
    // large as the text.
    void setBox(Size box);
    void setSize(Size size) override;  // sets the node's size and centres the text
    void setAlignment(HAlign horizontal, VAlign vertical = VAlign::top);
    // The distance from one line to the next, as a share of the font size. 0 uses the font's own distance.
    void setLineSpacing(float share);
    // The area that the text itself covers, in the label's space; may exceed its box.
    Rect textArea() const;
    // Scales the text down (never up) until it fits; 0 means no limit in that direction.
    void shrinkToFit(Size room);

    void setTextColor(Color4B color);             // multiplied by the node's colour
    void setOutline(Color4B color, float width);  // width 0 removes it
    void setShadow(Color4B color, Vec2 offset, float blur = 0);
    void removeShadow();
    void setBold(bool bold);  // thickens the glyphs when the font has no bold face

    void draw(Painter& painter, const Affine& toWorld, Color4B tint) override;

protected:
    ~Label() override;

private:
    void layout();
    void createPieces(float scale);
    struct Layout;
    std::unique_ptr<Layout> current;
    std::string content, fontName;
    float fontHeight = 0, lineSpacing = 0, outlineWidth = 0, shadowBlur = 0;
    Size box, forcedSize, room;
    HAlign horizontal = HAlign::center;
    VAlign vertical = VAlign::top;
    Color4B ink, outlineColor, shadowColor{0, 0, 0, 0};
    Vec2 shadowOffset;
    bool bold = false;
};

}  // namespace engine
