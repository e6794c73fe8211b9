// A text. Its anchor is its middle; its size is right at once after every change.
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
    // 0 in a direction leaves it free; the text wraps at the width. The node's size is the box where it is
    // set.
    void setBox(Size box);
    void setSize(Size size) override;  // centres the text in it
    void setAlignment(HAlign horizontal, VAlign vertical = VAlign::top);
    void setLineSpacing(float share);  // from line to line, as a share of the text's size; 0: the font's own
    // What the text itself covers, in the label's space: more than its box where it doesn't fit.
    Rect textArea() const;
    // Scales the text down (never up) until it fits the width and height; 0 leaves a direction free.
    void shrinkToFit(Size room);

    void setTextColor(Color4B color);             // multiplies with the node's colour
    void setOutline(Color4B color, float width);  // width 0 takes it off
    void setShadow(Color4B color, Vec2 offset, float blur = 0);
    void setNoShadow();
    void setBold(bool bold);  // heavier drawing where the font has no bold face

    void draw(Painter& painter, const Affine& toWorld, Color4B looks) override;

protected:
    ~Label() override;

private:
    void layout();
    void drawGlyphs(float scale);
    struct Layout;
    std::unique_ptr<Layout> lines;
    std::string content, fontName;
    float fontHeight = 0, lineSpacing = 0, outlineWidth = 0, shadowBlur = 0;
    Size box, sizeByHand, room;
    HAlign horizontal = HAlign::center;
    VAlign vertical = VAlign::top;
    Color4B ink, outlineColor, shadowColor{0, 0, 0, 0};
    Vec2 shadowOffset;
    bool bold = false;
};

}  // namespace engine
